/*
 * Stores the defender's card in CurrentFightInfo, where it stays a mere ID until
 * RevealCardsUsedToFight moves the card itself. The choice may be skipped, and then SelectedCardID
 * remains CardID.Invalid, as SetDefenderForFight left it.
 */
namespace Orvane.Logic;

/// <summary>The card that the defender plays face down, or none.</summary>
public sealed class SelectCardForDefenceEAD(IReadOnlyList<CardID> cards, int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<CardID> Cards { get; private set; } = cards;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Cards = f.List(nameof(Cards), Cards);
    }
}

public sealed class SelectCardForDefencePAD(CardID defenceCard, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID DefenceCard { get; private set; } = defenceCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        DefenceCard = f.Value(nameof(DefenceCard), DefenceCard);
    }
}

public sealed partial class GameModel
{
    /// <summary>ELEMENTARY, the card with which Sherlock Holmes guesses the value of the attack.</summary>
    private const int GuessingDefenceCard = 5;

    /// <summary>
    /// With an empty list no card is legal, which leaves skipping as the way on.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectCardForDefencePAD(SelectCardForDefencePAD pad) =>
        Expected<SelectCardForDefenceEAD>(pad).Cards.Contains(pad.DefenceCard) ? ActionStatus_core.Ok : ActionStatus.CardNotAtList;

    internal ActionStatus_core performAction_SelectCardForDefencePAD(SelectCardForDefencePAD pad)
    {
        CurrentFightInfo!.Defender!.SelectedCardID = pad.DefenceCard;
        // The index is a position within a deck, so it identifies the card only together with the
        // character. The guess is queued now, which puts it ahead of what already waits on the
        // Timeline.
        if (pad.DefenceCard.IndexAtDeck == GuessingDefenceCard
            && Players[pad.OwnerPlayerId].PlayerCharacterType == PlayerCharacterType.SherlockHolmesPlayer)
            Timeline.AddEAD(new MakeOpponentAttackCardPrintedValuePredictionTriggerEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// CardID.Invalid stands for no card, the state in which the side was created.
    /// </summary>
    internal ActionStatus_core undoPerformAction_SelectCardForDefencePAD(SelectCardForDefencePAD pad)
    {
        CurrentFightInfo!.Defender!.SelectedCardID = CardID.Invalid;
        return ActionStatus_core.Ok;
    }
}
