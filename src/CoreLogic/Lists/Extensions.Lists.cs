using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Orvane.Logic;

/// <summary>Changes of lists that are never edited: each answers a new list and leaves the old one to whoever still holds it.</summary>
public static partial class Extensions
{
    public static IReadOnlyList<T> Add<T>(this IReadOnlyList<T> collection, T newElem)
    {
        var result = new T[collection.Count + 1];
        CopyTo(collection, 0, collection.Count, result, 0);
        result[^1] = newElem;
        return result;
    }

    /// <summary>Unchanged when the place lies behind the end.</summary>
    public static IReadOnlyList<T> Insert<T>(this IReadOnlyList<T> collection, int index, T newElem) =>
        collection.InsertRange(index, [newElem]);

    /// <inheritdoc cref="Insert{T}"/>
    public static IReadOnlyList<T> InsertRange<T>(this IReadOnlyList<T> collection, int index, IReadOnlyList<T> newElemsList)
    {
        if (index > collection.Count)
            return collection;
        var result = new T[collection.Count + newElemsList.Count];
        CopyTo(collection, 0, index, result, 0);
        CopyTo(newElemsList, 0, newElemsList.Count, result, index);
        CopyTo(collection, index, collection.Count - index, result, index + newElemsList.Count);
        return result;
    }

    public static IReadOnlyList<T> RemoveAt<T>(this IReadOnlyList<T> collection, int index) => collection.RemoveRangeAt(index, 1);

    /// <summary>Removes what of the range exists.</summary>
    public static IReadOnlyList<T> RemoveRangeAt<T>(this IReadOnlyList<T> collection, int index, int count)
    {
        var removed = Math.Min(count, collection.Count - index);
        if (removed <= 0)
            return collection;
        var result = new T[collection.Count - removed];
        CopyTo(collection, 0, index, result, 0);
        CopyTo(collection, index + removed, result.Length - index, result, index);
        return result;
    }

    /// <summary>Unchanged when there is no such place.</summary>
    public static IReadOnlyList<T> Replace<T>(this IReadOnlyList<T> collection, int index, T newElem)
    {
        if (index >= collection.Count)
            return collection;
        T[] result = [.. collection];
        result[index] = newElem;
        return result;
    }

    /// <summary>Removes the first item that equals the given one; false, and the very same list, when there is none.</summary>
    public static bool Remove<T>(this IReadOnlyList<T> collection, T itemToRemove, out IReadOnlyList<T> resultCollection)
    {
        var index = collection.IndexOf(itemToRemove);
        resultCollection = index < 0 ? collection : collection.RemoveAt(index);
        return index >= 0;
    }

    public static int IndexOf<T>(this IReadOnlyList<T> collection, T item)
    {
        for (var i = 0; i < collection.Count; i++)
        {
            if (EqualityComparer<T>.Default.Equals(collection[i], item))
                return i;
        }

        return -1;
    }

    /// <summary>A list with a copy of every item.</summary>
    public static IReadOnlyList<T> GetNotNullCopyOfReadOnlyCollectionOfCustomObjects<T>(this IReadOnlyList<T>? list)
        where T : class, ICopied
    {
        if (list is null || list.Count == 0)
            return [];
        var copies = new T[list.Count];
        for (var i = 0; i < copies.Length; i++)
            copies[i] = (T)list[i].GetCopy();
        return copies;
    }

    public static IReadOnlyList<T> Reverse<T>(this IReadOnlyList<T> collection)
    {
        T[] result = [.. collection];
        Array.Reverse(result);
        return result;
    }

    public static IReadOnlyList<T> Sort<T>(this IReadOnlyList<T> collection)
    {
        T[] result = [.. collection];
        Array.Sort(result);
        return result;
    }

    /// <summary>Brings the items into another order that depends on the seed only.</summary>
    public static void Shuffle<T>(this List<T> list, int seed)
    {
        var generator = new SubtractiveGenerator(seed);
        for (var n = list.Count; n >= 1; n--)
            list.Swap(generator.Next(0, n), n - 1);
    }

    public static void Swap<T>(this List<T> list, int i, int j) => (list[i], list[j]) = (list[j], list[i]);

    public static bool IsTypeOfOrDerivedFrom<T>([NotNullWhen(true)] this Type? type) => type.IsTypeOfOrDerivedFrom(typeof(T));

    public static bool IsTypeOfOrDerivedFrom([NotNullWhen(true)] this Type? thisType, Type typeOf) => typeOf.IsAssignableFrom(thisType);

    /// <summary>The first expected action of the list that is a T.</summary>
    /// <remarks>The kinds search the list of choices with it all the time.</remarks>
    public static T? GetEADOfType<T>(this List<ExpectedActionData_core> eadList) where T : ExpectedActionData_core
    {
        foreach (var ead in CollectionsMarshal.AsSpan(eadList))
        {
            if (ead is T found)
                return found;
        }

        return null;
    }

    public static bool ListHasAnyEADOfType<T>(this List<ExpectedActionData_core> eadList) where T : ExpectedActionData_core =>
        eadList.GetEADOfType<T>() is not null;

    private static void CopyTo<T>(IReadOnlyList<T> from, int start, int count, T[] to, int place)
    {
        if (from is T[] array)
        {
            Array.Copy(array, start, to, place, count);
            return;
        }

        for (var i = 0; i < count; i++)
            to[place + i] = from[start + i];
    }
}
