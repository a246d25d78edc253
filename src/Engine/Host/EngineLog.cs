namespace Engine;

/// <summary>How serious a line of the log is. Warnings and errors count as faults.</summary>
public enum LogKind { Note, Warning, Error }

/// <summary>The one log of a client. Lines may come from any thread.</summary>
public static class EngineLog
{
    private const int MostFaults = 200;

    private static readonly Lock Gate = new();
    private static string[] _faults = [];

    public static event Action<LogKind, string, string?>? Written;

    /// <summary>The first warnings and errors since the engine was started: exceptions, and whatever content was missed.</summary>
    public static IReadOnlyList<string> Faults => _faults;

    public static void Write(LogKind kind, string text, string? trace = null)
    {
        if (kind != LogKind.Note)
            Keep(trace is null ? text : $"{text}\n{trace}");
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            try { listener(kind, text, trace); }
            catch { } // a log that fails has nowhere to say so
        }
    }

    /// <summary>For what may be asked for in every frame.</summary>
    public static void WarnOnce(string text)
    {
        if (_faults.Length < MostFaults && !_faults.Contains(text))
            Write(LogKind.Warning, text);
    }

    /// <summary>From now on faults also go to the console.</summary>
    public static void PrintFaults() => Written += (kind, text, trace) =>
    {
        if (kind != LogKind.Note)
            Console.Error.WriteLine(trace is null ? text : $"{text}\n{trace}");
    };

    internal static void Reset()
    {
        Written = null;
        _faults = [];
    }

    private static void Keep(string fault)
    {
        lock (Gate)
            _faults = _faults.Length < MostFaults ? [.. _faults, fault] : _faults;
    }
}
