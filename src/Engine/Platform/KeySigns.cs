namespace Engine.Platform;

/// <summary>
/// Knows keys by what they bear in the player's layout, so that letters are where he reads them. A letter of another script than Latin, as
/// on a Russian or Greek keyboard, is no key of ours: there the place counts, with the letter that an American keyboard has on it.
/// </summary>
internal static class KeySigns
{
    private const int FirstOtherScript = 0x370, Nameless = 1 << 30;

    /// <summary>The places with characters follow one another.</summary>
    private const int FirstPlace = 4;
    private const string AmericanSigns = "abcdefghijklmnopqrstuvwxyz1234567890\r\u001b\b\t -=[]\\#;'`,./";

    private static readonly Dictionary<int, Key> Keys = MakeTable();

    /// <param name="place">Of the key on the keyboard.</param>
    /// <param name="sign">What it bears there.</param>
    public static Key Find(int place, int sign)
    {
        if (sign is >= FirstOtherScript and < Nameless && place - FirstPlace is >= 0 and var index && index < AmericanSigns.Length)
            sign = AmericanSigns[index];
        return Keys.GetValueOrDefault(sign);
    }

    /// <summary>Does the key change a text or leave it, and write nothing?</summary>
    public static bool Edits(Key key) => key is >= Key.Escape and <= Key.Down and not Key.Space;

    private static Dictionary<int, Key> MakeTable()
    {
        var keys = new Dictionary<int, Key>
        {
            ['\r'] = Key.Return,
            ['\u001b'] = Key.Escape,
            ['\b'] = Key.Backspace,
            ['\t'] = Key.Tab,
            [' '] = Key.Space,
            ['\u007f'] = Key.Delete,
            ['-'] = Key.Minus,
            ['='] = Key.Plus,
            ['+'] = Key.Plus,
            [','] = Key.Comma,
            ['.'] = Key.Period,
            ['/'] = Key.Slash,
            ['\\'] = Key.Backslash,
            [';'] = Key.Semicolon,
            ['\''] = Key.Quote,
            ['['] = Key.LeftBracket,
            [']'] = Key.RightBracket,
            ['`'] = Key.Backquote,
            [Nameless | 70] = Key.PrintScreen,
            [Nameless | 73] = Key.Insert,
            [Nameless | 74] = Key.Home,
            [Nameless | 75] = Key.PageUp,
            [Nameless | 77] = Key.End,
            [Nameless | 78] = Key.PageDown,
            [Nameless | 79] = Key.Right,
            [Nameless | 80] = Key.Left,
            [Nameless | 81] = Key.Down,
            [Nameless | 82] = Key.Up,
            [Nameless | 88] = Key.KeypadEnter,
            [Nameless | 224] = Key.LeftControl,
            [Nameless | 225] = Key.LeftShift,
            [Nameless | 226] = Key.LeftAlt,
            [Nameless | 227] = Key.LeftCommand,
            [Nameless | 228] = Key.RightControl,
            [Nameless | 229] = Key.RightShift,
            [Nameless | 230] = Key.RightAlt,
            [Nameless | 231] = Key.RightCommand,
        };
        for (var i = 0; i < 26; i++)
            keys['a' + i] = Key.A + i;
        for (var i = 0; i < 10; i++)
            keys['0' + i] = Key.D0 + i;
        for (var i = 0; i < 12; i++)
            keys[(Nameless | 58) + i] = Key.F1 + i;
        return keys;
    }
}
