/*
 * Runs the server as a separate dotnet process and learns its state from what it prints. Start
 * launches it, and the local function Read copies both output streams into Log and picks out the
 * first address, which ends the wait. _process holds the handle between Start and Stop.
 * CloseTerminal only waits for the process to exit and leaves the handle for Stop to release.
 */
using System.Diagnostics;
using OnlineProtocol;
using Server;

namespace Tools;

/// <summary>A server as the program that operators run. Stopping kills it without warning.</summary>
public sealed class ServerProcess(params string[] settings) : LocalServer(settings)
{
    private Process? _process;

    public TimeSpan ProcessorTime => Running().TotalProcessorTime;
    public long MostBytes => Running().PeakWorkingSet64;

    public override async Task Start()
    {
        var start = new ProcessStartInfo("dotnet", [typeof(GameServer).Assembly.Location, .. Arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        // Read completes this on a thread that delivers output. Without the option the rest of
        // Start could run on that thread and hold up the reading.
        var printed = new TaskCompletionSource<ServerAddress>(TaskCreationOptions.RunContinuationsAsynchronously);
        _process = new Process { StartInfo = start };
        _process.OutputDataReceived += Read;
        _process.ErrorDataReceived += Read;
        _process.Start();
        _process.BeginOutputReadLine();
        _process.BeginErrorReadLine();
        // The wait ends with the address or with the exit of the process, whichever comes first,
        // so a server that dies early is reported at once with its log. If neither happens in
        // time, WaitAsync throws a TimeoutException.
        await Task.WhenAny(printed.Task, _process.WaitForExitAsync()).WaitAsync(Demand.Patience);
        Demand.That(printed.Task.IsCompleted, $"the server has not started: {string.Join('\n', Log)}");
        Address = await printed.Task;

        void Read(object sender, DataReceivedEventArgs line)
        {
            // Data is null when a stream ends, which adds an empty line to the log. Later lines
            // may hold an address too; TrySetResult ignores them where SetResult would throw.
            Log.Enqueue(line.Data ?? "");
            if (line.Data?.Contains("https://") == true && ServerAddress.TryParse(line.Data, out var address))
                printed.TrySetResult(address);
        }
    }

    public override async Task Stop()
    {
        // Clearing the field first makes a second Stop return early. The handle is disposed of
        // only after the exit has been awaited.
        using var process = Interlocked.Exchange(ref _process, null);
        if (process is null)
            return;
        process.Kill();
        await process.WaitForExitAsync();
    }

    /// <summary>Ends like one whose terminal was closed. Windows has no such command.</summary>
    public async Task CloseTerminal()
    {
        var process = Running();
        using (Process.Start("/bin/sh", ["-c", $"kill -HUP {process.Id}"]))
            await process.WaitForExitAsync().WaitAsync(Demand.Patience);
    }

    private Process Running()
    {
        var process = _process ?? throw new InvalidOperationException("The server is stopped.");
        // Process caches the figures it has read, so without this the processor time and peak
        // memory could be those of an earlier call.
        process.Refresh();
        return process;
    }
}
