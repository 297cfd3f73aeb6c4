namespace Lumo.Engine;

/// <summary>Gives a property of a <see cref="Message"/> its number.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class FieldAttribute(int number) : Attribute
{
    public int Number => number;

    /// <summary>Written even when it holds what a new message holds, because whoever reads it insists on it.</summary>
    public bool Always { get; init; }
}
