/*
 * Lets the script decide the next draw by moving a card within its draw pile. The pile is that of
 * the card's own player, which need not be the owner of the step.
 */
namespace Orvane.Logic;

/// <summary>The script chooses the next card to be drawn. It stays on top when the step is taken back.</summary>
public sealed class TutorialSetCardAtTopOfDeckEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class TutorialSetCardAtTopOfDeckPAD(int ownerId, CardID movedCard) : PerformedActionData_core(ownerId)
{
    public CardID movedCard { get; private set; } = movedCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        movedCard = f.Value(nameof(movedCard), movedCard);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_TutorialSetCardAtTopOfDeckPAD(TutorialSetCardAtTopOfDeckPAD pad) =>
        Players[pad.movedCard.PlayerID].Deck.CardsOnDrawPile.Contains(pad.movedCard) ? ActionStatus_core.Ok : ActionStatus.CardNotAtList;

    internal ActionStatus_core performAction_TutorialSetCardAtTopOfDeckPAD(TutorialSetCardAtTopOfDeckPAD pad)
    {
        var deck = Players[pad.movedCard.PlayerID].Deck;
        // The top of the deck is the end of the list. With a pile of A, B, C and movedCard B, the
        // new pile is A, C, B.
        deck.CardsOnDrawPile = [.. deck.CardsOnDrawPile.Where(card => card != pad.movedCard), pad.movedCard];
        return ActionStatus_core.Ok;
    }
}
