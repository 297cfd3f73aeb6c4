namespace Lumo.Game.Data;

/// <summary>
/// Marks a method that forgets something of one player: it is called when another one takes over, also for what nobody has used
/// in this run. One that isn't static belongs to the <c>Instance</c> of its class.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ForgetsPlayerAttribute : Attribute;
