using Lumo.Game.Data;
using Lumo.Game.Gameplay;

namespace Lumo.LevelWorkshop.Games;

/// <summary>
/// A made-up level with a few of all kinds of items and many special ones, played by chance, often without waiting until
/// the board is still. After all that it must be whole, and go the same way each time, whoever looks.
/// </summary>
public static class RandomGame
{
    private const string Special = "RocketHorizantal RocketVertical Bomb DiscoBallColor1 DiscoBallColor2 DiscoBallColor3";

    /// <summary>Goals for which some items send or throw things.</summary>
    private static readonly string[] Sent = ["balloon", "bird", "carrot"];

    /// <summary>All tiles that stand for other items of one cell.</summary>
    private static readonly TiledEditorId[] Others = [.. Enum.GetValues<TiledEditorId>().Where(static tile => IsOther(tile.AsItemType()))];

    /// <summary>Those that stand on two by two cells.</summary>
    private static readonly TiledEditorId[] Large = [.. Enum.GetValues<TiledEditorId>().Where(static tile => ItemKinds.Of(tile).IsLarge)];

    /// <summary>Plays the game of a seed. Returns what went wrong, or null.</summary>
    public static string? FindFault(ulong seed) => FindFault($"game {seed}", LevelSource.Read($"game {seed}", 1, Write(new Randomness(seed))), 9, seed);

    /// <summary>
    /// Plays a level twice, the second time with somebody looking, and after a try that was broken off. Returns what went wrong,
    /// or null.
    /// </summary>
    public static string? FindFault(string name, LevelMetaData level, int number, ulong seed)
    {
        try
        {
            var first = Play(watched: false, isRetry: false);
            var second = Play(watched: true, isRetry: true);
            var same = first.Zip(second).TakeWhile(static pair => pair.First == pair.Second).Count();
            if (same == first.Count && same == second.Count) return null;
            return $"{name} goes another way {(first.SequenceEqual(Play(watched: true, isRetry: false)) ? "after a retry" : "when somebody looks")}, from action {same} on";
        }
        catch (LevelFault fault)
        {
            return $"{name}: {fault.Message}";
        }

        List<string> Play(bool watched, bool isRetry)
        {
            using var game = new LevelGame(level, number, seed, watched);
            if (isRetry) BreakOff(game, new Randomness(~seed));
            return RandomGame.Play(game, seed);
        }
    }

    /// <summary>Plays on to any moment of the game, up to the cheering after a win, and begins it anew there.</summary>
    private static void BreakOff(LevelGame game, Randomness chance)
    {
        for (var actions = chance.Range(0, 20); actions > 0 && game.State == GameState.Playing; actions--)
        {
            var cell = chance.Pick(game.Level.CurrentGrid.WalkOnExistings());
            if (chance.Value < 0.3f) game.TapAs(new Bot(1));
            else game.TapInPassing(cell.X, cell.Y, chance.Range(1, 90), chance.Value < 0.1f ? chance.Pick(BoosterKind.OfTheBar) : null);
        }
        for (var frames = game.State == GameState.Won ? chance.Range(0, 900) : 0; frames > 0; frames--) game.Step();
        game.Retry(chance.Value < 0.5f ? 0 : chance.Range(1, 90));
        if (game.Busy != 0) throw new LevelFault("another try", $"begins with busy {game.Busy}");
    }

    private static List<string> Play(LevelGame game, ulong seed)
    {
        var chance = new Randomness(seed);
        var bot = new Bot(seed);
        var story = new List<string>();
        for (var i = 0; i < 40 && (game.State == GameState.Playing || game.Continue()); i++)
        {
            var cells = game.Level.CurrentGrid.WalkOnExistings();
            var specials = cells.Where(static cell => cell.CurrentItem is SpecialItem).ToList();
            var cell = specials.Count > 0 && chance.Value < 0.5f ? chance.Pick(specials) : chance.Pick(cells);
            if (chance.Value < 0.1f) game.Use(chance.Pick(BoosterKind.OfTheBar), cell.X, cell.Y);
            else if (chance.Value < 0.3f) game.TapAs(bot);
            else if (chance.Value < 0.5f) game.Tap(cell.X, cell.Y);
            else game.TapInPassing(cell.X, cell.Y, chance.Range(1, 40));
            story.Add(Describe(game));
        }
        game.Rest();
        Check(game);
        if (game.Finish()) Check(game);
        story.Add(Describe(game));
        return story;
    }

    private static string Describe(LevelGame game) =>
        $"{game.State} {game.Score} {game.Frames} " + string.Concat(game.Level.CurrentGrid.WalkOnExistings().Select(static cell => (char)('A' + (int)(cell.CurrentItem?.GetItemType() ?? 0))));

    private static void Check(LevelGame game)
    {
        if (game.Failures.Count > 0) throw new LevelFault("a failure", game.Failures[0].Split('\n')[0]);
        if (game.Busy != 0) throw new LevelFault("it never comes to rest", $"busy {game.Busy}");
        var items = new int[Level.ItemTypeCount];
        foreach (var cell in game.Level.CurrentGrid.WalkOnExistings())
        {
            if (cell.CellItem is { } cover) items[(int)cover.GetItemType()]++;
            if (cell.CurrentItem is not { } item || item is StandInItem) continue;
            for (var inner = item; inner is not null; inner = inner.GetSubItem()) items[(int)inner.GetItemType()]++;
            if (item.CurrentCell != cell || item.ReCycled || item.IsFalling || item.FilledNewly || item.Object.LocalPosition != cell.GetFrozenLocalPosition())
                throw new LevelFault(cell.ToString(), $"{item.GetItemType()} is not at rest");
        }
        for (var type = 0; type < items.Length; type++)
            if (items[type] != game.Level.ItemCounts[type])
                throw new LevelFault($"{(ItemType)type}", $"counts as {game.Level.ItemCounts[type]} on a board with {items[type]}");
    }

    private static string Write(Randomness chance)
    {
        var colors = "yellow red blue green purple orange".Split(' ')[..chance.Range(3, 7)];
        var fills = string.Join(' ', colors.Select(static color => color + "*9"));
        if (chance.Value < 0.5f) fills += " bomb DiscoBallColor1 DiscoBallColor2";
        var (width, height) = (chance.Range(4, 10), chance.Range(4, 10));
        var (holes, bubbles, specials, others) = (chance.Range(0, 0.2f), chance.Range(0, 0.3f), chance.Range(0, 0.4f), chance.Range(0, 0.4f));
        var (cages, ivy) = (chance.Range(-0.1f, 0.1f), chance.Range(-0.2f, 0.2f));
        var kinds = Enumerable.Range(0, 5).Select(_ => chance.Pick(Others));
        var board = Enumerable.Range(0, height).Select(_ => Enumerable.Range(0, width).Select(_ => MakeCell()).ToArray()).ToArray();
        for (var number = chance.Range(0, 5); number > 0; number--) Build(number);
        return $"""
            moves {chance.Range(5, 30)}
            stars 1 2 3
            goal {chance.Pick(colors)}cube {chance.Range(5, 100)}
            goal bubble {chance.Range(0, 9)}
            goal {chance.Pick(Sent)} {chance.Range(1, 12)}
            group 1 fills : {fills}
            group 2 : {Special}
            group 3 : {string.Join(' ', kinds)}
            board
            {string.Join('\n', board.Select(static row => string.Join(' ', row)))}
            """;

        string MakeCell()
        {
            if (chance.Value < holes) return ".";
            return (chance.Value < specials ? "2" : chance.Value < others ? "3" : "1") + (chance.Value < bubbles ? "+bubble" : "")
                + (chance.Value < cages ? "+frame" : "") + (chance.Value < ivy ? "+ivy" : "");
        }

        // something large, a blaster or a wall, if there is room for it where it is to stand
        void Build(int number)
        {
            var (x, y) = (chance.Range(0, width - 1), chance.Range(0, height - 1));
            (int X, int Y)[] cells = [(x, y + 1), (x + 1, y + 1), (x, y), (x + 1, y)];
            if (cells.Any(cell => board[cell.Y][cell.X] is not ("." or "1" or "2" or "3"))) return;
            var takes = $"+matchtype:{chance.Range(0, 5)}+capacity:{chance.Range(1, 12)}+order:{number}";
            if (chance.Value < 0.3f)
            {
                foreach (var cell in cells)
                    if (board[cell.Y][cell.X] != ".")
                        board[cell.Y][cell.X] += $"+wall:{number}" + takes;
                return;
            }
            foreach (var cell in cells) board[cell.Y][cell.X] = "-";
            board[y + 1][x] = chance.Value < 0.4f ? $"BlasterRedUp+direction:{chance.Pick([1, 2, 4, 7])}" + takes : $"{chance.Pick(Large)}";
        }
    }

    private static bool IsOther(ItemType type) =>
        !type.IsCube() && type is not (ItemType.None or ItemType.Rocket or ItemType.Bomb or ItemType.DiscoBall or ItemType.Ivy or ItemType.Voverez)
        && !ItemKinds.Of(type).IsLarge && ItemResourcesManager.GetResources(type) != null;
}
