/*
 * Paints the shared pictures of the windows and packs them into one atlas. Build passes a single
 * AtlasWriter through five methods, which add named pictures with their painting callbacks, and
 * then saves it. Polygon, Around and Even are small helpers for points and borders. Pictures that
 * pass borders keep corners, points and diamonds inside them, so a change of shape may need a
 * change of border.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The atlas "Frames": sheets, marks and round things that many windows share. White parts are tinted by the game.</summary>
public static class FramePictures
{
    private const uint White = 0xFFFFFF, Brass = 0xC9A66B, Dark = 0x04080E;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter(pixelsPerUnit: 200);
        Sheets(atlas);
        Marks(atlas);
        Discs(atlas);
        Rays(atlas);
        Icons(atlas);
        atlas.Save(output, "Frames");
    }

    private static SKRect Even(float border) => new(border, border, border, border);

    private static SKPath Polygon(params SKPoint[] points)
    {
        var path = new SKPath();
        path.AddPoly(points);
        return path;
    }

    private static SKPoint Around(float centre, float angle, float radius) =>
        new(centre + radius * MathF.Cos(angle), centre + radius * MathF.Sin(angle));

    private static void Sheets(AtlasWriter atlas)
    {
        var edge = new SKRect(0, 0, 140, 140).Inset(ControlPictures.Margin);
        atlas.Add("sheet", 140, 140, c => Sheet(c, 0x071C28), Even(40));
        atlas.Add("paper", 140, 140, c =>
        {
            Sheet(c, Paper);
            c.DrawPath(Plate(edge.Inset(18), 4), Line(Rust, 1.4f, 0.7f));
        }, Even(44));

        // Plates laid on one another, so each shows only as a band: 2.5 units of ink, brown up to
        // 8 with a brass line on it, ink again up to 10, then the ground. The blurred plate must
        // come first to remain a shadow around them.
        void Sheet(SKCanvas c, uint ground)
        {
            c.DrawPath(Plate(edge, 12), Fill(Dark, 0.7f).Blurred(5));
            c.DrawPath(Plate(edge, 12), Fill(Ink));
            c.DrawPath(Plate(edge.Inset(2.5f), 11), Fill(0x6A4628));
            c.DrawPath(Plate(edge.Inset(3.2f), 10.5f), Line(Brass, 1.2f, 0.7f));
            c.DrawPath(Plate(edge.Inset(8), 8), Fill(Ink));
            c.DrawPath(Plate(edge.Inset(10), 7), Fill(ground));
        }
    }

    private static void Marks(AtlasWriter atlas)
    {
        atlas.Add("focus", 80, 80, c =>
        {
            using var corner = SKPath.ParseSvgPathData("M6,32 L6,16 L16,6 L32,6");
            // One corner drawn four times, with a quarter turn about the middle of the picture
            // after each. The four turns add up to a full circle.
            for (var i = 0; i < 4; i++)
            {
                c.DrawPath(corner, Line(Ink, 11));
                c.DrawPath(corner, Line(White, 6));
                c.RotateDegrees(90, 40, 40);
            }
        }, Even(39));
        atlas.Add("chosen", 64, 64, c =>
        {
            // The inset of 4 is half the ink line's width of 8, so that line just reaches the
            // picture's edge without being cut.
            using var frame = Plate(new SKRect(0, 0, 64, 64).Inset(4), 9);
            c.DrawPath(frame, Line(Ink, 8));
            c.DrawPath(frame, Line(White, 4.5f));
        }, Even(24));
        atlas.Add("rule", 120, 14, c =>
        {
            // The line starts where the diamond ends, at 14. With the diamond inside the left
            // border of 20, only the line lies between the borders.
            c.DrawRect(14, 6, 106, 2, Fill(White));
            c.DrawPath(Polygon(new(0, 7), new(7, 1), new(14, 7), new(7, 13)), Fill(White));
        }, new(20, 0, 4, 0));
        atlas.Add("tip", 32, 20, c =>
        {
            c.DrawPath(Polygon(new(16, 0), new(31, 16), new(1, 16)), Fill(Ink));
            // Lies 4.5 lower than the ink and runs to the bottom of the picture, so ink shows
            // along the two slanting sides and none closes the base.
            c.DrawPath(Polygon(new(16, 4.5f), new(31, 20), new(1, 20)), Fill(White));
        });

        // Full at the left and at the top.
        atlas.Add("fade", 128, 12, c => Fade(c, new(0, 0, 128, 12), new(126, 0)));
        atlas.Add("fade-down", 12, 128, c => Fade(c, new(0, 0, 12, 128), new(0, 126)));

        // The three colors are spread evenly, so the white is still at 0.75 halfway, at 63, and
        // falls faster after that. It is gone at 126, and Clamp keeps the last 2 units clear.
        static void Fade(SKCanvas c, SKRect area, SKPoint end) => c.DrawRect(area, new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(default, end, [ToSkia(White), ToSkia(White, 0.75f), ToSkia(White, 0)],
                SKShaderTileMode.Clamp),
        });
    }

    private static void Discs(AtlasWriter atlas)
    {
        atlas.Add("disc-large", 128, 128, c => c.DrawCircle(64, 64, 63, Fill(White)));
        // The line's outer edge is at 62.75, nearly that of the large disc at 63, so the ring fits
        // around it.
        atlas.Add("ring-large", 128, 128, c => c.DrawCircle(64, 64, 60.5f, Line(White, 4.5f)));
        atlas.Add("round", 80, 80, c =>
        {
            c.DrawCircle(41, 43, 33, Fill(Dark, 0.6f).Blurred(3));
            c.DrawCircle(40, 40, 33, Fill(Ink));
            c.DrawCircle(40, 40, 30, Fill(MenuButton));
            c.DrawCircle(40, 40, 30, Shade(10, 70, 0.16f, 0.3f));
            c.DrawCircle(40, 40, 27.5f, Line(Brass, 1.5f, 0.75f));
        });
        atlas.Add("button-round", 160, 160, c =>
        {
            c.DrawCircle(80, 80, 79, Fill(Ink));
            c.DrawCircle(80, 80, 75, Fill(White));
            c.DrawCircle(80, 80, 75, Shade(5, 155, 0, 0.24f));
            for (var i = 0; i < 46; i++)
            {
                // For a Chance from 0 to 1, y runs from 107 to 147 for even numbers and from 30 to
                // 135 for odd ones. It must stay less than 73 from the centre at 80, or the root
                // below has no real value.
                float y = i % 2 == 0 ? 107 + 40 * Chance(i, 1) : 30 + 105 * Chance(i, 1), side = Chance(i, 2) < 0.5f ? -1 : 1;
                // Starts the streak on a circle of radius 73, just inside the white disc of 75: y
                // = 108 gives a root of about 67.4, so x is near 147 or 13. Below y = 122 Chance
                // pulls the start inwards, which spreads the shade over the bottom.
                var x = 80 + side * MathF.Sqrt(73 * 73 - (y - 80) * (y - 80)) * (y > 122 ? Chance(i, 3) : 1);
                c.DrawPath(Polygon(new(x, y - 0.75f), new(x - side * (7 + 18 * Chance(i, 4)), y), new(x, y + 0.75f)), Fill(Ink, 0.38f));
            }
        });
    }

    private static void Rays(AtlasWriter atlas)
    {
        atlas.Add("sunburst", 512, 512, c =>
        {
            for (var i = 0; i < 56; i++)
            {
                // Short and long rays take turns. With Chance up to 1 the longest is 254, still
                // inside the half width of 256.
                var length = i % 2 == 0 ? 190 + 25 * Chance(i, 5) : 235 + 19 * Chance(i, 5);
                // One side is followed outwards and the other back. Without Reverse the polygon
                // would cross itself.
                c.DrawPath(Polygon([.. Edge(i, length, -1), .. Edge(i, length, 1).Reverse()]), Fill(White));
            }
        });
        atlas.Add("halo", 320, 320, c =>
        {
            const float Half = 0.042f;
            for (var i = 0; i < 44; i++)
            {
                // The rays start at 99, clear of the ink disc of 93, and end at 156 at most for a
                // Chance up to 1. They narrow to a fifth of their angle on the way.
                float angle = i * MathF.Tau / 44, length = 118 + 38 * Chance(i, 3);
                c.DrawPath(Polygon(Around(160, angle - Half, 99), Around(160, angle - Half / 5, length),
                    Around(160, angle + Half / 5, length), Around(160, angle + Half, 99)), Fill(White, 0.8f));
            }

            c.DrawCircle(160, 160, 93, Fill(Ink));
            c.DrawCircle(160, 160, 90, Fill(White));
        });

        // Gives 41 points along one side of a ray, from radius 35 to its full length; side is -1
        // or 1.
        static IEnumerable<SKPoint> Edge(int ray, float length, int side) => Enumerable.Range(0, 41).Select(step =>
        {
            float share = step / 40f, radius = 35 + (length - 35) * share;
            // An angle, divided by the radius so that the sway is at most 0.65 units at any
            // distance. It grows from nothing at the root to full strength halfway, and being the
            // same for both sides it bends the ray without changing its width.
            var wave = 0.65f / radius * MathF.Sin(radius / 7) * Math.Min(1, share * 2);
            // The half width is 0.034 radians at the root and about 0.028 halfway. At share 1 it
            // is zero, so both sides meet in a point.
            return Around(256, ray * MathF.Tau / 56 + wave + side * 0.034f * (1 - MathF.Pow(share, 2.6f)), radius);
        });
    }

    private static void Icons(AtlasWriter atlas)
    {
        Stroke("icon-close", "M16,16 L48,48 M48,16 L16,48", 9);
        // Three quarters of a circle about (32, 32), the middle of the picture, open at the upper
        // left.
        Stroke("icon-load", "M32,9 A23,23 0 1 1 9,32", 8);
        Shape("icon-next", "M6,23 H32 V9 L60,32 L32,55 V41 H6 Z");
        // The mirror image of "icon-next", each x being 64 minus the other, so both should be
        // changed together.
        Shape("icon-back", "M58,23 H32 V9 L4,32 L32,55 V41 H58 Z");
        Shape("icon-play", "M14,7 L57,32 L14,57 Z");

        void Stroke(string name, string path, float width) =>
            atlas.Add(name, 64, 64, c => c.DrawPath(SKPath.ParseSvgPathData(path), Line(White, width)));

        void Shape(string name, string path) => atlas.Add(name, 64, 64, c => c.DrawPath(SKPath.ParseSvgPathData(path), Fill(White)));
    }
}
