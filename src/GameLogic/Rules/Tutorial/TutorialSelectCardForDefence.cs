/*
 * Scripted choice of the defender's card. The expected step lists the allowed cards, the answer
 * names one of them, and performing it writes that card into the defender's side of the current
 * fight, where the reveal step reads it.
 */
namespace Orvane.Logic;

/// <summary>The defender lays down one of the cards that the script allows.</summary>
public sealed class TutorialSelectCardForDefenceEAD(int ownerId, IReadOnlyList<CardID> allowedCards) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> allowedCards { get; private set; } = allowedCards;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        allowedCards = f.List(nameof(allowedCards), allowedCards);
    }
}

public sealed class TutorialSelectCardForDefencePAD(int ownerId, CardID selectedCard) : PerformedActionData_core(ownerId)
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
    /// An empty list of allowed cards refuses every answer with CardNotAtList.
    /// </summary>
    internal ActionStatus_core isActionLegal_TutorialSelectCardForDefencePAD(TutorialSelectCardForDefencePAD pad) =>
        Expected<TutorialSelectCardForDefenceEAD>(pad).allowedCards.Contains(pad.selectedCard)
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;

    internal ActionStatus_core performAction_TutorialSelectCardForDefencePAD(TutorialSelectCardForDefencePAD pad)
    {
        // The fight and its defender must have been set up by an earlier step; without them this
        // line throws.
        CurrentFightInfo!.Defender!.SelectedCardID = pad.selectedCard;
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_TutorialSelectCardForDefencePAD(TutorialSelectCardForDefencePAD pad)
    {
        // Undo clears the choice to CardID.Invalid and leaves the fight itself standing.
        CurrentFightInfo!.Defender!.SelectedCardID = CardID.Invalid;
        return ActionStatus_core.Ok;
    }
}
