namespace Engine;

/// <summary>Runs routines across frames.</summary>
public static class Scheduler
{
    // Sums of frame lengths have rounding errors.
    private const double Tolerance = 1e-6;

    private static readonly Stack<Run> Spare = new();

    /// <summary>In the order in which they were started.</summary>
    private static readonly List<Run> Runs = [];

    /// <summary>In the order in which they began to wait.</summary>
    private static List<RoutineHandle> _endOfFrame = [];
    private static List<RoutineHandle> _endOfFrameNow = [];

    private static readonly Run Nothing = MakeNothing();
    private static long _started;

    /// <summary>Makes waits for the end of the frame last until the next frame.</summary>
    public static bool EndOfFrameIsNextFrame { get; set; }

    /// <summary>Starts a routine that no inactive object ends; it ends when the owner, if there is one, is destroyed.</summary>
    public static RoutineHandle Run(Routine routine, SceneObject? owner = null) =>
        owner is { IsDoomed: true } ? Refuse(routine, owner) : Begin(routine, null, owner);

    public static RoutineHandle CallLater(float seconds, Action action, bool real = false)
    {
        return Run(Later());

        Routine Later()
        {
            yield return real ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);
            action();
        }
    }

    public static void Stop(RoutineHandle handle)
    {
        if (handle.IsRunning)
            Stop(handle.Run!);
    }

    internal static RoutineHandle Start(Routine routine, Component component) =>
        component.IsDestroyed || !component.Object.ActiveInHierarchy
            ? Refuse(routine, component.Object)
            : Begin(routine, component, component.Object);

    internal static void StopAll(Component component)
    {
        for (var until = _started; Find(component.Object, component, until) is { } run;)
            Stop(run);
    }

    /// <summary>Ends what was started on the object's components; what it only owns goes on.</summary>
    internal static void ObjectBecameInactive(SceneObject o)
    {
        for (var until = _started; Find(o, null, until) is { } run;)
            Stop(run);
    }

    internal static void ObjectDestroyed(SceneObject o)
    {
        while (o.FirstRun is { } run)
            Stop(run);
    }

    /// <summary>Goes on with every routine whose wait is over.</summary>
    internal static void RunDue()
    {
        for (int i = 0, count = Runs.Count; i < count; i++)
        {
            var run = Runs[i];
            if (!run.HasEnded && !run.InSlice && IsDue(run))
                Slice(run);
        }
    }

    private static bool IsDue(Run run)
    {
        try
        {
            return run.IsDue;
        }
        catch (Exception e) // in a condition of the game
        {
            EngineHost.Report(e, (object?)run.Component ?? run.Owner);
            Stop(run);
            return false;
        }
    }

    internal static void RunEndOfFrame()
    {
        (_endOfFrame, _endOfFrameNow) = (_endOfFrameNow, _endOfFrame);
        foreach (var handle in _endOfFrameNow)
            if (handle.IsRunning)
                Slice(handle.Run!);
        _endOfFrameNow.Clear();
    }

    /// <summary>Lets go of what has ended. Only between slices.</summary>
    internal static void Tidy()
    {
        var kept = 0;
        for (var i = 0; i < Runs.Count; i++)
        {
            var run = Runs[i];
            if (run.HasEnded)
            {
                run.Component = null;
                run.Owner = null;
                run.Wait = default;
                Spare.Push(run);
            }
            else
                Runs[kept++] = run;
        }

        Runs.RemoveRange(kept, Runs.Count - kept);
    }

    internal static void Reset()
    {
        foreach (var run in Runs.ToArray())
            if (!run.HasEnded)
                Stop(run);
        Runs.Clear();
        _endOfFrame.Clear();
        EndOfFrameIsNextFrame = false;
    }

    private static RoutineHandle Begin(Routine routine, Component? component, SceneObject? owner)
    {
        var run = Spare.TryPop(out var spare) ? spare : new Run();
        run.Stack.Add(routine);
        run.HasEnded = false;
        run.Component = component;
        run.Number = ++_started;
        Runs.Add(run);
        run.JoinOwner(owner);
        var handle = new RoutineHandle(run);
        Slice(run);
        return handle;
    }

    private static RoutineHandle Refuse(Routine routine, SceneObject o)
    {
        EngineLog.Write(LogKind.Warning, $"A routine can't start on {o.Name}, which is not active.");
        routine.Dispose();
        return new RoutineHandle(Nothing, 1);
    }

    /// <summary>Lets the routine run to its next wait.</summary>
    private static void Slice(Run run)
    {
        var version = run.Version;
        run.InSlice = true;
        while (true)
        {
            var routine = run.Stack[^1];
            var goesOn = false;
            var failed = false;
            try
            {
                goesOn = routine.MoveNext();
            }
            catch (Exception e)
            {
                failed = true;
                EngineHost.Report(e, (object?)run.Component ?? run.Owner);
            }

            if (run.Version != version) // stopped by its own code
            {
                run.InSlice = false;
                CleanUp(run);
                return;
            }

            if (!goesOn)
            {
                run.Stack.RemoveAt(run.Stack.Count - 1);
                Dispose(routine, run);
            }

            if (run.Stack.Count == 0)
            {
                run.InSlice = false;
                run.HasEnded = true;
                Close(run, failed);
                return;
            }

            // An outer routine goes on at once after an inner one, but not after a failure, which might repeat without end.
            if (goesOn ? MustWait(run, routine.Current) : failed && MustWait(run, Wait.NextFrame))
            {
                run.InSlice = false;
                return;
            }
        }
    }

    /// <summary>Begins a wait; false when what is waited for is there already.</summary>
    private static bool MustWait(Run run, in Wait wait)
    {
        run.Wait = wait;
        run.WaitFrame = Time.Frame;
        switch (wait.What)
        {
            case Wait.Kind.Seconds:
                run.WaitUntil = Time.Now + wait.Time - Tolerance;
                return true;
            case Wait.Kind.RealSeconds:
                run.WaitUntil = Time.Real + wait.Time - Tolerance;
                return true;
            case Wait.Kind.EndOfFrame when EndOfFrameIsNextFrame:
                run.Wait = Wait.NextFrame;
                return true;
            case Wait.Kind.EndOfFrame:
                _endOfFrame.Add(new RoutineHandle(run));
                return true;
            case Wait.Kind.Routine when wait.Handle.IsRunning && wait.Handle.Run != run:
                run.WaitFor(wait.Handle.Run!);
                return true;
            case Wait.Kind.Routine when wait.Handle.WasCutShort || wait.Handle.IsRunning:
                run.Wait = Wait.NextFrame;
                return true;
            case Wait.Kind.Routine:
                return false;
            case Wait.Kind.Operation or Wait.Kind.Task:
                return !run.IsDue;
            case Wait.Kind.Inner:
                run.Stack.Add((Routine)wait.Subject!);
                return false;
            default:
                return true;
        }
    }

    private static void Stop(Run run)
    {
        if (run.WaitsFor is not null)
            run.StopWaiting();
        Close(run, true);
        if (!run.InSlice)
            CleanUp(run);
    }

    /// <summary>
    /// From here on the routine counts as done. Who waits for it goes on at once after a normal end, else in the next frame.
    /// </summary>
    private static void Close(Run run, bool cutShort)
    {
        run.CloseVersion(cutShort);
        run.LeaveOwner();
        while (run.FirstWaiter is { } waiter)
        {
            waiter.StopWaiting();
            waiter.Wait = Wait.NextFrame;
            waiter.WaitFrame = Time.Frame;
            if (!cutShort)
                Slice(waiter);
        }
    }

    private static void CleanUp(Run run)
    {
        while (run.Stack.Count > 0)
        {
            var routine = run.Stack[^1];
            run.Stack.RemoveAt(run.Stack.Count - 1);
            Dispose(routine, run);
        }

        run.HasEnded = true;
    }

    private static void Dispose(Routine routine, Run run)
    {
        try { routine.Dispose(); }
        catch (Exception e) { EngineHost.Report(e, (object?)run.Component ?? run.Owner); }
    }

    /// <summary>The object's first routine of one component, or of any.</summary>
    private static Run? Find(SceneObject o, Component? component, long until)
    {
        for (var run = o.FirstRun; run is not null; run = run.NextOfOwner)
            if (run.Number <= until && run.Component is not null && (component is null || run.Component == component))
                return run;
        return null;
    }

    private static Run MakeNothing()
    {
        var nothing = new Run();
        nothing.CloseVersion(true);
        return nothing;
    }
}
