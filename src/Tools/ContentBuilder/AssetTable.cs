namespace Tools.ContentBuilder;

/// <summary>Everything that the builder makes, a line each.</summary>
public static class AssetTable
{
    public static readonly IReadOnlyList<Asset> All =
    [
        new("controls", ControlPictures.Build),
        new("knife-cuts", KnifeCuts.Build),
    ];
}
