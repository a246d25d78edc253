/*
 * Discards cards chosen from a given list. The expected action fixes the list, the number, the
 * pile they come from and whether the number is binding; the performed action carries the cards
 * chosen. The legality check holds the answer against these terms, then the handler marks the list
 * as seen and moves the chosen cards. Undo depends on whose cards were discarded.
 */
namespace Orvane.Logic;

/// <summary>The cards to discard.</summary>
public sealed class SelectCardToDiscardEAD(
    IReadOnlyList<CardID> cardList, int howManyCardToDiscard, CardHolderType from, int ownerId, bool maySkip)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends)
{
    public IReadOnlyList<CardID> CardList { get; private set; } = cardList;

    /// <summary>Never more than there are.</summary>
    public int HowManyCardToDiscard { get; private set; } = Math.Min(howManyCardToDiscard, cardList.Count);

    public CardHolderType From { get; private set; } = from;

    /// <summary>Any number of cards will do, none included.</summary>
    public bool MaySkip { get; private set; } = maySkip;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardList = f.List(nameof(CardList), CardList);
        HowManyCardToDiscard = f.Value(nameof(HowManyCardToDiscard), HowManyCardToDiscard);
        From = f.Value(nameof(From), From);
        MaySkip = f.Value(nameof(MaySkip), MaySkip);
    }
}

/// <summary>
/// The chosen cards are copied into an array, so later changes to the caller's list don't reach the
/// action. Null counts as no cards.
/// </summary>
public sealed class SelectCardToDiscardPAD(IReadOnlyList<CardID>? cardsToDiscard, int ownerId) : PerformedActionData_core(ownerId)
{
    /// <summary>In the order in which they go to the pile.</summary>
    public IReadOnlyList<CardID> CardsToDiscard { get; private set; } = cardsToDiscard?.ToArray() ?? [];

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToDiscard = f.List(nameof(CardsToDiscard), CardsToDiscard);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_SelectCardToDiscardPAD(SelectCardToDiscardPAD pad)
    {
        var expected = Expected<SelectCardToDiscardEAD>(pad);
        var cards = pad.CardsToDiscard;
        // A card named twice would reach the number asked for with too few cards, so doubles are
        // refused along with cards that weren't offered. This holds with MaySkip too.
        if (cards.Distinct().Count() != cards.Count || !cards.All(expected.CardList.Contains))
            return ActionStatus.CardNotAtList;
        // With 2 to discard and no skipping, one card gives NotEnough and three give TooMuch. With
        // MaySkip the number isn't looked at.
        return expected.MaySkip || cards.Count == expected.HowManyCardToDiscard ? ActionStatus_core.Ok
            : cards.Count < expected.HowManyCardToDiscard ? ActionStatus.NotEnough
            : ActionStatus.TooMuch;
    }

    internal ActionStatus_core performAction_SelectCardToDiscardPAD(SelectCardToDiscardPAD pad)
    {
        var expected = Answered<SelectCardToDiscardEAD>();
        // Marks the whole list and not just the chosen cards, since the choice was made among all
        // of them.
        MarkAsSeenByTeamAndAddRADToCurrentAction(expected.CardList, pad.OwnerPlayerId);
        // The pile is found through the card's own PlayerID, because the one who chooses may be
        // discarding from an opponent's hand.
        foreach (var card in pad.CardsToDiscard)
            MoveCardWithRAD(card, card.PlayerID, expected.From, CardHolderType.DiscardPile);
        return ActionStatus_core.Ok;
    }

    /// <summary>Whoever has looked at an opponent's cards can't choose anew.</summary>
    internal ActionStatus_core canActionBeUndo_SelectCardToDiscardPAD(SelectCardToDiscardPAD pad) =>
        pad.CardsToDiscard.All(card => ArePlayersAllies(card.PlayerID, pad.OwnerPlayerId))
            ? ActionStatus_core.Ok
            : ActionStatus_core.ActionCannotBeUndo;
}
