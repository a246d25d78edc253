namespace Spare;

/// <summary>Where a picture is found at one level of quality: its atlas, and what stands before and after its name.</summary>
public readonly record struct SpriteQualityVersion_core(int QualityType, Atlas? Atlas, string Prefix = "", string Suffix = "");

/// <summary>Shows the picture of its object in the version that fits a level of quality.</summary>
public sealed class SpriteWithQualityVersions_core : Component
{
    public string spriteName = "";
    private IReadOnlyList<SpriteQualityVersion_core> _versions = [];

    public SpriteView? spriteRenderer => field ??= Object.Get<SpriteView>();

    public void SetVersions(IReadOnlyList<SpriteQualityVersion_core> newVersions) => _versions = newVersions;

    public void ClearSprite() => spriteRenderer?.Sprite = null;

    /// <summary>Without such a version the picture stays as it is.</summary>
    public void LoadVersion(int qualityType)
    {
        if (_versions.Where(version => version.QualityType == qualityType).ToList() is not [var found, ..])
            DebugLogger_core.LogError("Nie znaleziono wskazanej wersji jakości");
        else if (found.Atlas is null)
            DebugLogger_core.LogError("Pusty Atlas w SpriteWithQualityVersions_core");
        else
            spriteRenderer?.Sprite = found.Atlas.Find(found.Prefix + spriteName + found.Suffix);
    }
}
