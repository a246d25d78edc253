/*
 * Paints the pictures of a fight in code and packs them into one atlas. Build creates the
 * AtlasWriter, passes it to four methods that add named pictures, each with a callback that paints
 * it, and saves it when all are in. Shapes are polygons and paths in the units of their own
 * picture. Some pictures also pass borders as left, top, right and bottom; when a shape changes,
 * its uneven ends should stay within them.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>
/// The parts of the fight on the screen: banners, the plates of the phases, shields and marks. The game tints what is white.
/// </summary>
public static class FightPictures
{
    private const float BannerWidth = 420, BannerHeight = 666, Notch = 42;
    private const float ShieldSize = 210;

    /// <summary>
    /// Runs from y = 0 to y = 210, the full ShieldSize, so that it parts the whole picture. A new
    /// ShieldSize needs new points here.
    /// </summary>
    private static readonly SKPoint[] Crack =
        [new(112, 0), new(108, 30), new(92, 62), new(118, 88), new(94, 120), new(114, 146), new(101, 176), new(105, 210)];

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter(pixelsPerUnit: 200);
        Banner(atlas);
        Strip(atlas);
        Shields(atlas);
        Marks(atlas);
        atlas.Save(output, "Fight");
    }

    private static SKPath Polygon(params SKPoint[] points)
    {
        var path = new SKPath();
        path.AddPoly(points);
        return path;
    }

    /// <summary>
    /// The banner's outline, drawn in by the inset. With inset 10 the sides lie at 10 and 410, the
    /// lower corners at 652 and the top of the notch at 613; with inset 0 these are 0, 420, 666 and
    /// 624.
    /// </summary>
    private static SKPath SwallowTail(float inset) => Polygon(new(inset, inset), new(BannerWidth - inset, inset),
        new(BannerWidth - inset, BannerHeight - 1.4f * inset), new(BannerWidth / 2, BannerHeight - Notch - 1.1f * inset),
        new(inset, BannerHeight - 1.4f * inset));

    // The cloth is painted in its colors: with its light line it would take two large layers. Its plain middle is cheap to draw.
    private static void Banner(AtlasWriter atlas)
    {
        Cloth("banner-attack", 0xB72A31);
        Cloth("banner-defence", 0x366189);
        // Each knob takes up 31 units at its end of the picture, so the borders of 36 hold it
        // whole and only plain wood lies between them.
        atlas.Add("rod", 120, 32, c =>
        {
            var wood = new SKRect(16, 8, 104, 24);
            c.DrawRect(wood, Fill(0x8A5228));
            c.DrawRect(wood, Shade(wood.Top, wood.Bottom, 0.2f, 0.4f));
            c.DrawRect(wood, Line(Ink, 2.4f));
            foreach (var x in (float[])[16, 104])
            {
                c.DrawCircle(x, 16, 15, Fill(Ink));
                c.DrawCircle(x, 16, 12.5f, Fill(Paper));
                c.DrawCircle(x, 16, 10.5f, Fill(Rust));
                c.DrawCircle(x, 16, 5.5f, Line(Ink, 1.4f, 0.6f));
            }
        }, new(36, 0, 36, 0));

        void Cloth(string name, uint color) => atlas.Add(name, BannerWidth, BannerHeight, c =>
        {
            c.DrawPath(SwallowTail(2.5f), Fill(color));
            for (var i = 0; i < 240; i++)
            {
                // For a Chance from 0 to 1 this is 6 to 35 units, so the streaks stay within the
                // side borders of 38. Even numbers go to the left side, odd ones to the right.
                var fromEdge = 6 + 29 * Chance(i, 1);
                float x = i % 2 == 0 ? fromEdge : BannerWidth - fromEdge, y = 10 + 560 * Chance(i, 2), length = 15 + 50 * Chance(i, 3);
                c.DrawPath(Polygon(new(x, y), new(x + 0.9f, y + length / 2), new(x, y + length), new(x - 0.9f, y + length / 2)),
                    Fill(Ink, 0.22f));
            }

            c.DrawPath(SwallowTail(10), Line(Cream, 1.8f, 0.5f));
            c.DrawPath(SwallowTail(2.5f), Line(Ink, 4.5f));
        }, new(38, 14, 38, 60));
    }

    private static void Strip(AtlasWriter atlas)
    {
        // The notch reaches 15.5 units in from the left and the point begins 15 from the right,
        // both within the side borders of 20.
        var chevron = Polygon(new(2, 1.5f), new(85, 1.5f), new(98.5f, 22), new(85, 42.5f), new(2, 42.5f), new(15.5f, 22));
        atlas.Add("phase", 100, 44, c => c.DrawPath(chevron, Fill(0xFFFFFF)), new(20, 0, 20, 0));
        atlas.Add("phase-frame", 100, 44, c => c.DrawPath(chevron, Line(0xFFFFFF, 2)), new(20, 0, 20, 0));
        atlas.Add("phase-glow", 132, 76, c =>
        {
            // The picture is 32 units larger than the plate in both directions; the shift centres
            // the chevron and leaves the blur room on all sides.
            c.Translate(16, 16);
            c.DrawPath(chevron, Line(0xFFFFFF, 10).Blurred(5));
        }, new(44, 0, 44, 0));
    }

    private static void Shields(AtlasWriter atlas)
    {
        var outline = new SKPath();
        outline.MoveTo(32, 32);
        outline.QuadTo(105, 2, 178, 32);
        outline.LineTo(178, 108);
        outline.QuadTo(174, 162, 105, 198);
        outline.QuadTo(36, 162, 32, 108);
        outline.Close();

        atlas.Add("shield", ShieldSize, ShieldSize, Shield);
        atlas.Add("shield-left", ShieldSize, ShieldSize, c => Half(c, 0));
        atlas.Add("shield-right", ShieldSize, ShieldSize, c => Half(c, ShieldSize));

        void Shield(SKCanvas c)
        {
            // The fill comes after these wide lines, so only their outer halves show: 5.5 units of
            // cream, then 4 of ink.
            c.DrawPath(outline, Line(Ink, 19));
            c.DrawPath(outline, Line(Cream, 11));
            c.DrawPath(outline, Fill(0x7AA5CB));
            c.DrawPath(outline, Shade(20, 198, 0.1f, 0.4f));
            c.Save();
            c.ClipPath(outline, SKClipOperation.Intersect, true);
            c.DrawRect(105, 0, 105, ShieldSize, Fill(Ink, 0.14f));
            for (var i = 0; i < 40; i++)
            {
                float y = 70 + 125 * Chance(i, 4), length = 14 + 40 * Chance(i, 5);
                // A wedge from the right side towards the middle, longer the lower it lies, since
                // the shield narrows. At y = 190 with length 34 its point is at x = 106; without
                // the last term it would end at 136, outside the outline, and be clipped away.
                c.DrawPath(Polygon(new(180, y - 1.3f), new(170 - length - (y - 70) * 0.25f, y), new(180, y + 1.3f)), Fill(Ink, 0.3f));
            }

            c.Restore();
            c.DrawPath(outline, Line(Ink, 2));
        }

        // Paints the whole shield through a clip between the crack and one side: edge 0 keeps the
        // left part, edge ShieldSize the right. Both use the same crack, so the halves fit
        // together. The clip still holds for the line below and leaves each half 2.5 of its 5
        // units.
        void Half(SKCanvas c, float edge)
        {
            c.ClipPath(Polygon([new(edge, 0), .. Crack, new(edge, ShieldSize)]), SKClipOperation.Intersect, true);
            Shield(c);
            var crack = new SKPath();
            crack.AddPoly(Crack, false);
            var paint = Line(Ink, 5);
            // Paints only where the shield already is. The crack starts above the shield and ends
            // below it, and would otherwise leave ink on the empty ground there.
            paint.BlendMode = SKBlendMode.SrcATop;
            c.DrawPath(crack, paint);
        }
    }

    private static void Marks(AtlasWriter atlas)
    {
        // Two strokes of a broad brush.
        atlas.Add("cross", 200, 200, c =>
        {
            SKPath[] strokes =
            [
                Polygon(new(14, 40), new(26, 30), new(38, 12), new(112, 80), new(190, 166), new(176, 172), new(168, 190), new(88, 116)),
                Polygon(new(166, 12), new(174, 28), new(190, 38), new(118, 116), new(36, 190), new(28, 174), new(12, 166), new(84, 84)),
            ];
            // Both outlines go before both fills; otherwise the second outline would cut across
            // the first stroke where they cross.
            foreach (var stroke in strokes)
                c.DrawPath(stroke, Line(Ink, 12));
            foreach (var stroke in strokes)
                c.DrawPath(stroke, Fill(0xFFFFFF));
        });
        atlas.Add("ember", 16, 16, c => c.DrawCircle(8, 8, 3.5f, Fill(0xFFFFFF).Blurred(1.6f)));
    }
}
