using System.Collections;

namespace Core;

/// <summary>Typed look-ups in a table of named parameters.</summary>
public static class HashtableExtensions_core
{
    /// <summary>False when the key is missing or its value is of another type.</summary>
    public static bool TryGetValue<T>(this Hashtable? table, object key, [MaybeNullWhen(false)] out T value)
    {
        value = table?[key] is T found ? found : default;
        return table?[key] is T;
    }
}
