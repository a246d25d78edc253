namespace Orvane.ControllersAndViews.AnimationSequence;

/// <summary>When a sequence tells that the next thing may begin: some time after an event of one of its elements.</summary>
public sealed record OnOverlapAllowedDefinition_core(EventType Type, int AnimationId, float Delay = 0,
    Action<AnimationSequence_core>? OnOverlapAllowed = null);

/// <summary>
/// Animations of which each starts with an event of an earlier one: its start, its end, or the moment from which an overlap is allowed.
/// Elements are numbered in the order of adding; the first one starts the sequence.
/// </summary>
public sealed class AnimationSequence_core : IAnimationSequenceElement_core
{
    private readonly record struct EventDefinition(EventType EventType, int IDToAttachTo, int IDToPlay, float Delay);

    private readonly List<IAnimationSequenceElement_core> _sequenceElements = [];
    private readonly List<IAnimationSequenceElement_core> _finishedAnimating = [], _currentRunning = [];
    private readonly List<EventDefinition> _eventDefinitions = [];
    private OnOverlapAllowedDefinition_core? _onOverlapAllowedTriggerDefinition;
    private RoutineDelay_core? _onOverlapAllowedDelay, _startDelay;
    private float _loopDelay;

    /// <summary>Begins with nothing: everything is tied to the start of element 0.</summary>
    public AnimationSequence_core() : this(new EmptyASE_core())
    {
    }

    public AnimationSequence_core(IAnimationSequenceElement_core firstAnimation) => _sequenceElements.Add(firstAnimation);

    public event Action<AnimationSequence_core>? OnAnimationSequenceFinished, OnAnimationSequenceOverlapAllowed;
    public event Action<IAnimationSequenceElement_core>? OnASEStart, OnASEFinished, OnASEOverlapAllowed;

    /// <summary>From its first element to its last, and in between.</summary>
    public bool IsAnimating => _currentRunning.Count > 0;
    public bool IsLooping { get; private set; }
    public bool IsOverlapAllowedEventDefined => _onOverlapAllowedTriggerDefinition is not null;
    public AnimationScaleType AnimationScaleType => AnimationScaleType.DefaultScale;

    /// <summary>Ties an animation to the start of another one, of the last one added when none is named.</summary>
    /// <returns>Its number; -1 when there is no such other one.</returns>
    public int AddAfterPreviousASEOnAnimationStart(IAnimationSequenceElement_core anim, float delay, int? previousAnimID = null) =>
        Add(EventType.OnStart, anim, delay, previousAnimID);

    public int AddAfterPreviousASEOnFinished(IAnimationSequenceElement_core anim, float delay, int? previousAnimID = null) =>
        Add(EventType.OnFinished, anim, delay, previousAnimID);

    public int AddAfterPreviousASEOnOverlapAllowed(IAnimationSequenceElement_core anim, float delay, int? previousAnimID = null) =>
        Add(EventType.OnOverlapAllowed, anim, delay, previousAnimID);

    public void AddOnOverlapAllowedDefinition(OnOverlapAllowedDefinition_core triggerDefinition)
    {
        ClearOverlapAllowedDefinition();
        _onOverlapAllowedTriggerDefinition = triggerDefinition;
    }

    public void ClearOverlapAllowedDefinition()
    {
        _onOverlapAllowedTriggerDefinition = null;
        _onOverlapAllowedDelay?.Kill();
    }

    public void Play(float delay)
    {
        Kill();
        PlayElement(0, delay);
        if (delay == 0)
        {
            OnASEStart?.Invoke(this);
            return;
        }

        _startDelay = new(delay, AnimationScaleType);
        _startDelay.Start(() => OnASEStart?.Invoke(this));
    }

    /// <param name="initialDelay">Seconds before the first pass.</param>
    /// <param name="loopDelay">Seconds before each further one; as before when it is left out.</param>
    public void PlayInLoop(float initialDelay, float? loopDelay = null)
    {
        this._loopDelay = loopDelay ?? this._loopDelay;
        Play(initialDelay);
        IsLooping = true;
    }

    public void Kill()
    {
        foreach (var element in _sequenceElements)
        {
            element.Kill();
            Detach(element);
        }

        _onOverlapAllowedDelay?.Kill();
        _startDelay?.Kill();
        _finishedAnimating.Clear();
        _currentRunning.Clear();
        IsLooping = false;
    }

    public void Finish()
    {
        if (IsOverlapAllowedEventDefined)
            TellOverlapAllowed();
        TellFinished();
        Kill();
    }

    private int Add(EventType type, IAnimationSequenceElement_core anim, float delay, int? previousAnimID)
    {
        var previous = previousAnimID ?? _sequenceElements.Count - 1;
        if (previous < 0 || previous >= _sequenceElements.Count)
            return -1;
        if (type == EventType.OnOverlapAllowed && !_sequenceElements[previous].IsOverlapAllowedEventDefined)
        {
            DebugLogger_core.LogError("Poprzednia animacja nie posiada zdefiniowanego eventu OnOverlapAllowed");
            return -1;
        }

        _sequenceElements.Add(anim);
        _eventDefinitions.Add(new(type, previous, _sequenceElements.Count - 1, delay));
        return _sequenceElements.Count - 1;
    }

    private void PlayElement(int id, float delay)
    {
        var element = _sequenceElements[id];
        Detach(element);
        element.OnASEStart += OnElementStartAnimating;
        element.OnASEFinished += OnElementFinishedAnimating;
        element.OnASEOverlapAllowed += OnElementOverlapAllowed;
        _currentRunning.Add(element);
        element.Play(delay);
    }

    private void Detach(IAnimationSequenceElement_core element)
    {
        element.OnASEStart -= OnElementStartAnimating;
        element.OnASEFinished -= OnElementFinishedAnimating;
        element.OnASEOverlapAllowed -= OnElementOverlapAllowed;
    }

    // Each event counts once a play. What it starts may tell its own events before these calls return.
    private void OnElementStartAnimating(IAnimationSequenceElement_core element)
    {
        element.OnASEStart -= OnElementStartAnimating;
        React(EventType.OnStart, element);
    }

    private void OnElementOverlapAllowed(IAnimationSequenceElement_core element)
    {
        element.OnASEOverlapAllowed -= OnElementOverlapAllowed;
        React(EventType.OnOverlapAllowed, element);
    }

    private void OnElementFinishedAnimating(IAnimationSequenceElement_core element)
    {
        element.OnASEFinished -= OnElementFinishedAnimating;
        React(EventType.OnFinished, element);
        _finishedAnimating.Add(element);
        if (_finishedAnimating.Count != _sequenceElements.Count)
            return;
        _finishedAnimating.Clear();
        _currentRunning.Clear();
        TellFinished();
        if (IsLooping)
            PlayInLoop(_loopDelay);
    }

    private void React(EventType type, IAnimationSequenceElement_core element)
    {
        var id = _sequenceElements.IndexOf(element);
        for (var i = 0; i < _eventDefinitions.Count; i++)
            if (_eventDefinitions[i] is var link && link.EventType == type && link.IDToAttachTo == id)
                PlayElement(link.IDToPlay, link.Delay);

        if (_onOverlapAllowedTriggerDefinition is not { } trigger || trigger.Type != type || trigger.AnimationId != id)
            return;
        if (trigger.Delay <= 0)
        {
            TellOverlapAllowed();
            return;
        }

        _onOverlapAllowedDelay = new(trigger.Delay, AnimationScaleType);
        _onOverlapAllowedDelay.Start(TellOverlapAllowed);
    }

    private void TellOverlapAllowed()
    {
        _onOverlapAllowedTriggerDefinition?.OnOverlapAllowed?.Invoke(this);
        OnAnimationSequenceOverlapAllowed?.Invoke(this);
        OnASEOverlapAllowed?.Invoke(this);
    }

    private void TellFinished()
    {
        OnASEFinished?.Invoke(this);
        OnAnimationSequenceFinished?.Invoke(this);
    }
}
