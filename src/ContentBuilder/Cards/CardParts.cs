/*
 * Draws the sprites that surround a card's picture and packs them into one atlas. Build creates
 * the writer, hands it to four methods that each add a group of sprites by name, and saves once
 * all are in. Every sprite is a size plus a function that draws it in its own coordinates, from
 * the top left corner. DrawBites and DrawCloth hold the drawing that needs loops or several
 * layers.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The atlas "Card Parts": what stands around the picture of a card. White parts take the color of the card's type.</summary>
public static class CardParts
{
    /// <summary>Cards are looked at closely: two pixels a unit.</summary>
    private const float PixelsPerUnit = 200;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter(PixelsPerUnit);
        AddBoard(atlas);
        AddCloth(atlas);
        AddPlates(atlas);
        AddMarks(atlas);
        atlas.Save(output, "Card Parts", 1024);
    }

    private static void AddBoard(AtlasWriter atlas)
    {
        atlas.Add("body", 64, 64, c =>
        {
            // A paper edge 5 wide, with the dark inside laid over it.
            c.DrawRoundRect(0, 0, 64, 64, 17, 17, Fill(Paper));
            c.DrawRoundRect(5, 5, 54, 54, 13, 13, Fill(Night));
        }, new(24, 24, 24, 24));
        // Lies over the picture, so that its corners are round.
        atlas.Add("rim", 64, 64, c =>
        {
            // With the even-odd rule the inner rectangle cuts a hole into the outer one. Clipped
            // to this ring, the two fills below match those of the body but leave the middle, from
            // 11 to 53, open for the picture.
            using var ring = new SKPath { FillType = SKPathFillType.EvenOdd };
            ring.AddRoundRect(new(new SKRect(0, 0, 64, 64), 17));
            ring.AddRoundRect(new(new SKRect(11, 11, 53, 53), 9));
            c.ClipPath(ring, SKClipOperation.Intersect, true);
            c.DrawRoundRect(0, 0, 64, 64, 17, 17, Fill(Paper));
            c.DrawRoundRect(5, 5, 54, 54, 13, 13, Fill(Night));
        }, new(24, 24, 24, 24));
        // Where a card is still to be put.
        atlas.Add("place", 355, 513, c =>
        {
            using var line = Line(0xFFFFFF, 5);
            using var dashes = SKPathEffect.CreateDash([25, 17.4f], 12);
            line.PathEffect = dashes;
            // The line is 5 wide and centered on its path, so an inset of 4 keeps its outer edge
            // 1.5 inside the sprite.
            c.DrawRoundRect(4, 4, 347, 505, 17, 17, line);
        });
        atlas.Add("bites", 333, 14, c => DrawBites(c, 14, 0xFFFFFF, 4));
        // The inset of 16 leaves room for the blur, which would otherwise be cut off at the
        // sprite's edge.
        atlas.Add("shadow", 96, 96, c => c.DrawRoundRect(16, 16, 64, 64, 17, 17, Fill(Ink, 0.6f).Blurred(7)), new(40, 40, 40, 40));
        // Changes only from top to bottom, from clear to 0.6 of Night, so a narrow strip is
        // enough.
        atlas.Add("shade", 8, 54, c =>
        {
            using var paint =
                new SKPaint
                {
                    Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 54), [ToSkia(Night, 0), ToSkia(Night, 0.6f)],
                SKShaderTileMode.Clamp)
                };
            c.DrawRect(0, 0, 8, 54, paint);
        });
    }

    /// <summary>What a chisel leaves along an edge.</summary>
    private static void DrawBites(SKCanvas c, float height, uint color, int series)
    {
        const float step = 13;
        using var path = new SKPath();
        for (var i = 0; i < 26; i++)
        {
            // Width and height take different series, so a wide bite need not be a tall one. At a
            // Chance of 0.5 and a height of 14 the bite is 11.6 wide and 10.2 tall, which leaves a
            // gap of 1.4 before the next.
            float x = i * step, width = step * (0.74f + 0.3f * Chance(i, series)), top = height * (0.45f + 0.55f * Chance(i, series + 1));
            path.MoveTo(x, height);
            path.QuadTo(x + width * 0.2f, height - top * 0.7f, x + width * 0.55f, height - top);
            path.QuadTo(x + width * 0.85f, height - top * 0.6f, x + width, height);
            path.Close();
        }

        c.DrawPath(path, Fill(color));
    }

    private static void AddCloth(AtlasWriter atlas)
    {
        // Value and type hang at the corner that stays visible in a fan.
        atlas.Add("pennant", 68, 124, c =>
        {
            // The lower edge rises to 105 in the middle, a notch between two tails. The rectangle
            // passed on must match the bounds of the path, since the hatching and the trim are
            // placed by it.
            using var path = SKPath.ParseSvgPathData("M4,2 H64 V118 L34,105 L4,118 Z");
            DrawCloth(c, path, new(4, 2, 64, 118), 7, upright: true);
        }, new(10, 10, 10, 30));
        atlas.Add("strip", 80, 45, c =>
        {
            using var path = SKPath.ParseSvgPathData("M0,4 H76 L65,22.5 L76,41 H0 Z");
            DrawCloth(c, path, new(0, 4, 76, 41), 3, upright: false);
        }, new(24, 10, 26, 10));
        atlas.Add("ribbon", 58, 124, c =>
        {
            // Unlike the pennant and the strip, this one has a color of its own instead of white.
            using var path = SKPath.ParseSvgPathData("M4,2 H54 V118 L29,101 L4,118 Z");
            DrawCloth(c, path, new(4, 2, 54, 118), 9, upright: true, 0x891C1D);
        });
    }

    /// <summary>
    /// Layers a piece of cloth from back to front: shadow, fill, hatching, light trim, contour. For
    /// upright cloth the strokes run downwards and gather at the right; otherwise they run sideways
    /// and gather at the bottom.
    /// </summary>
    private static void DrawCloth(SKCanvas c, SKPath path, SKRect r, int series, bool upright, uint color = 0xFFFFFF)
    {
        c.Save();
        // Moves only the shadow; the Restore below puts the cloth itself back in place.
        c.Translate(1, 3);
        c.DrawPath(path, Fill(Ink, 0.5f).Blurred(2.4f));
        c.Restore();
        c.DrawPath(path, Fill(color));
        c.Save();
        // Strokes may start near an edge and run beyond it, and the trim crosses the notch; the
        // clip cuts both to the shape.
        c.ClipPath(path, SKClipOperation.Intersect, true);
        for (var i = 0; i < 34; i++)
        {
            float along = Chance(i, series), across = Chance(i, series + 5), length = Chance(i, series + 9);
            if (upright)
            {
                // Keeps the strokes in a band along the right edge. On the pennant, an across of
                // 0.5 gives 64 - 2 - 7.8 = 54.2.
                var x = r.Right - 2 - across * r.Width * 0.26f;
                c.DrawLine(x, r.Top + along * r.Height, x, r.Top + along * r.Height + 8 + 22 * length, Line(Ink, 0.9f, 0.3f));
            }
            else
            {
                var y = r.Bottom - 2 - across * r.Height * 0.26f;
                c.DrawLine(r.Left + along * r.Width, y, r.Left + along * r.Width + 12 + 20 * length, y, Line(Ink, 0.9f, 0.3f));
            }
        }

        if (upright)
        {
            c.DrawLine(r.Left + 4, r.Top, r.Left + 4, r.Bottom, Line(Cream, 1.1f, 0.6f));
            c.DrawLine(r.Right - 4, r.Top, r.Right - 4, r.Bottom, Line(Cream, 1.1f, 0.6f));
        }
        else
        {
            c.DrawLine(r.Left, r.Top + 4, r.Right, r.Top + 4, Line(Cream, 1.1f, 0.6f));
            c.DrawLine(r.Left, r.Bottom - 4, r.Right, r.Bottom - 4, Line(Cream, 1.1f, 0.6f));
        }

        c.Restore();
        // Drawn after the clip is lifted, as half of the line's width lies outside the path.
        c.DrawPath(path, Line(Ink, 2.4f));
    }

    private static void AddPlates(AtlasWriter atlas)
    {
        atlas.Add("boost", 62, 42, c =>
        {
            using var outer = Plate(new(4, 3, 58, 37), 7);
            using var inner = Plate(new(6.5f, 5.5f, 55.5f, 34.5f), 5.5f);
            c.DrawPath(outer, Fill(Ink, 0.5f).Blurred(2));
            c.DrawPath(outer, Fill(Ink));
            c.DrawPath(inner, Fill(Paper));
            c.Translate(9, 9);
            // Brings 512 units of the outline down to 22. The canvas is not restored in this
            // function, so the feather must stay the last thing drawn in it.
            c.Scale(22 / 512f);
            using var feather = Icons.Outline("feather");
            c.DrawPath(feather, Fill(0xA8442A));
        });
        atlas.Add("plate", 40, 26, c =>
        {
            using var path = Plate(new(1, 1, 39, 25), 5);
            c.DrawPath(path, Fill(0xFFFFFF));
        }, new(8, 8, 8, 8));
        atlas.Add("disc", 44, 44, c =>
        {
            c.DrawCircle(22, 22, 21, Fill(Ink));
            c.DrawCircle(22, 22, 18.5f, Fill(Paper));
        });
    }

    private static void AddMarks(AtlasWriter atlas)
    {
        // Digits without a contour, for values that are shown in black.
        for (var digit = 0; digit < 10; digit++)
        {
            // A copy for each pass, since the drawing function captures it. The loop variable is
            // shared by all passes and would read 10 if a function ran after the loop.
            var text = $"{digit}";
            atlas.Add($"digit_{digit}", 41, 50, c =>
            {
                using var font = Lettering.Digits(47);
                font.MeasureText(text, out var box);
                // Centers the measured box of the ink on the middle of the 41 by 50 sprite, so a
                // narrow 1 sits as centrally as an 8.
                c.DrawText(text, 20.5f - box.MidX, 25 - box.MidY, font, Fill(0xFFFFFF));
            });
        }

        // Frames around a card that can be chosen.
        atlas.Add("frame", 96, 96, c =>
        {
            // The soft halo goes first, so that the sharp line lies on top of it.
            c.DrawRoundRect(12, 12, 72, 72, 20, 20, Line(0xFFFFFF, 9, 0.55f).Blurred(4));
            c.DrawRoundRect(12, 12, 72, 72, 20, 20, Line(0xFFFFFF, 5));
        }, new(40, 40, 40, 40));
        atlas.Add("veil", 64, 64, c => c.DrawRoundRect(0, 0, 64, 64, 17, 17, Fill(0xFFFFFF)), new(24, 24, 24, 24));
        atlas.Add("glow", 64, 64, c => c.DrawCircle(32, 32, 18, Fill(0xFFFFFF, 0.9f).Blurred(7)));
        atlas.Add("ray", 96, 96, c =>
        {
            for (var i = 0; i < 8; i++)
            {
                c.Save();
                c.Translate(48, 48);
                // Rays stand 45 degrees apart, each turned a little further by chance so that the
                // star looks uneven. Save and Restore keep the turns from adding up.
                c.RotateDegrees(i * 45 + 12 * Chance(i, 2));
                // Reaches from 20 to 46 from the middle, just inside the sprite's half width of
                // 48.
                using var ray = SKPath.ParseSvgPathData("M-3,-20 L0,-46 L3,-20 Z");
                c.DrawPath(ray, Fill(0xFFFFFF));
                c.Restore();
            }
        });
        atlas.Add("tab", 34, 30, c =>
        {
            using var path = SKPath.ParseSvgPathData("M1,1 H22 L33,15 L22,29 H1 Z");
            c.DrawPath(path, Fill(0xFFFFFF));
        });
        atlas.Add("tab-stroke", 34, 30, c =>
        {
            // Lies about 1 inside the outline of "tab", so that the line, 2 wide, ends roughly
            // where the filled tab does.
            using var path = SKPath.ParseSvgPathData("M2,2 H21.5 L31.5,15 L21.5,28 H2 Z");
            c.DrawPath(path, Line(0xFFFFFF, 2));
        });
    }
}
