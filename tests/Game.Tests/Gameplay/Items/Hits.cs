using Lumo.Game.Data;
using Lumo.Game.Gameplay;
using Lumo.LevelWorkshop.Games;

namespace Lumo.Game.Tests.Gameplay.Items;

/// <summary>
/// Moves on a board of cubes with one item in its lower left corner, each a letter: "yrbgpo" a group of that colour right beside
/// the item, "." one at the other end of the board, "H" a rocket through the item, "!" a hammer on it.
/// </summary>
internal static class Hits
{
    /// <summary>Makes a move, which also paints the board anew: nothing else touches its like.</summary>
    /// <param name="game">The game.</param>
    /// <param name="move">The letter.</param>
    /// <param name="width">Columns that the item takes.</param>
    public static bool Make(LevelGame game, char move, int width = 1)
    {
        if (move == '!') return game.Use(BoosterKind.Hammer, 0, 0);
        const string colors = "yrbgpo";
        var (x, color) = move is '.' or 'H' ? (width + 3, MatchType.Purple) : (width, (MatchType)colors.IndexOf(move));
        game.Act(level =>
        {
            foreach (var cell in level.CurrentGrid.WalkOnExistings())
                if (cell.CurrentItem is SolidColorItem cube)
                    cube.Paint(cell.X == x ? color : (cell.X + cell.Y) % 2 == 0 ? MatchType.Green : MatchType.Orange);
            if (move == 'H')
            {
                var place = level.CurrentGrid[width + 1, 0];
                place.CurrentItem!.RemoveSelf();
                ItemFactory.Place(level.Factory.CreateHorizantalRocket(place.GetFrozenPosition())!, place);
            }
            return true;
        });
        return game.Tap(move == 'H' ? width + 1 : x, 0);
    }
}
