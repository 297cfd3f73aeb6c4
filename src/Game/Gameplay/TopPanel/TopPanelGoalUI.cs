namespace Lumo.Game.Gameplay;

/// <summary>One goal in the top panel: its icon and what is left to collect, or a check mark once all of it has arrived.</summary>
public sealed class TopPanelGoalUI : Component
{
    private const float HitSeconds = 0.22f, CheckSeconds = 0.3f;
    private const int Order = 11;

    /// <summary>For one goal, two, three and four. Icon and number stand side by side; where four are to fit, the number stands below.</summary>
    private static readonly Plan[] Plans =
    [
        new(0.96f, new(-0.56f, 0), 7.2f, new(0.44f, -0.02f), new(1.5f, 0.9f), new(0.35f, -0.06f)),
        new(0.9f, new(-0.5f, 0), 6.4f, new(0.45f, -0.02f), new(1, 0.9f), new(0.35f, -0.06f)),
        new(0.68f, new(-0.32f, 0), 4.7f, new(0.34f, -0.02f), new(0.6f, 0.8f), new(0.3f, -0.06f)),
        new(0.68f, new(0, 0.18f), 4.4f, new(0, -0.4f), new(0.9f, 0.5f), new(0, -0.36f)),
    ];

    private readonly Sprite _icon = new() { Layer = Layers.UI, Order = Order };

    /// <summary>When a flight lands, when the last one of many has landed, and with the check mark.</summary>
    private readonly Particles _ring = TopPanelLook.Effect(TopPanelLook.Ring), _stars = TopPanelLook.Effect(TopPanelLook.Stars), _glitter = TopPanelLook.Effect(TopPanelLook.Stars);

    private bool _played;
    private Tween? _hit;
    private Goal? _goal;

    public TopPanelGoalUI()
    {
        CheckImage.Add(_glitter);
        _ = new SceneObject("Goal", active: false)
        {
            this,
            new SceneObject("Icon") { _icon, _ring, _stars },
            new SceneObject("Count") { CountText },
            CheckImage,
        };
    }

    public Text CountText { get; } = new() { Style = Inks.Dark, Fits = true, Layer = Layers.UI, Order = Order + 1 };
    public SceneObject CheckImage { get; } = TopPanelLook.Draw(Art.Ui.BadgeCheck, Order + 2, shown: false);

    /// <summary>Shows a goal of a level that begins.</summary>
    public void Init(Goal source, int goalCount)
    {
        _goal = source;
        _goal.Icon = _icon.Object;
        _goal.Changed += FollowGoal;
        _goal.Collected += PlayGoalCollectHit;
        _icon.Picture = BoardPictures.Goal(source.Type);
        Arrange(Plans[goalCount - 1]);
        ShowCount(source.Count);
    }

    private void Arrange(Plan plan)
    {
        // some things are larger than a cell of the board
        _goal!.IconScale = plan.Icon / _icon.Picture!.Size.Y;
        _icon.Object.LocalScale = new Vector3(_goal.IconScale);
        _icon.Object.LocalPosition = new(plan.IconAt, 0);
        CountText.Object.LocalPosition = new(plan.CountAt, 0);
        CountText.Size = plan.Count;
        CountText.Box = plan.Room;
        CheckImage.LocalPosition = new(plan.CheckAt, 0);
    }

    private void FollowGoal(bool moreMayCome)
    {
        ShowCount(_goal!.Count);
        if (moreMayCome || _goal.Count > 0 || _played) return;
        _played = true;
        CountText.Object.Active = false;
        Run(Check());
    }

    private void PlayGoalCollectHit()
    {
        _ring.Play();
        if (_goal!.Flights < 1) _stars.Play();
        _hit?.Kill();
        _icon.Object.LocalScale = new Vector3(_goal.IconScale);
        _hit = _icon.Object.ShakeScale(HitSeconds, 0.2f * _goal.IconScale, vibrato: 10);
    }

    private void ShowCount(int count) => CountText.Words = count.ToString();

    /// <summary>The mark waits for the last flight.</summary>
    private IEnumerator<Wait> Check()
    {
        yield return Wait.While(() => _goal!.Flights > 0);
        AudioManager.Play(AudioTag.UiGoalComplete);
        CheckImage.Active = true;
        CheckImage.LocalScale = new Vector3(3);
        CheckImage.ScaleTo(1, CheckSeconds).Ease(Ease.OutBack, 2);
        yield return Wait.Seconds(0.1f);
        _glitter.Play();
    }

    /// <param name="Icon">Size of the icon.</param>
    /// <param name="IconAt">Its place.</param>
    /// <param name="Count">Font size of the number.</param>
    /// <param name="CountAt">Its place.</param>
    /// <param name="Room">What the number has to fit into.</param>
    /// <param name="CheckAt">Place of the check mark.</param>
    private readonly record struct Plan(float Icon, Vector2 IconAt, float Count, Vector2 CountAt, Vector2 Room, Vector2 CheckAt);
}
