namespace Engine;

/// <summary>What the devices show at one moment. The window or a script fills it, once a frame.</summary>
public sealed class InputState
{
    public const int MostPads = 4;

    internal const int KeyCount = (int)Key.Backquote + 1;

    /// <summary>Where the mouse is while it is not over the window: nothing lies under it there.</summary>
    internal static readonly Vector2 Outside = new(-1, -1);

    private readonly bool[] _keys = new bool[KeyCount];
    private readonly bool[] _buttons = new bool[3];

    /// <summary>Window pixels, y up, (0, 0) lower left.</summary>
    public Vector2 Mouse { get; set; } = Outside;

    /// <summary>The window has moved or got another size under the mouse, which nobody has touched.</summary>
    public bool IsMouseCarried { get; set; }

    /// <summary>Notches since the last frame, up and right positive.</summary>
    public Vector2 Wheel { get; set; }

    /// <summary>Characters typed since the last frame, before the keys and buttons that go down in this one.</summary>
    public string Typed { get; set; } = "";

    /// <summary>What an input method shows of a text that it has not finished.</summary>
    public string Composed { get; set; } = "";

    /// <summary>False while the window is not the one in use: nothing counts as held then.</summary>
    public bool Focused { get; set; } = true;

    public List<Touch> Touches { get; } = [];

    public PadState[] Pads { get; } = new PadState[MostPads];

    public bool this[Key key]
    {
        get => _keys[(int)key];
        set => _keys[(int)key] = value;
    }

    public bool this[MouseButton button]
    {
        get => _buttons[(int)button];
        set => _buttons[(int)button] = value;
    }

    internal void ReleaseAll()
    {
        Array.Clear(_keys);
        Array.Clear(_buttons);
        foreach (ref var pad in Pads.AsSpan())
            pad = new PadState { IsConnected = pad.IsConnected };
    }

    /// <summary>A key or mouse button is held that was not before.</summary>
    internal bool HasNewDown(InputState before) =>
        HasNew(_buttons, before._buttons) || HasNew(_keys, before._keys);

    /// <summary>A key has gone down. An input method keeps its keys, and only shows what it makes of them.</summary>
    internal bool HasNewKey(InputState before) =>
        HasNew(_keys, before._keys) || Typed != "" || (Composed != "" && Composed != before.Composed);

    internal void CopyFrom(InputState other)
    {
        other._keys.CopyTo(_keys, 0);
        other._buttons.CopyTo(_buttons, 0);
        other.Pads.CopyTo(Pads, 0);
        Mouse = other.Mouse;
        IsMouseCarried = other.IsMouseCarried;
        Wheel = other.Wheel;
        Typed = other.Typed;
        Composed = other.Composed;
        Focused = other.Focused;
        Touches.Clear();
        Touches.AddRange(other.Touches);
    }

    private static bool HasNew(bool[] now, bool[] before)
    {
        for (var i = 0; i < now.Length; i++)
            if (now[i] && !before[i])
                return true;
        return false;
    }
}
