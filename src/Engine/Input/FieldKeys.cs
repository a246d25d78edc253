namespace Engine;

/// <summary>
/// Says who gets a key. One that goes down while a text field is in focus is the field's own, if it has a use for it, until it is let go:
/// nobody else hears of it.
/// </summary>
internal static class FieldKeys
{
    private static readonly bool[] Taken = new bool[InputState.KeyCount];

    /// <summary>Until the frame in which it is let go.</summary>
    internal static bool Has(Key key) => Taken[(int)key];

    /// <summary>For the field: its key has just gone down.</summary>
    internal static bool Down(Key key) => Has(key) && Input.Now[key] && !Input.Before[key];

    /// <summary>Before anybody reads the frame's keys.</summary>
    internal static void Share(InputState now, InputState before)
    {
        var field = EventSystem.Field;
        for (var key = Key.None; (int)key < Taken.Length; key++)
            if (now[key] && !before[key])
                Taken[(int)key] = field?.Uses(key) == true;
            else if (!before[key])
                Taken[(int)key] = false; // its release is over, too
    }

    internal static void Reset() => Array.Clear(Taken);
}
