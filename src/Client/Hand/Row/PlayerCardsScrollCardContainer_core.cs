using CardTransformData = Client.PlayersCardsScroll_core.CardTransformData;

namespace Client;

/// <summary>A slot of a fan: it stands at the place that its row gives it, or glides there.</summary>
public abstract class PlayerCardsScrollCardContainer_core : Component
{
    private Tween? _glide;
    private bool _glideIsAwaited;

    /// <summary>Carries the sink and the tilt of the fan, and the card while it is at home.</summary>
    public Rectangle RoatetedContent { get; protected set; } = null!;

    /// <summary>A move that the game waits for is under way.</summary>
    public virtual bool IsAnimatingTransformData => _glideIsAwaited;

    /// <summary>The place in the fan that the slot has or is gliding to.</summary>
    protected Vector2 Destination { get; private set; }

    public void SetTransformData(CardTransformData data, float y) => SetOutFor(data, y)(1);

    /// <param name="awaited">The game waits for the glide.</param>
    public void AnimateTransformData(CardTransformData data, float y, float seconds, bool awaited, float delay = 0)
    {
        if (new Vector2(data.XAnchoredPos, y) == Destination)
            return;
        var show = SetOutFor(data, y);
        _glideIsAwaited = awaited;
        _glide = Tweens.To(() => 0, show, 1, seconds, this).Delay(delay).Ease(awaited ? Ease.InOutCubic : Ease.OutCubic).OnComplete(() =>
        {
            _glideIsAwaited = false;
            InvokeOnCardAnimationFinished();
        });
    }

    /// <summary>The slot is in its place at once.</summary>
    public virtual void StopAnimatingTransformData() => _glide?.Complete();

    protected abstract void InvokeOnCardAnimationFinished();

    /// <returns>What shows the slot at a share of its way.</returns>
    private Action<float> SetOutFor(CardTransformData data, float y)
    {
        _glide?.Kill();
        _glideIsAwaited = false;
        Destination = new Vector2(data.XAnchoredPos, y);
        var from = Rect!.AnchoredPosition;
        var leaning = CardPose.Of(RoatetedContent);
        var sink = new Vector2(0, data.YLocalPos / Place.LocalScale.X);
        return way =>
        {
            Rect.AnchoredPosition = Vector2.Lerp(from, Destination, way);
            new CardPose(Vector2.Lerp(leaning.Position, sink, way), 1, float.Lerp(leaning.Angle, data.Rotation, way))
                .PutOn(RoatetedContent);
        };
    }
}
