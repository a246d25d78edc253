namespace Engine;

/// <summary>
/// A routine under way, with the inner ones that it waits for. Used again after its end; the version tells the uses apart.
/// </summary>
internal sealed class Run
{
    /// <summary>The outermost routine first; the last one is the one that runs.</summary>
    public readonly List<Routine> Stack = [];

    /// <summary>Where it was started; it ends when that one's object becomes inactive.</summary>
    public Component? Component;
    public SceneObject? Owner;
    public Run? NextOfOwner;

    /// <summary>Counts all starts, so that "everything until now" can be told from what comes later.</summary>
    public long Number;

    /// <summary>It is inside its own code now, so its clean-up has to wait for the end of the slice.</summary>
    public bool InSlice;
    public bool HasEnded;

    public Wait Wait;
    public int WaitFrame;
    public double WaitUntil;

    /// <summary>Those that wait for this one, in the order in which they began to.</summary>
    public Run? FirstWaiter;
    public Run? WaitsFor;
    private Run? _nextWaiter;

    private ulong _cutShort;

    public int Version { get; private set; } = 1;

    /// <summary>What it waits for has come. Never for the end of a frame or another routine: these go on with it by themselves.</summary>
    public bool IsDue
    {
        get
        {
            var isLater = Time.Frame > WaitFrame;
            return Wait.What switch
            {
                Wait.Kind.NextFrame => isLater,
                Wait.Kind.Seconds => isLater && Time.Now >= WaitUntil,
                Wait.Kind.RealSeconds => isLater && Time.Real >= WaitUntil,
                Wait.Kind.Until => isLater && ((Func<bool>)Wait.Subject!)(),
                Wait.Kind.While => isLater && !((Func<bool>)Wait.Subject!)(),
                Wait.Kind.Operation => Wait.Subject is not Operation { IsDone: false },
                Wait.Kind.Task => Wait.Subject is not Task { IsCompleted: false },
                _ => false,
            };
        }
    }

    /// <summary>Ends this use: handles to it count as done from now on.</summary>
    public void CloseVersion(bool cutShort)
    {
        var bit = 1UL << (Version & 63);
        _cutShort = cutShort ? _cutShort | bit : _cutShort & ~bit;
        Version++;
    }

    /// <summary>Remembered for the last 60 uses, far longer than anybody holds a handle to a routine that he stopped.</summary>
    public bool WasCutShort(int version) => Version - version is > 0 and < 60 && (_cutShort & 1UL << (version & 63)) != 0;

    public void JoinOwner(SceneObject? owner)
    {
        Owner = owner;
        if (owner is null)
            return;
        ref var link = ref owner.FirstRun;
        while (link is not null)
            link = ref link.NextOfOwner;
        link = this;
    }

    public void LeaveOwner()
    {
        if (Owner is null)
            return;
        ref var link = ref Owner.FirstRun;
        while (link != this)
            link = ref link!.NextOfOwner;
        link = NextOfOwner;
        NextOfOwner = null;
    }

    public void WaitFor(Run other)
    {
        WaitsFor = other;
        ref var link = ref other.FirstWaiter;
        while (link is not null)
            link = ref link._nextWaiter;
        link = this;
    }

    public void StopWaiting()
    {
        ref var link = ref WaitsFor!.FirstWaiter;
        while (link != this)
            link = ref link!._nextWaiter;
        link = _nextWaiter;
        _nextWaiter = WaitsFor = null;
    }
}
