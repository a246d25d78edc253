/*
 * Scripted choice of a card to attack with. The expected step lists the allowed cards and the
 * answer names one, which the model only checks against the list. The choice is not written into a
 * fight here: TutorialStartFightPAD brings its own attacker card.
 */
namespace Orvane.Logic;

/// <summary>The player picks one of the cards that the script allows; a later step plays it.</summary>
public sealed class TutorialSelectCardToAttackEAD(int ownerId, IReadOnlyList<CardID> allowedCards) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> allowedCards { get; private set; } = allowedCards;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        allowedCards = f.List(nameof(allowedCards), allowedCards);
    }
}

public sealed class TutorialSelectCardToAttackPAD(int ownerId, CardID selectedCard) : PerformedActionData_core(ownerId)
{
    public CardID selectedCard { get; private set; } = selectedCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        selectedCard = f.Value(nameof(selectedCard), selectedCard);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// Membership in the list is enough, and the order of the list does not matter.
    /// </summary>
    internal ActionStatus_core isActionLegal_TutorialSelectCardToAttackPAD(TutorialSelectCardToAttackPAD pad) =>
        Expected<TutorialSelectCardToAttackEAD>(pad).allowedCards.Contains(pad.selectedCard)
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;
}
