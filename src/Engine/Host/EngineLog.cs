namespace Engine;

public enum LogKind { Note, Warning, Error }

/// <summary>The engine's log. Lines may come from any thread.</summary>
public static class EngineLog
{
    public static event Action<LogKind, string, string?>? Written;

    public static void Write(LogKind kind, string text, string? trace = null)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            try { listener(kind, text, trace); }
            catch { } // a log that fails has nowhere to say so
        }
    }

    internal static void Reset() => Written = null;
}
