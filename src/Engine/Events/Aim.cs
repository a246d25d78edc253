namespace Engine;

/// <summary>
/// Tells a press that was aimed from the second one of a hurried hand. Whoever hasn't left the place of his last press, and can't have
/// seen yet what has come there, means what was there before.
/// </summary>
internal sealed class Aim
{
    /// <summary>Nobody sees something new and presses it in so few seconds.</summary>
    internal const double TooSoon = 0.35;

    /// <summary>What has lain under the pointer since the last press, and since when it could be seen.</summary>
    private readonly Dictionary<SceneObject, double> _seenSince = [];
    private Vector2? _place;

    /// <summary>In pixels. A hand that clicks twice moves less.</summary>
    private static float Away => 3 * EventSystem.DragThreshold;

    /// <remarks>A pointer that was hidden has been out of use for a while, and who turns the wheel brings things to it himself.</remarks>
    internal void Follow(Vector2 pointer)
    {
        if (_place is { } place && (Vector2.Distance(pointer, place) > Away || !Input.IsMousePointing || Input.Wheel != default))
            Reset();
    }

    /// <summary>Without a press before there is nothing to know.</summary>
    internal bool Knows(SceneObject thing) => _place is null || _seenSince.ContainsKey(thing);

    /// <param name="thing">What a press would reach now.</param>
    /// <param name="hasComeToPointer">It lies where the pointer was in the last frame, too: the pointer has not gone to it.</param>
    internal void Look(SceneObject thing, bool hasComeToPointer) =>
        _seenSince[thing] = hasComeToPointer ? Time.Watched : double.NegativeInfinity;

    /// <summary>Decides about a press, and remembers one that counts.</summary>
    internal bool Takes(SceneObject? thing, Vector2 pointer)
    {
        if (thing is not null && _seenSince.TryGetValue(thing, out var since) && Time.Watched - since < TooSoon)
            return false;
        Reset();
        _place = pointer;
        if (thing is not null)
            _seenSince[thing] = double.NegativeInfinity;
        return true;
    }

    internal void Forget(SceneObject o) => _seenSince.Remove(o);

    internal void Reset()
    {
        _place = null;
        _seenSince.Clear();
    }
}
