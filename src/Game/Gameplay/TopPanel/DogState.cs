namespace Lumo.Game.Gameplay;

/// <summary>What Pip can be asked for. Nobody asks for the four of the boosters so far.</summary>
public enum DogState
{
    Idle, SpecialIdle,
    Prop_Hammer, Prop_Shuffle, Prop_BoxingGlove, Prop_Anvil,
    Disco, Rocket, Bomb,

    /// <summary>Few moves are left.</summary>
    PreDie,

    /// <summary>The level is lost.</summary>
    Die,

    /// <summary>It goes on after all.</summary>
    Relive,
    Success,

    /// <summary>A goal has come nearer.</summary>
    TargetChange,
}
