using System.Runtime.InteropServices;

namespace Spare;

/// <summary>More words for the lists of the rules.</summary>
public static class ListWords
{
    public static IReadOnlyList<T> AddRange<T>(this IReadOnlyList<T> collection, IReadOnlyList<T> newElemsList) =>
        collection.InsertRange(collection.Count, newElemsList);

    public static int CountWithPredicate<T>(this OrvaneList_core<T> list, Func<T, bool> predicate) => list.Count(predicate);

    public static bool ListHasAnyEADOfType<T>(this IReadOnlyList<ExpectedActionData_core> eadList) where T : ExpectedActionData_core =>
        eadList.GetEADOfType<T>() is not null;

    /// <summary>The first expected action of the list that is a T.</summary>
    public static T? GetEADOfType<T>(this IReadOnlyList<ExpectedActionData_core> eadList) where T : ExpectedActionData_core =>
        eadList.OfType<T>().FirstOrDefault();

    /// <summary>Brings the items into an order that nobody can repeat. The rules shuffle with a seed.</summary>
    public static void Shuffle<T>(this List<T> list) => Random.Shared.Shuffle(CollectionsMarshal.AsSpan(list));

    /// <summary>Brings the items into another order that depends on the randomizer's seed only.</summary>
    public static void Shuffle<T>(this List<T> list, Randomizer_core randomizer)
    {
        for (var n = list.Count; n >= 1; n--)
            list.Swap(randomizer.RandomValueInRange(0, n, unchecked((n - 1) * randomizer.TimeSeed)), n - 1);
    }

    /// <summary>Views of the inner lists, not copies. A missing one is left out.</summary>
    public static IReadOnlyList<IReadOnlyList<T>> AsReadOnlyListOfList<T>(this IEnumerable<List<T>?> lists)
    {
        var views = new List<IReadOnlyList<T>>();
        foreach (var list in lists)
        {
            if (list is null)
                DebugLogger_core.LogWarning("Napotkano Null zamiast listy!");
            else
                views.Add(list.AsReadOnly());
        }

        return views;
    }

    /// <summary>Reads a list of lists from the text format of the rules.</summary>
    public static List<IReadOnlyList<T>> initListOfList<T>(this Dictionary<string, string> dict, string key) =>
        Extensions.FromJsonToStringList(dict[key])
            .ConvertAll(IReadOnlyList<T> (inner) =>
                Extensions.FromJsonToStringList(inner).ConvertAll(item => Extensions.fromString2Object<T>(item)!));
}
