using Engine.Platform;

namespace Engine;

/// <summary>The devices as they were at the start of the frame; the same for every reader.</summary>
public static class Input
{
    private static readonly List<Pad> Connected = [];

    private static bool _isTypedTaken;

    internal static InputState Now { get; private set; } = new();
    internal static InputState Before { get; private set; } = new();

    /// <summary>Window pixels, y up, (0, 0) lower left; (-1, -1) while it is elsewhere.</summary>
    public static Vector2 Mouse => Now.Mouse;
    public static Vector2 MouseDelta => Now.Mouse - Before.Mouse;

    /// <summary>The mouse has another place because the window has: nobody has touched it.</summary>
    public static bool IsMouseCarried => Now.IsMouseCarried;

    /// <summary>A hidden pointer that is not used points at nothing: it must not light up what happens to lie under it.</summary>
    internal static bool IsMousePointing => Cursor.Visible || Wheel != default
        || IsUsed(MouseButton.Left) || IsUsed(MouseButton.Right) || IsUsed(MouseButton.Middle);

    /// <summary>1 a notch, up and right positive.</summary>
    public static Vector2 Wheel => Now.Wheel;

    /// <summary>A key or mouse button went down in this frame.</summary>
    public static bool AnyDown { get; private set; }

    /// <summary>
    /// Characters typed since the last frame, without control characters. They came before the keys that go down in this frame.
    /// </summary>
    public static string Typed => Now.Typed;

    /// <summary>What an input method, such as one for Japanese, is composing. It is typed once it is finished.</summary>
    public static string Composed => Now.Composed;

    /// <summary>Input methods write into passwords, too: this system doesn't let them be kept out.</summary>
    public static bool ComposesPasswords => EngineHost.Window.AlwaysComposes;

    public static IReadOnlyList<Touch> Touches => Now.Touches;
    public static IReadOnlyList<Pad> Pads => Connected;
    public static event Action<Pad>? PadConnected;
    public static event Action<Pad>? PadDisconnected;

    public static bool Held(MouseButton button) => Now[button];
    public static bool Down(MouseButton button) => Now[button] && !Before[button];
    public static bool Up(MouseButton button) => !Now[button] && Before[button];

    // What is typed into a text field is no command to anybody else.
    public static bool Held(Key key) => Now[key] && !FieldKeys.Has(key);
    public static bool Down(Key key) => Held(key) && !Before[key];
    public static bool Up(Key key) => !Now[key] && Before[key] && !FieldKeys.Has(key);

    /// <summary>"Submit" (Return, keypad Enter, pad A) or "Cancel" (Escape, pad B).</summary>
    public static bool Down(string named) => named switch
    {
        "Submit" => Down(Key.Return) || Down(Key.KeypadEnter) || AnyPadDown(PadButton.A),
        "Cancel" => Down(Key.Escape) || AnyPadDown(PadButton.B),
        _ => false,
    };

    /// <summary>Takes text while somebody edits one.</summary>
    /// <param name="source">Where it may come from; nowhere at the end of the edit.</param>
    /// <param name="caret">Where it goes, in pixels of the window.</param>
    internal static void TakeText(TextSource source, Box caret = default) => EngineHost.Window.TakeText(source, caret);

    /// <summary>What is composed has been taken, so it must not appear in the next text.</summary>
    internal static void DropComposed()
    {
        Now.Composed = "";
        ScriptedInput.Compose("");
        EngineHost.Window.DropComposed();
    }

    /// <summary>For the field that it was meant for. No other gets it then.</summary>
    internal static string TakeTyped()
    {
        var typed = _isTypedTaken ? "" : Typed;
        _isTypedTaken = true;
        return typed;
    }

    internal static void Advance(IWindow window)
    {
        (Now, Before) = (Before, Now);
        _isTypedTaken = false;
        if (ScriptedInput.ReplacesDevices)
            ScriptedInput.Read(Now);
        else
            window.Read(Now);

        if (IsMouseCarried)
            Before.Mouse = Mouse;
        if (Now.Focused != Before.Focused)
        {
            Before.ReleaseAll(); // keys that are still held raise no release, and no press until they are pressed again
            App.SetPaused(!Now.Focused);
        }

        if (!Now.Focused)
            Now.ReleaseAll();
        AnyDown = Now.HasNewDown(Before);
        FieldKeys.Share(Now, Before);
        FollowPads();
    }

    internal static void Reset()
    {
        Now = new InputState();
        Before = new InputState();
        AnyDown = false;
        FieldKeys.Reset();
        Connected.Clear();
        PadConnected = PadDisconnected = null;
        ScriptedInput.Reset();
    }

    private static bool IsUsed(MouseButton button) => Now[button] || Before[button];

    private static bool AnyPadDown(PadButton button)
    {
        for (var id = 0; id < Now.Pads.Length; id++)
            if (Now.Pads[id][button] && !Before.Pads[id][button])
                return true;
        return false;
    }

    private static void FollowPads()
    {
        for (var id = 0; id < Now.Pads.Length; id++)
        {
            var known = Connected.FindIndex(id);
            if (Now.Pads[id].IsConnected == known >= 0)
                continue;
            if (known < 0)
            {
                var pad = new Pad(id);
                Connected.Add(pad);
                Guard.Run(PadConnected, pad, "gamepad listener");
            }
            else
            {
                var pad = Connected[known];
                Connected.RemoveAt(known);
                Guard.Run(PadDisconnected, pad, "gamepad listener");
            }
        }
    }

    private static int FindIndex(this List<Pad> pads, int id)
    {
        for (var i = 0; i < pads.Count; i++)
            if (pads[i].Id == id)
                return i;
        return -1;
    }
}
