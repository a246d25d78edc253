namespace Client;

// The ways of the card outside its slot. A journey has one completion, which runs exactly once: at its end, or soon after
// something else has taken the card over.
public partial class CardContainer
{
    public const float ReturnToHandAnimationDuration = 0.4f, MoveDuration = 0.4f;

    private const float LeanPerUnit = 0.012f, MostLean = 7, ShakeTime = 0.4f, ShakeAngle = 4, Shakes = 2.5f;

    private Tween? _move, _fade, _shake;
    private Action? _journeyDone;
    private bool _isTravelling;

    public bool IsDuringBackToHandAnimation { get; private set; }

    /// <summary>Who plays in fast mode sees every flight in half the time.</summary>
    internal static float Pace => GlobalPrefsExtensions.IsFastMode ? 0.5f : 1;

    /// <returns>True when the card had to be brought back.</returns>
    public bool ReturnToHand(bool animated, Action? done = null, bool force = false)
    {
        SlideInOutAvailable = true;
        if (!force && CardView.Object.Parent == RoatetedContent.Object)
        {
            done?.Invoke();
            return false;
        }

        Object.SetActive(true);
        if (!animated || !Object.ActiveInHierarchy)
        {
            PutCardHome();
            done?.Invoke();
            return true;
        }

        BeginJourney(done);
        Welcome();
        IsDuringBackToHandAnimation = true;
        Fly(HomeLeg, () =>
        {
            EndJourney();
            if (IsPointerInside)
                OnCardContainerPointerEnter?.Invoke(this);
        });
        return true;
    }

    public void SetLocalPositionTo(Rectangle? parent, Vector2 position, float scale, Action? done, bool animated) =>
        TravelTo(parent, new CardPose(position, scale), animated ? MoveDuration : 0, done);

    /// <param name="position">From the middle of the parent.</param>
    public void SetAnchoredPositionTo(Rectangle? parent, Vector2 position, float scale, Action? done, bool animated) =>
        SetLocalPositionTo(parent, position + (parent?.Local.Centre ?? default), scale, done, animated);

    /// <param name="angle">Degrees, against the clock.</param>
    public void SetWorldPositionTo(float seconds, Rectangle? parent, Vector3 world, float scale, float angle, bool animated,
        Action? done) =>
        TravelTo(parent, new CardPose(parent?.ToLocal(world).AsVector2() ?? default, scale, angle), animated ? seconds : 0, done);

    public void AnimateWorldPositionTo(Rectangle? parent, Vector3 world, float scale, Action? done) =>
        SetWorldPositionTo(MoveDuration, parent, world, scale, 0, true, done);

    /// <param name="done">Is dropped when the fade is cancelled.</param>
    public void AnimateFadeOutTo(float alpha, float seconds, Action? done = null) =>
        _fade = Tweens.Fade(CardView.CardGroup, alpha, seconds * Pace).Ease(Ease.InCubic).OnComplete(() => done?.Invoke());

    /// <summary>The card stays where it is. The completion of its journey follows in the next frame at the latest.</summary>
    public void CancelAllAnimations()
    {
        _move?.Kill();
        _fade?.Kill();
        _shake?.Kill();
        _isTravelling = IsDuringBackToHandAnimation = IsSlideAnimating = false;
        // Not on this stack: whoever waits would fill the row again while it is being changed.
        if (_journeyDone is { } done)
            Tweens.Timer(0, done, this);
        _journeyDone = null;
    }

    /// <summary>The card shakes its head.</summary>
    public void Shake()
    {
        _shake?.Kill();
        if (_isTravelling)
            return;
        _shake =
            Tweens.To(() => 0, t => CardTransform.LocalAngles = new Vector3(0, 0, ShakeAngle * (1 - t) * MathF.Sin(t * Shakes * MathF.Tau)),
            1, ShakeTime, this).Ease(Ease.Linear);
    }

    internal void TravelTo(Rectangle? parent, CardPose pose, float seconds, Action? done)
    {
        if (parent is null)
        {
            done?.Invoke();
            return;
        }

        BeginJourney(done);
        Fly(new CardLeg(parent, pose, seconds), EndJourney);
    }

    /// <summary>Takes the card out of the slot. Legs and rests follow, and <see cref="EndJourney"/> after the last.</summary>
    internal void BeginJourney(Action? done)
    {
        CancelAllAnimations();
        _journeyDone = done;
        _isTravelling = true;
        IsSlideOut = IsPointerDown = false;
        SetOccupied(false);
    }

    /// <param name="arrived">Is dropped when the journey is cancelled.</param>
    internal void Fly(CardLeg leg, Action arrived) => Move(leg with { Seconds = leg.Seconds * Pace }, arrived);

    /// <param name="rested">Is dropped when the journey is cancelled.</param>
    internal void Rest(float seconds, Action rested)
    {
        if (seconds <= 0)
            rested();
        else
            _move = Tweens.Timer(seconds * Pace, rested, this);
    }

    internal void EndJourney()
    {
        var done = _journeyDone;
        _journeyDone = null;
        _isTravelling = IsDuringBackToHandAnimation = false;
        done?.Invoke();
        InvokeOnCardAnimationFinished();
    }

    /// <summary>The last leg of a journey that ends in the row.</summary>
    internal void Land()
    {
        Welcome();
        IsDuringBackToHandAnimation = true;
        Fly(HomeLeg, EndJourney);
    }

    /// <summary>Puts the card in a new place for the game at once; only the eye sees it move there.</summary>
    internal void Drift(Rectangle parent, CardPose pose)
    {
        BeginJourney(null);
        _isTravelling = false;
        Move(new CardLeg(parent, pose, MoveDuration * Pace) { Ease = Ease.OutCubic }, InvokeOnCardAnimationFinished);
    }

    internal void DriftHome()
    {
        Drift(RoatetedContent, CardPose.Home);
        Welcome();
    }

    /// <summary>The card stands where another one is seen, ready to fly from there.</summary>
    internal void StartFrom(Place other)
    {
        CardTransform.Position = other.Position;
        CardTransform.Rotation = other.Rotation;
        CardTransform.LocalScale = other.WorldScale / CardView.Object.Parent!.Place.WorldScale;
    }

    internal void PutCardHome()
    {
        CancelAllAnimations();
        IsSlideOut = false;
        Welcome();
        CardView.Object.SetParent(RoatetedContent.Object, keepWorld: false);
        CardPose.Home.PutOn(CardTransform);
        ShowInkEdge(1);
    }

    /// <summary>From now on the row moves the card, with the pointer.</summary>
    internal void BeginDrag()
    {
        CancelAllAnimations();
        IsSlideOut = false;
        CardView.Object.SetParent(_lift!.Object, keepWorld: true);
    }

    private CardLeg HomeLeg => new(RoatetedContent, CardPose.Home, ReturnToHandAnimationDuration);

    private void Welcome()
    {
        SlideInOutAvailable = true;
        SetOccupied(true);
        CardView.DisableTooltip();
        CardView.HideBoostManeuverAnimation();
        CardView.SetHoovered(false);
        CardView.CardGroup.Alpha = 1;
    }

    private void Move(CardLeg leg, Action arrived)
    {
        _move?.Kill();
        _shake?.Kill();
        var rises = IsOverWindowsOnWayTo(leg.Parent);
        CardView.Object.SetParent(leg.Parent.Object, keepWorld: true);
        var inkEdge = leg.Parent == RoatetedContent ? 1 : 0;
        if (leg.Seconds <= 0)
        {
            leg.Pose.PutOn(CardTransform);
            ShowInkEdge(inkEdge);
            arrived();
            return;
        }

        // A card leans into its way and rights itself as it slows down.
        var from = CardPose.Of(CardTransform);
        var oldInkEdge = _inkEdge?.Color.A ?? 0;
        var lean = Math.Clamp((from.Position.X - leg.Pose.Position.X) * LeanPerUnit, -MostLean, MostLean);
        _move = Tweens.To(() => 0, time =>
        {
            var way = leg.Ease.At(time);
            ShowInkEdge(float.Lerp(oldInkEdge, inkEdge, time));
            new CardPose(
                Vector2.Lerp(from.Position, leg.Pose.Position, way),
                float.Lerp(from.Scale, leg.Pose.Scale, leg.Growth?.At(time) ?? way),
                float.Lerp(from.Angle, leg.Pose.Angle, way) + lean * 4 * way * (1 - way)).PutOn(CardTransform);
        }, 1, leg.Seconds, this).Delay(leg.Delay).Ease(Ease.Linear).OnComplete(Arrive).OnKill(() => CardView.IsUnderWay = false);
        CardView.IsUnderWay = true;
        if (rises)
            RaiseFlight(_move);

        void Arrive()
        {
            CardView.IsUnderWay = false;
            arrived();
        }
    }

    /// <summary>Only under the pointer a card of the hand goes up and down between its neighbors.</summary>
    private bool IsOverWindowsOnWayTo(Rectangle goal)
    {
        var place = CardView.Object.Parent;
        if (_lift is null || place == goal.Object || goal == _lift || (place == _lift.Object && goal == RoatetedContent))
            return false;
        return goal.Object.GetInParents<Canvas>()?.Order < CanvasOrder.FlyingCards;
    }

    /// <summary>Hand and fight lie below other windows. Until it has landed, the card flies above them.</summary>
    private void RaiseFlight(Tween flight)
    {
        var layer = CardView.Object.Get<Canvas>() ?? CardView.Object.Add<Canvas>(canvas => canvas.Order = CanvasOrder.FlyingCards);
        layer.OwnOrder = true;
        flight.OnKill(() => layer.OwnOrder = false);
    }
}
