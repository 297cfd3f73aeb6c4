namespace Lumo.LevelWorkshop.Review;

/// <summary>All levels beside each other: which are much the same, and what stays away too long.</summary>
internal sealed class Collection
{
    private const int Side = 9, FewestThings = 4, LongestAbsence = 60, MostCubeGoals = 25, MostBareBoards = 2, MostOfAnIdea = 4;
    private const double Alike = 0.8;

    /// <summary>What no level is remembered for.</summary>
    private static readonly ItemType[] Everyday = [ItemType.None, ItemType.Seperator, ItemType.Rocket, ItemType.Bomb, ItemType.DiscoBall];

    private readonly List<Entry> _levels = [.. LevelStore.FilesOf([]).Select(static file => new Entry(LevelStore.Read(file)))];

    /// <summary>What is wrong with a level among the others.</summary>
    public IEnumerable<string> AdviceFor(int number)
    {
        if (_levels.Find(level => level.Number == number) is not { } level) yield break;
        foreach (var other in _levels)
            if (other.Number != number && level.IsLike(other))
                yield return $"its board is much like that of {other.Number}, {other.Name}";
        var same = _levels.Where(other => other.Idea == level.Idea).Select(static other => other.Number).ToList();
        if (same.Count > MostOfAnIdea) yield return $"{same.Count} levels have just these things and goals, and only another outline: {string.Join(' ', same)}";
    }

    /// <summary>What is wrong with a range of levels as a whole.</summary>
    public IEnumerable<string> AdviceFor(int from, int to)
    {
        foreach (var kind in _levels.SelectMany(static level => level.Kinds).Distinct().Except(Everyday).Where(static kind => !kind.IsCube()).Order())
        {
            var before = 0;
            foreach (var number in _levels.Where(level => level.Kinds.Contains(kind)).Select(static level => level.Number).Append(_levels[^1].Number + 1))
            {
                if (before > 0 && number - before > LongestAbsence && before < to && number > from) yield return $"{kind} stays away from {before} to {number}";
                before = number;
            }
        }
        foreach (var hundred in _levels.Where(level => level.Number >= from && level.Number <= to).GroupBy(static level => (level.Number - 1) / 100))
        {
            var cubeGoals = hundred.Count(static level => level.HasCubeGoal);
            var bare = hundred.Where(static level => level.IsBare).Select(static level => level.Number).ToList();
            if (cubeGoals * 100 > MostCubeGoals * hundred.Count()) yield return $"{cubeGoals} of {hundred.Count()} levels from {hundred.Min(static level => level.Number)} on ask for cubes: one in four may";
            if (bare.Count > MostBareBoards) yield return $"{bare.Count} boards hold nothing but cubes: {string.Join(' ', bare)}";
        }
    }

    private sealed class Entry
    {
        /// <summary>The holes, and what stands where; cubes don't count.</summary>
        private readonly HashSet<(int X, int Y, ItemType Kind)> _marks = [], _mirrored = [];

        public Entry(LevelMetaData level)
        {
            var name = level.Name!.Split('_', 2);
            (Number, Name) = (int.Parse(name[0]), name[1]);
            Kinds = [.. LevelKinds.Of(level)];
            HasCubeGoal = level.GoalList.Exists(static goal => ItemKinds.OfGoal(goal.Name).Type.IsCube());
            Idea = string.Join(' ', Kinds.Where(static kind => !kind.IsCube()).Except(Everyday).Order().Select(static kind => kind.ToString())
                .Concat(level.GoalList.Select(static goal => $"{goal.Name} {goal.Count}").Order(StringComparer.Ordinal)));
            IsBare = Kinds.TrueForAll(static kind => kind.IsCube() || Everyday.Contains(kind));
            var height = LevelRules.HeightOf(level);
            var left = (Side - level.Width) / 2;
            for (var x = 0; x < level.Width; x++)
                for (var y = 0; y < height; y++)
                {
                    var cell = level.CellAt(x, y);
                    Mark(cell.TiledObject!.Id == (int)TiledEditorId.None ? ItemType.Seperator : LevelKinds.KindOf(cell.TiledObject));
                    Mark(((TiledEditorId)cell.CellItemId).AsItemType());
                    if (cell.BubbleCount > 0) Mark(ItemType.Bubble);

                    void Mark(ItemType kind)
                    {
                        if (kind == ItemType.None || kind.IsCube()) return;
                        _marks.Add((left + x, y, kind));
                        _mirrored.Add((left + level.Width - 1 - x, y, kind));
                    }
                }
        }

        public int Number { get; }
        public string Name { get; }
        public List<ItemType> Kinds { get; }
        public bool HasCubeGoal { get; }
        public bool IsBare { get; }

        /// <summary>What stands on the board and what is asked for, wherever it stands.</summary>
        public string Idea { get; }

        public bool IsLike(Entry other) => _marks.Count(static mark => mark.Kind != ItemType.Seperator) >= FewestThings && (IsLike(_marks, other._marks) || IsLike(_mirrored, other._marks));

        private static bool IsLike(HashSet<(int, int, ItemType)> one, HashSet<(int, int, ItemType)> other)
        {
            var most = Math.Max(one.Count, other.Count);
            if (Math.Min(one.Count, other.Count) < Alike * most) return false;
            var common = one.Count(other.Contains);
            return common >= Alike * (one.Count + other.Count - common);
        }
    }
}
