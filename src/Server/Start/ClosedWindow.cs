using System.Runtime.InteropServices;

namespace Server;

/// <summary>
/// Whoever closes the server's window, or its terminal, stops it as with Ctrl+C. Windows ends the program as soon as it has taken note, so
/// it does that only when this is disposed, after all else.
/// </summary>
internal sealed class ClosedWindow : IDisposable
{
    private readonly CancellationTokenSource _closing = new();
    private readonly ManualResetEventSlim _isAllDone = new();
    private readonly PosixSignalRegistration _signal;

    public ClosedWindow() => _signal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, signal =>
    {
        signal.Cancel = true;
        _closing.Cancel();
        _isAllDone.Wait();
    });

    public CancellationToken Closing => _closing.Token;

    public void Dispose()
    {
        _isAllDone.Set();
        _signal.Dispose();
    }
}
