namespace Client;

/// <summary>Tells over a card of the hand why it can't be played now.</summary>
public sealed class CardRefusal : Component
{
    public const int Order = 80;

    private const float ReadingTime = 3.5f;

    private BubbleTooltipView _bubble = null!;
    private CardContainer? _about;
    private RoutineHandle _showing;

    public static CardRefusal Build(SceneObject layer) => SceneObject.New<CardRefusal>("Refusal", layer, refusal =>
    {
        refusal.Rect!.Stretch();
        refusal._bubble = BubbleTooltipView.Build(refusal.Object, "Reason");
    });

    public void Explain(CardContainer slot)
    {
        if (GameModel.Instance is not { } game || !IsOn)
            return;
        Stop(_showing);
        _about = slot;
        slot.Shake();
        _bubble.Setup([new BubbleTooltipLine(UnplayableCards.GetReason(game, slot.CardView.CardID), "", Theme.Ink)]);
        _bubble.Show(true, Theme.QuickFade);
        _showing = Start(FollowCard(slot.CardTransform));
    }

    public void HideUnlessAbout(CardContainer slot)
    {
        if (slot != _about)
            Hide();
    }

    public void Hide()
    {
        if (_about is null)
            return;
        Stop(_showing);
        _about = null;
        _bubble.Hide(true);
    }

    private Routine FollowCard(Rectangle card)
    {
        for (var end = Time.Now + ReadingTime; Time.Now < end && card.Object.ActiveInHierarchy;)
        {
            var size = card.Size * card.WorldScale.X;
            _bubble.PlaceOver(new Box(card.Position.X - size.X / 2, card.Position.Y - size.Y / 2, size.X, size.Y));
            yield return Wait.NextFrame;
        }

        Hide();
    }
}
