using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>The way back to the thread of the frames, for work that was done elsewhere.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Posted = new();
    private static int _thread;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == _thread;

    /// <summary>What follows an await runs in the next frame, on the thread of the frames.</summary>
    internal static SynchronizationContext Context { get; } = new FrameContext();

    internal static bool HasPosted => !Posted.IsEmpty;

    /// <summary>Runs the action at the start of the next frame. May be called from any thread.</summary>
    public static void Post(Action action) => Posted.Enqueue(action);

    /// <summary>For the end of the program, when no frame follows: runs what is posted until the work is done or the time is up.</summary>
    public static void WaitFor(Task work, TimeSpan longest)
    {
        for (var waited = Stopwatch.StartNew(); !work.IsCompleted && waited.Elapsed < longest; RunPosted())
            Thread.Sleep(1);
    }

    internal static void Start() => _thread = Environment.CurrentManagedThreadId;

    internal static void RunPosted()
    {
        for (var count = Posted.Count; count > 0 && Posted.TryDequeue(out var action); count--)
        {
            try { action(); }
            catch (Exception e) { EngineHost.Report(e, "posted work"); }
        }
    }

    internal static void Reset() => Posted.Clear();

    private sealed class FrameContext : SynchronizationContext
    {
        public override void Post(SendOrPostCallback d, object? state) => MainThread.Post(() => d(state));

        public override SynchronizationContext CreateCopy() => this;
    }
}
