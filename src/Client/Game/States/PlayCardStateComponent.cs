namespace Client;

/// <summary>Turns the wish to play a card from the hand into a state's action, and lays the card that was taken at the left edge.</summary>
public sealed class PlayCardStateComponent
{
    private readonly PlayerCardsPanel _hand;
    private readonly Func<CardID, bool> _play;
    private readonly Action _onCardSuccessfullyPlayed;

    /// <param name="hand">Is listened to until <see cref="CleanUp"/>.</param>
    /// <param name="play">Plays the card, and tells whether the rules took it.</param>
    /// <param name="onCardSuccessfullyPlayed">The card is on its way to its place.</param>
    public PlayCardStateComponent(PlayerCardsPanel hand, Func<CardID, bool> play, Action onCardSuccessfullyPlayed)
    {
        _hand = hand;
        _play = play;
        _onCardSuccessfullyPlayed = onCardSuccessfullyPlayed;
        hand.RequestPlayCard += OnPlayCardRequested;
        hand.OnCardSuccessfullyPlayedByClick += OnCardSuccessfullyPlayedByClick;
        hand.OnCardSuccessfullyPlayedByReleasing += OnCardSuccessfullyPlayedByReleasing;
    }

    public void CleanUp()
    {
        _hand.RequestPlayCard -= OnPlayCardRequested;
        _hand.OnCardSuccessfullyPlayedByClick -= OnCardSuccessfullyPlayedByClick;
        _hand.OnCardSuccessfullyPlayedByReleasing -= OnCardSuccessfullyPlayedByReleasing;
    }

    private bool OnPlayCardRequested(CardContainer slot, out bool setSelectedCardAsPlayed)
    {
        setSelectedCardAsPlayed = true;
        return _play(slot.CardView.CardID);
    }

    private void OnCardSuccessfullyPlayedByClick(CardContainer slot)
    {
        _hand.SetCardPositionToLeft(slot, true);
        _onCardSuccessfullyPlayed();
    }

    private void OnCardSuccessfullyPlayedByReleasing(CardContainer slot)
    {
        _hand.AnimateCardToCenterAndLeft(slot, PlayerCardsPanel.AnimationCardScale.PlayedCard, null);
        _onCardSuccessfullyPlayed();
    }
}
