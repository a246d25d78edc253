namespace Client;

/// <summary>Keeps the dialog on its object beside a card of the hand.</summary>
public sealed class TutorialCardPanelDialog : Component
{
    /// <summary>From the middle of the card, in its widths and heights.</summary>
    public Vector2 nonSelectedModifer { get; set; } = new(1, 1.35f);

    /// <inheritdoc cref="nonSelectedModifer"/>
    public Vector2 selectedModifer { get; set; } = new(1, 1);
    public PlayerCardsPanel playerCardsPanel { get; set; } = null!;

    internal TutorialSight Sight { get; set; } = null!;

    private CardView? _anchoredCardView;
    private Box _card;
    private CardID _cardID = CardID.Invalid;

    public void SetupAnchor(CardID card)
    {
        _cardID = card;
        Search();
        if (_anchoredCardView is null)
            EngineLog.Write(LogKind.Error, "Nie znaleziono odpowiedniej karty");
    }

    protected override void AfterUpdates()
    {
        // The views of a hand are used again for other cards.
        if (_cardID != CardID.Invalid && _anchoredCardView?.CardID != _cardID)
            Search();
        if (!Objects.Exists(_anchoredCardView))
            return;
        var factors = playerCardsPanel.PlayedCard?.CardView.CardID == _cardID ? selectedModifer : nonSelectedModifer;
        var card = _anchoredCardView.Rect!.WorldBox();
        Place.Position = new Vector3(Vector2.Round(card.Centre + card.Size * factors), 0);
        if (Object.Get<TutorialCharacterDialog>() is not { } dialog)
            return;
        dialog.LimitWidth((Screen.Width - Place.Position.X) / Place.WorldScale.X - Theme.Gap);
        Sight.Look();
        dialog.GiveWay(Sight, mayGlide: card == _card);
        _card = card;
    }

    private void Search() => _anchoredCardView = playerCardsPanel.CardsScroll?.GetCardContainer(_cardID)?.CardView ?? _anchoredCardView;
}
