/*
 * Runs layout animations: an action is run once to collect targets, which are then moved from
 * their present values to the wanted ones. Start registers an animation in the shared list and
 * with the tweener, whose steps lead through Begin, Apply and Finish. Ownership is kept per
 * channel: a newer animation takes channels from older ones, and one that loses its last target
 * ends without its callback. Defining is shared state that nested definitions save and restore.
 */
namespace Engine;

/// <summary>One call of <see cref="AnimatedLayout.Animate"/>: the targets that were set in it, and the way to them.</summary>
internal sealed class LayoutAnimation : Motion
{
    /// <summary>
    /// As a struct it is copied out of the list, so a changed copy must be stored back.
    /// </summary>
    private struct Target
    {
        public AnimatedLayout Layout;
        public LayoutProperty Property;
        public Channels Owned;
        public Vector4 From, To;
        public Rectangle? Space;
    }

    private static readonly List<LayoutAnimation> All = [];
    private static long _count;

    /// <summary>
    /// Tells older from newer. List order cannot, since an animation started inside a definition is
    /// listed before the outer one, yet has the higher number.
    /// </summary>
    private readonly long _number = ++_count;
    private readonly SceneObject _home;
    private readonly Ease _ease;
    private readonly Action<float>? _custom;
    private readonly Action? _done;
    private readonly List<Target> _targets = [];
    private Action? _define;
    private Clock _clock;
    private bool _begun;

    private LayoutAnimation(SceneObject home, float seconds, float delay, Ease? ease, Action? define, Action<float>? custom, Action? done)
    {
        _home = home;
        _define = define;
        _custom = custom;
        _done = done;
        // Negative times count as 0.
        _clock = new Clock(Math.Max(0, seconds), Math.Max(0, delay));
        _ease = ease ?? Ease.InOutCubic;
    }

    /// <summary>The animation whose definition runs: it collects what is set meanwhile.</summary>
    internal static LayoutAnimation? Defining { get; private set; }

    internal static void Start(SceneObject home, float seconds, float delay, Ease? ease, Action? define,
        Action<float>? custom, Action? done)
    {
        var animation = new LayoutAnimation(home, seconds, delay, ease, define, custom, done);
        // Inside another definition the own one waits until its delay is over.
        if (Defining is null)
        {
            animation.Define();
            // Without a delay the older ones must not take another step: it could be their last and report an end.
            if (animation._clock.HasBegun)
                animation.TakeOver();
        }
        All.Add(animation);
        Tweener.Add(animation);
    }

    internal static bool Any(SceneObject member)
    {
        foreach (var animation in All)
            if (animation.Involves(member))
                return true;
        return false;
    }

    /// <summary>
    /// Drop removes the animation from the list, so walking backwards keeps the remaining indexes
    /// valid.
    /// </summary>
    internal static void Cancel(SceneObject member)
    {
        for (var i = All.Count - 1; i >= 0; i--)
            if (All[i].Involves(member))
                All[i].Drop();
    }

    /// <summary>
    /// The highest number at entry is the limit. The search starts afresh each turn because
    /// completing removes the animation and its callbacks may change the list.
    /// </summary>
    internal static void CompleteNow(SceneObject member)
    {
        // Completion steps may start new animations: those run on.
        for (var newest = _count; Find(member, newest) is { } animation;)
            animation.Complete();
    }

    /// <summary>Takes channels of an object out of all animations that were started before a given one.</summary>
    internal static void Take(SceneObject from, Channels channels, long before = long.MaxValue)
    {
        for (var i = All.Count - 1; i >= 0; i--)
            if (All[i]._number < before)
                All[i].GiveUp(from, channels);
    }

    internal static void Reset()
    {
        All.Clear();
        Defining = null;
    }

    /// <summary>
    /// Earlier targets on the same object lose the channels named here. One that owned X, Y, Width
    /// and Height keeps X and Y when Width and Height are aimed at again.
    /// </summary>
    internal void Aim(AnimatedLayout layout, LayoutProperty property, Vector4 to, Channels channels, Rectangle? space)
    {
        // Within one definition, the last value for a property wins.
        for (var i = _targets.Count - 1; i >= 0; i--)
            if (_targets[i].Layout.Object == layout.Object)
                Release(i, channels);
        _targets.Add(new Target { Layout = layout, Property = property, Owned = channels, To = to, Space = space });
    }

    internal override void Step(float delta)
    {
        _clock.Advance(delta);
        if (!_clock.HasBegun)
            return;
        Begin();
        // The definition may have cancelled this animation; the same holds for a custom action
        // after Apply.
        if (!IsRunning)
            return;
        Apply(_clock.Share);
        if (IsRunning && _clock.IsOver)
            Finish();
    }

    internal override void Lose(SceneObject destroyed)
    {
        if (_home == destroyed)
            Drop();
        else
            GiveUp(destroyed, (Channels)~0);
    }

    private static LayoutAnimation? Find(SceneObject member, long newest)
    {
        foreach (var animation in All)
            if (animation._number <= newest && animation.Involves(member))
                return animation;
        return null;
    }

    /// <summary>
    /// Before its definition has run, an animation has no targets and is found by its home alone.
    /// </summary>
    private bool Involves(SceneObject member)
    {
        if (_home == member)
            return true;
        foreach (var target in _targets)
            if (target.Layout.Object == member)
                return true;
        return false;
    }

    private void Define()
    {
        if (_define is not { } define)
            return;
        // Cleared before the run, so the action cannot run twice, even if it leads back here.
        _define = null;
        var outer = Defining;
        Defining = this;
        Guard.Run(define, _home);
        Defining = outer;
    }

    /// <summary>
    /// The order matters: the definition supplies the targets, older animations then let go of
    /// them, and only then are start values read. After a delay the movement therefore starts from
    /// what is present at that moment.
    /// </summary>
    private void Begin()
    {
        if (_begun)
            return;
        _begun = true;
        Define();
        TakeOver();
        for (var i = 0; i < _targets.Count; i++)
        {
            var target = _targets[i];
            // For a rotation from 350 to 10 the remainder of -340 is 20, so the start becomes -10
            // and the turn covers 20 degrees, not 340.
            target.From = target.Layout.Read(target.Property, target.Space);
            // Turns take the shorter way.
            if (target.Property == LayoutProperty.Rotation)
                target.From.X = target.To.X - MathF.IEEERemainder(target.To.X - target.From.X, 360);
            _targets[i] = target;
        }
    }

    /// <summary>
    /// Take touches only lower numbers, so this list does not change while it is walked.
    /// </summary>
    private void TakeOver()
    {
        foreach (var target in _targets)
            Take(target.Layout.Object, target.Owned, _number);
    }

    private void Apply(float share)
    {
        if (_custom is not null)
        {
            // A custom action gets the plain share of time, without the ease.
            Guard.Run(_custom, share, _home);
            return;
        }
        var way = _ease.At(share);
        // A centre depends on size, scale and rotation, so it comes last.
        Apply(way, centres: false);
        Apply(way, centres: true);
    }

    private void Apply(float way, bool centres)
    {
        // At exactly 1 the target value itself is written, free of rounding. Eases that overshoot
        // give ways outside 0 to 1, which Lerp extends past the ends.
        foreach (var target in _targets)
            if (target.Property == LayoutProperty.Centre == centres)
                target.Layout.Write(target.Property, way == 1 ? target.To : Vector4.Lerp(target.From, target.To, way), target.Owned,
                    target.Space);
    }

    /// <summary>
    /// Works during the delay too: Begin defines the targets and reads the starts, then the end is
    /// shown at once.
    /// </summary>
    private void Complete()
    {
        Begin();
        if (!IsRunning)
            return;
        Apply(1);
        if (IsRunning)
            Finish();
    }

    private void Finish()
    {
        // Dropped before the callback, so that the callback no longer finds this animation in the
        // list and can start another on the same object.
        Drop();
        Guard.Run(_done, _home);
    }

    internal override void Drop()
    {
        base.Drop();
        All.Remove(this);
    }

    private void GiveUp(SceneObject from, Channels channels)
    {
        // An animation that had no targets, such as a custom one or one not yet defined, must not
        // end here.
        var had = _targets.Count > 0;
        for (var i = _targets.Count - 1; i >= 0; i--)
            if (_targets[i].Layout.Object == from)
                Release(i, channels);
        if (had && _targets.Count == 0)
            Drop();
    }

    /// <summary>
    /// May remove the entry at the index, so callers walk the list from its end.
    /// </summary>
    private void Release(int index, Channels channels)
    {
        var target = _targets[index];
        target.Owned &= ~channels;
        if (target.Owned == 0)
            _targets.RemoveAt(index);
        else
            _targets[index] = target;
    }
}
