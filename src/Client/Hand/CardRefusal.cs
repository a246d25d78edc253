/*
 * Shows one bubble with the reason a card is refused and keeps it over that card for a limited
 * time. Explain replaces whatever is shown and starts FollowCard, which moves the bubble each
 * frame and ends in Hide. The card in _about marks a refusal as showing, and both Words and the
 * Hide methods rely on it.
 */
namespace Client;

/// <summary>Tells over a card of the hand why it can't be played now.</summary>
public sealed class CardRefusal : Component
{
    private const float ReadingTime = 3.5f;

    private BubbleTooltipView _bubble = null!;
    private CardContainer? _about;
    private RoutineHandle _showing;

    /// <summary>Where they stand, in pixels of the window.</summary>
    public Box? Words => _about is null ? null : _bubble.Rect!.WorldBox();

    public static CardRefusal Build(SceneObject layer) => SceneObject.New<CardRefusal>("Refusal", layer, refusal =>
    {
        refusal.Rect!.Stretch();
        refusal._bubble = BubbleTooltipView.Build(refusal.Object, "Reason");
    });

    public void Explain(CardContainer slot)
    {
        if (GameplayHelper.Instance is not { } helper || !IsOn)
            return;
        // The routine of an earlier refusal would otherwise reach its own end and hide the new
        // bubble too soon.
        Stop(_showing);
        _about = slot;
        slot.Shake();
        _bubble.Setup([new BubbleTooltipLine(UnplayableCards.GetReason(helper, slot.CardView.CardID), "", Theme.Ink)]);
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
        // Ends after 3.5 seconds, or sooner if the card is no longer active.
        for (var end = Time.Now + ReadingTime; Time.Now < end && card.Object.ActiveInHierarchy;)
        {
            _bubble.PlaceOver(card.WorldBox());
            yield return Wait.NextFrame;
        }

        Hide();
    }
}
