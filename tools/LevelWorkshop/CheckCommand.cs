namespace Lumo.LevelWorkshop;

/// <summary>Prints all that is wrong with levels: what keeps them from being played, and what from being won.</summary>
internal static class CheckCommand
{
    public static int Run(string[] names)
    {
        var faults = 0;
        foreach (var name in names)
        {
            var level = LevelStore.Read(name);
            var found = LevelRules.FindFaults(level).ToList();
            // a level that breaks the rules can't be looked at any closer
            if (found.Count == 0) found.AddRange(LevelReview.FindFaults(level));
            foreach (var fault in found) Console.WriteLine($"{name}: {fault}");
            faults += found.Count;
        }
        return faults == 0 ? 0 : 1;
    }
}
