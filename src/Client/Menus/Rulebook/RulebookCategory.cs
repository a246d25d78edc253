using static Core.PlatformVerifier;

namespace Orvane.Logic;

/// <summary>A chapter, section or paragraph of the rulebook, with everything below it.</summary>
public record RulebookCategory : IJsonCustomSerializable
{
    private const string titleKey = "title", descriptionsKey = "desc", descriptionTypeKey = "descType", assetNameKey = "asset";
    private const string assetTypeKey = "assetType", assetWidthKey = "assetWidth", assetPreferredWidthKey = "assetPreferredWidth";
    private const string subcategoriesKey = "subcategories", referencesKey = "references", platformTypeKey = "platformType";
    private const string screenSizeTypeKey = "screenSizeType", moduleKey = "module", classKey = "classKey";

    public RulebookCategory() { }

    /// <summary>The type of the assets is not read: their names tell what they are.</summary>
    public RulebookCategory(Dictionary<string, string> dict)
    {
        TitleLocalizationKey = dict.Count == 0 ? "" : One<string>(titleKey);
        DescriptionLocalizationKeys = Many<string>(descriptionsKey);
        CategoryDescriptionType = One<DescriptionType>(descriptionTypeKey);
        AssetName = Many<string>(assetNameKey);
        if (dict.ContainsKey(assetNameKey))
            (AssetWidth, AssetPreferredWidth) = (One<int>(assetWidthKey), One<int>(assetPreferredWidthKey));
        Subcategories = Many<RulebookCategory>(subcategoriesKey);
        CategoryReferences = Many<string>(referencesKey);
        Platforms = Many<PlatformType>(platformTypeKey);
        Screens = Many<ScreenSizeType>(screenSizeTypeKey);
        Module = One<int>(moduleKey);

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

    public RulebookCategory? GetCategoryWithTitleKey(string? key) =>
        string.IsNullOrEmpty(key) ? null : Flatten().FirstOrDefault(node => node.TitleLocalizationKey == key);

    public bool DisplayOnCurrentPlatform() => DisplayOnPlatform(CurrentPlatformType);

    public bool DisplayOnPlatform(PlatformType platform) => Platforms.Count == 0 || Platforms.Contains(platform);

    public bool DisplayOnScreen(ScreenSizeType screen) => Screens.Count == 0 || Screens.Contains(screen);

    /// <summary>One picture with one text beside it, and nothing else.</summary>
    public bool IsGraphicWithDescriptionInOneLine() => this is
    {
        TitleLocalizationKey: null, DescriptionLocalizationKeys: [_], AssetName: [_], CategoryAssetType: AssetType.Graphic,
        HasAnyCategoryReferences: false,
    };

    public virtual Dictionary<string, string> toDict()
    {
        var dict = new Dictionary<string, string>();
        if (TitleLocalizationKey is not null)
            dict.AddObject(titleKey, TitleLocalizationKey);
        dict.AddList(descriptionsKey, DescriptionLocalizationKeys);
        dict.AddObject(descriptionTypeKey, CategoryDescriptionType);
        if (AssetName.Count > 0)
        {
            dict.AddList(assetNameKey, AssetName);
            dict.AddObject(assetTypeKey, CategoryAssetType);
            if (AssetWidth > 0)
                dict.AddObject(assetWidthKey, AssetWidth);
            if (AssetPreferredWidth > 0)
                dict.AddObject(assetPreferredWidthKey, AssetPreferredWidth);
        }

        dict.AddList(subcategoriesKey, Subcategories);
        dict.AddList(referencesKey, CategoryReferences);
        dict.AddList(platformTypeKey, Platforms);
        dict.AddList(screenSizeTypeKey, Screens);
        dict.AddObject(moduleKey, Module);
        dict.AddObject(classKey, GetType().FullName);
        return dict;
    }
}
