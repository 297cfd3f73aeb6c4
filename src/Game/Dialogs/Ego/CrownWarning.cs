using Lumo.Game.Data;

namespace Lumo.Game.Dialogs;

/// <summary>The crowns that giving up would cost, and what they say.</summary>
public sealed class CrownWarning : Component
{
    private const float Away = 9, LeaveSeconds = 0.4f, ComeSeconds = 0.6f, SpeakSeconds = 0.3f, Overshoot = 0.8f;

    private readonly SceneObject _other;
    private readonly SceneObject _speech = new("Speech", at: new(0, -0.95f), scale: 0)
    {
        Kit.Stretched(Art.Ui.Tray, default, new(5.5f, 1.6f)),
        Kit.Paragraph(Term.CrownRushGiveUp, new(0, 0.03f), Inks.Dark, 3.8f, new(4.8f, 1)),
    };

    /// <param name="other">What makes room for them.</param>
    public CrownWarning(SceneObject other)
    {
        _other = other;
        _ = new SceneObject("Crowns at risk", at: new(Away, 0)) { this, CrownRow.Build(Neighbours.Events.CrownStage, new(0, 0.95f), 1.25f), _speech };
    }

    public void Come() => new Sequence().Of(Object)
        .Append(_other.LocalMoveXTo(Away, LeaveSeconds).Ease(Ease.InBack, Overshoot))
        .Append(Object.LocalMoveXTo(0, ComeSeconds).Ease(Ease.OutBack, Overshoot))
        .CallAt(LeaveSeconds + 0.1f, () => AudioManager.Play(AudioTag.CrownEgoDialog))
        .Append(_speech.ScaleTo(1, SpeakSeconds).Ease(Ease.OutBack));
}
