namespace Lumo.Game.Gameplay;

/// <summary>Which booster waits for its target, or none because one is at work or the player makes moves.</summary>
public enum BoosterState { InHammer, InAnvil, InBoxingGlove, InShuffle, InPaintBrushState, Busy, InGamePlay }
