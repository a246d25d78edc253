/*
 * Lets the player gather cards in a local list, which the game doesn't see before the
 * confirmation. A card played from the hand joins the list; a click in the window, a drop on the
 * hand or Undo takes one out. Each change first adopts the order shown in the window and then
 * calls ShowChoice, which rebuilds window, hand and buttons from the list. Confirming turns the
 * order in the window into the answers.
 */
using static Client.OverviewAndSelectCardsWindow;
using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>
/// The player picks cards from his hand that go back on the draw pile, and orders them. The game learns of them when he confirms.
/// </summary>
public sealed class ChooseCardsToPutBackState : CardsWindowState
{
    private readonly List<CardID> _chosen = [];

    /// <summary>
    /// The answers run against the order in the window: with A, B, C shown, C is put back first and
    /// A last.
    /// </summary>
    protected internal override IReadOnlyList<GivenAnswer> ConfirmedSteps =>
        InShownOrder(card => new SelectCardFromHandToPutBackPAD(card, CurrentPlayerId));

    protected override bool HasOwnPick => _chosen.Count > 0;

    private List<CardID> WholeHand => Hand.GetCardsList(CurrentPlayerId, true);
    /// <summary>
    /// A hand smaller than the demand lowers the number: with 3 cards expected and 2 in the hand it
    /// is 2. Otherwise the confirm button, which wants exactly this many, could not be reached.
    /// </summary>
    private int HowMany => Math.Min(CountExpected<SelectCardFromHandToPutBackEAD>(), WholeHand.Count);

    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() => When(_chosen.Count == HowMany);

    public override void OnConfirmButtonClicked() => PutBackInShownOrder();

    public override bool Undo()
    {
        if (_chosen.Count > 0)
            GiveBack(_chosen[^1]);
        return true;
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        var window = CardsWindow.ChangeableOrderCardsScroll;
        Listen<PlayerCardsPanel.RequestPlayCardHandler>(handler => Hand.RequestPlayCard += handler,
            handler => Hand.RequestPlayCard -= handler, Choose);
        Listen<Action<CardContainer>>(handler => window.OnCardLMBClicked += handler, handler => window.OnCardLMBClicked -= handler,
            OnChangeableCardClicked);
        Listen<Action<CardContainer>>(handler => window.OnDraggedCardReleased += handler,
            handler => window.OnDraggedCardReleased -= handler, OnChosenCardDropped);
    }

    /// <summary>
    /// May run again during the same question. The picks are dropped only for a new one, so a mere
    /// refresh keeps them and draws them again.
    /// </summary>
    protected override void RefreshState()
    {
        if (IsNewQuestion)
            _chosen.Clear();
        MakeRoomForCardsWindow();
        ShowChoice();
    }

    protected override void OnExit()
    {
        base.OnExit();
        RefreshHand();
    }

    private bool Choose(CardContainer slot, out bool setAsPlayed)
    {
        setAsPlayed = false;
        if (!TakesInput || _chosen.Count == HowMany || _chosen.Contains(slot.CardView.CardID))
            return false;
        // Must come before the list changes: KeepShownOrder compares the list with the window, and
        // with one card more the two would no longer match, so an order made by dragging would be
        // lost.
        KeepShownOrder();
        _chosen.Add(slot.CardView.CardID);
        ShowChoice();
        return true;
    }

    private void OnChangeableCardClicked(CardContainer slot)
    {
        if (TakesInput)
            GiveBack(slot.CardView.CardID);
    }

    private void OnChosenCardDropped(CardContainer slot)
    {
        if (TakesInput && Hand.IsPointerOnHand)
            GiveBack(slot.CardView.CardID);
    }

    private void GiveBack(CardID card)
    {
        KeepShownOrder();
        _chosen.Remove(card);
        ShowChoice();
    }

    /// <summary>
    /// Takes over the order that the player made by dragging: from A, B, C in the list and C, A, B
    /// in the window the list becomes C, A, B. If the window holds other cards than the list, the
    /// list stays as it is.
    /// </summary>
    private void KeepShownOrder()
    {
        var shown = CardsWindow.GetCardIDsFromChangeableOrderScroll();
        if (shown.Count == _chosen.Count && shown.TrueForAll(_chosen.Contains))
        {
            _chosen.Clear();
            _chosen.AddRange(shown);
        }
    }

    private void ShowChoice()
    {
        // The window first: its cards start from where they lie in the hand.
        CardsWindow.OpenChangeableOrderWithSetup([.. _chosen], HowMany, MinimizedViewStyle.PutBack);
        List<CardID> rest = [.. WholeHand.Except(_chosen)];
        Hand.Setup(CurrentPlayerId, rest);
        // Once enough cards are chosen, none in the hand is marked as available, in line with
        // Choose, which then refuses further ones.
        Hand.SetCardsAvailableState(_chosen.Count < HowMany ? rest : [], CardViewState.AVAILABLE_TO_SELECT);
        RefreshMainButtons();
    }
}
