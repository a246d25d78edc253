namespace Engine;

/// <summary>An animation with a handle: it can be paused, wound back, aimed anew, ended early and played again.</summary>
/// <remarks>It plays from its creation on, unless it is paused in the same breath.</remarks>
public abstract class Tween : Motion
{
    private enum State { Playing, Paused, Complete, Dead }

    private Clock _clock;
    private Ease _ease = Engine.Ease.OutQuad;
    private Action? _onUpdate, _onComplete, _onKill;
    private State _state;
    private bool _begun, _autoRelease = true;
    private int _newStarts; // wound back or aimed anew

    private protected Tween(float time, object? target)
    {
        _clock = new Clock(time);
        Target = target;
        Owner = target switch { SceneObject o => o, Component c => c.Object, Place p => p.Object, _ => null };
        Tweener.Add(this);
    }

    /// <summary>How fast its own time runs, the delay included.</summary>
    public float Speed { get; set; } = 1;

    public bool IsActive => _state != State.Dead && (Owner is null || Objects.Exists(Owner));

    /// <summary>True also while the delay runs.</summary>
    public bool IsPlaying => _state == State.Playing && IsActive;

    /// <summary>The part of the duration that has passed, 0 to 1.</summary>
    public float Elapsed => _clock.Share;

    internal object? Target { get; }

    /// <summary>Ends with this object.</summary>
    internal SceneObject? Owner { get; }

    /// <summary>Kind and name by which value tweens are found again; tweens with handles have no kind.</summary>
    internal string? Type { get; init; }
    internal string? Name { get; init; }

    /// <summary>Begins again whenever it is over.</summary>
    internal bool Endless { get; set; }

    /// <summary>Set while a sequence moves it on.</summary>
    internal Sequence? Leader { get; private set; }

    /// <summary>Delay and duration in the time of whoever moves it on.</summary>
    internal double Length => _clock.Length / Math.Max(Speed, 1e-6f);

    private protected float Duration
    {
        get => _clock.Duration;
        set => _clock.Duration = value;
    }

    public Tween Delay(float seconds)
    {
        _clock.Delay = seconds;
        return this;
    }

    public Tween Ease(Ease ease)
    {
        _ease = ease;
        return this;
    }

    public Tween OnUpdate(Action action)
    {
        _onUpdate += action;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        _onComplete += action;
        return this;
    }

    /// <summary>Called once, when it is killed or released.</summary>
    public Tween OnKill(Action action)
    {
        _onKill += action;
        return this;
    }

    /// <summary>Released at completion, as is the default; otherwise it stays and can be played again.</summary>
    public Tween AutoRelease(bool on = true)
    {
        _autoRelease = on;
        return this;
    }

    public void Play()
    {
        if (_state != State.Paused)
            return;
        _state = State.Playing;
        StartFrame = Time.Frame;
    }

    public void Pause()
    {
        if (_state == State.Playing)
            _state = State.Paused;
    }

    /// <summary>Back to the start value, standing still.</summary>
    public void Rewind(bool withDelay = true)
    {
        if (_state == State.Dead)
            return;
        _newStarts++;
        _clock.Restart(withDelay);
        _state = State.Paused;
        if (_begun)
            WindBack();
    }

    /// <summary>Ends it where it is, without completion.</summary>
    public void Kill()
    {
        if (_state == State.Dead)
            return;
        Drop();
        Guard.Run(_onKill, Owner);
    }

    /// <summary>Jumps to the end.</summary>
    public void Complete()
    {
        if (_state is State.Dead or State.Complete)
            return;
        _clock.Finish();
        Show();
    }

    /// <summary>Aims at another end with the full duration before it, from the present value or from the old start.</summary>
    public void ChangeEnd(object end, bool fromPresent)
    {
        if (_state == State.Dead)
            return;
        _newStarts++;
        Aim(end);
        if (fromPresent)
            _begun = false;
        if (_clock.HasBegun)
            _clock.Restart(withDelay: false);
        if (_state == State.Complete)
            _state = State.Playing;
    }

    internal override void Step(float delta)
    {
        if (_state != State.Playing)
            return;
        _clock.Advance(delta * Speed);
        if (_clock.HasBegun)
            Show();
    }

    internal override void Lose(SceneObject destroyed)
    {
        if (Owner == destroyed)
            Drop();
    }

    /// <summary>A sequence takes over: from now on it alone moves the tween on.</summary>
    internal void Follow(Sequence leader)
    {
        Leader = leader;
        Tweener.Remove(this);
    }

    /// <summary>Shows the state at a time of its sequence.</summary>
    internal void Seek(double time)
    {
        if (_state is State.Dead or State.Complete)
            return;
        _state = State.Playing;
        _clock.Now = time * Speed;
        if (_clock.HasBegun)
            Show();
    }

    /// <summary>Reads the start value.</summary>
    private protected abstract void Begin();

    /// <summary>Shows a share of the way.</summary>
    private protected abstract void Apply(float way);

    private protected virtual void Aim(object end) { }

    private protected virtual void WindBack() => Apply(0);

    internal override void Drop()
    {
        _state = State.Dead;
        base.Drop();
    }

    private void Show()
    {
        if (!_begun)
        {
            _begun = true;
            Begin();
        }
        var (isOver, newStarts) = (_clock.IsOver, _newStarts);
        Apply(_ease.At(_clock.Share));
        Guard.Run(_onUpdate, Owner);
        // The update may have killed it, wound it back or aimed it anew.
        if (!isOver || newStarts != _newStarts || _state is State.Dead or State.Complete)
            return;
        if (Endless)
        {
            _clock.Now -= _clock.Duration;
            return;
        }
        _state = State.Complete;
        Guard.Run(_onComplete, Owner);
        if (_autoRelease && _state == State.Complete && Leader is null)
            Kill();
    }
}
