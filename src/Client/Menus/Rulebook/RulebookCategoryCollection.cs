namespace Orvane.Logic;

/// <summary>What the file of the rulebook holds: its chapters.</summary>
public sealed class RulebookCategoryCollection : IJsonCustomSerializable
{
    public const string ResourceName = "Rulebook";

    private const string CategoriesKey = "Categories";

    public RulebookCategoryCollection() { }

    public RulebookCategoryCollection(Dictionary<string, string> dict) => Categories = dict.initList<RulebookCategory>(CategoriesKey);

    public IReadOnlyList<RulebookCategory> Categories { get; init; } = [];

    /// <summary>A file that is missing or can't be read gives no chapters.</summary>
    public static IReadOnlyList<RulebookCategory> Load() =>
        SaveDataHandler_core.LoadObjectFromJSONString<RulebookCategoryCollection>(Resources.Text(ResourceName) ?? "")?.Categories ?? [];

    /// <summary>For a text on one line, as the writer makes it.</summary>
    public static RulebookCategoryCollection fromJson(string json) => new(Extensions.FromJsonToDictionary(json));

    public Dictionary<string, string> toDict()
    {
        var dict = new Dictionary<string, string>();
        dict.AddList(CategoriesKey, Categories);
        return dict;
    }
}
