/*
 * Paints the tutorial's pictures and packs them into one atlas. Build passes one AtlasWriter to
 * Speech and Pointers, then saves it. The speech plate and its tail are separate pictures that
 * must fit each other: they share ink and paper, and the tail is shaped to cover a piece of the
 * plate's edge.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The atlas "Guides": the tutorial's speech plate and what it points with.</summary>
public static class GuidePictures
{
    private const uint White = 0xFFFFFF, Dark = 0x04080E, Yellow = 0xF7E623, Amber = 0xE8A013;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter(pixelsPerUnit: 200);
        Speech(atlas);
        Pointers(atlas);
        atlas.Save(output, "Guides");
    }

    private static void Speech(AtlasWriter atlas)
    {
        atlas.Add("speech", 120, 120, c =>
        {
            var edge = new SKRect(0, 0, 120, 120).Inset(ControlPictures.Margin);
            c.DrawPath(Plate(edge, 12), Fill(Dark, 0.75f).Blurred(5));
            c.DrawPath(Plate(edge, 12), Fill(Ink));
            // Leaves an ink edge of 3 units, which the tail has to cover.
            c.DrawPath(Plate(edge.Inset(3), 10.5f), Fill(Paper));
            c.DrawPath(Plate(edge.Inset(9), 7), Line(Rust, 1.4f, 0.7f));
        }, new SKRect(36, 36, 36, 36));

        // Its upper 6 units lie on the plate and open the edge.
        atlas.Add("tail", 64, 40, c =>
        {
            using var outer = SKPath.ParseSvgPathData("M26,6 Q22,26 1,39 Q42,34 62,6 Z");
            // Starts at y = 1, above the ink of the outer shape, so its paper hides the plate's
            // edge, which lies at 3 to 6 when they overlap by 6. It stops short of the rust line,
            // 9 units inside the plate.
            using var inner = SKPath.ParseSvgPathData("M29.5,1 L29.2,5 Q26,23 13,33.6 Q42,27 59,4 L60,1 Z");
            c.DrawPath(outer, Fill(Ink));
            c.DrawPath(inner, Fill(Paper));
        });
    }

    private static void Pointers(AtlasWriter atlas)
    {
        atlas.Add("arrow", 72, 72, c =>
        {
            using var arrow = SKPath.ParseSvgPathData("M24,10 L36,17 L48,10 L48,34 L62,34 L36,64 L10,34 L24,34 Z");
            // The arrow's right half, split at x = 36. It shares the arrow's outer points, so a
            // change to one path needs the same in the other.
            using var shaded = SKPath.ParseSvgPathData("M36,17 L48,10 L48,34 L62,34 L36,64 Z");
            c.DrawPath(arrow, Line(Dark, 9, 0.6f).Blurred(2.5f));
            c.DrawPath(arrow, Line(Ink, 8));
            c.DrawPath(arrow, Fill(Yellow));
            c.DrawPath(shaded, Fill(Amber));
            c.DrawPath(arrow, Line(Cream, 1.6f));
        });
        atlas.Add("feather", 36, 20, c =>
        {
            using var feather = SKPath.ParseSvgPathData("M7,6 L18,13 L29,6");
            c.DrawPath(feather, Line(Ink, 9));
            c.DrawPath(feather, Line(Yellow, 4.5f));
        });
        atlas.Add("zone", 160, 160, c =>
        {
            // The soft ring reaches to 72 before the blur, which leaves 8 units for it to fade
            // within the picture.
            c.DrawCircle(80, 80, 64, Line(White, 16, 0.85f).Blurred(5));
            c.DrawCircle(80, 80, 62, Line(White, 7));
        });
    }
}
