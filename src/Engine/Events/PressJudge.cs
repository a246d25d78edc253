namespace Engine;

/// <summary>
/// The one judge of whether a press was meant for what it reaches, whatever device it came from. A press belongs to what the screen showed
/// when it began. And nobody sees something new and presses it at once: who is so quick means what was there before.
/// </summary>
public static class PressJudge
{
    /// <summary>Nobody sees something new and presses it in so few seconds.</summary>
    private const double TooSoon = 0.35;

    /// <summary>What has lain under the pointer since its last press, and since when it could be seen.</summary>
    private static readonly Dictionary<SceneObject, double> SeenSince = [];

    /// <summary>When the press began of which components are being told; none while code acts by itself.</summary>
    private static double? _began;

    private static double _askedSince, _newSince;
    private static bool _takesAnyPress;
    private static (object? Thing, double Began) _lastAnswer, _lastChoice;
    private static Vector2? _place;

    /// <summary>The press of which components are being told began while the present question could be read.</summary>
    public static bool IsOfThisQuestion => _began is not { } began || began > _askedSince;

    /// <summary>When the left button went down last.</summary>
    internal static double PointerBegan { get; private set; }

    /// <summary>In pixels. A hand that clicks twice moves less.</summary>
    private static float Away => 3 * EventSystem.DragThreshold;

    /// <summary>From now on a question can be read. A press that began before is none of its answers.</summary>
    /// <param name="isKnown">The player has gone back to it himself, so he may answer as quickly as he likes.</param>
    /// <param name="takesAnyPress">No choice is lost by a press, so none comes too soon.</param>
    public static void Ask(bool isKnown = false, bool takesAnyPress = false)
    {
        _askedSince = Time.Watched;
        if (!isKnown)
            _newSince = Time.Watched;
        _takesAnyPress = takesAnyPress;
    }

    /// <summary>
    /// Whether the press answers the question on the screen by this thing: not when it began before, nor when it follows too soon on
    /// another one of the same thing. What a press was once allowed, it stays allowed.
    /// </summary>
    public static bool Answers(object thing)
    {
        if (_began is not { } began)
            return true;
        var isAgain = _lastAnswer.Thing == thing && _lastAnswer.Began != began && IsTooSoonFor(_newSince);
        _lastAnswer = (thing, began);
        return IsOfThisQuestion && (_takesAnyPress || !isAgain);
    }

    /// <summary>
    /// Whether the press follows at once on another one of the same thing. Where a later press takes a choice back, this one doesn't: who
    /// clicks twice has chosen once.
    /// </summary>
    public static bool Repeats(object thing)
    {
        if (_began is not { } began)
            return false;
        var repeats = _lastChoice.Thing == thing && began - _lastChoice.Began is > 0 and < TooSoon;
        if (!repeats)
            _lastChoice = (thing, began); // who presses on steadily is heard again
        return repeats;
    }

    /// <summary>Whether a press comes too soon, now, for what is on the screen since then.</summary>
    public static bool IsTooSoonFor(double since) => Time.Watched - since < TooSoon;

    /// <summary>Whether the press began when the control did already what it does now, and the player had seen that.</summary>
    public static bool IsMeantFor(Control control) => _began is not { } began || _takesAnyPress
        || (began > control.ChangedAt && (control.IsSeen || began - control.ChangedAt >= TooSoon));

    /// <summary>Tells listeners of a key or button that went down then. They may ask about it meanwhile.</summary>
    public static void Tell<T>(double began, Action<T>? listeners, T what)
    {
        var outer = _began;
        _began = began;
        try
        {
            listeners?.Invoke(what);
        }
        finally
        {
            _began = outer;
        }
    }

    /// <remarks>A pointer that was hidden has been out of use for a while, and who turns the wheel brings things to it himself.</remarks>
    internal static void FollowPointer()
    {
        if (Input.IsMouseCarried && _place is not null)
            _place = Input.Mouse;
        if (_place is { } place && (Vector2.Distance(Input.Mouse, place) > Away || !Input.IsMousePointing || Input.Wheel != default))
            ForgetPointer();
        if (Input.Down(MouseButton.Left))
            PointerBegan = Time.Watched;
    }

    /// <summary>Without a press before there is nothing to know.</summary>
    internal static bool Knows(SceneObject thing) => _place is null || SeenSince.ContainsKey(thing);

    /// <param name="thing">What a press of the pointer would reach now.</param>
    /// <param name="hasComeToPointer">It lies where the pointer was in the last frame, too: the pointer has not gone to it.</param>
    internal static void Look(SceneObject thing, bool hasComeToPointer) =>
        SeenSince[thing] = hasComeToPointer ? Time.Watched : double.NegativeInfinity;

    /// <summary>
    /// Decides about a press of the pointer, and remembers one that counts. Who hasn't left the place of his last press, and can't have
    /// seen yet what has come there, means what was there before.
    /// </summary>
    internal static bool Takes(SceneObject? thing)
    {
        if (!_takesAnyPress && thing is not null && SeenSince.TryGetValue(thing, out var since) && IsTooSoonFor(since))
            return false;
        ForgetPointer();
        _place = Input.Mouse;
        if (thing is not null)
            SeenSince[thing] = double.NegativeInfinity;
        return true;
    }

    internal static void Forget(SceneObject o) => SeenSince.Remove(o);

    internal static void Reset()
    {
        ForgetPointer();
        _began = null;
        PointerBegan = 0;
        _askedSince = _newSince = double.NegativeInfinity;
        _takesAnyPress = false;
        _lastAnswer = _lastChoice = default;
    }

    private static void ForgetPointer()
    {
        _place = null;
        SeenSince.Clear();
    }
}
