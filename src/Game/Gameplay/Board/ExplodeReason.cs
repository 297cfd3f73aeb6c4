namespace Lumo.Game.Gameplay;

/// <summary>What hits an item or is about to, for kinds that answer it in their own way.</summary>
public enum ExplodeReason { None, Anvil, BoxingGlove, Hammer, Disco, Fireworks }
