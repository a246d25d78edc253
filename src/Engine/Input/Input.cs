namespace Engine;

/// <summary>The devices as they were at the start of the frame; the same for every reader.</summary>
public static class Input
{
    /// <summary>Window pixels, y up, (0, 0) lower left.</summary>
    public static Vector2 Mouse => default;
    public static Vector2 MouseDelta => default;

    /// <summary>1 a notch, up and right positive.</summary>
    public static Vector2 Wheel => default;

    public static bool Held(MouseButton button) => false;
    public static bool Down(MouseButton button) => false;
    public static bool Up(MouseButton button) => false;
    public static bool Held(Key key) => false;
    public static bool Down(Key key) => false;
    public static bool Up(Key key) => false;

    /// <summary>A key or mouse button went down in this frame.</summary>
    public static bool AnyDown => false;

    /// <summary>Characters typed since the last frame, without control characters.</summary>
    public static string Typed => "";

    public static IReadOnlyList<Touch> Touches => [];
    public static IReadOnlyList<Pad> Pads => [];
    public static event Action<Pad>? PadConnected { add { } remove { } }
    public static event Action<Pad>? PadDisconnected { add { } remove { } }

    /// <summary>"Submit" (Return, keypad Enter, pad A) or "Cancel" (Escape, pad B).</summary>
    public static bool Down(string named) => false;
    public static bool Held(string named) => false;
}
