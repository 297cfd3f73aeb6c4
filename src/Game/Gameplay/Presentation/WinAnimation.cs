namespace Lumo.Game.Gameplay;

/// <summary>
/// What follows a win: the logo, then each move that is left flies into the board and becomes a rocket, then all special
/// items go off, then the cheering. From the third level on the player can skip it.
/// </summary>
public sealed class WinAnimation : Component
{
    private const int RocketScore = 2000, FirstLevelToSkip = 3;
    private const float ThrowInterval = 0.2f, SecondsPerUnit = 0.075f, PauseBeforeExplosions = 1, PromptSeconds = 1;

    private Level _level = null!;
    private Routine? _running;
    private Sequence? _throws;
    private TapToSkip? _prompt;
    private int _paidRockets;

    public required WinLogoAnimation Logo { get; init; }
    public required WinCharsAnimation Chars { get; init; }

    /// <summary>True while <see cref="Skip"/> would do something.</summary>
    public bool CanBeSkipped { get; private set; }

    public void Start(Level level)
    {
        _level = level;
        _paidRockets = 0;
        _running = Run(Steps());
    }

    /// <summary>Goes straight to the win dialog. Moves that have not become rockets are paid for, and somewhat better.</summary>
    public void Skip()
    {
        if (!CanBeSkipped) return;
        _running?.Stop();
        _throws?.Kill();
        Logo.Hide();
        Chars.Hide();
        _level.RaiseSudden((_level.MovesLeftBeforeWin - _paidRockets) * Level.SkipRocketScore);
        End();
    }

    private IEnumerator<Wait> Steps()
    {
        if (_level.MovesLeft > 0 || HasSpecialItems())
        {
            DialogManager.Instance.ClearAll();
            yield return Wait.Frame;
            if (_level.LevelNo >= FirstLevelToSkip) LetSkip();
            yield return Wait.For(Logo.Play());
            if (_level.Cancelled) yield break;
            yield return Wait.For(UseMovesLeft());
        }
        _prompt?.FadeWords();
        yield return Wait.For(Chars.Play());
        if (!_level.Cancelled) End();
    }

    private void LetSkip()
    {
        CanBeSkipped = true;
        _prompt = TapToSkip.Build(_level.CurrentLevelBuilder.Boosters, Skip);
        new Sequence().Of(_prompt).CallAt(PromptSeconds, () => _prompt.Show(_level.Host.TellsAboutSkipping()));
    }

    private void End()
    {
        CanBeSkipped = false;
        _prompt?.Object.Destroy();
        AudioManager.ForceStopAll();
        AudioManager.PlayStinger(Stingers.StingerLevelComplete);
        _level.Host.ShowWin(_level);
    }

    private bool HasSpecialItems() =>
        _level.ItemCounts[(int)ItemType.Bomb] + _level.ItemCounts[(int)ItemType.DiscoBall] + _level.ItemCounts[(int)ItemType.Rocket] > 0;

    private IEnumerator<Wait> UseMovesLeft()
    {
        _level.Hints.DisableComboHints();
        var grid = _level.CurrentGrid;
        var cells = grid.WalkOnExistings()
            .Where(static cell => cell.HasItem && !cell.HasCellItem() && cell.CurrentItem!.CanBeReplacedByPreLevelBooster()).ToList();
        Chance.Play.Shuffle(cells);
        _throws = new Sequence().Of(this);
        for (var i = 0; i < Math.Min(_level.MovesLeft, cells.Count); i++) Throw(cells[i], i * ThrowInterval);
        yield return _throws;
        yield return Wait.Seconds(PauseBeforeExplosions);

        for (var y = grid.Height - 1; y >= 0; y--)
            for (var x = 0; x < grid.Width; x++)
                if (grid[x, y] is { HasItem: true, CurrentItem: SpecialItem item })
                {
                    item.CanNotJoinToCombo = true;
                    (item as HorizontalRocketItem)?.AllowBlockFalls();
                    yield return Wait.For(item.StartAutoExplode());
                }

        while (_level.MovesLeft > 0)
        {
            _level.IncreaseMoveCount();
            _level.RaiseSudden(RocketScore);
            yield return Wait.Frame;
        }
        // the last cubes may have filled a blaster, whose points count too
        yield return Wait.Until(() => _level.IsStill);
    }

    /// <summary>A move leaves the counter at a time and flies to a cell.</summary>
    private void Throw(Cell cell, float start)
    {
        // drawn before the flight, whose length depends on the window
        Func<Vector3, SpecialItem?> makeRocket = Chance.Play.Range(0, 2) == 0 ? _level.Factory.CreateHorizantalRocket : _level.Factory.CreateVerticallRocket;
        var from = _level.CurrentLevelBuilder.CurrentTopPanel.MovesLeftPosition;
        var seconds = Vector3.Distance(from, cell.GetFrozenPosition()) * SecondsPerUnit;
        ParticlePlayer? ray = null;
        _throws!
            .CallAt(start, () =>
            {
                AudioManager.Play(AudioTag.RemainingThrow);
                _level.IncreaseMoveCount();
                ray = ParticlePool.PlayParticle(MoveEffects.RemainingMoveRayParticle, from);
                ray?.Object.MoveTo(cell.GetFrozenPosition(), seconds).Ease(Ease.OutSine);
            })
            .CallAt(start + seconds, () =>
            {
                ray?.SoftStop();
                Arrive(cell, makeRocket);
            });
    }

    private void Arrive(Cell cell, Func<Vector3, SpecialItem?> makeRocket)
    {
        var replaced = cell.CurrentItem!;
        if (makeRocket(cell.GetFrozenPosition()) is not { } rocket) return;
        replaced.Uncount();
        cell.CurrentItem = rocket;
        rocket.Object.LocalScale = Vector3.Zero;
        new Sequence().Of(rocket.Object)
            .Append(replaced.Object.ScaleTo(0.5f, 0.1f))
            .Call(() =>
            {
                replaced.RemoveSelf();
                ParticlePool.PlayParticle(MergeEffects.RemainingMoveReplaceParticle, cell.GetFrozenPosition());
                CanCastShadowComponent.CastShadowIfPossible(cell);
                AudioManager.Play(AudioTag.RemainingPlace);
            })
            .Append(rocket.Object.ScaleTo(1.2f, 0.15f))
            .Append(rocket.Object.ScaleTo(1, 0.08f))
            .OnDone(() =>
            {
                _paidRockets++;
                _level.RaiseScore(RocketScore);
            });
    }
}
