namespace Client;

/// <summary>While the pointer rests on a card of the fight, its <see cref="CardTooltip"/> is shown.</summary>
public sealed class CardContentTooltipTrigger : Component, IPointerEnter, IPointerExit
{
    private CardTooltip? _cardTooltip;

    public event Action? OnTooltipShowed;

    public void OnPointerEnter(PointerArgs e)
    {
        if (Object.Get<CardView>() is not { IsFaceUp: true } card || GameplayHelper.Instance is not { } helper
            || FindSide(helper, card.CardID) is not { } side)
            return;
        OnTooltipShowed?.Invoke();
        _cardTooltip ??= CardTooltip.Build(card);
        _cardTooltip.SetupAndShowIfNeeded(card.CardID, side, true);
    }

    public void OnPointerExit(PointerArgs e) => _cardTooltip?.Hide(true);

    protected override void BecameInactive() => _cardTooltip?.Hide(true);

    protected override void Destroyed()
    {
        if (Objects.Exists(_cardTooltip))
            Objects.Destroy(_cardTooltip.Object);
    }

    /// <returns>None for a card that takes no part in a fight, or that the local player may not know yet.</returns>
    private static PlayerFightInfo? FindSide(GameplayHelper helper, CardID card)
    {
        if (helper.GameModel.CurrentFightInfo is not { } fight
            || helper.FightHelper.IsBeforeRevealCardsAction() && !GameModel.ArePlayersAllies(card.PlayerID, helper.GetLocalPlayerID()))
            return null;
        return fight.Attacker?.FighterID.PlayerID == card.PlayerID ? fight.Attacker : fight.Defender;
    }
}
