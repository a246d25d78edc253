using System.Diagnostics;

namespace Tools;

/// <summary>A whole game of real online systems on lines that are cut, whose players leave, return and give up.</summary>
/// <param name="delay">Of the last player's line.</param>
internal sealed class CutGame(LocalServer server, string name, int persons, int places, TimeSpan delay) : IDisposable
{
    private const int MostSetUps = 3;

    // After one in so many moves.
    private const int CutsOneIn = 100;
    private const int LeavesOneIn = 25;
    private const int AbandonsOneIn = 600;

    private readonly List<Device> _devices = [];
    private readonly List<Device> _seated = [];

    /// <summary>The disturbance that each device is going through.</summary>
    private readonly Dictionary<Device, Task> _errands = [];
    private string _roomId = "";

    public int Moves { get; private set; }
    public int Returns { get; private set; }
    public int VainSetUps { get; private set; }
    public IEnumerable<string> Events => _devices.SelectMany(device => device.Events);

    /// <summary>Needs a <see cref="MainLoop"/>. It ends when every seated device has the end that is on the server's disk.</summary>
    public async Task Play()
    {
        await SetUp();
        _devices[^1].Line.Delay = delay;
        _seated.AddRange(_devices);
        var still = Stopwatch.StartNew();
        while (!_seated.TrueForAll(IsDone))
        {
            if (_seated.Exists(device => IsFree(device) && device.TryMove()))
            {
                Moves++;
                still.Restart();
                if (_seated[Random.Shared.Next(_seated.Count)] is var victim && IsFree(victim))
                    _errands[victim] = Disturb(victim);
                await Task.Yield();
                continue;
            }

            await Task.WhenAll(_errands.Values.Where(errand => errand.IsFaulted));
            if (still.Elapsed > Demand.Patience)
                throw new RunFailedException($"it stands still: {string.Join("; ", _seated.Select(Describe))}");
            await Task.WhenAny([_devices[0].Loop.WaitForChange(), .. _errands.Values.Where(errand => !errand.IsCompleted)]);
        }

        await Task.WhenAll(_errands.Values);
        var ends = _seated.SelectMany(device => new[] { device.Screen, device.Gameplay.OnlineGameModelManager.GetOnlineGameModelCopy() })
            .ToList();
        await Task.WhenAll(_seated.Select(device => device.Leave())); // that waits for the moves that are still on their way
        var stored = await server.GetHashOf(_roomId);
        Demand.That(ends.All(end => end is not null && StateText.HashOf(end) == stored), "it has ended differently on a device");
    }

    public void Dispose() => _devices.ForEach(device => device.Dispose());

    private static bool OneIn(int count) => Random.Shared.Next(count) == 0;

    private static string Describe(Device device) => string.Join(", ", device.Events.TakeLast(4));

    /// <summary>On a busy machine a call may run out of time. Players would begin anew then, and so do these.</summary>
    private async Task SetUp()
    {
        while (true)
        {
            _devices.AddRange(Enumerable.Range(0, persons).Select(_ => new Device(server.Address)));
            try
            {
                await Task.WhenAll(_devices.Select((device, seat) => device.SignUp($"{name}-{VainSetUps}-{seat}")));
                _roomId = await Device.StartGame(_devices, places);
                return;
            }
            catch (RunFailedException) when (VainSetUps + 1 < MostSetUps && Events.Any(one => one.EndsWith("NoAnswer")))
            {
                VainSetUps++;
                Dispose();
                _devices.Clear();
            }
        }
    }

    private bool IsFree(Device device) => device.IsAtRest && _errands.GetValueOrDefault(device, Task.CompletedTask).IsCompletedSuccessfully;

    private bool IsDone(Device device) => IsFree(device) && device.Screen is { } game && Duties.IsOver(game);

    private async Task Disturb(Device device)
    {
        if (OneIn(CutsOneIn))
        {
            await device.Do(device.Line.Cut, "Rejoined");
        }
        else if (OneIn(LeavesOneIn))
        {
            await LeaveAndReturn(device);
        }
        else if (OneIn(AbandonsOneIn) && _seated.Count > 1)
        {
            _seated.Remove(device);
            await device.Do(() => device.Lobby.AbandonRoom(_roomId), "RoomLeft");
        }
    }

    private async Task LeaveAndReturn(Device device)
    {
        Returns++;
        await device.Leave();
        for (var away = Stopwatch.StartNew(); !device.Lobby.IsInRoom;)
        {
            Demand.That(away.Elapsed < Demand.Patience, $"a player can't return: {Describe(device)}");
            await Task.Delay(Random.Shared.Next(50));
            await device.Do(() => device.Lobby.JoinToRoom(_roomId), "JoinedToRoom", "JoinedError");
        }
    }
}
