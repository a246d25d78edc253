using System.Diagnostics;
using System.Runtime.CompilerServices;
using CoreOnline;
using Microsoft.Extensions.Time.Testing;
using Tools;

namespace Client.Tests.Online;

/// <summary>
/// A client in the main menu and a real server in the same process; other players are sets of systems, on the same thread.
/// All share one clock, which follows the frames of <see cref="WaitFor"/> and stands while an answer is on its way.
/// So no call runs out of time on a slow machine, and nobody waits twelve real seconds for the next reading of the lobby.
/// </summary>
public abstract class OnlineTest : Menus.MenuTest
{
    protected const string Password = BarePlayer.Password;

    /// <summary>The list of packs is renewed in the background, so a broken line may meet it on its way.</summary>
    private const string PackListLost = "WWW DLC";

    /// <summary>Longer than that of the others, who can tell what they have waited for.</summary>
    private static readonly TimeSpan Patience = Demand.Patience + TimeSpan.FromSeconds(15);

    private readonly MainLoop _others = new();
    private readonly List<Device> _devices = [];
    private Task _serversTick = Task.CompletedTask;
    private DateTimeOffset _nextTick;

    /// <param name="settings">For the server, as on its command line.</param>
    protected OnlineTest(params string[] settings)
    {
        Host = Task.Run(() => ServerInside.StartNew(new MuteClock(Clock), settings)).Result;
        Line = new FaultyLine(Host.Address);
    }

    protected static OnlineSystems Systems => (OnlineSystems)OnlineManager_core.Instance!;

    protected FakeTimeProvider Clock { get; } = new(DateTimeOffset.UtcNow);
    protected ServerInside Host { get; }

    /// <summary>The client's way to the server. Its address is the one that a player would paste.</summary>
    protected FaultyLine Line { get; }

    private static OrvaneServerConnectionManager_core[] Services =>
        [GameVersionManager.Instance, LocalizationDownloader.Instance, DLCManagerSkirmora.Instance, CrosspromotionManager_core.Instance];

    private bool IsAnswerDue => OnlineManager_core.Instance is OnlineSystems { IsWaitingForServer: true }
        || _devices.Exists(device => device.Systems.IsWaitingForServer);

    public override void Dispose()
    {
        _devices.ForEach(device => device.Dispose());
        Line.Dispose();
        try
        {
            base.Dispose();
            Host.DemandNoError();
        }
        finally
        {
            Task.Run(() => Host.DisposeAsync().AsTask()).Wait();
            GC.SuppressFinalize(this);
        }
    }

    protected override void Compose()
    {
        base.Compose();
        OnlineManager_core.Clock = Clock;
    }

    /// <summary>Gives the client the server's address, without the pop-up, and waits for the web services.</summary>
    protected void ChooseServer()
    {
        ChosenServer.Choose(Line.Address);
        _ = Services;
        EngineHost.Step(3);
        WaitFor(() => !Services.Any(service => service.InConnection));
    }

    /// <summary>Chooses the server and registers as NAME@example.org, without the windows.</summary>
    protected void SignUp(string name = "ann")
    {
        ChooseServer();
        Systems.AuthorizationSystem.CreateAccount($"{name}@example.org", Password, name, "");
        WaitFor(() => Systems.ClientStateSystem.IsConnected);
        Settle();
    }

    /// <summary>Another player, registered as NAME@example.org and signed in.</summary>
    protected Device Other(string name = "bob")
    {
        var device = NewDevice();
        Await(() => device.SignUp(name));
        return device;
    }

    /// <summary>The client's own player at a second computer.</summary>
    protected Device Elsewhere(string name = "ann")
    {
        var device = NewDevice();
        Await(() => device.Do(() => device.Systems.AuthorizationSystem.SignIn(name, Password), "SignIn"));
        return device;
    }

    /// <summary>
    /// For what other players and the server do, as in <c>Await(() => bob.Enter(room))</c>. The frames go on, the clock not.
    /// </summary>
    protected void Await(Func<Task> work)
    {
        var task = _others.Do(work);
        Wait(() => task.IsCompleted, "the end of the work", movesClock: false);
        task.GetAwaiter().GetResult();
    }

    protected T Await<T>(Func<Task<T>> work)
    {
        var task = _others.Do(work);
        Await(() => (Task)task);
        return task.Result;
    }

    /// <summary>Steps frames and clock until something is true. Use it in place of <c>Until</c> wherever the server has a say.</summary>
    protected void WaitFor(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        Wait(condition, what, movesClock: true);

    /// <summary>For calls that are made beside the systems: the clock doesn't know of them, and would run on until they fail.</summary>
    protected void WaitForAnswer(Func<bool> condition, string what) => Wait(condition, what, movesClock: false);

    /// <summary>The player strikes keys that would be commands, as if he were still writing, until something is true.</summary>
    protected void StrikeUntil(Func<bool> condition, params Key[] keys)
    {
        var struck = 0;
        WaitFor(() => condition() || StrikesOn());

        bool StrikesOn()
        {
            ScriptedInput.Key(keys[struck++ % keys.Length]);
            return false;
        }
    }

    /// <summary>Lets answers arrive and windows come to rest. For what others cause, wait for the effect itself.</summary>
    protected void Settle()
    {
        var end = Time.Now + 0.75;
        WaitFor(() => Time.Now >= end && !IsAnswerDue);
    }

    /// <summary>Lets a request run to its end, with the loading pop-up that it shows.</summary>
    protected void Calm()
    {
        Settle();
        WaitFor(() => !LoadingPopUpWindow_core.IsShown);
        Settle();
    }

    protected void ClickCalmly(params string[] paths)
    {
        foreach (var path in paths)
        {
            ScriptedInput.Click(Find(path));
            Calm();
        }
    }

    protected void StopServer()
    {
        AllowFault(PackListLost);
        Await(Host.Stop);
    }

    protected void CutLine()
    {
        AllowFault(PackListLost);
        Line.Cut();
    }

    /// <summary>Jumps ahead on the clock, for time limits and for calls that a swallowing line will never answer.</summary>
    protected void Pass(TimeSpan time)
    {
        if (!Line.SwallowsCalls && !Line.SwallowsAnswers)
            Wait(() => !IsAnswerDue, "the answers that are due", movesClock: false);

        // A tick under way would look for idle rooms by the old time, and then not again for ten seconds of the new one.
        Wait(() => _serversTick.IsCompleted, "the server's tick", movesClock: false);
        Clock.Advance(time);
        Await(Host.Running.Tick);
    }

    private Device NewDevice()
    {
        _devices.Add(_others.Do(() => new Device(Host.Address, Clock)));
        return _devices[^1];
    }

    private void Wait(Func<bool> condition, string what, bool movesClock)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); _others.RunPosted())
        {
            Assert.True(waited.Elapsed < Patience, $"Waited in vain for: {what}\n{string.Join('\n', EngineLog.Faults)}");
            var isTimeRunning = movesClock && !IsAnswerDue;
            Time.Speed = isTimeRunning ? 1 : 0;
            EngineHost.Step();
            Time.Speed = 1;
            if (isTimeRunning && !IsAnswerDue)
                Clock.Advance(TimeSpan.FromSeconds(Time.Delta));
            if (_serversTick.IsCompleted && Clock.GetUtcNow() >= _nextTick)
            {
                _nextTick = Clock.GetUtcNow().AddSeconds(1);
                _serversTick = Task.Run(Host.Tick);
            }

            if (!isTimeRunning || Time.Frame % 8 == 0)
                Thread.Sleep(1);
        }
    }
}
