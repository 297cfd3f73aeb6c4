using Lumo.DataCrasher;

// Plays until it is killed, and says the number of each frame once it has ended. Forgotten by whoever started it, it
// ends by itself after some seconds.
if (args is not [var folder, var seed])
{
    Console.Error.WriteLine("Say the folder for the data and a seed.");
    return 2;
}

using var world = new World(new WorldOptions { DataFolder = folder, Seed = ulong.Parse(seed) });
using var binding = world.Bind();
while (BusyPlayer.LastFrame < 5_000)
{
    BusyPlayer.PlayFrame(world);
    Console.WriteLine(BusyPlayer.LastFrame);
}
return 0;
