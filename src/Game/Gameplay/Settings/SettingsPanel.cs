using Lumo.Game.Data;

namespace Lumo.Game.Gameplay;

/// <summary>
/// The settings button below the board, and the fan of three buttons that it opens: sound, music and quit.
/// </summary>
public sealed class SettingsPanel : Component
{
    /// <summary>Where the fan waits beyond the edge, and how it is turned there.</summary>
    private const float HiddenBy = 1.8f, HiddenAngle = -60;

    private const float InSeconds = 0.3f, SecondsPerUnit = 0.15f, OutSeconds = 0.5f, OutTurnSeconds = 0.4f, GoneSeconds = 0.3f;

    /// <summary>Order of the settings button beside the booster bar, and that of the dark sheet under the open fan.</summary>
    private const int RestingOrder = 20, SheetOrder = 500;

    /// <summary>How far the three buttons lag behind on their way in.</summary>
    private static readonly float[] Lags = [1.5f, 1, 0];

    private readonly BlackPanel _blackPanel = new(SheetOrder);

    /// <summary>Quit, music and sound.</summary>
    private readonly EventBasedSpriteButton[] _fan =
    [
        RoundButton(Art.Ui.ButtonQuit, 5.5f, SheetOrder + 1), RoundButton(Art.Ui.ButtonMusic, 3.73f, SheetOrder + 1), RoundButton(Art.Ui.ButtonSound, 1.96f, SheetOrder + 1),
    ];

    /// <summary>Seen while the channel is off.</summary>
    private readonly SceneObject _musicOff = OffMark(), _soundOff = OffMark();

    private bool _initialStateMusic, _initialStateFx, _hideFast;
    private Level? _level;
    private Sequence? _panelAnimation;
    private float _restX;

    /// <summary>It stands around the settings button.</summary>
    public SettingsPanel()
    {
        foreach (var button in _fan) SettingsButtonsHolder.Add(button.Object);
        _fan[1].Object.Add(_musicOff);
        _fan[2].Object.Add(_soundOff);
        _ = new SceneObject("Settings") { this, SettingButton.Object, SettingsButtonsHolder };
    }

    public EventBasedSpriteButton SettingButton { get; } = RoundButton(Art.Ui.ButtonSettings, 0, RestingOrder);

    /// <summary>Holds the three buttons of the fan; off while it is closed.</summary>
    public SceneObject SettingsButtonsHolder { get; } = new("Fan", active: false);

    /// <summary>The fan opens or closes.</summary>
    public event Action<bool>? Toggled;

    /// <summary>The fan is open.</summary>
    public bool Showing { get; private set; }

    protected override void OnWake()
    {
        _restX = SettingsButtonsHolder.LocalPosition.X;
        SettingButton.OnClick = SettingsClicked;
        _fan[0].OnClick = QuitButtonClicked;
        _fan[1].OnClick = MusicButtonClicked;
        _fan[2].OnClick = SoundButtonClicked;
    }

    /// <summary>Takes over a level that begins.</summary>
    public void SceneReloadedSetups(Level level) => _level = level;

    // ---- the fan

    public void SettingsClicked()
    {
        if (_level?.IsGoalsCompleted() == true || !Showing && !SettingButton.CanBeClicked) return;
        _panelAnimation?.Kill(complete: true);
        if (Showing) Close();
        else Open();
    }

    /// <summary>Closes the fan because the level ends.</summary>
    public void Hide()
    {
        if (!Showing) return;
        Showing = false;
        _blackPanel.HidePanelFast();
        PlayOut();
    }

    private void Open()
    {
        Showing = true;
        _level?.Hints.DisableHints();
        _soundOff.Active = !AudioManager.FxEnabled;
        _musicOff.Active = !AudioManager.MusicEnabled;
        (_initialStateMusic, _initialStateFx) = (AudioManager.MusicEnabled, AudioManager.FxEnabled);
        _blackPanel.ShowPanel();
        // it stays in the light, because it closes the fan
        SettingButton.Object.Get<Sprite>()!.Order = SheetOrder + 1;
        Toggled?.Invoke(true);

        var holder = SettingsButtonsHolder;
        holder.Active = true;
        holder.Position = holder.Position with { X = CameraHelper.Width / 2 + HiddenBy };
        holder.LocalAngle = HiddenAngle;
        _panelAnimation = new Sequence().Of(holder)
            .Append(holder.LocalMoveXTo(_restX, InSeconds))
            .Join(holder.TurnTo(0, InSeconds));
        for (var i = 0; i < _fan.Length; i++)
        {
            _fan[i].Object.LocalPosition = _fan[i].Object.LocalPosition with { X = Lags[i] };
            _panelAnimation.Insert(0, _fan[i].Object.LocalMoveXTo(0, InSeconds + SecondsPerUnit * Lags[i]).Ease(Ease.OutBack));
        }
    }

    private void Close()
    {
        Showing = false;
        if (_hideFast) _blackPanel.HidePanelFast();
        else _blackPanel.HidePanel();
        _hideFast = false;
        PlayOut();
        _level?.Hints.EnableHints();
        if (AudioManager.MusicEnabled != _initialStateMusic) _level?.Host.MusicSwitched(AudioManager.MusicEnabled);
        if (AudioManager.FxEnabled != _initialStateFx) _level?.Host.SoundSwitched(AudioManager.FxEnabled);
    }

    private void PlayOut()
    {
        _panelAnimation?.Kill();
        var holder = SettingsButtonsHolder;
        _panelAnimation = new Sequence().Of(holder)
            .Append(holder.MoveXTo(CameraHelper.Width / 2 + HiddenBy, OutSeconds))
            .Join(holder.TurnTo(HiddenAngle, OutTurnSeconds))
            .CallAt(GoneSeconds, () =>
            {
                holder.Active = false;
                SettingButton.Object.Get<Sprite>()!.Order = RestingOrder;
            });
        Toggled?.Invoke(false);
    }

    private void SoundButtonClicked()
    {
        UserSettings.Instance.SetFxEnabled(!AudioManager.FxEnabled);
        _soundOff.Active = !AudioManager.FxEnabled;
    }

    private void MusicButtonClicked()
    {
        UserSettings.Instance.SetMusicEnabled(!AudioManager.MusicEnabled);
        _musicOff.Active = !AudioManager.MusicEnabled;
    }

    private void QuitButtonClicked()
    {
        // what is won can't be given up any more
        if (_level!.IsGoalsCompleted()) return;
        _hideFast = true;
        SettingsClicked();
        _level.Host.AskToQuit(_level);
    }

    /// <summary>No settings while a booster is ready, nor once the level ends.</summary>
    public void DisableSettings()
    {
        if (Showing) SettingsClicked();
        SettingButton.DisableButton(changeColor: false);
    }

    public void EnableSettings() => SettingButton.EnableButton();

    private static EventBasedSpriteButton RoundButton(Picture picture, float y, int order)
    {
        var button = new EventBasedSpriteButton();
        _ = new SceneObject(picture.Name, at: new(0, y), scale: 1.18f, tag: SpriteButtonListener.SpriteButtonTag)
        {
            button, new Collider(1.4f, 1.4f), new Sprite(picture) { Layer = Layers.UI, Order = order },
        };
        return button;
    }

    private static SceneObject OffMark() => new("Off", active: false) { new Sprite(Art.Ui.OffMark) { Layer = Layers.UI, Order = SheetOrder + 2 } };
}
