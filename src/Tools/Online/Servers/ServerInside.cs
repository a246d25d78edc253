/*
 * Runs the game server within the current process, where a caller can supply its clock and its
 * dice and tell it when to tick. Start builds it from the arguments of the base class and
 * publishes its address, and Stop takes it out of _running and disposes of it. While _running is
 * null, before Start and after Stop, Running throws but Tick completes at once. What the server
 * logs goes through Listener into the log of the base class.
 */
using Microsoft.Extensions.Logging;
using Server;
using LogLevel = Microsoft.Extensions.Logging.LogLevel;

namespace Tools;

/// <summary>A server in this process, which can be given a clock.</summary>
public sealed class ServerInside(TimeProvider clock, params string[] settings) : LocalServer(settings)
{
    private GameServer? _running;

    /// <summary>With one, its games are the same in every run.</summary>
    public Random? Chance { get; init; }

    public GameServer Running => _running ?? throw new InvalidOperationException("The server is stopped.");

    /// <summary>See <see cref="GameServer.Tick"/>. A server that is stopped has nothing to do.</summary>
    public Task Tick() => _running?.Tick() ?? Task.CompletedTask;

    /// <summary>
    /// Chance can be set only in an object initializer, so a server that needs one is constructed
    /// by the caller, who then awaits Start himself.
    /// </summary>
    public static async Task<ServerInside> StartNew(TimeProvider clock, params string[] settings)
    {
        var server = new ServerInside(clock, settings);
        await server.Start();
        return server;
    }

    public override async Task Start()
    {
        // The delegate takes one number, so it binds to Next(maxValue): roll(6) gives 0 to 5. Null
        // passes no dice at all.
        Func<int, int>? roll = Chance is null ? null : Chance.Next;
        _running = await Task.Run(() => GameServer.Start(ServerSettings.Read(Arguments), clock, new Listener(Log.Enqueue), roll));
        // Of several reaches the last one becomes the address.
        Address = _running.Reaches[^1].Address;
    }

    public override async Task Stop()
    {
        // The exchange hands the server to one caller only, so a second Stop finds null and does
        // nothing.
        if (Interlocked.Exchange(ref _running, null) is { } server)
            await Task.Run(() => server.DisposeAsync().AsTask());
    }

    private sealed class Listener(Action<string> write) : ILoggerProvider, ILogger
    {
        public ILogger CreateLogger(string categoryName) => this;

        public bool IsEnabled(LogLevel logLevel) => true;

        public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

        /// <summary>
        /// Errors and anything graver start with "fail: ", which tells them from other lines in the
        /// log. The exception follows the message with its stack trace; without one, only a space
        /// is left at the end.
        /// </summary>
        public void Log<TState>(
            LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter) =>
            write($"{(logLevel >= LogLevel.Error ? "fail: " : "")}{formatter(state, exception)} {exception}");

        public void Dispose()
        {
        }
    }
}
