namespace Engine;

/// <summary>What the devices show at one moment. The window or a script fills it, once a frame.</summary>
public sealed class InputState
{
    private readonly bool[] _keys = new bool[(int)Key.Backquote + 1];
    private readonly bool[] _buttons = new bool[3];

    /// <summary>Window pixels, y up, (0, 0) lower left.</summary>
    public Vector2 Mouse { get; set; }

    /// <summary>Notches since the last frame, up and right positive.</summary>
    public Vector2 Wheel { get; set; }

    /// <summary>Characters typed since the last frame.</summary>
    public string Typed { get; set; } = "";

    /// <summary>False while the window is not the one in use: nothing counts as held then.</summary>
    public bool Focused { get; set; } = true;

    public List<Touch> Touches { get; } = [];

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
    }

    internal bool HasNewDown(InputState before)
    {
        for (var i = 0; i < _buttons.Length; i++)
            if (_buttons[i] && !before._buttons[i])
                return true;
        for (var i = 0; i < _keys.Length; i++)
            if (_keys[i] && !before._keys[i])
                return true;
        return false;
    }

    internal void CopyFrom(InputState other)
    {
        other._keys.CopyTo(_keys, 0);
        other._buttons.CopyTo(_buttons, 0);
        Mouse = other.Mouse;
        Wheel = other.Wheel;
        Typed = other.Typed;
        Focused = other.Focused;
        Touches.Clear();
        Touches.AddRange(other.Touches);
    }
}
