namespace Lumo.Game.Gameplay;

/// <summary>
/// Draws something that takes several cells, cell by cell in quarters. Each quarter shows by what lies around it. The pictures
/// are those of the left quarters, in place in the cell; the right ones mirror them.
/// </summary>
/// <param name="upper">Pictures of the upper quarters.</param>
/// <param name="lower">Pictures of the lower ones.</param>
public sealed class Outline(Outline.Half upper, Outline.Half lower)
{
    /// <summary>Draws one cell.</summary>
    /// <param name="cell">Gets the pictures.</param>
    /// <param name="has">Whether the thing also takes the cell so many columns to the right and rows up.</param>
    public void Draw(SceneObject cell, Func<int, int, bool> has)
    {
        foreach (var up in (ReadOnlySpan<int>)[1, -1])
            foreach (var right in (ReadOnlySpan<int>)[-1, 1])
                DrawQuarter(cell, right, up, has);
    }

    private void DrawQuarter(SceneObject cell, int right, int up, Func<int, int, bool> has)
    {
        var (half, isRight) = (up > 0 ? upper : lower, right > 0);
        (int X, int Y)[] others = [(right, 0), (0, up), (right, up)];
        var taken = Array.FindAll(others, other => has(other.X, other.Y));
        if (taken.Length == 2)
        {
            // three cells meet around a corner: one picture covers all their quarters, and the lowest of them has it
            if (Array.Exists(taken, static other => other.Y < 0 || other is { Y: 0, X: < 0 })) return;
            var missing = others.Except(taken).Single();
            Add(missing.Y * 2 > up ? upper.Inner : lower.Inner, new Vector2(right, up) / 2, mirrored: missing.X * 2 > right);
            return;
        }
        var (hasBeside, hasAbove) = (has(right, 0), has(0, up));
        var pictures = hasBeside && hasAbove ? half.Filled : hasBeside ? half.Edges : hasAbove ? half.Sides : half.Corners;
        // some things have light on their left corner alone
        if (isRight && pictures == half.Corners && half.RightCorner is { } corner) Add(corner, default, mirrored: false);
        else Add(Chance.Looks.Pick(pictures), default, isRight);

        void Add(Picture picture, Vector2 at, bool mirrored)
        {
            var quarter = new SceneObject("Quarter", at) { new Sprite(picture) };
            if (mirrored) quarter.LocalScale = new Vector3(-1, 1, 1);
            cell.Add(quarter);
        }
    }

    /// <summary>Of several pictures any may be taken.</summary>
    /// <param name="Corners">The thing ends here in both directions.</param>
    /// <param name="Edges">It goes on beside.</param>
    /// <param name="Sides">It goes on above or below.</param>
    /// <param name="Filled">It goes on in both directions, and across.</param>
    /// <param name="Inner">It goes on in both directions but not across; as large as a cell, around the point where four cells meet.</param>
    public sealed record Half(Picture[] Corners, Picture[] Edges, Picture[] Sides, Picture[] Filled, Picture Inner)
    {
        /// <summary>The right corner, if it isn't the mirrored left one.</summary>
        public Picture? RightCorner { get; init; }
    }
}
