using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;

namespace Workbench.Tests;

/// <summary>
/// The game in a real window, worked with the system's own pointer and keys. <see cref="ScriptedInput"/> moves those here, so a test reads
/// like any other; the pointer may leave the window, too.
/// </summary>
public abstract partial class RealWindowTest : ClientFixture
{
    private const int Width = 1280, Height = 720, Around = 200;

    private static readonly BlockingCollection<Action> Work = [];
    private static readonly Lazy<VirtualScreen?> Own = new(() => VirtualScreen.Open(Width + 2 * Around, Height + 2 * Around));

    private WindowOptions _window = new();

    // The window's library wants the same thread every time, and tests come on any.
    static RealWindowTest() => new Thread(() =>
    {
        foreach (var work in Work.GetConsumingEnumerable())
            work();
    })
    { IsBackground = true }.Start();

    /// <summary>For what a script can't do.</summary>
    protected static SystemDevice Device => Own.Value!.Device;

    /// <summary>Keeps its own time, while the frames take theirs.</summary>
    protected HurriedHand HurriedHand => new(Device, _window);

    protected static T The<T>(string path) where T : class => SceneQuery.Find(path)!.Get<T>()!;

    /// <summary>Presses the left button at a point of the window.</summary>
    protected static void Hold(Vector2 point)
    {
        ScriptedInput.MoveTo(point);
        EngineHost.Step(2);
        ScriptedInput.Press();
        EngineHost.Step(2);
    }

    /// <summary>Moves there with the button held. The point may lie outside the window.</summary>
    protected static void Carry(Vector2 point)
    {
        ScriptedInput.MoveTo(point);
        EngineHost.Step(2);
    }

    protected static void LetGo()
    {
        ScriptedInput.Release();
        EngineHost.Step(2);
    }

    /// <summary>Hands an event to the window's library, as the system does.</summary>
    /// <param name="kind">By the library's count.</param>
    /// <param name="content">What the event holds from its 12th byte on.</param>
    protected static unsafe void Send(uint kind, ReadOnlySpan<byte> content = default)
    {
        var data = stackalloc byte[64];
        *(uint*)data = kind;
        content.CopyTo(new Span<byte>(data + 12, 52));
        _ = SDL_PushEvent(data);
    }

    /// <summary>Opens the window with a scene and plays in it.</summary>
    /// <param name="before">Is done before there is a window.</param>
    protected void Play(string scene, Action play, Action? before = null)
    {
        ExceptionDispatchInfo? fault = null;
        using var isDone = new ManualResetEventSlim();
        Work.Add(() =>
        {
            try
            {
                Assert.True(Own.Value is not null, VirtualScreen.Missing);
                Stop();
                before?.Invoke();
                OpenWindow(scene);
                play();
            }
            catch (Exception e)
            {
                fault = ExceptionDispatchInfo.Capture(e);
            }

            Stop();
            isDone.Set();
        });
        isDone.Wait();
        fault?.Throw();
    }

    private void OpenWindow(string scene)
    {
        _window = new WindowOptions
        {
            Title = "Skirmora",
            Width = Width,
            Height = Height,
            DrawsOnlyPictures = true,
            Devices = new SystemHand(Device).Follow,
        };
        EngineHost.StartWindow(_window);
        Compose();
        Open(scene);
    }

    [LibraryImport("libSDL2-2.0.so.0")]
    private static unsafe partial int SDL_PushEvent(byte* data);
}

/// <summary>A test with the system's own devices, which can be moved only on Linux.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RealWindowFactAttribute : FactAttribute
{
    public RealWindowFactAttribute()
    {
        if (!OperatingSystem.IsLinux())
            Skip = VirtualScreen.Missing;
    }
}

/// <summary>The same for a table of cases.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RealWindowTheoryAttribute : TheoryAttribute
{
    public RealWindowTheoryAttribute()
    {
        if (!OperatingSystem.IsLinux())
            Skip = VirtualScreen.Missing;
    }
}
