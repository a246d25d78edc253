namespace Engine;

/// <summary>The state of every named action for one player. Unknown actions are never held.</summary>
public sealed class ActionPlayer
{
    /// <summary>From here on an axis counts as a pressed button.</summary>
    private const float Pressed = 0.5f;

    private readonly Dictionary<string, int> _numbers = [];
    private readonly ActionBinding[] _bindings;
    private readonly KeyboardMap _defaults = new();
    private State[] _now;
    private State[] _before;

    private struct State
    {
        public float Value;
        public Source Source;

        public readonly bool IsHeld => MathF.Abs(Value) >= Pressed;
    }

    internal ActionPlayer(Dictionary<string, ActionBinding> actions)
    {
        _bindings = [.. actions.Values];
        _now = new State[_bindings.Length];
        _before = new State[_bindings.Length];
        foreach (var (name, binding) in actions)
        {
            foreach (var (key, weight) in binding.Keys ?? [])
                _defaults.Add(new KeyBinding(name, key, weight));
            _numbers[name] = _numbers.Count;
        }

        Keyboard = _defaults.Copy();
    }

    public KeyboardMap? Keyboard { get; private set; }

    public int PadCount => Input.Pads.Count > 0 ? 1 : 0;
    public bool AnyHeld { get; private set; }
    public bool AnyDown { get; private set; }
    public bool AnyPadHeld { get; private set; }
    public bool AnyPadDown { get; private set; }

    /// <summary>Any key, bound or not.</summary>
    public bool AnyKeyDown => Input.Now.HasNewKey(Input.Before);

    public bool Held(string action) => Find(action, out var i) && _now[i].IsHeld;
    public bool Down(string action) => Find(action, out var i) && _now[i].IsHeld && !_before[i].IsHeld;
    public bool Up(string action) => Find(action, out var i) && !_now[i].IsHeld && _before[i].IsHeld;
    public float Axis(string action) => Find(action, out var i) ? _now[i].Value : 0;
    public Vector2 Axes(string x, string y) => new(Axis(x), Axis(y));

    /// <summary>The device that holds the action at the moment.</summary>
    public Source SourceOf(string action) => Find(action, out var i) ? _now[i].Source : Source.None;

    /// <summary>Takes over the bindings of a stored map; they replace those of the same actions. A damaged map changes nothing.</summary>
    public void AddKeyboard(string json)
    {
        if (KeyboardMap.Read(json) is { } map)
            (Keyboard ??= new KeyboardMap()).Replace(map);
        else
            EngineLog.Write(LogKind.Warning, "A stored keyboard map is damaged and was left out.");
    }

    public void LoadDefaults() => Keyboard = _defaults.Copy();

    internal void Advance()
    {
        (_now, _before) = (_before, _now);
        Array.Clear(_now);
        ReadPad();
        ReadKeyboard();

        AnyHeld = AnyDown = AnyPadHeld = AnyPadDown = false;
        for (var i = 0; i < _now.Length; i++)
        {
            if (!_now[i].IsHeld)
                continue;
            var isNew = !_before[i].IsHeld;
            AnyHeld = true;
            AnyDown |= isNew;
            AnyPadHeld |= _now[i].Source == Source.Pad;
            AnyPadDown |= _now[i].Source == Source.Pad && isNew;
        }
    }

    private void ReadPad()
    {
        if (Input.Pads.Count == 0)
            return;
        ref readonly var pad = ref Input.Now.Pads[Input.Pads[0].Id];
        for (var i = 0; i < _bindings.Length; i++)
        {
            var value = _bindings[i].Pad is { } button && pad[button] ? 1 : AxisOf(pad, _bindings[i].Axis);
            if (value != 0)
                _now[i] = new State { Value = value, Source = Source.Pad };
        }
    }

    private void ReadKeyboard()
    {
        if (Keyboard is null)
            return;
        foreach (var binding in Keyboard.Bindings)
        {
            if (!Input.Now[binding.Key] || !Find(binding.Action, out var i))
                continue;
            ref var state = ref _now[i];
            if (state.Source != Source.Pad || !state.IsHeld)
                state = new State
                {
                    Value = Math.Clamp((state.Source == Source.Keyboard ? state.Value : 0) + binding.Weight, -1, 1),
                    Source = Source.Keyboard
                };
        }
    }

    private static float AxisOf(in PadState pad, PadAxis axis) => axis switch
    {
        PadAxis.LeftStickX => pad.LeftStick.X,
        PadAxis.LeftStickY => pad.LeftStick.Y,
        PadAxis.RightStickX => pad.RightStick.X,
        PadAxis.RightStickY => pad.RightStick.Y,
        PadAxis.LeftTrigger => pad.LeftTrigger,
        PadAxis.RightTrigger => pad.RightTrigger,
        _ => 0,
    };

    private bool Find(string action, out int number) => _numbers.TryGetValue(action, out number);
}
