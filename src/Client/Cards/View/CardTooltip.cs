namespace Client;

/// <summary>The bubble beside a card of the fight that tells how its value comes about.</summary>
public sealed class CardTooltip : Component
{
    private const float FadeTime = 0.4f, HeadShare = 0.15f;

    private BubbleTooltipView _bubbleTooltip = null!;
    private CardView _card = null!;
    private bool _waitsForCard, _isAnimated;
    private Pivot _side;

    /// <summary>On a canvas of its own, which goes with it.</summary>
    public static CardTooltip Build(CardView card) =>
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

    /// <summary>Comes as soon as the card has landed, on the side towards the middle of the screen, and stays on it.</summary>
    public void Show(bool animated) => (_waitsForCard, _isAnimated) = (true, animated);

    public void Hide(bool animated)
    {
        _waitsForCard = false;
        _bubbleTooltip.Hide(animated);
    }

    protected override void AfterUpdates()
    {
        if (_waitsForCard ? _card.IsUnderWay : !_bubbleTooltip.IsShown)
            return;
        var card = _card.Rect!.WorldBox();
        if (_waitsForCard)
        {
            _waitsForCard = false;
            _side = card.Centre.X < Screen.Width / 2f ? Pivot.Right : Pivot.Left;
            _bubbleTooltip.Show(_isAnimated, FadeTime);
        }

        // At the height of the value.
        var head = new Box(card.X, card.Top - card.Height * HeadShare, card.Width, card.Height * HeadShare);
        _bubbleTooltip.PlaceBeside(head, _side);
    }
}
