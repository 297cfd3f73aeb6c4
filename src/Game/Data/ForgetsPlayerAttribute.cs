namespace Lumo.Game.Data;

/// <summary>Marks a method that does the work of <see cref="IReset"/> for what is no object, or only partly the player's.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ForgetsPlayerAttribute : Attribute;
