namespace Tools.ContentBuilder;

/// <summary>The atlas "UI": the pictures that windows ask for by name.</summary>
public static class UiPictures
{
    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        MapIcons.AddAll(atlas, output.Content);
        atlas.Save(output, "UI");
    }
}
