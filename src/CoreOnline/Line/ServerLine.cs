using System.Runtime.ExceptionServices;

namespace CoreOnline;

/// <summary>
/// What the systems of one client share: the session, the connection and the room. All that it answers and raises arrives on the
/// main thread, through one queue.
/// </summary>
public sealed class ServerLine : IDisposable
{
    private const int MostPauses = 5;

    private readonly OnlineSetting _setting;
    private readonly List<ITimer> _polls = [];
    private readonly PostingContext _context;
    private IServerClient? _client;
    private int _expected;

    /// <summary>Who was signed in last and hasn't signed out.</summary>
    private string _lastUserId = "";

    internal ServerLine(OnlineSetting setting)
    {
        _setting = setting;
        _context = new PostingContext(setting.Post);
        Filter = new ProfanitySystem_core(setting.BadWords, setting.Post);
    }

    internal event Action? Connected;
    internal event Action? Lost;

    /// <summary>The session is over: the systems forget all that they know of its user.</summary>
    internal event Action? Ended;

    /// <summary>The player has signed out, or another account has signed in. A line that is lost for good is neither.</summary>
    internal event Action? UserLeft;
    internal event Action<string, RoomOpCode, string>? Pushed;

    /// <summary>A message to a room was refused.</summary>
    internal event Action<Reply>? Refused;

    internal IOnlineGame Game => _setting.Game;
    internal IOnlinePrefs Prefs => _setting.Prefs;
    internal ProfanitySystem_core Filter { get; }
    internal Session? Session { get; private set; }
    internal string UserId => Session?.UserId ?? "";

    /// <summary>Or nobody has signed in yet. A line that is lost for good signs nobody out.</summary>
    internal bool HasSignedOut => _lastUserId == "";
    internal bool IsConnected { get; private set; }
    internal bool IsWaitingForServer => Volatile.Read(ref _expected) > 0;

    /// <summary>Counts the sessions that have ended. What was begun in an earlier one is void.</summary>
    internal int Epoch { get; private set; }

    /// <summary>The server closes the line of who signs out, and that is no loss.</summary>
    internal bool IsSigningOut { get; set; }

    /// <summary>The player is on his way out of the room, so no scene is to be loaded for it again.</summary>
    internal bool IsLeaving { get; set; }
    internal string RoomId { get; set; } = "";
    internal RoomState? Room { get; set; }
    internal bool IsConnectedAndInRoom => IsConnected && RoomId != "";
    internal ActorInfo? LocalActor => Room?.Actors.FirstOrDefault(actor => actor.UserId != "" && actor.UserId == UserId);
    internal bool IsMaster => RoomId != "" && Room?.MasterId == UserId;
    internal bool IsOwner => IsConnectedAndInRoom && Room?.OwnerId == UserId;

    public void Dispose()
    {
        UseServer(null);
        _polls.ForEach(poll => poll.Dispose());
    }

    internal void UseServer(ServerAddress? address)
    {
        End();
        _client?.Dispose();
        _client = address is null ? null : _setting.StandIn ?? new GameServerClient(address, _setting.Clock);
        if (_client is not { } client)
            return;
        client.Received += (roomId, code, json) => Post(() =>
        {
            if (_client == client && Session is not null)
                Pushed?.Invoke(roomId, code, json);
        });
        client.Closed += () => Post(NoteLoss);
    }

    internal void End()
    {
        Epoch++;
        _client?.Disconnect();
        Session = null;
        IsConnected = false;
        IsSigningOut = false;
        Ended?.Invoke();
    }

    internal void SignOut()
    {
        End();
        _lastUserId = "";
        UserLeft?.Invoke();
    }

    internal async Task<Reply> Connect(Session session)
    {
        var reply = await Ask(client => client.Connect(session.Token));
        if (!reply.IsOk || _client?.IsConnected != true)
            return reply.IsOk ? Refuse(Refusal.NoAnswer) : reply;
        Session = session;
        IsConnected = true;
        if (_lastUserId != "" && _lastUserId != session.UserId)
            UserLeft?.Invoke();
        _lastUserId = session.UserId;
        Connected?.Invoke();
        return reply;
    }

    internal void Break() => _client?.Break();

    /// <summary>After a sign-out that has failed.</summary>
    internal void StaySignedIn()
    {
        IsSigningOut = false;
        if (Session is not null && !IsConnected)
            Lost?.Invoke();
    }

    internal Task<Reply> Ask(Func<IServerClient, Task<Reply>> call)
    {
        var epoch = Epoch;
        var asked = _client is null ? Task.FromResult(new Reply(Refusal.NoAddress)) : call(_client);
        Expect(asked);
        return OnMainThread(asked, () =>
        {
            // A call that went down with the line can end before the line tells of its end.
            NoteLoss();
            return Epoch == epoch ? WithText(asked.Result) : Refuse(Refusal.NotConnected);
        });
    }

    /// <summary>Counts something that is due from the server, until it has come or failed.</summary>
    internal void Expect(Task due)
    {
        Interlocked.Increment(ref _expected);
        due.ContinueWith(
            _ => Interlocked.Decrement(ref _expected), CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default);
    }

    internal async Task<Reply> SayHello(ServerAddress address)
    {
        using var client = new GameServerClient(address, _setting.Clock);
        var asked = client.SayHello();
        Expect(asked);
        return await OnMainThread(asked, () => WithText(asked.Result));
    }

    internal Task<Reply> Rpc(string name, object? payload = null) => Ask(client => client.Rpc(name, payload));

    internal Task<Reply> Send(string roomId, RoomOpCode code, object? payload = null) => Ask(client => client.Send(roomId, code, payload));

    /// <summary>For calls that must not fail for coming too fast, as they may after a run of moves.</summary>
    internal async Task<Reply> Patiently(Func<Task<Reply>> call)
    {
        var reply = await call();
        for (var pauses = 0; reply.Code == Refusal.TooFast && pauses < MostPauses; pauses++)
        {
            await Wait(TimeSpan.FromSeconds(1));
            reply = await call();
        }

        return reply;
    }

    /// <summary>Sends a message to the current room. A refusal becomes the room system's error event.</summary>
    internal void Tell(RoomOpCode code, object? payload = null, Action? taken = null) => Start(async () =>
    {
        var reply = await Send(RoomId, code, payload);
        if (reply.IsOk)
            taken?.Invoke();
        else
            Report(reply);
    });

    internal void Report(Reply refusal) => Refused?.Invoke(refusal);

    internal Reply Refuse(Refusal code) => WithText(new Reply(code));

    internal Task Wait(TimeSpan time) => OnMainThread(Task.Delay(time, _setting.Clock), () => true);

    /// <summary>Runs work that nobody waits for. What it throws, in a listener for one, is thrown on the main thread.</summary>
    internal void Start(Func<Task> work) => _context.RunWithin(work).ContinueWith(
        failed => _setting.Post(() => ExceptionDispatchInfo.Throw(failed.Exception!.GetBaseException())),
        CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously,
        TaskScheduler.Default);

    /// <summary>Reads after each connecting and then at the interval, but never while the last reading runs.</summary>
    /// <returns>Starts a reading now.</returns>
    internal Action Poll(TimeSpan interval, Func<Task> read)
    {
        var isReading = false;
        var timer = _setting.Clock.CreateTimer(_ => _setting.Post(Read), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        _polls.Add(timer);
        Connected += () =>
        {
            timer.Change(interval, interval);
            Read();
        };
        Ended += () => timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        return Read;

        void Read() => Start(async () =>
        {
            if (isReading || !IsConnected)
                return;
            isReading = true;
            try
            {
                await read();
            }
            finally
            {
                isReading = false;
            }
        });
    }

    /// <summary>What another player has written, as it may be shown.</summary>
    internal string Clean(string? text) => Filter.Replace(PlainText.Of(text));

    internal RoomLabel_core ToLabel(RoomLabel label) => new(label with { Name = Clean(label.Name) }, Game.ReadRoomData(label.CustomData));

    /// <summary>The server speaks English, so its text serves only where the player's language has none.</summary>
    private Reply WithText(Reply reply)
    {
        if (reply.IsOk)
            return reply;
        var key = Reply.KeyOf(reply.Code);
        var text = _setting.Text(key);
        return reply with { Text = text == key && reply.Text != "" ? PlainText.Of(reply.Text) : text };
    }

    private void Post(Action action) => _context.Post(_ => action(), null);

    private void NoteLoss()
    {
        if (!IsConnected || _client?.IsConnected == true)
            return;
        IsConnected = false;
        if (!IsSigningOut)
            Lost?.Invoke();
    }

    private Task<T> OnMainThread<T>(Task task, Func<T> result)
    {
        var done = new TaskCompletionSource<T>();
        task.ContinueWith(
            _ => Post(() => done.SetResult(result())),
            CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return done.Task;
    }
}
