namespace Lumo.Levels;

/// <summary>Reads and writes level files.</summary>
public sealed class LevelDataMetaSerializer
{
    /// <summary>The level in a file; null for an empty one. A damaged one ends in a <see cref="DamagedMessageException"/>.</summary>
    public LevelMetaData? Read(ReadOnlySpan<byte> file) => file.IsEmpty ? null : ReadLevel(new MessageReader(MessageFile.Open(file)));

    public byte[] Write(LevelMetaData level)
    {
        var writer = new MessageWriter();
        WriteLevel(writer, level);
        return MessageFile.Wrap(writer.Written);
    }

    // ---- reading

    private static LevelMetaData ReadLevel(MessageReader reader)
    {
        var level = new LevelMetaData();
        while (reader.Next())
            switch (reader.Field)
            {
                case 1: level.Name = reader.Text(); break;
                case 2: level.Width = reader.Int(); break;
                case 3: level.Height = reader.Int(); break;
                case 4: level.MoveCount = reader.Int(); break;
                case 5: level.GoalList.Add(ReadGoal(reader.Message())); break;
                case 6: level.CellList.Add(ReadCell(reader.Message())); break;
                case 7: level.GroupList.Add(ReadGroup(reader.Message())); break;
                case 8: reader.Ints(level.Stars); break;
                case 9: ReadTutorial(reader.Message(), level.Tutorial ??= new TutorialMetaData()); break;
                case 10: reader.Ints(level.PotionColorData); break;
                default: reader.Skip(); break;
            }
        return level;
    }

    private static CellMetaData ReadCell(MessageReader reader)
    {
        var cell = new CellMetaData();
        while (reader.Next())
            switch (reader.Field)
            {
                case 1: ReadTile(reader.Message(), cell.TiledObject ??= new TiledObjectMetaData()); break;
                case 2: cell.BubbleCount = reader.Int(); break;
                case 3: cell.CellItemId = reader.Int(); break;
                default: reader.Skip(); break;
            }
        return cell;
    }

    private static TiledObjectMetaData ReadTile(MessageReader reader, TiledObjectMetaData tile)
    {
        while (reader.Next())
            switch (reader.Field)
            {
                case 1: tile.Id = reader.Int(); break;
                case 2: tile.Ratio = reader.Int(); break;
                case 3: tile.Properties.Add(ReadEntry(reader.Message())); break;
                default: reader.Skip(); break;
            }
        return tile;
    }

    private static MapFieldEntry ReadEntry(MessageReader reader)
    {
        var entry = new MapFieldEntry();
        while (reader.Next())
            switch (reader.Field)
            {
                case 1: entry.Key = reader.Text(); break;
                case 2: entry.Value = reader.Text(); break;
                default: reader.Skip(); break;
            }
        return entry;
    }

    private static GoalMetaData ReadGoal(MessageReader reader)
    {
        var goal = new GoalMetaData();
        while (reader.Next())
            switch (reader.Field)
            {
                case 1: goal.Name = reader.Text(); break;
                case 2: goal.Count = reader.Int(); break;
                default: reader.Skip(); break;
            }
        return goal;
    }

    private static GroupMetaData ReadGroup(MessageReader reader)
    {
        var group = new GroupMetaData();
        while (reader.Next())
            switch (reader.Field)
            {
                case 1: group.Name = reader.Text(); break;
                case 2: group.Ratio = reader.Int(); break;
                case 3: group.ConditionAndIsUsed = reader.Bool(); break;
                case 4: group.GeneratePerTurn = reader.Int(); break;
                case 5: group.Items.Add(ReadTile(reader.Message(), new TiledObjectMetaData())); break;
                case 6: group.Conditions.Add(ReadEntry(reader.Message())); break;
                case 7: group.DropInterval = reader.Int(); break;
                case 8: reader.Ints(group.DropPosList); break;
                case 9: group.UseForDrop = reader.Int(); break;
                case 10: group.BarrelWeights = reader.Text(); break;
                default: reader.Skip(); break;
            }
        return group;
    }

    private static void ReadTutorial(MessageReader reader, TutorialMetaData tutorial)
    {
        while (reader.Next())
            switch (reader.Field)
            {
                case 1: tutorial.Level = reader.Int(); break;
                case 2: reader.Ints(tutorial.Highlights); break;
                case 3: tutorial.Text = reader.Text(); break;
                default: reader.Skip(); break;
            }
    }

    // ---- writing

    private static void WriteLevel(MessageWriter writer, LevelMetaData level)
    {
        if (level.Name != null) writer.Text(1, level.Name);
        writer.Int(2, level.Width);
        writer.Int(3, level.Height);
        writer.Int(4, level.MoveCount);
        foreach (var goal in level.GoalList)
            using (writer.Message(5))
                WriteGoal(writer, goal);
        foreach (var cell in level.CellList)
            using (writer.Message(6))
                WriteCell(writer, cell);
        foreach (var group in level.GroupList)
            using (writer.Message(7))
                WriteGroup(writer, group);
        foreach (var score in level.Stars) writer.Int(8, score);
        if (level.Tutorial != null)
            using (writer.Message(9))
                WriteTutorial(writer, level.Tutorial);
        foreach (var color in level.PotionColorData) writer.Int(10, color);
    }

    private static void WriteGoal(MessageWriter writer, GoalMetaData goal)
    {
        if (goal.Name != null) writer.Text(1, goal.Name);
        writer.Int(2, goal.Count);
    }

    private static void WriteCell(MessageWriter writer, CellMetaData cell)
    {
        if (cell.TiledObject != null) WriteTile(writer, 1, cell.TiledObject);
        writer.Int(2, cell.BubbleCount);
        if (cell.CellItemId != 0) writer.Int(3, cell.CellItemId);
    }

    private static void WriteTile(MessageWriter writer, int field, TiledObjectMetaData tile)
    {
        using var _ = writer.Message(field);
        writer.Int(1, tile.Id);
        writer.Int(2, tile.Ratio);
        foreach (var property in tile.Properties) WriteEntry(writer, 3, property);
    }

    private static void WriteEntry(MessageWriter writer, int field, MapFieldEntry entry)
    {
        using var _ = writer.Message(field);
        if (entry.Key != null) writer.Text(1, entry.Key);
        if (entry.Value != null) writer.Text(2, entry.Value);
    }

    private static void WriteGroup(MessageWriter writer, GroupMetaData group)
    {
        if (group.Name != null) writer.Text(1, group.Name);
        writer.Int(2, group.Ratio);
        writer.Bool(3, group.ConditionAndIsUsed);
        writer.Int(4, group.GeneratePerTurn);
        foreach (var item in group.Items) WriteTile(writer, 5, item);
        foreach (var condition in group.Conditions) WriteEntry(writer, 6, condition);
        if (group.DropInterval != 0) writer.Int(7, group.DropInterval);
        foreach (var column in group.DropPosList) writer.Int(8, column);
        if (group.UseForDrop != 0) writer.Int(9, group.UseForDrop);
        if (group.BarrelWeights.Length > 0) writer.Text(10, group.BarrelWeights);
    }

    private static void WriteTutorial(MessageWriter writer, TutorialMetaData tutorial)
    {
        writer.Int(1, tutorial.Level);
        foreach (var highlight in tutorial.Highlights) writer.Int(2, highlight);
        if (tutorial.Text != null) writer.Text(3, tutorial.Text);
    }
}
