namespace Lumo.Game.Gameplay;

/// <summary>A tutorial of one picture: it shows things of a new kind on the board and says what they do.</summary>
/// <param name="Term">Id of what is said.</param>
/// <param name="X">Where it is said, as a place among the cells.</param>
/// <param name="Y">The same.</param>
internal sealed record Highlight(string Term, float X, float Y)
{
    /// <summary>Cells to be seen through holes in the dark.</summary>
    public IEnumerable<(int X, int Y)> Cells { get; init; } = [];

    /// <summary>How much is seen around them.</summary>
    public float Margin { get; init; }

    /// <summary>Cells whose items are lifted out of the dark.</summary>
    public IEnumerable<(int X, int Y)> Items { get; init; } = [];

    /// <summary>Of those only this kind, if there is one.</summary>
    public ItemType Kind { get; init; }

    /// <summary>An arrow beside the words.</summary>
    public Vector2? Pointer { get; init; }

    public IEnumerator<Wait> Steps(TutorialManager stage)
    {
        stage.Show([
            TutorialLook.Holes(Cells, Margin),
            stage.Say(Term, X, Y, hasButton: true),
            .. Pointer is { } at ? (ReadOnlySpan<SceneObject>)[TutorialLook.Pointer(at)] : [],
        ]);
        stage.Lift(Items, item => Kind == ItemType.None || item.GetItemType() == Kind);
        yield return Wait.For(stage.Listen());
    }
}
