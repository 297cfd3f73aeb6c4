using Lumo.Engine;
using Lumo.Game.Core.Texts;

namespace Lumo.Desktop;

/// <summary>The game's texts in the system's language, for what is said while there is no game.</summary>
internal static class Words
{
    public static string Get(string term, params ReadOnlySpan<object?> values)
    {
        try
        {
            using var world = new World(new WorldOptions { Language = SystemLanguage.Find() });
            using var _ = world.Bind();
            return Localization.Get(term, values);
        }
        catch (ContentException fault)
        {
            // without any texts, this is what has to be said
            return fault.Message;
        }
    }
}
