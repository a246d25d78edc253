namespace Engine;

public enum LogKind { Note, Warning, Error }

/// <summary>The engine's log. Lines may come from any thread.</summary>
public static class EngineLog
{
    public static event Action<LogKind, string, string?>? Written;

    public static void Write(LogKind kind, string text, string? trace = null) => Written?.Invoke(kind, text, trace);

    internal static void Reset() => Written = null;
}
