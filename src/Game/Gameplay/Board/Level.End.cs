namespace Lumo.Game.Gameplay;

/// <summary>How a level ends, and how it may go on after all.</summary>
public sealed partial class Level
{
    /// <summary>Points for each move left when the player doesn't want to see what becomes of it.</summary>
    public const int SkipRocketScore = 2300;

    private const float SettleSeconds = 0.5f, OfferSeconds = 1;

    /// <summary>The special items that come with the moves of each offer; the last one holds for all that follow.</summary>
    private static readonly ItemType[][] OfferedItems =
    [
        [],
        [ItemType.Rocket],
        [ItemType.Rocket, ItemType.Bomb],
        [ItemType.Rocket, ItemType.Bomb, ItemType.DiscoBall],
        [ItemType.Rocket, ItemType.Bomb, ItemType.DiscoBall, ItemType.Rocket, ItemType.Bomb, ItemType.DiscoBall],
    ];

    private static readonly WorldValue<int> _extraMoveCount = new(5);

    private int _winBlocks;

    /// <summary>Moves that an accepted offer adds.</summary>
    public static ref int ExtraMoveCountABValue => ref _extraMoveCount.Value;

    public bool LevelWon { get; private set; }

    /// <summary>Out of moves or stuck, until the player goes on.</summary>
    public bool Lost { get; private set; }

    /// <summary>The level is lost, or goes on after all, or its win is celebrated.</summary>
    public event Action? OutcomeChanged;

    public int MovesLeftBeforeWin { get; private set; }

    /// <summary>Offers of more moves that the level has shown, and those that the player has taken.</summary>
    public int EgoDialogIndex { get; private set; }

    public int TakenOffers { get; private set; }

    /// <summary>Different offers; the last one holds for all that follow.</summary>
    public static int OfferCount => OfferedItems.Length;

    /// <summary>The special items that come with an offer, by its number from 1.</summary>
    public static IReadOnlyList<ItemType> ItemsOfOffer(int offer) => OfferedItems[Math.Min(offer, OfferCount) - 1];

    // ---- won

    /// <summary>Holds back what follows a win.</summary>
    public Hold HoldWin() => new(() => _winBlocks++, () => _winBlocks--);

    private void WinLevel()
    {
        LevelWon = true;
        MovesLeftBeforeWin = MovesLeft;
        Host.LevelWon(this);
        Hints.DisableHints();
        Hints.StopSpecialItemMarks();
        // something that was still at work has met the last goal while the player held a booster ready
        CurrentLevelBuilder.Boosters.PutAway();
        CurrentLevelBuilder.Bottom.Disable();
        Routine.InScene(CelebrateWhenStill());
    }

    private IEnumerator<Wait> CelebrateWhenStill()
    {
        yield return Wait.Frame;
        yield return Wait.While(() => !Cancelled && (_winBlocks > 0 || !IsStill));
        yield return Wait.Seconds(SettleSeconds);
        if (Cancelled) yield break;
        OutcomeChanged?.Invoke();
        CurrentLevelBuilder.Bottom.Settings.Hide();
        CurrentLevelBuilder.Win.Start(this);
    }

    // ---- lost

    /// <summary>No moves are left, but more of them would help.</summary>
    public void LostLevel()
    {
        Lose();
        Routine.InScene(Offer());

        IEnumerator<Wait> Offer()
        {
            yield return Wait.Seconds(OfferSeconds);
            EgoDialogIndex++;
            Host.OfferMoves(this);
        }
    }

    /// <summary>Nothing can be moved any more.</summary>
    public void LostLevelWithoutExtraMoves()
    {
        Lose();
        Host.ShowLoss(this);
    }

    private void Lose()
    {
        Lost = true;
        OutcomeChanged?.Invoke();
    }

    /// <summary>The player has taken the offer.</summary>
    public void ContinueLevelAfterDelay(float delay)
    {
        TakenOffers++;
        Routine.InScene(Continue());

        IEnumerator<Wait> Continue()
        {
            yield return Wait.Seconds(delay);
            Lost = false;
            MaximumMovesAllowed += ExtraMoveCountABValue;
            MovesChanged?.Invoke();
            Hints.EnableHints();
            CurrentLevelBuilder.Bottom.Enable();
            OutcomeChanged?.Invoke();
            PreLevelItems.Place(this, [], ItemsOfOffer(EgoDialogIndex));
        }
    }
}
