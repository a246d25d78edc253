namespace Engine.Platform;

/// <summary>
/// What was done with a gamepad and no frame has seen yet. Its levers are buttons, triggers and the axes of sticks. In a frame each of them
/// is pressed or let go once at most, so that a slow game hears the same presses as a fast one, in the same order.
/// </summary>
/// <param name="count">The number of its levers.</param>
internal sealed class PadMemory(int count)
{
    /// <summary>From the first share of its way on a lever counts as pressed, below the second one as let go: it may tremble.</summary>
    private const float Pressed = 0.5f, LetGo = 0.25f;

    /// <summary>Who presses on and on while nothing moves doesn't want all of it.</summary>
    private const int MostWaiting = 16;

    private readonly Lever[] _levers = new Lever[count];
    private readonly Queue<(int Lever, float Value)> _waiting = new(MostWaiting);
    private int _frame;

    private struct Lever
    {
        /// <summary>Where it is now.</summary>
        public float Value;

        /// <summary>0 while it counts as let go, else the sign of its value.</summary>
        public int Side;

        /// <summary>Its value at the last press that a frame has seen; 0 once a frame has seen it let go.</summary>
        public float Shown;

        /// <summary>The last frame that saw it pressed or let go.</summary>
        public int ChangedIn;
        public bool IsIgnored;
    }

    /// <param name="lever">Its number.</param>
    /// <param name="value">1 for a pressed button, up to 1 for a trigger, from -1 to 1 for a stick; 0 at rest.</param>
    /// <returns>Is this a new press?</returns>
    public bool Move(int lever, float value)
    {
        ref var moved = ref _levers[lever];
        moved.Value = value;
        var side = MathF.Abs(value) >= Pressed ? MathF.Sign(value) : MathF.Abs(value) < LetGo ? 0 : moved.Side;
        if (side == moved.Side)
            return false;
        moved.Side = side;
        moved.IsIgnored = false;
        if (_waiting.Count < MostWaiting)
            _waiting.Enqueue((lever, side == 0 ? 0 : value));
        return side != 0;
    }

    /// <summary>Begins a frame.</summary>
    public void Advance()
    {
        _frame++;
        while (_waiting.TryPeek(out var next) && _levers[next.Lever].ChangedIn != _frame)
        {
            _waiting.Dequeue();
            _levers[next.Lever].Shown = next.Value;
            _levers[next.Lever].ChangedIn = _frame;
        }

        if (_waiting.Count > 0)
            return;
        // Some may have found no room to wait.
        foreach (ref var lever in _levers.AsSpan())
            if (lever.ChangedIn != _frame && MathF.Sign(lever.Shown) != lever.Side)
                lever.Shown = lever.Side;
    }

    /// <summary>What this frame sees of a lever.</summary>
    public float ValueOf(int lever)
    {
        ref readonly var seen = ref _levers[lever];
        if (seen.IsIgnored)
            return 0;
        var isBehind = MathF.Sign(seen.Shown) != seen.Side;
        var isNewPress = seen.Shown != 0 && seen.ChangedIn == _frame;
        return isBehind || isNewPress && MathF.Abs(seen.Value) < Pressed ? seen.Shown : seen.Value;
    }

    /// <summary>Nothing of this was meant for the game: what is pressed counts again when it has been let go.</summary>
    public void Forget()
    {
        _waiting.Clear();
        foreach (ref var lever in _levers.AsSpan())
        {
            lever.Shown = 0;
            lever.IsIgnored = lever.Side != 0;
        }
    }
}
