using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Orvane.Logic;

/// <summary>
/// Checks that the client makes before it uses what may be missing. Each tells whether the value is usable, and where not,
/// reports the place of the check, so that the caller can leave out its work.
/// </summary>
public static class DevExtensions_Core
{
    /// <summary>Whether an object of the scene was destroyed: it counts as missing. The client knows.</summary>
    public static Func<object, bool> IsDestroyed { get; set; } = _ => false;

    public static bool OrvaneNullCheck<T>([NotNullWhen(true)] this T? obj, [CallerFilePath] string callingFilePath = "",
        [CallerMemberName] string callerMemberName = "", [CallerLineNumber] int lineNumber = 0)
    {
        if (obj is not null && !IsDestroyed(obj))
            return true;
        DebugLogger_core.LogNullCheck(typeof(T), callingFilePath, callerMemberName, lineNumber);
        return false;
    }

    /// <summary>For what may well be missing: reported only where a developer asks for it.</summary>
    public static bool OrvaneSoftNullCheck<T>([NotNullWhen(true)] this T? obj, [CallerFilePath] string callingFilePath = "",
        [CallerMemberName] string callerMemberName = "", [CallerLineNumber] int lineNumber = 0)
    {
        if (obj is not null && !IsDestroyed(obj))
            return true;
        DebugLogger_core.LogSoftNullCheck(typeof(T), callingFilePath, callerMemberName, lineNumber);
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
            DebugLogger_core.LogNullCheck(typeof(IReadOnlyCollection<T>), callingFilePath, callerMemberName, lineNumber);
        return obj is not null && elementIndex >= 0 && elementIndex < obj.Count;
    }
}
