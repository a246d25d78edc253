/*
 * Draws the marks of a fighter into the atlas that the caller passes in and saves: health plates,
 * signs for melee and ranged attacks, and the collar with its rim. Shapes with crisp outlines are
 * drawn on a canvas, while the collar is computed pixel by pixel so that it can carry the zone
 * patterns. Collar and rim share CollarRadius and have to change together.
 */
using static ContentBuilder.Paints;
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>What tells a fighter's side, reach and zones on the board. Each pair differs in shape as well as in color.</summary>
public static class FighterSigns
{
    private const int CollarRadius = 140;
    private const float CollarEdge = 3;

    /// <summary>Begins under the foot of a hero, so that the number of a starting place is covered from its upper edge on.</summary>
    private const float CollarInside = 89;

    public static void AddAll(AtlasWriter atlas)
    {
        AddHealth(atlas, "health_friend", "M16 16 Q56 16 56 8 Q56 16 96 16 L96 62 Q96 94 56 114 Q16 94 16 62 Z");
        AddHealth(atlas, "health_foe", "M56 4 L70 20 L96 14 L94 42 L109 60 L94 78 L96 106 L70 100 L56 116 "
            + "L42 100 L16 106 L18 78 L3 60 L18 42 L16 14 L42 20 Z");
        AddAttackTypes(atlas);
        atlas.Add("zone_collar_rim", 312, 312, c =>
        {
            // The ink reaches from radius 136 to 154, so it overlaps the collar, which ends at
            // 139, and leaves no gap between them.
            c.DrawCircle(156, 156, CollarRadius + 5, Line(Ink, 18));
            c.DrawCircle(156, 156, CollarRadius + 5, Line(Cream, 9));
        });
        // The name of the enum value becomes part of the sprite's name. The pivot in the middle of
        // the left edge is the center of the full ring.
        foreach (var pattern in Enum.GetValues<ZonePattern>())
            atlas.Add($"zone_collar_{pattern}", PaintCollar(pattern), pivot: new(0, 0.5f));
    }

    private static void AddHealth(AtlasWriter atlas, string name, string outline)
    {
        // Both drawings use this path, and it is disposed on return, so they must be finished by
        // then.
        using var path = SKPath.ParseSvgPathData(outline);
        atlas.Add(name, 124, 132, c =>
        {
            c.Translate(6, 6);
            c.DrawPath(path, Line(Ink, 12));
            c.DrawPath(path, Fill(Cream));
            c.DrawPath(path, Line(Cream, 3));
        });
        atlas.Add($"{name}_face", 124, 132, c =>
        {
            c.Translate(6, 6);
            // Shrinks about the middle of the outline, so that the face leaves an even border when
            // laid on the plate of equal size.
            c.Scale(0.9f, 0.9f, 56, 60);
            c.DrawPath(path, Fill(0xFFFFFF));
            c.DrawPath(path, Shade(8, 114, 0, 0.3f));
        });
    }

    private static void AddAttackTypes(AtlasWriter atlas)
    {
        atlas.Add("attack_melee", 80, 80, c =>
        {
            c.DrawCircle(40, 40, 35, Fill(Cream));
            c.DrawCircle(40, 40, 35, Line(Ink, 3));
            c.DrawCircle(40, 40, 30, Fill(Ink));
            Icons.Draw(c, "crossed-swords", new(40, 40), 46, Line(Cream, 18));
            Icons.Draw(c, "crossed-swords", new(40, 40), 46, Cream);
        });
        atlas.Add("attack_range", 80, 80, c =>
        {
            using var diamond = SKPath.ParseSvgPathData("M40 3 L77 40 L40 77 L3 40 Z");
            c.DrawPath(diamond, Fill(0xF7D23E));
            c.DrawPath(diamond, Line(Ink, 5));
            Icons.Draw(c, "bow-arrow", new(40, 40), 40, Line(Ink, 26));
            Icons.Draw(c, "bow-arrow", new(40, 40), 40, Ink);
        });
    }

    /// <summary>The right half of a ring with a zone's pattern, to be tinted: it widens a disc that a piece covers.</summary>
    private static SKBitmap PaintCollar(ZonePattern pattern)
    {
        const float cell = 20;
        var picture = NewPicture(CollarRadius, 2 * CollarRadius);
        picture.Paint((x, y, _) =>
        {
            // Measured from the middle of the left edge.
            var place = new Vector2(x + 0.5f, y + 0.5f - CollarRadius);
            var toEdge = CollarRadius - 1 - place.Length();
            var covered = Math.Clamp(toEdge, 0, 1) * Math.Clamp(place.Length() - CollarInside, 0, 1);
            var light = 1 - 0.4f * ZonePatterns.InkAt(pattern, place / cell, cell, 0.13f);
            // The outermost 3 pixels stay nearly black at 0.08, whatever the pattern. Multiplying
            // all four channels by the coverage smooths both edges.
            return new Vector4(new Vector3(float.Lerp(0.08f, light, Math.Clamp(toEdge - CollarEdge, 0, 1))), 1) * covered;
        });
        return picture;
    }
}
