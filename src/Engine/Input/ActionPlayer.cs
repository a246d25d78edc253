/*
 * Turns the pad and keyboard readings in Input into one value for each action, held in arrays that
 * share one index for each action. Advance makes a new set of values: it keeps the previous ones,
 * reads the pad, then the keyboard, and last works out presses and their times. The queries only
 * compare these two sets, so their answers stand until the next Advance, which expects Input.Now
 * and Input.Before to be up to date.
 */
namespace Engine;

/// <summary>The state of every named action for one player. Unknown actions are never held.</summary>
public sealed class ActionPlayer
{
    /// <summary>From here on an axis counts as a pressed button.</summary>
    private const float Pressed = 0.5f;

    private const int NoPad = -1;

    private readonly Dictionary<string, int> _numbers = [];
    private readonly ActionBinding[] _bindings;
    private readonly KeyboardMap _defaults = new();
    private State[] _now;
    private State[] _before;
    private readonly double[] _downAt;
    private int _pad = NoPad;
    private bool _hasBegun;

    private struct State
    {
        public float Value;
        public Source Source;

        /// <summary>
        /// The sign does not matter: an axis at -0.7 is held, one at 0.3 is not, though Axis still
        /// returns 0.3.
        /// </summary>
        public readonly bool IsHeld => MathF.Abs(Value) >= Pressed;
    }

    internal ActionPlayer(Dictionary<string, ActionBinding> actions)
    {
        _bindings = [.. actions.Values];
        _now = new State[_bindings.Length];
        _before = new State[_bindings.Length];
        _downAt = new double[_bindings.Length];
        foreach (var (name, binding) in actions)
        {
            foreach (var (key, weight) in binding.Keys ?? [])
                _defaults.Add(new KeyBinding(name, key, weight));
            // The count is read before the entry is added, so the first action gets 0 and the next
            // 1, in step with _bindings, filled from the same dictionary.
            _numbers[name] = _numbers.Count;
        }

        Keyboard = _defaults.Copy();
    }

    public KeyboardMap? Keyboard { get; private set; }

    public int PadCount => Input.Pads.Count > 0 ? 1 : 0;
    public bool AnyHeld { get; private set; }
    public bool AnyDown { get; private set; }
    public bool AnyPadDown { get; private set; }

    /// <summary>Any key, bound or not.</summary>
    public bool AnyKeyDown => Input.Now.HasNewKey(Input.Before);

    public bool Held(string action) => Find(action, out var i) && _now[i].IsHeld;
    public bool Down(string action) => Find(action, out var i) && _now[i].IsHeld && !_before[i].IsHeld;
    public bool Up(string action) => Find(action, out var i) && !_now[i].IsHeld && _before[i].IsHeld;

    /// <summary>When it went down last, by <see cref="Time.Watched"/>.</summary>
    public double DownAt(string action) => Find(action, out var i) ? _downAt[i] : 0;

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
        // After the swap this array holds values from two calls ago. ReadPad skips zeros and
        // ReadKeyboard adds to what it finds, so leftovers would keep actions held.
        Array.Clear(_now);
        // The pad goes first, because ReadKeyboard gives way to actions that the pad already
        // holds.
        ReadPad();
        ReadKeyboard();
        // Set only after ReadPad, so that in the first call a button already down counts as a new
        // press.
        _hasBegun = true;

        AnyHeld = AnyDown = AnyPadDown = false;
        for (var i = 0; i < _now.Length; i++)
        {
            if (!_now[i].IsHeld)
                continue;
            var isNew = !_before[i].IsHeld;
            if (isNew)
                _downAt[i] = Time.Watched;
            AnyHeld = true;
            AnyDown |= isNew;
            AnyPadDown |= _now[i].Source == Source.Pad && isNew;
        }
    }

    private void ReadPad()
    {
        TakePadInHand();
        if (_pad == NoPad)
            return;
        ref readonly var pad = ref Input.Now.Pads[_pad];
        // Zeros are not stored, so an untouched action keeps no source.
        for (var i = 0; i < _bindings.Length; i++)
            if (ValueOf(pad, _bindings[i]) is not 0 and var value)
                _now[i] = new State { Value = value, Source = Source.Pad };
    }

    /// <summary>One person plays here, with the gamepad that he pressed last. Another one may lie on its buttons meanwhile.</summary>
    private void TakePadInHand()
    {
        // Any new key puts the pad away. What it still holds is then ignored until some pad has a
        // new press, which may come in this same call.
        if (_pad != NoPad && (AnyKeyDown || !Input.Now.Pads[_pad].IsConnected))
            _pad = NoPad;
        // The pad in hand keeps its place when several are pressed at once; otherwise the lowest
        // index wins.
        if (_pad != NoPad && HasNewPress(_pad))
            return;
        for (var pad = 0; pad < Input.Now.Pads.Length; pad++)
        {
            if (!HasNewPress(pad))
                continue;
            _pad = pad;
            // What the other one still holds must not hide this press.
            for (var i = 0; i < _bindings.Length; i++)
                if (IsNewPress(pad, _bindings[i]))
                    _before[i] = default;
            return;
        }
    }

    private bool HasNewPress(int pad)
    {
        foreach (var binding in _bindings)
            if (IsNewPress(pad, binding))
                return true;
        return false;
    }

    /// <summary>What is held when the actions begin is new to them.</summary>
    private bool IsNewPress(int pad, ActionBinding binding) => MathF.Abs(ValueOf(Input.Now.Pads[pad], binding)) >= Pressed
        && !(_hasBegun && MathF.Abs(ValueOf(Input.Before.Pads[pad], binding)) >= Pressed);

    /// <summary>
    /// A pressed button gives a full 1 and hides the axis; otherwise the axis value is used as it
    /// is.
    /// </summary>
    private static float ValueOf(in PadState pad, ActionBinding binding) =>
        binding.Pad is { } button && pad[button] ? 1 : AxisOf(pad, binding.Axis);

    private void ReadKeyboard()
    {
        if (Keyboard is null)
            return;
        foreach (var binding in Keyboard.Bindings)
        {
            // A map may name an action that does not exist here; its keys are skipped.
            if (!Input.Held(binding.Key) || !Find(binding.Action, out var i))
                continue;
            ref var state = ref _now[i];
            // Keys of one action add up, clamped after each: weights -1 and 1 held together give
            // 0, 1 and 1 give 1. A pad value below the threshold is replaced, not added to.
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

    /// <summary>
    /// On an unknown name the number is 0, a valid index, so callers must check the result first.
    /// </summary>
    private bool Find(string action, out int number) => _numbers.TryGetValue(action, out number);
}
