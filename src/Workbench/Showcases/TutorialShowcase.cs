using Lumo.Game.Gameplay;

namespace Lumo.Workbench;

/// <summary>All that Hodge has to say, side by side, for those who write it.</summary>
internal static class TutorialShowcase
{
    private const int Columns = 4;

    [Showcase("TutorialTexts")]
    private static void Build()
    {
        var terms = typeof(Term).GetFields().Select(static field => field.Name).Where(static name => name.StartsWith("Tutorial_", StringComparison.Ordinal)).ToList();
        var all = new SceneObject("Texts", at: new(-3.35f, 6.6f), scale: 0.25f);
        for (var i = 0; i < terms.Count; i++)
        {
            var at = new Vector2(i % Columns * 8.9f, i / Columns * -3.9f);
            all.Add(TutorialLook.Words(Localization.Get(terms[i]), at, terms[i].Contains("_00", StringComparison.Ordinal) ? null : static () => { }));
        }
        all.Enter();
    }
}
