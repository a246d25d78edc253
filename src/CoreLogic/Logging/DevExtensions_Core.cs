using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Orvane.Logic;

/// <summary>
/// Checks that the client makes before it uses what may be missing. Each tells whether the value is usable, and where not,
/// reports the place of the check, so that the caller can leave out its work.
/// </summary>
public static class DevExtensions_Core
{
    private const string debugFormat = "Null found at File: {0}, Method {1}, Line number: {2} Target type of null object was: {3}";

    /// <summary>Whether an object of the scene was destroyed: it counts as missing. The client knows.</summary>
    public static Func<object, bool> IsDestroyed { get; set; } = _ => false;

    public static bool OrvaneNullCheck<T>([NotNullWhen(true)] this T? obj, [CallerFilePath] string callingFilePath = "",
        [CallerMemberName] string callerMemberName = "", [CallerLineNumber] int lineNumber = 0)
    {
        if (obj is not null && !IsDestroyed(obj))
            return true;
        Report(typeof(T), callingFilePath, callerMemberName, lineNumber);
        return false;
    }

    /// <summary>For what may well be missing: reported only where a developer asks for it.</summary>
    public static bool OrvaneSoftNullCheck<T>([NotNullWhen(true)] this T? obj, [CallerFilePath] string callingFilePath = "",
        [CallerMemberName] string callerMemberName = "", [CallerLineNumber] int lineNumber = 0)
    {
        if (obj is not null && !IsDestroyed(obj))
            return true;
        if (TestSettings_core.LogSoftNullChecks == LogSoftNullChecks.LOG)
            DebugLogger_core.LogError($"SOFT NULL CHECK: {TextOf(typeof(T), callingFilePath, callerMemberName, lineNumber)}");
        return false;
    }

    /// <summary>False without a report when the collection is empty.</summary>
    public static bool OrvaneCollectionNullOrEmptyCheck<T>([NotNullWhen(true)] this IReadOnlyCollection<T>? obj,
        [CallerFilePath] string callingFilePath = "", [CallerMemberName] string callerMemberName = "",
        [CallerLineNumber] int lineNumber = 0) =>
        obj.OrvaneCollectionNullAndElementExistCheck(0, callingFilePath, callerMemberName, lineNumber);

    /// <summary>False without a report when there is no such element.</summary>
    public static bool OrvaneCollectionNullAndElementExistCheck<T>([NotNullWhen(true)] this IReadOnlyCollection<T>? obj, int elementIndex,
        [CallerFilePath] string callingFilePath = "", [CallerMemberName] string callerMemberName = "",
        [CallerLineNumber] int lineNumber = 0)
    {
        if (obj is null)
            Report(typeof(IReadOnlyCollection<T>), callingFilePath, callerMemberName, lineNumber);
        return obj is not null && elementIndex >= 0 && elementIndex < obj.Count;
    }

    private static void Report(Type type, string file, string member, int line)
    {
        switch (TestSettings_core.NullCheckDebugDirection)
        {
            case NullCheckDebugDirection.LOG:
                DebugLogger_core.Log(TextOf(type, file, member, line), DebugLogType.Untyped);
                break;
            case NullCheckDebugDirection.LOGWARNING:
                DebugLogger_core.LogWarning(TextOf(type, file, member, line));
                break;
            case NullCheckDebugDirection.LOGERROR:
                DebugLogger_core.LogError(TextOf(type, file, member, line));
                break;
        }
    }

    private static string TextOf(Type type, string file, string member, int line) =>
        string.Format(null, debugFormat, file, member, line == 0 ? "" : line, type.FullName);
}
