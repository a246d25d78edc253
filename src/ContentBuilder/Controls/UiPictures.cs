using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The atlas "UI": the pictures that windows ask for by name.</summary>
public static class UiPictures
{
    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        MapIcons.AddAll(atlas, output);
        AddAttackType(atlas, "ic_melee", "crossed-swords");
        AddAttackType(atlas, "ic_range", "bow-arrow");
        UiIcons.AddAll(atlas);
        atlas.Save(output, "UI");
    }

    /// <summary>How a fighter attacks, as a small sign beside its health.</summary>
    private static void AddAttackType(AtlasWriter atlas, string name, string icon) => atlas.Add(name, 72, 72, c =>
    {
        c.DrawCircle(36, 36, 34, Fill(Cream));
        c.DrawCircle(36, 36, 30, Fill(Ink));
        Icons.Draw(c, icon, new(36, 36), 44, Cream);
    });
}
