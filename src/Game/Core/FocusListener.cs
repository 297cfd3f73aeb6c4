namespace Lumo.Game.Core;

/// <summary>Knows when the player leaves the game and comes back. Lives as long as the game.</summary>
/// <param name="leave">Called when the player goes for a while.</param>
/// <param name="quit">Called when the player goes for good.</param>
public sealed class FocusListener(Action leave, Action comeBack, Action quit) : Component, IPaused, IQuitting
{
    private static readonly WorldValue<FocusListener?> _instance = new();
    private static readonly WorldValue<int> _focusCounter = new();
    private static readonly WorldValue<float> _lastTimeFocused = new();

    /// <summary>Grows whenever the player goes or comes back: answers to older questions are out of date.</summary>
    public static int FocusCounter => _focusCounter.Value;

    /// <summary>When the player came back last, in game time; 0 before the first time.</summary>
    public static float LastTimeFocused => _lastTimeFocused.Value;

    /// <summary>Takes the place of the one before, if the game begins anew.</summary>
    public void Init()
    {
        if (_instance.Value is { Destroyed: false } old) old.Object.Destroy();
        new SceneObject("FocusListener") { this }.Enter().KeepAcrossScenes();
        _instance.Value = this;
    }

    public void Paused(bool away)
    {
        LogManager.Debug(LogTags.FocusListener, "Game paused: {0}", away);
        _focusCounter.Value++;
        if (!away) _lastTimeFocused.Value = Time.Seconds;
        (away ? leave : comeBack)();
    }

    public void Quitting() => quit();
}
