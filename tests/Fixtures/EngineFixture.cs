using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine;

namespace Fixtures;

/// <summary>
/// Starts the engine anew for each test. Every warning or error in the log fails the test, unless the test has asked for it:
/// exceptions, watchdog lines, and missing sprites, fonts, sounds and texts.
/// </summary>
public abstract class EngineFixture : IDisposable
{
    private readonly List<string> _expected = [];
    private readonly List<string> _allowed = [];
    private readonly List<string> _faults = [];

    protected EngineFixture(int width = 1920, int height = 1080) => Restart(width, height);

    public virtual void Dispose()
    {
        Stop();
        GC.SuppressFinalize(this);
        var unexpected = _faults.Where(fault => !_expected.Concat(_allowed).Any(fault.Contains));
        var missing = _expected.Where(words => !_faults.Exists(fault => fault.Contains(words))).Select(words => $"Never logged: {words}");
        var report = string.Join("\n", unexpected.Concat(missing));
        Assert.True(report == "", report);
    }

    /// <summary>A fault with these words must be in the log by the end of the test.</summary>
    protected void ExpectFault(params ReadOnlySpan<string> words) => _expected.AddRange(words);

    /// <summary>For tests that do wrong things at random: such faults may come or not.</summary>
    protected void AllowFault(params ReadOnlySpan<string> words) => _allowed.AddRange(words);

    /// <summary>Starts again from nothing, perhaps in another window. Faults up to here still count.</summary>
    protected void Restart(int width = 1920, int height = 1080, float step = 1 / 60f)
    {
        Stop();
        EngineHost.StartHeadless(width, height, step);
        Compose();
    }

    /// <summary>Loads a scene and lets it take its first frames.</summary>
    protected static void Open(string scene)
    {
        var load = Scenes.LoadAsync(scene);
        Until(() => load.IsDone);
        EngineHost.Step(2);
    }

    /// <summary>Steps until something is true, and tells the seconds that it took.</summary>
    protected static float Until(Func<bool> condition, float seconds = 20,
        [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        var start = Time.Now;
        Assert.True(EngineHost.StepUntil(condition, seconds), $"It never came true: {awaited}");
        return (float)(Time.Now - start);
    }

    /// <summary>For what another thread does. Frames take no real time, so <see cref="Until"/> may give up before it has begun.</summary>
    protected static void UntilAnswered(Func<bool> condition)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(2))
        {
            Assert.True(waited.Elapsed.TotalSeconds < 60, "It never came true.");
            EngineHost.Step();
        }
    }

    /// <summary>
    /// On a busy machine a single count is now and then some kilobytes off, so only garbage that comes three times in a row fails.
    /// </summary>
    protected static void AssertNoGarbage(Action work)
    {
        long bytes;
        var tries = 0;
        do
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        while (bytes != 0 && ++tries < 3);
        Assert.Equal(0, bytes);
    }

    /// <summary>Puts together what lies above the engine, after each start.</summary>
    protected virtual void Compose()
    {
    }

    /// <summary>Forgets what lies above the engine.</summary>
    protected virtual void Reset()
    {
    }

    protected void Stop()
    {
        _faults.AddRange(EngineLog.Faults);
        EngineHost.Reset();
        Reset();
    }
}
