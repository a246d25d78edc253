/*
 * Offers the playable schemes of the turn owner's hand and starts the one that is chosen. The
 * update method adds the offer to the expected list, the legality check holds the answer against
 * that offer, and performing it stores CurrentSchemeInfo and queues the steps that carry the
 * scheme out. Undo clears CurrentSchemeInfo again.
 */
namespace Orvane.Logic;

/// <summary>Plays a scheme card from the hand.</summary>
public sealed class StartSchemeWithCardEAD(IReadOnlyList<CardID> cardsToPlay, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> CardsToPlay { get; private set; } = cardsToPlay;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToPlay = f.List(nameof(CardsToPlay), CardsToPlay);
    }
}

public sealed class StartSchemeWithCardPAD(CardID schemeCard, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID SchemeCard { get; private set; } = schemeCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SchemeCard = f.Value(nameof(SchemeCard), SchemeCard);
    }
}

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_StartSchemeWithCardEAD(List<ExpectedActionData_core> expected)
    {
        // The offer goes only beside a StartActionEAD and only once, so a repeated call adds no
        // second one; the result tells whether this call added it.
        if (!expected.ListHasAnyEADOfType<StartActionEAD>() || expected.ListHasAnyEADOfType<StartSchemeWithCardEAD>())
            return false;
        var schemes = CardManager.GetAllCardsFromHandOfType(CardType.Scheme, Players[TurnOwnerPlayerId], this);
        // A scheme without a caster on the board is left out; if none remains, no empty offer is
        // made.
        schemes.RemoveAll(card => !HasCasterFromCardOnBoard(card.ID.PlayerID, card.ID));
        if (schemes.Count > 0)
            expected.Add(new StartSchemeWithCardEAD([.. schemes.Select(card => card.ID)], TurnOwnerPlayerId));
        return schemes.Count > 0;
    }

    internal ActionStatus_core isActionLegal_StartSchemeWithCardPAD(StartSchemeWithCardPAD pad)
    {
        // A tutorial accepts the card before the offer is even looked up.
        if (IsTutorialMode)
            return ActionStatus_core.Ok;
        if (!Expected<StartSchemeWithCardEAD>(pad).CardsToPlay.Contains(pad.SchemeCard))
            return ActionStatus.CardNotAtList;
        // The offer was filtered when it was made; this asks the board again as it stands now.
        return HasCasterFromCardOnBoard(pad.OwnerPlayerId, pad.SchemeCard) ? ActionStatus_core.Ok : ActionStatus.NoCasterOnBoard;
    }

    /// <summary>In a tutorial the script brings the steps that follow.</summary>
    internal ActionStatus_core performAction_StartSchemeWithCardPAD(StartSchemeWithCardPAD pad)
    {
        if (IsTutorialMode)
            return ActionStatus_core.Ok;
        CurrentSchemeInfo = new SchemeInfo(pad.OwnerPlayerId, pad.SchemeCard);
        // The order counts: the fighter is selected first, then the scheme proceeds, then it is
        // finished.
        Timeline.AddListOfEAD(
        [
            new SelectFighterForSchemeTriggerEAD(pad.OwnerPlayerId),
            new ProceedSchemeEAD(pad.OwnerPlayerId),
            new FinishSchemeEAD(pad.OwnerPlayerId),
        ]);
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_StartSchemeWithCardPAD(StartSchemeWithCardPAD pad)
    {
        CurrentSchemeInfo = null;
        return ActionStatus_core.Ok;
    }
}
