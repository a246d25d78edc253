namespace Client;

/// <summary>The bubble beside a card of the fight that tells how its value comes about.</summary>
public sealed class CardTooltip : Component
{
    private const float FadeTime = 0.4f, HeadShare = 0.15f;

    private BubbleTooltipView _bubbleTooltip = null!;
    private Rectangle _card = null!;

    /// <summary>On a canvas of its own, which goes with it.</summary>
    public static CardTooltip Build(Rectangle card) =>
        Ui.GameCanvas("Card Tooltip", CanvasOrder.Bubbles, _ => { }).Add<CardTooltip>(tooltip =>
    {
        tooltip._card = card;
        tooltip._bubbleTooltip = BubbleTooltipView.Build(tooltip.Object, "Boosts");
    });

    /// <returns>There is more to tell than the printed value.</returns>
    public bool Setup(CardID card, PlayerFightInfo side)
    {
        var lines = GameplayHelper.Instance?.HintHelper.GetLocalizedMessagesForBoost(card, side)
            .ConvertAll(boost => GlobalBubbleTooltip.Line(boost.LocalizedMessage, boost.Value, boost.Type)) ?? [];
        _bubbleTooltip.Setup(lines);
        return lines.Count > 1;
    }

    public void SetupAndShowIfNeeded(CardID card, PlayerFightInfo side, bool animated)
    {
        if (Setup(card, side))
            Show(animated);
        else
            Hide(false);
    }

    public void Show(bool animated) => _bubbleTooltip.Show(animated, FadeTime);

    public void Hide(bool animated) => _bubbleTooltip.Hide(animated);

    protected override void AfterUpdates()
    {
        if (!_bubbleTooltip.IsShown)
            return;
        // At the height of the value, on the side towards the middle of the screen.
        var card = _card.WorldBox();
        var head = new Box(card.X, card.Top - card.Height * HeadShare, card.Width, card.Height * HeadShare);
        _bubbleTooltip.PlaceBeside(head, card.Centre.X < Screen.Width / 2f ? Pivot.Right : Pivot.Left);
    }
}
