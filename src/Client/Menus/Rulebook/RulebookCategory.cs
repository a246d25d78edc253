/*
 * One node of the rulebook's tree, which is read from a dictionary of strings by the constructor
 * and written back by toDict. A node carries keys of texts, names of assets, links to other titles
 * and limits on where it is shown. Flatten walks the tree, and the search for a title rests on it.
 * The properties are set at creation; missing entries become defaults or empty lists, so readers
 * need no null checks except for the title.
 */
using static Core.PlatformVerifier;

namespace Orvane.Logic;

/// <summary>A chapter, section or paragraph of the rulebook, with everything below it.</summary>
public record RulebookCategory : IJsonCustomSerializable
{
    /// <summary>
    /// The constructor and toDict share these keys. Renaming one makes existing files lose that
    /// entry without an error, since a missing key is read as a default.
    /// </summary>
    private const string TitleKey = "title", DescriptionsKey = "desc", DescriptionTypeKey = "descType", AssetNameKey = "asset";
    private const string AssetTypeKey = "assetType", AssetWidthKey = "assetWidth", AssetPreferredWidthKey = "assetPreferredWidth";
    private const string SubcategoriesKey = "subcategories", ReferencesKey = "references", PlatformTypeKey = "platformType";
    private const string ScreenSizeTypeKey = "screenSizeType", ModuleKey = "module", ClassKey = "classKey";

    public RulebookCategory() { }

    /// <summary>The type of the assets is not read: their names tell what they are.</summary>
    public RulebookCategory(Dictionary<string, string> dict)
    {
        // A title missing from a dictionary with other entries stays null, which
        // IsGraphicWithDescriptionInOneLine asks for.
        TitleLocalizationKey = dict.Count == 0 ? "" : One<string>(TitleKey);
        DescriptionLocalizationKeys = Many<string>(DescriptionsKey);
        CategoryDescriptionType = One<DescriptionType>(DescriptionTypeKey);
        AssetName = Many<string>(AssetNameKey);
        // Widths have a meaning only beside an asset, and toDict writes them only there.
        if (dict.ContainsKey(AssetNameKey))
            (AssetWidth, AssetPreferredWidth) = (One<int>(AssetWidthKey), One<int>(AssetPreferredWidthKey));
        Subcategories = Many<RulebookCategory>(SubcategoriesKey);
        CategoryReferences = Many<string>(ReferencesKey);
        Platforms = Many<PlatformType>(PlatformTypeKey);
        Screens = Many<ScreenSizeType>(ScreenSizeTypeKey);
        Module = One<int>(ModuleKey);

        // A missing key gives null for a text, 0 for a number and the member with value 0 for an
        // enum, such as Regular.
        T? One<T>(string key) => dict.ContainsKey(key) ? dict.initObject<T>(key) : default;
        List<T> Many<T>(string key) => dict.ContainsKey(key) ? dict.initList<T>(key) : [];
    }

    public enum DescriptionType { Regular = 0, Story = 1, Center = 2 }

    public enum AssetType { Graphic = 0, Prefab = 1 }

    public enum ModuleType { Invalid = 0, BaseGame = 1, LittleRed = 2, Zovevu = 3 }

    public string? TitleLocalizationKey { get; init; }
    public IReadOnlyList<string> DescriptionLocalizationKeys { get; init; } = [];
    public DescriptionType CategoryDescriptionType { get; init; }
    public IReadOnlyList<string> AssetName { get; init; } = [];
    public AssetType CategoryAssetType { get; init; }
    public int AssetWidth { get; init; }
    public int AssetPreferredWidth { get; init; }
    public IReadOnlyList<RulebookCategory> Subcategories { get; init; } = [];

    /// <summary>The titles that it links to.</summary>
    public IReadOnlyList<string> CategoryReferences { get; init; } = [];

    /// <summary>Where it is shown; empty for everywhere.</summary>
    public IReadOnlyList<PlatformType> Platforms { get; init; } = [];

    /// <summary>Where it is shown; empty for everywhere.</summary>
    public IReadOnlyList<ScreenSizeType> Screens { get; init; } = [];

    /// <summary>What belongs to a module is hidden; 0 for none.</summary>
    public int Module { get; init; }

    public bool HasTitle => !string.IsNullOrWhiteSpace(TitleLocalizationKey);
    public bool HasAnySubcategories => Subcategories.Count > 0;
    public bool HasAnyCategoryReferences => CategoryReferences.Count > 0;

    /// <summary>Itself and all below it, each before its children.</summary>
    public IEnumerable<RulebookCategory> Flatten() => Subcategories.SelectMany(child => child.Flatten()).Prepend(this);

    /// <summary>
    /// Gives the first match in Flatten's order, so a parent wins over its children. The early null
    /// keeps a search for null from finding the first node without a title.
    /// </summary>
    public RulebookCategory? GetCategoryWithTitleKey(string? key) =>
        string.IsNullOrEmpty(key) ? null : Flatten().FirstOrDefault(node => node.TitleLocalizationKey == key);

    public bool DisplayOnCurrentPlatform() => DisplayOnPlatform(CurrentPlatformType);

    public bool DisplayOnPlatform(PlatformType platform) => Platforms.Count == 0 || Platforms.Contains(platform);

    public bool DisplayOnScreen(ScreenSizeType screen) => Screens.Count == 0 || Screens.Contains(screen);

    /// <summary>One picture with one text beside it, and nothing else.</summary>
    public bool IsGraphicWithDescriptionInOneLine() => this is
    {
        // Each list pattern asks for exactly one element, so two texts or no picture fail. The
        // type stays Graphic on nodes read from a dictionary; that test turns away nodes created
        // with Prefab.
        TitleLocalizationKey: null, DescriptionLocalizationKeys: [_], AssetName: [_], CategoryAssetType: AssetType.Graphic,
        HasAnyCategoryReferences: false,
    };

    /// <summary>
    /// Lists other than the asset names are written even when empty, while a null title and widths
    /// of 0 are left out and come back as the same defaults.
    /// </summary>
    public virtual Dictionary<string, string> toDict()
    {
        var dict = new Dictionary<string, string>();
        if (TitleLocalizationKey is not null)
            dict.AddObject(TitleKey, TitleLocalizationKey);
        dict.AddList(DescriptionsKey, DescriptionLocalizationKeys);
        dict.AddObject(DescriptionTypeKey, CategoryDescriptionType);
        if (AssetName.Count > 0)
        {
            dict.AddList(AssetNameKey, AssetName);
            // Written for the file's sake; the constructor does not read it back.
            dict.AddObject(AssetTypeKey, CategoryAssetType);
            if (AssetWidth > 0)
                dict.AddObject(AssetWidthKey, AssetWidth);
            if (AssetPreferredWidth > 0)
                dict.AddObject(AssetPreferredWidthKey, AssetPreferredWidth);
        }

        dict.AddList(SubcategoriesKey, Subcategories);
        dict.AddList(ReferencesKey, CategoryReferences);
        dict.AddList(PlatformTypeKey, Platforms);
        dict.AddList(ScreenSizeTypeKey, Screens);
        dict.AddObject(ModuleKey, Module);
        // The name of the runtime type, so a derived record writes its own. The constructor does
        // not read this entry.
        dict.AddObject(ClassKey, GetType().FullName);
        return dict;
    }
}
