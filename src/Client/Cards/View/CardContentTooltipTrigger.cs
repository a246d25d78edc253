namespace Client;

/// <summary>While the pointer rests on a card of the fight, a bubble beside it tells how its value comes about.</summary>
public sealed class CardContentTooltipTrigger : Component, IPointerEnter, IPointerExit
{
    private const float FadeTime = 0.4f, HeadShare = 0.15f;

    private BubbleTooltipView? bubbleTooltip;

    public event Action? OnTooltipShowed;

    public void OnPointerEnter(PointerArgs e)
    {
        if (Object.Get<CardView>() is not { IsFaceUp: true } card || GameplayHelper.Instance is not { } helper
            || FindSide(helper, card.CardID) is not { } side)
            return;
        var lines = helper.HintHelper.GetLocalizedMessagesForBoost(card.CardID, side)
            .ConvertAll(boost => GlobalBubbleTooltip.Line(boost.LocalizedMessage, boost.Value, boost.Type));
        if (lines.Count < 2)
            return;
        OnTooltipShowed?.Invoke();
        bubbleTooltip ??= BubbleTooltipView.Build(Ui.GameCanvas("Card Tooltip", CanvasOrder.Bubbles, _ => { }), "Boosts");
        bubbleTooltip.Setup(lines);
        bubbleTooltip.Show(true, FadeTime);
    }

    public void OnPointerExit(PointerArgs e) => bubbleTooltip?.Hide(true);

    protected override void AfterUpdates()
    {
        if (bubbleTooltip is not { IsShown: true })
            return;
        // At the height of the value, on the side towards the middle of the screen.
        var card = Rect!.WorldBox();
        var head = new Box(card.X, card.Top - card.Height * HeadShare, card.Width, card.Height * HeadShare);
        bubbleTooltip.PlaceBeside(head, card.Centre.X < Screen.Width / 2f ? Pivot.Right : Pivot.Left);
    }

    protected override void BecameInactive() => bubbleTooltip?.Hide(false);

    protected override void Destroyed()
    {
        if (Objects.Exists(bubbleTooltip))
            Objects.Destroy(bubbleTooltip.Object.Parent!);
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
