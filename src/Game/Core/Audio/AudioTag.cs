namespace Lumo.Game.Core.Audio;

/// <summary>Kinds of sounds. The numbers are kept in stored data and are never given anew.</summary>
public enum AudioTag
{
    BoosterAnvil = 1, BoosterBoxing, BoosterDice, BoosterHammerEnter, BoosterHammerExit, BoosterHammerUse, ChestCardFly,
    ChestCardLand, ChestCardTurn, ChestFly, ClassicExplode, ComboBombBomb, ComboDiscoDisco, ComboMerge,
    ComboRocketBombExplode, ComboRocketBombSpin, ComboRocketRocket, Duck, EasterEggExplode, EasterEggTransform,
    FireworkExplode1, FireworkExplode2, FireworkUp1, FireworkUp2, GoalBannerIn, GoalBannerOut, InvalidTap,
    ItemBalloon, ItemBalloonGenerator2, ItemBalloonGenerator1, ItemBillboard1, ItemBillboard2, ItemBubble,
    ItemBubblePlace, ItemCan1, ItemCan2, ItemCan3, ItemCanClear, ItemCrate1, ItemCrate23, ItemDiamond1, ItemDiamond2,
    ItemFish, ItemFrame, ItemGiantDuck, ItemGiantPinata_1_2, ItemGiantPinata_3, ItemHoney1, ItemHoney2, ItemJelly1,
    ItemJelly2, ItemLightbulb1, ItemLightbulb2, ItemMagichat, ItemMetalCrate, ItemOyster1, ItemOyster2, ItemPinata,
    ItemSoap1, ItemSoda1, ItemSpecialBomb, ItemSpecialCreate, ItemSpecialDiscoExplode, ItemSpecialDiscoRay,
    ItemSpecialRocket, ItemWaterMelon1, ItemWaterMelon2, None, RemainingPlace, RemainingThrow, StarChestOpen1,
    StarChestOpen2, StarChestOpen3, UiBuyBooster, UiClick, UiClose, UiCoinCollect, UiEpisodeUnlockCelebration,
    UiEpisodeUnlockLand, UiGameplayStar1, UiGameplayStar2, UiGameplayStar3, UiGoalComplete, UiLevelUnlock, UiLifeFill,
    UiPopupStar1, UiPopupStar2, UiPopupStar3, ItemBlaster1, ItemBlaster2, ItemMole1, ItemMole2, SpecialItemPlace,
    CrownInfoDialogFill, CrownInfoDialogParticle, CrownEgoDialog, ItemPenguinTransform1, ItemPenguinTransform23,
    ItemPenguinExplode, ItemPenguinCollect, ItemBirdHouseThrow, ItemBirdHouseExplode, ItemPotionTranform,
    ItemPotionExplode, ItemBarrelTransform = 112, ItemBarrelExplode, DailyBonusCardFly, DailyBonusCardTurn,
    DailyBonusCardLand, UiLifeCollect, ItemWallCollect = 119, ItemWallFinalCountdown, ItemWallExplode,
    ItemStoneTransform1, ItemStoneTransform2, ItemStoneExplode, LevelWinCoinReward, ChestCardCountIncrease,
    ItemUfoSwap, ItemUfoFly, ItemUfoLand, ItemUfoHit, ItemHanoiTransform, ItemHanoiExplode, ItemGiftTransform,
    ItemGiftExplode, CoconutTransform, CoconutExplode, IvyExplode, FireworksTransform, FireworksFly, FireworksHit,
    VaseTransform, VaseExplode,
}
