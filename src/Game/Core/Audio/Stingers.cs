namespace Lumo.Game.Core.Audio;

/// <summary>Short phrases for great moments, played in place of the song or over it.</summary>
public enum Stingers
{
    StingerBoosterUnlocked, StingerEndGameOfferIntro, StingerEndGameOfferAccepted, StingerLevelComplete, StingerLevelFailed,
    StingerCelebration, StingerLogo,
}
