using System.Collections;
using System.Reflection;
using System.Text;

namespace Orvane.Logic;

/// <summary>
/// Writes what a game expects and what was done in it into the log, a record a line, with all its fields: also those that no saved game
/// holds. For developers.
/// </summary>
public sealed class GameLogHelper_core(GameModel_core game)
{
    private const int Depth = 5;
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public void LogExpected(bool ignoreLists = false) =>
        Log("Expected:", game.Timeline.ExpectedActions.Select(element => DescribeRecord(element.EAD, ignoreLists, Depth)));

    /// <param name="howMany">The newest ones; all of them for -1.</param>
    public void LogLastDone(int howMany = -1, bool includeResults = true, bool ignoreLists = false)
    {
        var done = game.Timeline.DoneActions;
        var newest = done.Skip(howMany < 0 ? 0 : done.Count - howMany);
        Log("Done actions: ", newest.Select(element => GetTimelineElementDescription(element, includeResults, ignoreLists)));
    }

    public static string GetTimelineElementDescription(TimelineElement_core element, bool includeResults, bool ignoreLists,
        int maxRecursionValue = Depth)
    {
        var text = new StringBuilder($"Expected: {DescribeRecord(element.EAD, ignoreLists, maxRecursionValue)}");
        if (element.PAD is not null)
            text.Append($"\nPerformed: {DescribeRecord(element.PAD, ignoreLists, maxRecursionValue)}");
        foreach (var result in includeResults ? element.Results : [])
            text.Append($"\n - {DescribeRecord(result, ignoreLists, maxRecursionValue)}");
        return text.ToString();
    }

    /// <param name="ignoreLists">A list is told by its type, not by its items.</param>
    /// <param name="maxRecursionValue">What lies deeper is told by its own text.</param>
    public static string GetElementValueDescription(object? element, bool ignoreLists, int maxRecursionValue = Depth) => element switch
    {
        null => "NULL",
        Type type => type.FullName ?? "ERROR: Full_name not found",
        _ when element is string or ValueType || maxRecursionValue < 1 => $"{element}",
        IEnumerable items => InBraces(items.Cast<object?>().Select(item => GetElementValueDescription(item, false, maxRecursionValue - 1))),
        _ => InBraces(FieldsOf(element.GetType()).Select(field => DescribeField(field, element, ignoreLists, maxRecursionValue))),
    };

    private static string DescribeRecord(object record, bool ignoreLists, int depth) =>
        record.GetType().FullName + GetElementValueDescription(record, ignoreLists, depth);

    private static string DescribeField(FieldInfo field, object owner, bool ignoreLists, int depth)
    {
        // The field behind a property is named <Property>k__BackingField.
        var label = field.Name.Split('<', '>') is [_, var property, _] ? property : $"{field.FieldType.Name} {field.Name}";
        var value = field.GetValue(owner);
        if (value is not IEnumerable or string)
            return $"{label}: {GetElementValueDescription(value, ignoreLists, depth - 1)}";
        return $"{label}: {(ignoreLists ? field.FieldType.Name : GetElementValueDescription(value, false, depth))}";
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type is null ? [] : FieldsOf(type.BaseType).Concat(type.GetFields(OwnFields));

    private static string InBraces(IEnumerable<string> parts) => $"{{{string.Join(", ", parts)}}}";

    private static void Log(string title, IEnumerable<string> lines) =>
        DebugLogger_core.LogInfo(string.Join('\n', lines.Prepend(title)));
}
