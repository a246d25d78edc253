namespace Engine.Platform;

/// <summary>The gamepads at the window. What they do between two frames is kept for the next one.</summary>
internal sealed class WindowPads : IDisposable
{
    /// <summary>Milliseconds; the shortest tap of a finger takes several times as long.</summary>
    private const int PauseBetweenLooks = 8;

    private const int LeftX = 0, LeftY = 1, RightX = 2, RightY = 3, LeftTrigger = 4, RightTrigger = 5, Axes = 6;

    /// <summary>In the library's order.</summary>
    private static readonly PadButton[] Buttons =
    [
        PadButton.A, PadButton.B, PadButton.X, PadButton.Y, PadButton.Back, PadButton.Guide, PadButton.Start,
        PadButton.LeftStick, PadButton.RightStick, PadButton.LeftShoulder, PadButton.RightShoulder,
        PadButton.Up, PadButton.Down, PadButton.Left, PadButton.Right,
    ];

    private readonly Lock _lock = new();
    private readonly Sdl.OpenPad[] _open = new Sdl.OpenPad[InputState.MostPads];

    /// <summary>Of the gamepad at each place, the axes and then the buttons.</summary>
    private readonly PadMemory[] _memories = new PadMemory[InputState.MostPads];

    private Thread? _looking;
    private volatile bool _hasChanged = true, _isLooking;

    public WindowPads() => Sdl.WatchPads(this);

    /// <summary>A gamepad was plugged in or pulled out.</summary>
    public void NoteChange() => _hasChanged = true;

    /// <returns>Is this a new press?</returns>
    public bool NoteButton(int pad, int button, bool isPressed) => button < Buttons.Length && Move(pad, Axes + button, isPressed ? 1 : 0);

    /// <inheritdoc cref="NoteButton"/>
    public bool NoteAxis(int pad, int axis, short value)
    {
        var rest = axis < LeftTrigger ? PadState.StickRest : PadState.TriggerRest;
        var way = Math.Max(-1, value / (float)short.MaxValue);
        return axis < Axes && Move(pad, axis, MathF.Sign(way) * Math.Max(0, MathF.Abs(way) - rest) / (1 - rest));
    }

    /// <param name="into">Each gamepad keeps its place there.</param>
    /// <param name="isInUse">Whether the player is at this window, and at no other.</param>
    public void Read(PadState[] into, bool isInUse)
    {
        if (_hasChanged)
            Renew();
        lock (_lock)
        {
            for (var place = 0; place < into.Length; place++)
                into[place] = _open[place].Handle == 0 ? default : Show(_memories[place], isInUse);
        }
    }

    public void Dispose()
    {
        Look(false);
        Sdl.WatchPads(null);
        foreach (ref var pad in _open.AsSpan())
            Sdl.ClosePad(ref pad);
    }

    private static PadState Show(PadMemory pad, bool isInUse)
    {
        if (!isInUse)
            pad.Forget();
        pad.Advance();
        var state = new PadState
        {
            IsConnected = true,
            LeftStick = new(pad.ValueOf(LeftX), -pad.ValueOf(LeftY)),
            RightStick = new(pad.ValueOf(RightX), -pad.ValueOf(RightY)),
            LeftTrigger = pad.ValueOf(LeftTrigger),
            RightTrigger = pad.ValueOf(RightTrigger),
        };
        for (var button = 0; button < Buttons.Length; button++)
            state[Buttons[button]] = pad.ValueOf(Axes + button) != 0;
        return state;
    }

    private bool Move(int pad, int lever, float value)
    {
        lock (_lock)
        {
            for (var place = 0; place < _open.Length; place++)
                if (_open[place].Handle != 0 && _open[place].Number == pad)
                    return _memories[place].Move(lever, value);
            return false;
        }
    }

    private void Renew()
    {
        _hasChanged = false;
        // The library holds its own locks while it tells of a press, so it must not be called while this one is held.
        var renewed = _open.ToArray();
        Sdl.RenewPads(renewed);
        lock (_lock)
        {
            for (var place = 0; place < _open.Length; place++)
                if (_open[place] != renewed[place])
                    _memories[place] = new PadMemory(Axes + Buttons.Length);
            renewed.CopyTo(_open, 0);
        }

        Look(Array.Exists(renewed, pad => pad.Handle != 0));
    }

    /// <summary>
    /// Many gamepads tell only how they are, not what has happened to them. So while there are any, they are looked at more often than the
    /// slowest frames would.
    /// </summary>
    private void Look(bool isWanted)
    {
        if (_isLooking == isWanted)
            return;
        _isLooking = isWanted;
        if (!isWanted)
        {
            _looking!.Join();
            return;
        }

        _looking = new Thread(() =>
        {
            for (; _isLooking; Thread.Sleep(PauseBetweenLooks))
                Sdl.LookAtPads();
        })
        { IsBackground = true, Name = "Gamepads" };
        _looking.Start();
    }
}
