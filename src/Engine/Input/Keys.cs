/*
 * Names the mouse buttons and keys whose numeric values index the held-state arrays of InputState.
 */
namespace Engine;

public enum MouseButton { Left = 0, Right = 1, Middle = 2 }

public enum Key
{
    None, Escape, Return, KeypadEnter, Tab, Space, Backspace, Delete, Home, End, PageUp, PageDown, Insert,
    Left, Right, Up, Down, PrintScreen,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    LeftShift, RightShift, LeftControl, RightControl, LeftAlt, RightAlt, LeftCommand, RightCommand,
    /// <summary>
    /// Backquote must stay last: InputState sizes its key array from it, so a later key would
    /// overrun.
    /// </summary>
    Minus, Plus, Comma, Period, Slash, Backslash, Semicolon, Quote, LeftBracket, RightBracket, Backquote,
}
