using System.Diagnostics;
using OnlineProtocol;

namespace Tools.Online;

/// <summary>Whole games of real online systems on slow lines that are cut, whose players leave, return and give up.</summary>
public sealed class CutRun(int gameCount)
{
    private const int GamesAtOnce = 24;

    // After one in so many moves.
    private const int CutsOneIn = 100;
    private const int LeavesOneIn = 25;
    private const int AbandonsOneIn = 600;

    private static readonly (int Persons, int Places)[] Tables = [(2, 2), (4, 4), (2, 4), (2, 2), (3, 4)];
    private static readonly string NotYourMove = TextTable.Load(ContentFolder.Find()).Find(Reply.KeyOf(Refusal.NotYourMove)) ?? "";

    private readonly List<string> _events = [];
    private int _moves;

    public async Task<string> Run()
    {
        await using var server = await ServerInside.StartNew(TimeProvider.System);
        await Parallel.ForAsync(0, gameCount, new ParallelOptions { MaxDegreeOfParallelism = GamesAtOnce },
            async (index, _) => await MainLoop.Run(() => Play(server, index)));
        server.DemandNoError();
        Demand.That(!_events.Contains($"Reload:{NotYourMove}"), "an honest move was refused for want of the right to it");
        return $"games {gameCount}, moves {_moves}, cuts {Count("Rejoined")}, returns {Count("RoomLeft") - Count("RoomAbandoned")}, "
            + $"abandons {Count("RoomAbandoned")}, reloads {Count("Reload")}, all ends equal";

        int Count(string name) => _events.Count(one => one.Split(':')[0] == name);
    }

    private static bool OneIn(int count) => Random.Shared.Next(count) == 0;

    private static async Task LeaveAndReturn(Device device, string roomId)
    {
        await device.Leave();
        do
        {
            await Task.Delay(Random.Shared.Next(50));
            await device.Do(() => device.Lobby.JoinToRoom(roomId), "JoinedToRoom", "JoinedError");
        }
        while (!device.Lobby.IsInRoom && device.Id != "");
    }

    private async Task Play(LocalServer server, int index)
    {
        var (persons, places) = Tables[index % Tables.Length];
        var devices =
            await Task.WhenAll(Enumerable.Range(0, persons).Select(seat => Device.Register(server.Address, $"game{index}-{seat}")));
        var roomId = await Device.StartGame(devices, places);
        devices[^1].Line.Delay = TimeSpan.FromMilliseconds(index % 3);

        var seated = devices.ToList();
        var errands = devices.ToDictionary(device => device, _ => Task.CompletedTask);
        var still = Stopwatch.StartNew();
        while (!seated.TrueForAll(device => IsFree(device) && device.Screen is { } game && Duties.IsOver(game)) || !await AreEqual())
        {
            Demand.That(still.Elapsed < Demand.Patience,
                $"a game stands still: {string.Join("; ", seated.Select(device => string.Join(", ", device.Events.TakeLast(4))))}");
            if (!seated.Exists(device => IsFree(device) && device.TryMove()))
            {
                await Task.Delay(2);
                continue;
            }

            still.Restart();
            Interlocked.Increment(ref _moves);
            if (seated[Random.Shared.Next(seated.Count)] is var victim && IsFree(victim))
                errands[victim] = Disturb(victim);
            await Task.Yield();
        }

        await Task.WhenAll(errands.Values);
        lock (_events)
            _events.AddRange(devices.SelectMany(device => device.Events));
        Array.ForEach(devices, device => device.Dispose());

        bool IsFree(Device device) => device.IsAtRest && errands[device].IsCompletedSuccessfully;

        // The last move may still be on its way, or be lost with its line; then they are not equal yet.
        async Task<bool> AreEqual()
        {
            var stored = await server.GetHashOf(roomId);
            return seated.SelectMany(device => new[] { device.Screen, device.Gameplay.OnlineGameModelManager.GetOnlineGameModelCopy() })
                .All(game => game is GameModel model && Duties.IsOver(model) && StateText.HashOf(game) == stored);
        }

        async Task Disturb(Device device)
        {
            if (OneIn(CutsOneIn))
            {
                await device.Do(device.Line.Cut, "Rejoined");
            }
            else if (OneIn(LeavesOneIn))
            {
                await LeaveAndReturn(device, roomId);
            }
            else if (OneIn(AbandonsOneIn) && seated.Count > 1)
            {
                seated.Remove(device);
                await device.Do(() => device.Lobby.AbandonRoom(roomId), "RoomLeft");
            }
        }
    }
}
