namespace Lumo.Game.Core.Buttons;

/// <summary>
/// Who has a say in taps and the back key beside the dialogs: levels, tutorials, loading screens, purchases.
/// They join when they come up and leave when they go.
/// </summary>
public interface IInputRule
{
    /// <summary>No button, no key and no board answers.</summary>
    bool BlocksAll => false;

    /// <summary>Only buttons made for dialogs answer, as under a dialog.</summary>
    bool LeavesDialogButtons => false;

    /// <summary>The back key does nothing, not even to dialogs.</summary>
    bool BlocksBackKey => false;

    /// <summary>Uses the back key for itself when no dialog is there. True when it goes no further.</summary>
    bool TakesBackKey() => false;
}

/// <summary>The rules that hold at the moment.</summary>
public static class InputRules
{
    private static readonly WorldValue<List<IInputRule>> _rules = new(() => []);

    public static IReadOnlyList<IInputRule> All => _rules.Value;

    public static void Join(IInputRule rule) => _rules.Value.Add(rule);

    public static void Leave(IInputRule rule) => _rules.Value.Remove(rule);
}
