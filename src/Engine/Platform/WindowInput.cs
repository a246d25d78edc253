using Microsoft.Xna.Framework.Input;

namespace Engine.Platform;

/// <summary>Reads mouse, keyboard and gamepads through the window.</summary>
internal sealed class WindowInput : IDisposable
{
    private const float WheelNotch = 120;

    private readonly GameWindow _window;
    private readonly bool[] _keys = new bool[Sdl.KeyPlaces];
    private readonly WindowPads _pads = new();
    private int _wheel;
    private int _sideWheel;
    private int _pressed;

    public WindowInput(GameWindow window)
    {
        _window = window;
        Text = new TextEntry(WasDown);
        Sdl.WatchEvents(closeClicked: static () => MainThread.Post(App.Close));
    }

    /// <summary>What is typed; it decides which keys and buttons go down in a frame, so it is read before them.</summary>
    public TextEntry Text { get; }

    public void Read(InputState into)
    {
        into.ReleaseAll();
        Text.Read(into);
        ReadMouse(into);
        ReadKeys(into);
        into.Focused = _window.IsActive;
        _pads.Read(into.Pads, into.Focused);
    }

    public void Dispose() => _pads.Dispose();

    private bool WasDown(TypingOrder.Kind kind, int number) =>
        kind == TypingOrder.Kind.Key ? _keys[number] : (_pressed & 1 << (number - 1)) != 0;

    /// <summary>A short tap may begin and end between two frames: it still counts as held for one.</summary>
    private void ReadKeys(InputState into)
    {
        Sdl.TakeKeys(_keys);
        for (var place = 0; place < _keys.Length; place++)
            if (_keys[place] && KeySigns.Find(place, Sdl.GetSign(place)) is not Key.None and var key)
                into[key] = true;
        Sdl.TakeModifiers(into);
    }

    private void ReadMouse(InputState into)
    {
        var wheel = Mouse.GetState(_window.Window);
        into.Wheel = new((wheel.HorizontalScrollWheelValue - _sideWheel) / WheelNotch, (wheel.ScrollWheelValue - _wheel) / WheelNotch);
        _wheel = wheel.ScrollWheelValue;
        _sideWheel = wheel.HorizontalScrollWheelValue;

        var place = Sdl.GetMouse(out var pressed);
        var struck = Sdl.TakeStruck();
        pressed |= struck;
        // However far a quick hand has moved on by now: it pressed there, and let go there.
        if (struck != 0)
            place = Sdl.PressedAt;
        else if (pressed == 0 && _pressed != 0)
            place = Sdl.ReleasedAt;
        into[MouseButton.Left] = (pressed & 1) != 0;
        into[MouseButton.Middle] = (pressed & 2) != 0;
        into[MouseButton.Right] = (pressed & 4) != 0;
        // The library keeps the last place in the window when the pointer leaves it; nothing may seem to be under the pointer then. But
        // what is dragged goes on outside, and is let go there.
        var isOutside = !Sdl.HasMouse(_window.Window.Handle) && pressed == 0 && _pressed == 0;
        into.Mouse = isOutside ? InputState.Outside : new(place.X, _window.Height - place.Y);
        _pressed = pressed;
    }
}
