namespace Lumo.Game.Gameplay;

/// <summary>What is about to hit an item, for kinds that answer it in their own way.</summary>
public enum ExplodeReason { None, Anvil, BoxingGlove, Hammer, Disco }
