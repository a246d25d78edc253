/*
 * Draws the parts of controls in code and packs them, together with the icons, into one atlas
 * named "controls". Build hands a single AtlasWriter to each group and saves it last, so a new
 * group has to be called before Save. Each Add takes a name, a size, a drawing function and, for
 * parts that stretch, the widths of their borders. Within a drawing, later strokes cover earlier
 * ones, so shadows come first and outlines mostly last.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>Panels, buttons and all small parts of controls: painted wood with ink edges and knife marks.</summary>
/// <remarks>White parts take the color that the game gives them. Pictures with a shadow have <see cref="Margin"/> around them.</remarks>
public static class ControlPictures
{
    /// <summary>Room for shadow or glow outside the edge of a control.</summary>
    public const float Margin = 12;

    public static void Build(ContentOutput output)
    {
        var atlas = new AtlasWriter(pixelsPerUnit: 200);
        Panels(atlas);
        Buttons(atlas);
        Fields(atlas);
        Rails(atlas);
        Portraits(atlas);
        Icons.AddAll(atlas);
        atlas.Save(output, "controls");
    }

    /// <summary>
    /// The rectangle carries four widths, for left, top, right and bottom, and not a place.
    /// Opposite widths must add up to less than the picture: 34 on each side of the panel leaves 52
    /// of 120 in the middle.
    /// </summary>
    private static SKRect Even(float border) => new(border, border, border, border);

    private static void Panels(AtlasWriter atlas)
    {
        atlas.Add("panel", 120, 120, c =>
        {
            var r = new SKRect(0, 0, 120, 120).Inset(Margin);
            // Drawn before the plate, which covers all of the shadow but its rim.
            Shadow(c, Plate(r, 10), 7, 0.5f);
            c.DrawPath(Plate(r, 10), Fill(Night, 0.93f));
            // A stroke lies half on each side of its path, so an inset of 1.2 with a width of 2.4
            // ends exactly at the plate's edge. Other outlines here pair inset and width in the
            // same way.
            c.DrawPath(Plate(r.Inset(1.2f), 10), Line(FrameGrey, 2.4f));
            c.DrawPath(Plate(r.Inset(6), 8), Line(FrameGrey, 1, 0.38f));
        }, Even(Margin + 22));

        // A ribbon for turns and results: the band takes a color, the tails hang behind it.
        atlas.Add("ribbon", 200, 80, c =>
        {
            var r = new SKRect(0, 0, 200, 80).Inset(Margin);
            Shadow(c, Plate(r, 0), 6, 0.5f);
            c.DrawRect(r, Fill(0xFFFFFF));
            c.Save();
            // The scratches may start near the right end and run 16 or more further, so they are
            // cut off at the band. The outline follows after Restore and covers their ends.
            c.ClipRect(r);
            c.DrawRect(r, Shade(r.Top, r.Bottom, 0, 0.3f));
            for (var i = 0; i < 24; i++)
            {
                float x = r.Left + Chance(i, 1) * r.Width, y = r.Bottom - 4 - Chance(i, 2) * 14;
                c.DrawLine(x, y, x + 16 + 24 * Chance(i, 3), y, Line(Ink, 1.2f, 0.28f));
            }
            c.Restore();
            c.DrawRect(r.Inset(1.3f), Line(Ink, 2.6f));
        }, new(40, 26, 40, 34));
        atlas.Add("ribbon-tail", 70, 70, c =>
        {
            // The point at 46, 33 cuts a notch 16 deep into the right end. The pivot is in the
            // middle of the left edge, where the tail meets the band.
            var tail = new SKPath();
            tail.AddPoly([new(4, 8), new(62, 8), new(46, 33), new(62, 58), new(4, 58)]);
            Shadow(c, tail, 5, 0.45f);
            c.DrawPath(tail, Fill(0x9E9E9E));
            c.DrawPath(tail, Line(Ink, 2.6f));
        }, pivot: new(0, 0.5f));
    }

    private static void Buttons(AtlasWriter atlas)
    {
        Button("button-main", Olive, Cream);
        Button("button-menu", MenuButton, 0xC9A66B);
        Button("button-quiet", QuietButton, Cream);
        Button("button-danger", 0xA83A2E, Cream);

        // The painted face alone, for the light and the dark that states lay over a button.
        atlas.Add("button-face", 60, 48, c => c.DrawPath(Plate(new(0, 0, 60, 48), 10), Fill(0xFFFFFF)), Even(16));

        // Light around the one button that matters, and around what the gamepad has chosen.
        atlas.Add("glow", 100, 80, c =>
        {
            var r = new SKRect(0, 0, 100, 80).Inset(Margin + 4);
            // The negative inset grows the plate by 2. Half of the stroke, 4.5, lies outside it,
            // which leaves 9.5 up to the picture's edge for the blur to fade in.
            c.DrawPath(Plate(r.Inset(-2), 11), Line(0xFFFFFF, 9, 0.8f).Blurred(5.5f));
        }, Even(Margin + 20));

        // Builds a button from the shadow up: an ink plate, then a face 3 smaller on each side, so
        // that ink remains as a rim. The borders leave 168 by 26 of the 260 by 88 to stretch.
        void Button(string name, uint color, uint line) => atlas.Add(name, 260, 88, c =>
        {
            var r = new SKRect(0, 0, 260, 88).Inset(Margin);
            Shadow(c, Plate(r, 12), 6, 0.55f);
            c.DrawPath(Plate(r, 12), Fill(Ink));
            var face = Plate(r.Inset(3), 10);
            c.DrawPath(face, Fill(color));
            c.Save();
            // Keeps the shading and the gouges on the face, so they do not run over the rim.
            c.ClipPath(face, SKClipOperation.Intersect, true);
            c.DrawRect(r, Shade(r.Top, r.Bottom, 0.14f, 0.22f));
            // Gouge marks at both ends and along the lower edge.
            for (var i = 0; i < 22; i++)
            {
                // The last factor makes marks longest at half height: 1.2 there and 0.7 at the top
                // and bottom. On the right they are a tenth shorter, so the ends are no exact
                // mirror.
                float share = Chance(i, 2), y = r.Top + 6 + (r.Height - 12) * share,
                    length = (8 + 20 * Chance(i, 1)) * (1.2f - MathF.Abs(share - 0.5f));
                var mark = Line(Ink, 1.3f, 0.32f);
                c.DrawLine(r.Left + 3, y, r.Left + 3 + length, y, mark);
                c.DrawLine(r.Right - 3, y, r.Right - 3 - length * 0.9f, y, mark);
            }
            for (var i = 0; i < 24; i++)
            {
                // Squaring crowds the lines toward the lower edge. A chance of 0.5 lifts a line by
                // 0.25 * 14 = 3.5, and the same chance makes it 14 + 15 = 29 long.
                float x = r.Left + Chance(i, 11) * r.Width, y = r.Bottom - 6 - MathF.Pow(Chance(i, 12), 2) * 14;
                c.DrawLine(x, y, x + 14 + 30 * Chance(i, 12), y, Line(Ink, 1.3f, 0.32f));
            }
            c.Restore();
            c.DrawPath(Plate(r.Inset(6), 8), Line(line, 1.4f, 0.55f));
        }, new(Margin + 34, Margin + 16, Margin + 34, Margin + 22));
    }

    private static void Fields(AtlasWriter atlas)
    {
        // A hollow cut into the panel: dark, with the shadow of its upper edge.
        atlas.Add("field", 64, 48, c =>
        {
            // No Margin here, because the shadow falls inward and nothing reaches beyond the edge.
            var r = new SKRect(0, 0, 64, 48);
            c.DrawPath(Plate(r, 7), Fill(0x000B12));
            c.Save();
            // Without the clip, the blurred strip would spill over the cut corners.
            c.ClipPath(Plate(r, 7), SKClipOperation.Intersect, true);
            c.DrawRect(0, 0, 64, 7, Fill(0, 0.6f).Blurred(2.5f));
            c.Restore();
        }, Even(14));
        atlas.Add("frame", 64, 48, c => c.DrawPath(Plate(new SKRect(0, 0, 64, 48).Inset(1), 6.5f), Line(0xFFFFFF, 2)), Even(14));
        atlas.Add("plate", 64, 48, c => c.DrawPath(Plate(new SKRect(0, 0, 64, 48), 6), Fill(0xFFFFFF)), Even(14));

        // A box to tick: small, so its corners are hardly cut.
        atlas.Add("box", 30, 30, c =>
        {
            c.DrawPath(Plate(new SKRect(0, 0, 30, 30), 4), Fill(0x000B12));
            c.DrawPath(Plate(new SKRect(0, 0, 30, 30).Inset(1), 3.5f), Line(0xB9AF98, 2));
        });
        // The outer edge is at 15.5 + 1 = 16.5, the radius of "disc", so one fits over the other.
        atlas.Add("ring", 34, 34, c => c.DrawCircle(17, 17, 15.5f, Line(0xFFFFFF, 2)));
        atlas.Add("disc", 34, 34, c => c.DrawCircle(17, 17, 16.5f, Fill(0xFFFFFF)));
        atlas.Add("arrow", 24, 24, c =>
        {
            var arrow = new SKPath();
            // Y grows downward, so the tip at 12, 19 points down.
            arrow.AddPoly([new(3, 7), new(12, 10), new(21, 7), new(12, 19)]);
            c.DrawPath(arrow, Fill(0xFFFFFF));
        });
    }

    private static void Rails(AtlasWriter atlas)
    {
        atlas.Add("rail", 60, 14, c =>
        {
            c.DrawPath(Plate(new(0, 0, 60, 14), 3.5f), Fill(Ink));
            c.DrawPath(Plate(new SKRect(0, 0, 60, 14).Inset(0.8f), 3), Line(FrameGrey, 1.5f));
        }, new(6, 6, 6, 6));
        // Paint in the rail, with the cuts of the tool.
        atlas.Add("rail-fill", 120, 8, c =>
        {
            c.DrawRect(0, 0, 120, 8, Fill(0xFFFFFF));
            c.DrawRect(0, 0, 120, 8, Shade(0, 8, 0, 0.28f));
            // Twenty cuts, 6 apart, fill the 120 exactly, so the pattern goes on without a jump
            // where two pieces meet. Each leans 2 to the left on its way down.
            for (var i = 0; i < 20; i++)
                c.DrawLine(i * 6 + 3, 0, i * 6 + 1, 8, Line(Ink, 1, 0.2f));
        });
        // A turned knob.
        atlas.Add("knob", 44, 44, c =>
        {
            c.DrawCircle(23, 25, 17, Fill(0x02050A, 0.55f).Blurred(2.5f));
            // Discs go from large to small, each leaving a ring of the one before: ink from 17.5
            // to 15.2, then cream down to 12.8. In another order the large ones would hide the
            // small.
            c.DrawCircle(22, 22, 17.5f, Fill(Ink));
            c.DrawCircle(22, 22, 15.2f, Fill(Cream));
            c.DrawCircle(22, 22, 12.8f, Fill(Ink));
            c.DrawCircle(22, 22, 11.4f, Fill(Rust));
            c.DrawCircle(22, 22, 11.4f, Shade(10, 34, 0.3f, 0.35f));
            c.DrawCircle(22, 22, 6, Line(Ink, 1.2f, 0.5f));
            // Angles run clockwise from the right, so 190 to 280 is a glint at the upper left.
            c.DrawArc(new(17, 17, 27, 27), 190, 90, false, Line(Cream, 1.4f, 0.6f));
        });
        atlas.Add("bar-handle", 14, 32, c =>
        {
            c.DrawPath(Plate(new(0, 0, 14, 32), 3.5f), Fill(Ink));
            c.DrawPath(Plate(new SKRect(0, 0, 14, 32).Inset(2), 2.5f), Fill(0xFFFFFF));
        }, new(6, 8, 6, 8));
    }

    private static void Portraits(AtlasWriter atlas)
    {
        // A round picture lies in "medal"; its notched ring takes the color of the hero.
        atlas.Add("medal", 160, 160, c =>
        {
            c.DrawCircle(82, 86, 66, Fill(0x04080E, 0.6f).Blurred(6));
            Ring(c, 66, 63.5f, Ink);
            Ring(c, 63.5f, 60.5f, Paper);
            // Between this ring and the next the band from 59 to 53 stays free for "medal-ring",
            // which runs from 59.2 to 52.8 and so overlaps both edges a little and leaves no gap.
            Ring(c, 60.5f, 59, Ink);
            Ring(c, 53, 51, Ink);
        });
        atlas.Add("medal-ring", 160, 160, c =>
        {
            Ring(c, 59.2f, 52.8f, 0xFFFFFF);
            for (var i = 0; i < 48; i++)
            {
                // Forty-eight notches stand 7.5 degrees apart, and their ends stay inside the
                // ring.
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 48);
                c.DrawLine(80 + 54.5f * sine, 80 + 54.5f * cosine, 80 + 58.5f * sine, 80 + 58.5f * cosine, Line(Ink, 1.4f, 0.55f));
            }
        });

        // One path serves both pictures, which have the same size, so the colored face fits into
        // its rim.
        var shield = new SKPath();
        shield.MoveTo(10, 12);
        shield.QuadTo(28, 5, 46, 12);
        shield.LineTo(46, 32);
        shield.QuadTo(45, 45, 28, 54);
        shield.QuadTo(11, 45, 10, 32);
        shield.Close();
        atlas.Add("shield", 56, 62, c =>
        {
            Shadow(c, shield, 3.5f, 0.65f);
            // Both strokes are centered on the outline and the fill hides their inner halves. What
            // is left outside is 2 of cream and then 2 of ink.
            c.DrawPath(shield, Line(Ink, 8));
            c.DrawPath(shield, Line(Cream, 4));
            c.DrawPath(shield, Fill(Ink));
        });
        atlas.Add("shield-face", 56, 62, c =>
        {
            c.DrawPath(shield, Fill(0xFFFFFF));
            c.DrawPath(shield, Shade(8, 54, 0, 0.4f));
        });

        // Draws the ring as one stroke along its middle: 66 and 63.5 give a radius of 64.75 and a
        // width of 2.5. The center is fixed at 80, so it suits only pictures of 160.
        static void Ring(SKCanvas c, float outer, float inner, uint color) =>
            c.DrawCircle(80, 80, (outer + inner) / 2, Line(color, outer - inner));
    }

    /// <summary>
    /// Call this before drawing the part itself. The shadow moves down by half the blur, so 7 gives
    /// 3.5, and Restore takes the shift back so that the part stays in its place.
    /// </summary>
    private static void Shadow(SKCanvas c, SKPath path, float blur, float alpha)
    {
        c.Save();
        c.Translate(1.5f, blur * 0.5f);
        c.DrawPath(path, Fill(0x02050A, alpha).Blurred(blur * 0.5f));
        c.Restore();
    }
}
