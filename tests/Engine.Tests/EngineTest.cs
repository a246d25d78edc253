namespace Engine.Tests;

/// <summary>The engine alone, with a log for the steps of components.</summary>
public abstract class EngineTest : EngineFixture
{
    protected EngineTest() => Traced.Log.Clear();

    protected static List<string> Log => Traced.Log;

    /// <summary>Everything logged since the last call, with spaces between.</summary>
    protected static string Taken()
    {
        var text = string.Join(" ", Log);
        Log.Clear();
        return text;
    }
}

/// <summary>Writes each of its steps into a log, and runs what a test wants to happen in them.</summary>
[Cloneable]
public sealed class Traced : Component
{
    public static readonly List<string> Log = [];

    public string Name = "";
    public bool LogsFrames;
    public Action? WhenCreated, WhenActive, WhenFirst, WhenFrame, WhenInactive, WhenDestroyed;

    protected override void Created() => Trace("created", WhenCreated);
    protected override void BecameActive() => Trace("active", WhenActive);
    protected override void FirstFrame() => Trace("first", WhenFirst);
    protected override void BecameInactive() => Trace("inactive", WhenInactive);
    protected override void Destroyed() => Trace("destroyed", WhenDestroyed);

    protected override void EveryFrame()
    {
        if (LogsFrames)
            Log.Add($"{Name}.frame");
        WhenFrame?.Invoke();
    }

    private void Trace(string step, Action? also)
    {
        Log.Add($"{Name}.{step}");
        also?.Invoke();
    }
}

/// <summary>Short ways to build what most tests need.</summary>
public static class Build
{
    public static Traced Traced(string name, SceneObject? parent = null, Action<Traced>? configure = null) =>
        SceneObject.New<Traced>(name, parent, t =>
        {
            t.Name = name;
            configure?.Invoke(t);
        });

    /// <summary>Runs an action once, in the given phase of the next frame.</summary>
    public static void InPhase(Phase phase, Action action) => EngineHost.Add(new Once(action), phase);

    private sealed class Once(Action action) : IFramePhase
    {
        private Action? _action = action;

        public void Run(Phase phase)
        {
            var due = _action;
            _action = null;
            due?.Invoke();
        }
    }
}
