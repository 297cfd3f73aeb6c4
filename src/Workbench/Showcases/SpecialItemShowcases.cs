using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>
/// Special items at work, to be looked at when they change: a board on which the same tap is made again and again. Capitals
/// are disco balls, H and V rockets, X a bomb.
/// </summary>
internal static class SpecialItemShowcases
{
    private const float PauseBeforeTap = 0.9f, PauseAfterTap = 1.5f;
    private const string Letters = "yrbgpo";

    public static IEnumerable<(string Name, Action Build)> All =>
    [
        ("Cubes", static () => Show("yyrrbbggp/yyrrbbggp/ppoyyrroo/ppoyyrrbb/ggpbbyyrr/ggpbbyyrr/rroopbbyy/rroopbbyy", (0, 7), (2, 7), (4, 7), (6, 7), (0, 5), (8, 5))),
        // no two cubes of a colour touch, so the board helps itself
        ("Shuffle", static () => Show("ybybybyby/rgrgrgrgr/ybybybyby/rgrgrgrgr/ybybybyby/rgrgrgrgr/ybybybyby", (4, 3))),
        ("Merge", static () => Show("gbygbpygb/ypbypgbpy/bgrrrrrgp/pyrrrrybg/gbpybgpyb/ybgpybgpy/bpybgpybg/pgbpygbyp", (4, 4))),
        ("Rocket", static () => Show("gbygbpygb/ypbypgbpy/bgpybgpyp/pybHpybVg/gbpybgpyb/ybgpybgpy/bpybgpybg/pgbpygbyp", (3, 4), (7, 4))),
        ("Bomb", static () => Show("gbygbpygb/ypbypgbpy/bgpybgpyp/pybpXybpg/gbpybgpyb/ybgpybgpy/bpybgpybg/pgbpygbyp", (4, 4))),
        ("DiscoBall", static () => Show("gbygbpygb/ypbypgbpy/bgpybgpyp/pybpBybpg/gbpybgpyb/ybgpybgpy/bpybgpybg/pgbpygbyp", (4, 4))),
        ("Chain", static () => Show("gbygbpygb/ypbypgbXy/bgpybgpyX/pXbpyHbXg/gbXpbgpyb/ybgXpbgpy/bpybXpybg/pgbpyXbyp", (5, 4))),
        ("DoubleRocket", static () => Combo("HV")),
        ("RocketAndBomb", static () => Combo("HX")),
        ("DoubleBomb", static () => Combo("XX")),
        ("DiscoBallAndRocket", static () => Combo("BH")),
        ("DiscoBallAndBomb", static () => Combo("BX")),
        ("DoubleDiscoBall", static () => Combo("BR")),
    ];

    private static void Combo(string pair) => Show($"gbygbpygb/ypbypgbpy/bgpybgpyp/pybp{pair}bpg/gbpybgpyb/ybgpybgpy/bpybgpybg/pgbpygbyp", (4, 4));

    private static void Show(string board, params (int X, int Y)[] taps)
    {
        var rows = board.Split('/');
        ItemShowcase.Open(ItemShowcase.Make(rows[0].Length, rows.Length, "duckgoal", (x, y) => new() { Id = (int)TileOf(rows[^(y + 1)][x]) }), Play(taps));
    }

    private static IEnumerator<Wait> Play((int X, int Y)[] taps)
    {
        yield return Wait.Until(static () => LevelBuilder.IsLevelDataLoaded);
        while (true)
            foreach (var (x, y) in taps)
            {
                yield return Wait.Seconds(PauseBeforeTap);
                TapListener.Instance!.Tap(LevelBuilder.ActiveLevel!.CurrentGrid[x, y]);
                yield return Wait.Until(static () => LevelBuilder.ActiveLevel!.Busy == 0);
                yield return Wait.Seconds(PauseAfterTap);
                if (taps[^1] == (x, y)) World.Current.Scenes.Load(World.Current.Scenes.Current);
            }
    }

    private static TiledEditorId TileOf(char letter) => letter switch
    {
        'H' => TiledEditorId.RocketHorizantal,
        'V' => TiledEditorId.RocketVertical,
        'X' => TiledEditorId.Bomb,
        _ when char.IsUpper(letter) => TiledEditorId.DiscoBallColor1 + Letters.IndexOf(char.ToLowerInvariant(letter)),
        _ => TiledEditorId.SolidColor1 + Letters.IndexOf(letter),
    };
}
