namespace Engine;

/// <summary>How far from the caret an editing key reaches.</summary>
internal enum Reach { Character, Word, Line, Paragraph, Text }

/// <summary>The keys that are held with another one.</summary>
[Flags]
internal enum HeldKeys { None = 0, Shift = 1, Control = 2, Alt = 4, Command = 8 }

/// <summary>What the editing keys mean, by the custom of the player's system.</summary>
internal static class EditingKeys
{
    internal static HeldKeys Held =>
        Of(Key.LeftShift, Key.RightShift, HeldKeys.Shift) | Of(Key.LeftControl, Key.RightControl, HeldKeys.Control)
        | Of(Key.LeftAlt, Key.RightAlt, HeldKeys.Alt) | Of(Key.LeftCommand, Key.RightCommand, HeldKeys.Command);

    /// <summary>With a letter they make a command of it. With Alt they write signs on many keyboards.</summary>
    internal static bool AreCommand(HeldKeys held) =>
        (held & (HeldKeys.Control | HeldKeys.Command)) != 0 && !held.HasFlag(HeldKeys.Alt);

    /// <param name="key">An arrow, Home, End, Backspace or Delete.</param>
    /// <param name="held">What is held with it. Shift only selects.</param>
    /// <param name="isMac">There Command and Option do what elsewhere Control does.</param>
    internal static Reach ReachOf(Key key, HeldKeys held, bool isMac)
    {
        var (far, near) = isMac ? (HeldKeys.Command, HeldKeys.Alt) : (HeldKeys.None, HeldKeys.Control);
        var (isFar, isNear) = ((held & far) != 0, (held & near) != 0);
        return key switch
        {
            Key.Home or Key.End => (held & (HeldKeys.Control | far)) != 0 ? Reach.Text : Reach.Line,
            Key.Up or Key.Down => isFar ? Reach.Text : isNear ? Reach.Paragraph : Reach.Line,
            _ => isFar ? Reach.Line : isNear ? Reach.Word : Reach.Character,
        };
    }

    private static HeldKeys Of(Key left, Key right, HeldKeys which) => Input.Held(left) || Input.Held(right) ? which : HeldKeys.None;
}
