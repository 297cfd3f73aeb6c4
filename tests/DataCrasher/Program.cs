using Lumo.DataCrasher;
using Lumo.Engine;

// Plays until it is killed, and says the number of each frame once it has ended.
if (args is not [var folder, var seed])
{
    Console.Error.WriteLine("Say the folder for the data and a seed.");
    return 2;
}

using var world = new World(new WorldOptions { DataFolder = folder, Seed = ulong.Parse(seed) });
using var binding = world.Bind();
while (true)
{
    BusyPlayer.PlayFrame(world);
    Console.WriteLine(BusyPlayer.LastFrame);
}
