/*
 * Conditions that compare the present with something earlier. The two on card counts hold the size
 * a pile had when they were made and compare it with its size now. The one on damage keeps no
 * record of its own and reads the done actions of the timeline backwards.
 */
namespace Orvane.Logic;

/// <summary>A pile has changed its size since the condition was made: an effect waits for a discard that may fail.</summary>
public abstract class CardsCountCondition(int discardTarget, CardHolderType pileToCheck, int initialCount) : GameCondition
{
    /// <summary>The player whose pile it is.</summary>
    public int DiscardTarget { get; private set; } = discardTarget;

    public CardHolderType PileToCheck { get; private set; } = pileToCheck;
    /// <summary>
    /// Only the size is compared, not the cards: one card gone and another added leaves the count
    /// as it was.
    /// </summary>
    public int InitialCount { get; private set; } = initialCount;

    public override void Describe(StateFields f)
    {
        DiscardTarget = f.Value(nameof(DiscardTarget), DiscardTarget);
        PileToCheck = f.Value(nameof(PileToCheck), PileToCheck);
        InitialCount = f.Value(nameof(InitialCount), InitialCount);
    }

    /// <summary>
    /// Null when the player is not found, which the two subclasses must each treat as a failure.
    /// </summary>
    protected int? GetCount(GameModel game) => game.GetPlayerWithId(DiscardTarget)?.GetStack(PileToCheck).Count;
}

public sealed class AreCardsCountChangedCondition(int discardTarget, CardHolderType pileToCheck, int initialCount)
    : CardsCountCondition(discardTarget, pileToCheck, initialCount)
{
    /// <summary>
    /// The pattern keeps a missing player from passing, because null would differ from any number.
    /// With an initial count of 5, a pile of 4 or 6 passes.
    /// </summary>
    protected override bool IsConditionFulfilled(GameModel game) => GetCount(game) is { } count && count != InitialCount;
}

public sealed class AreCardsCountNotChangedCondition(int discardTarget, CardHolderType pileToCheck, int initialCount)
    : CardsCountCondition(discardTarget, pileToCheck, initialCount)
{
    /// <summary>
    /// A null count equals no number, so a missing player fails this condition as well as its
    /// counterpart.
    /// </summary>
    protected override bool IsConditionFulfilled(GameModel game) => GetCount(game) == InitialCount;
}

/// <summary>Somebody took damage since the turn began.</summary>
public sealed class DamageDealtThisTurnCondition(int conditionOwner) : OwnerCondition(conditionOwner)
{
    protected override bool IsConditionFulfilled(GameModel game)
    {
        var done = game.Timeline.DoneActions;
        // Goes from the newest action back, so the first start of a turn it meets is that of the
        // current turn. Damage before that is never reached.
        for (var i = done.Count - 1; i >= 0; i--)
        {
            if (done[i].PAD is DealDamagePAD)
                return true;
            if (done[i].PAD is StartYourTurnPAD)
                return false;
        }

        return false;
    }
}
