namespace Client;

// A secondary click flies a card to the middle of the screen, large, with the legend of its parts.
public sealed partial class PlayerCardsPanel
{
    private CardDetailsView _cardDetailsView = null!;
    private CardContainer? _focusedForDetailsCard;

    /// <summary>In the tutorial, in place of opening the details.</summary>
    public event Action<CardContainer>? OnTutorialRBMClick;

    /// <summary>In the tutorial, in place of closing the details: with the card when it was clicked, none for the background.</summary>
    public event Action<CardContainer?>? OnTutorialBackgroundClick;

    /// <summary>Also while they fade, so that the button which closed them does nothing else.</summary>
    public bool IsCardDetailsVisable => _cardDetailsView.IsOn;

    private static bool IsInTutorial => GameplayHelper.Instance?.IsDuringTutorial() == true;

    public void ForceShowCardDetails(CardID card)
    {
        if (CardsScroll?.GetCardContainer(card) is { } slot)
            AnimateCardToCenterAndFocusOnDetails(slot);
    }

    public void AnimateCardToCenterAndFocusOnDetails(CardContainer slot)
    {
        if (slot != _focusedForDetailsCard)
            _focusedForDetailsCard?.ReturnToHand(true, null, force: true);
        _focusedForDetailsCard = slot;
        CardsScroll?.SetFocusedCard(slot);
        Refusal.Hide();
        slot.Drift(_cardDetailsView.CardPlace, CardPose.Home);
        slot.CardView.CardViewSelection.IsBeingRead = true;
        _cardDetailsView.SetupFocusedCard(CardOf(slot), slot.CardView);
        _cardDetailsView.EnableDetailsWindow(true);
    }

    public void ClearCurrentlyFocusedCard()
    {
        var slot = _focusedForDetailsCard;
        ClearFocus();
        slot?.ReturnToHand(true, null, force: true);
    }

    private void BuildDetails(SceneObject layer)
    {
        _cardDetailsView = CardDetailsView.Build(layer);
        _cardDetailsView.BackgroundClicked += OnBackgroundClicked;
        _cardDetailsView.CardClicked += OnFocusedCardClicked;
    }

    private void Inspect(CardContainer slot)
    {
        if (CardsScroll?.DraggedCard is not null || slot == PlayedCard || slot == _focusedForDetailsCard
            || GameModel.Instance is not { CurrentFightInfo: null })
            return;
        if (IsInTutorial)
            OnTutorialRBMClick?.Invoke(slot);
        else
            AnimateCardToCenterAndFocusOnDetails(slot);
    }

    private void ClearFocus()
    {
        _focusedForDetailsCard = null;
        CardsScroll?.SetFocusedCard(null);
        _cardDetailsView.EnableDetailsWindow(false);
    }

    private void OnBackgroundClicked()
    {
        if (IsInTutorial)
            OnTutorialBackgroundClick?.Invoke(null);
        else
            ClearCurrentlyFocusedCard();
    }

    private void OnFocusedCardClicked()
    {
        if (_focusedForDetailsCard is not { } slot)
            return;
        if (IsInTutorial)
            OnTutorialBackgroundClick?.Invoke(slot);
        else if (Request(slot))
        {
            ClearFocus();
            OnCardSuccessfullyPlayedByClick?.Invoke(slot);
        }
        else
            ClearCurrentlyFocusedCard();
    }
}
