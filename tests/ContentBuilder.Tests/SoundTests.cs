using Lumo.ContentBuilder.Sounds;
using Raylib_cs;

namespace Lumo.ContentBuilder.Tests;

public class SoundTests : Workshop
{
    /// <summary>The game looks many of them up by name, and one that is missing would only be silent.</summary>
    private const string Needed = """
        BoosterAnvil BoosterBoxing BoosterDice BoosterHammerEnter BoosterHammerExit BoosterHammerUse ChestCardCountIncrease ChestCardFly ChestCardTurn
        ChestFly ClassicExplode1 ClassicExplode2 ClassicExplode3 ClassicExplode4 CoconutExplode CoconutTransform ComboBombBomb ComboDiscoDisco ComboMerge
        ComboRocketBombExplode ComboRocketBombSpin ComboRocketRocket DailyBonusCardFly DailyBonusCardLand DailyBonusCardTurn Duck EasterEggExplode
        EasterEggTransform FireworkExplode1 FireworkExplode2 FireworkUp1 FireworkUp2 FireworksFly FireworksHit FireworksTransform GoalBannerIn GoalBannerOut
        InvalidTap ItemBalloon1 ItemBalloon2 ItemBalloon3 ItemBalloonGenerator1 ItemBalloonGenerator2 ItemBarrelExplode ItemBarrelTransform ItemBillboard1
        ItemBillboard2 ItemBillboard3 ItemBirdHouseExplode ItemBirdHouseThrow ItemBlaster1 ItemBlaster2 ItemBubble1 ItemBubble2 ItemBubble3 ItemBubblePlace
        ItemCan1 ItemCan2 ItemCan3 ItemCanClear ItemCrate1 ItemCrate23 ItemDiamond1 ItemDiamond2 ItemFish ItemFrame ItemGiantDuck ItemGiantPinata_1_2
        ItemGiantPinata_3 ItemGiftExplode ItemGiftTransform ItemHanoiExplode ItemHanoiTransform ItemHoney1 ItemHoney2 ItemJelly1 ItemJelly2 ItemLightbulb1
        ItemLightbulb2 ItemMagichat ItemMetalCrate ItemMole1 ItemMole2 ItemOyster1 ItemOyster2 ItemPenguinCollect ItemPenguinExplode ItemPenguinTransform1
        ItemPenguinTransform23 ItemPinata ItemPotionExplode ItemPotionTranform1 ItemPotionTranform2 ItemPotionTranform3 ItemSoap1 ItemSoap2 ItemSoda1
        ItemSoda2 ItemSpecialBomb ItemSpecialDiscoExplode ItemSpecialDiscoRay ItemSpecialRocket ItemStoneExplode ItemStoneTransform1
        ItemStoneTransform2 ItemUfoFly ItemUfoHit ItemUfoLand ItemUfoSwap ItemWallCollect ItemWallExplode ItemWallFinalCountdown ItemWaterMelon1
        ItemWaterMelon2 IvyExplode LevelWinCoinReward RemainingPlace RemainingThrow SpecialItemPlace StarChesCollect1 StarChesCollect2 StarChesCollect3
        StingerBoosterUnlocked StingerCelebration StingerEndGameOfferAccepted StingerEndGameOfferIntro StingerLevelComplete StingerLevelFailed StingerLogo
        UiBuyBooster UiClick UiClose UiCoinCollect UiCrownEgoDialog UiCrownInfoDialogFill UiCrownInfoDialogParticle UiEpisodeUnlockCelebration
        UiEpisodeUnlockLand UiGameplayStar1 UiGameplayStar2 UiGameplayStar3 UiGoalComplete UiLevelUnlock UiLifeCollect UiLifeFill UiPopupStar1 UiPopupStar2
        UiPopupStar3 VaseExplode VaseTransform Musics/map1 Musics/gameplay1 Musics/gameplay2_wolf Musics/gameplay3_mus
        """;

    private const string Instruments = """
        instrument hum
          tone 1  attack 0.01  release 0.3
        instrument bell  # rings on after the note
          mode 1  gain 1  ring 2

        """;

    public static TheoryData<string> Faults => new()
    {
        "sound A\n  0 harp C5",
        "sound A\n  soon hum C5",
        "sound A\n  0 hum C5 laud 0.5",
        "sound A\n  0 hum C5 loud",
        "sound A  length 0.5\n  0 hum C5 C5 every 0.6",
        "instrument hum\n  mode 1",
        "instrument b\n  drum 1",
        "instrument b\n  mode 0",
        "tune A\n  0 hum C5",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    b | C5 |\n  play one",
        "song A\n  part a hum C4\n  section one\n    chords | Hm |\n    a | C5 |\n  play one",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    a | C5 [D5 |\n  play one",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    a | C5 q |\n  play one",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    a | C5 |\n  play two",
        "song A\n  part a hum C4\n  section one\n    chords | C |\n    a | C5 |",
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_fault_names_its_file_and_line(string recipe)
    {
        Write("content/sounds/all.txt", Instruments + recipe);
        var fault = Assert.Throws<ContentFault>(() => SoundBuild.Read(At("content")));
        Assert.Matches(@"all\.txt\(([5-9]|1\d)\): error: ", fault.Message);
    }

    /// <summary>The note rings on beyond the end of the bar, so that a cut or a gap where the loop closes would be heard as a click.</summary>
    [Fact]
    public void A_song_loops_without_a_seam()
    {
        Write("content/sounds/all.txt", Instruments + "song Loop  tempo 120\n  part a bell C4\n  section one\n    chords | C |\n    a | . A4 . A4 |\n  play one");
        var song = Decode(Assert.Single(SoundBuild.Read(At("content"))).Job.Make());
        Assert.Equal(2 * Stereo.Rate, song.Length);

        // A smooth tone hardly bends from one sample to the next, and packing it adds a little; a cut makes a sharp corner.
        float Corner(int at) => Math.Abs(song.Left[at % song.Length] - 2 * song.Left[(at + 1) % song.Length] + song.Left[(at + 2) % song.Length]);
        Assert.InRange(Enumerable.Range(song.Length - 100, 200).Max(Corner), 0, song.Left[^1000..].Max() / 10);
    }

    /// <summary>Effects play C, D, E, G and A at any time. A note between two of these would rub against both.</summary>
    [Fact]
    public void Songs_leave_room_for_the_notes_of_the_effects()
    {
        var songs = SoundBuild.Read(Path.Combine(ContentFolder.Find(), "..", "..", "content")).OfType<SongRecipe>().Where(song => song.Loops);
        Assert.All(songs, song => Assert.All(song.Strikes.SelectMany(strike => strike.Pitches), pitch => Assert.False(pitch % 12 is 1 or 3 or 8)));
    }

    /// <summary>Looks at the sounds that the build has made for the game.</summary>
    [Fact]
    public void Every_sound_is_there_begins_at_once_and_is_as_loud_as_the_others()
    {
        Assert.All(Needed.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries), name =>
        {
            var sound = Decode(File.ReadAllBytes(Path.Combine(ContentFolder.Find(), "sounds", name + ".ogg")));
            var peak = Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs));
            Assert.InRange(peak, 0.02f, 0.97f);
            Assert.InRange(Array.FindIndex(sound.Left, value => Math.Abs(value) > peak / 200), 0, Stereo.Samples(0.01));
            // Frequent sounds are softer than the rest, blasts louder.
            Assert.InRange(Ear.Loudest(sound), -30, -11);
        });
    }

    private static unsafe Stereo Decode(byte[] ogg)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        var wave = Raylib.LoadWaveFromMemory(".ogg", ogg);
        Assert.Equal((2u, (uint)Stereo.Rate, 16u), (wave.Channels, wave.SampleRate, wave.SampleSize));
        var samples = new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2);
        var sound = new Stereo((int)wave.SampleCount);
        for (var i = 0; i < sound.Length; i++)
        {
            sound.Left[i] = samples[2 * i] / 32768f;
            sound.Right[i] = samples[2 * i + 1] / 32768f;
        }
        Raylib.UnloadWave(wave);
        return sound;
    }
}
