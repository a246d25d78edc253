namespace Engine;

/// <summary>Plays the player: moves the pointer, presses and types. What needs several frames steps them itself.</summary>
public static class Hand
{
    private static readonly InputState State = new();

    /// <summary>From the first use on, the devices of the machine are not read any more.</summary>
    internal static bool IsUsed { get; private set; }

    public static void MoveTo(Vector2 point)
    {
        IsUsed = true;
        State.Mouse = point;
    }

    public static void Press(int button = 0)
    {
        IsUsed = true;
        State[(MouseButton)button] = true;
    }

    public static void Release(int button = 0)
    {
        IsUsed = true;
        State[(MouseButton)button] = false;
    }

    /// <summary>Holds a key until it is released, as one does with Shift.</summary>
    public static void Press(Key key)
    {
        IsUsed = true;
        State[key] = true;
    }

    public static void Release(Key key)
    {
        IsUsed = true;
        State[key] = false;
    }

    public static void Wheel(float notches)
    {
        IsUsed = true;
        State.Wheel = new Vector2(0, notches);
        EngineHost.Step();
    }

    /// <summary>Holds a key for some frames and lets it go.</summary>
    public static void Key(Key key, int frames = 1)
    {
        IsUsed = true;
        State[key] = true;
        EngineHost.Step(frames);
        State[key] = false;
        EngineHost.Step();
    }

    public static void Type(string text)
    {
        IsUsed = true;
        State.Typed = text;
        EngineHost.Step();
    }

    internal static void Read(InputState into)
    {
        into.CopyFrom(State);
        State.Wheel = default; // passing moments, not states
        State.Typed = "";
    }

    internal static void Reset()
    {
        IsUsed = false;
        State.CopyFrom(new InputState());
    }
}
