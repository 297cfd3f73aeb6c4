/*
 * Creates an object of each table class in a fresh world, steps the world once and saves its
 * database as a compact copy.
 */
using Lumo.Engine;
using Lumo.Game.Data;

// Writes the database with which a new player begins: every table that the game knows, without rows.
if (args is not [var file])
{
    Console.Error.WriteLine("Say where the database shall be written.");
    return 2;
}

using var world = new World();
using var binding = world.Bind();
foreach (var type in typeof(GenericDao<>).Assembly.GetTypes())
    if (!type.IsAbstract && IsTable(type))
        Activator.CreateInstance(type, nonPublic: true);
world.Step();

var fresh = file + ".new";
Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
// VACUUM INTO refuses a file that already has content, so a leftover must go first. The old
// database is replaced only once the copy is complete.
File.Delete(fresh);
DatabaseManager.Instance.ExecuteQuery("VACUUM INTO ?1", fresh);
File.Move(fresh, file, overwrite: true);
return 0;

static bool IsTable(Type type)
{
    // The generic base may lie several classes up, so the whole chain is searched.
    for (var above = type.BaseType; above != null; above = above.BaseType)
        if (above.IsGenericType && above.GetGenericTypeDefinition() == typeof(GenericDao<>))
            return true;
    return false;
}
