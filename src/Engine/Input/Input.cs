using Engine.Platform;

namespace Engine;

/// <summary>The devices as they were at the start of the frame; the same for every reader.</summary>
public static class Input
{
    private static InputState _now = new();
    private static InputState _before = new();

    /// <summary>Window pixels, y up, (0, 0) lower left.</summary>
    public static Vector2 Mouse => _now.Mouse;
    public static Vector2 MouseDelta => _now.Mouse - _before.Mouse;

    /// <summary>1 a notch, up and right positive.</summary>
    public static Vector2 Wheel => _now.Wheel;

    /// <summary>A key or mouse button went down in this frame.</summary>
    public static bool AnyDown { get; private set; }

    /// <summary>Characters typed since the last frame, without control characters.</summary>
    public static string Typed => _now.Typed;

    public static IReadOnlyList<Touch> Touches => _now.Touches;
    public static IReadOnlyList<Pad> Pads => [];
    public static event Action<Pad>? PadConnected { add { } remove { } }
    public static event Action<Pad>? PadDisconnected { add { } remove { } }

    public static bool Held(MouseButton button) => _now[button];
    public static bool Down(MouseButton button) => _now[button] && !_before[button];
    public static bool Up(MouseButton button) => !_now[button] && _before[button];
    public static bool Held(Key key) => _now[key];
    public static bool Down(Key key) => _now[key] && !_before[key];
    public static bool Up(Key key) => !_now[key] && _before[key];

    /// <summary>"Submit" (Return, keypad Enter, pad A) or "Cancel" (Escape, pad B).</summary>
    public static bool Down(string named) => named switch
    {
        "Submit" => Down(Key.Return) || Down(Key.KeypadEnter),
        "Cancel" => Down(Key.Escape),
        _ => false,
    };

    public static bool Held(string named) => named switch
    {
        "Submit" => Held(Key.Return) || Held(Key.KeypadEnter),
        "Cancel" => Held(Key.Escape),
        _ => false,
    };

    internal static void Advance(IWindow window)
    {
        (_now, _before) = (_before, _now);
        if (Hand.IsUsed)
            Hand.Read(_now);
        else
            window.Read(_now);
        if (!_now.Focused)
        {
            _now.ReleaseAll();
            _before.ReleaseAll(); // nothing goes up that the player still holds
        }

        AnyDown = _now.HasNewDown(_before);
    }

    internal static void Reset()
    {
        _now = new InputState();
        _before = new InputState();
        AnyDown = false;
        Hand.Reset();
    }
}
