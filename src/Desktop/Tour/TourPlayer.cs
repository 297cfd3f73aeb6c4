using System.Numerics;
using Lumo.Engine;
using Lumo.Game.Gameplay;

namespace Lumo.Desktop;

/// <summary>Plays levels in a tour, so that one gets through the game however its boards are filled.</summary>
internal static class TourPlayer
{
    private const int FramesOfTap = 4, FramesToThink = 30, MostFrames = 180 * World.StepsPerSecond;

    /// <summary>Plays the level that is open until it is won or lost.</summary>
    public static IEnumerable<int> Play(GameWindow window)
    {
        var (moves, refused) = (-1, 0);
        var input = window.Ask(static () => World.Current.Input);
        for (var frame = 0; frame < MostFrames; frame += FramesToThink)
        {
            if (window.Ask(static () => LevelBuilder.ActiveLevel is not { } level || level.LevelWon || level.Lost)) yield break;
            if (window.Ask(() => FindTap(refused)) is { } place)
            {
                // a tutorial wants a certain group, so others get their turn after the best
                var made = window.Ask(static () => LevelBuilder.ActiveLevel!.MovesUserPerformed);
                refused = made == moves ? refused + 1 : 0;
                moves = made;
                input.Press(place);
                yield return FramesOfTap;
                input.Release(place);
            }
            yield return FramesToThink;
        }
        throw new Refusal("the level doesn't come to an end");
    }

    /// <summary>The group that brings the goals nearest, as a place on the screen; null while the board is busy.</summary>
    /// <param name="skipped">Groups to leave out, the best first.</param>
    private static Vector2? FindTap(int skipped)
    {
        if (LevelBuilder.ActiveLevel is not { Busy: 0 } level || TapListener.Instance is not { IsOpen: true }) return null;
        var groups = new List<MatchGroup>();
        level.CurrentGrid.PopulateAllMatchesIntoList(groups);
        var cells = groups.Where(static group => group.CanMatchExplode)
            .OrderByDescending(group => group.AllCells.Sum(cell => ValueOf(cell, level)))
            .Select(static group => group.ClickedCell!.Object.Position).ToList();
        level.CurrentGrid.Return(groups);
        if (cells.Count == 0) return null;
        var at = cells[skipped % cells.Count];
        return Camera.Main!.ToView(new Vector2(at.X, at.Y)) * World.Current.Screen.Size;
    }

    private static int ValueOf(Cell cell, Level level) =>
        cell.CurrentItem is { } item && level.GetGoalFromItemType(item.GetItemType()) is { Count: > 0 } ? 4 : 1;
}
