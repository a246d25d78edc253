using static ContentBuilder.Paints;
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>The disc of a space: ink ring, cream ring, and the colors and patterns of its zones.</summary>
public static class DiscPainter
{
    /// <summary>Width of the whole picture on the map, its shadow included.</summary>
    public const float Width = 2.95f;

    /// <summary>Where two zones meet.</summary>
    private const float SplitAngle = -38;

    /// <param name="size">In pixels.</param>
    /// <param name="series">So that the cuts of the rim differ from disc to disc.</param>
    public static SKBitmap Paint(IReadOnlyList<ZoneRecord> zones, int size, int series)
    {
        var radius = size / 2f;
        var face = radius * 0.9f * 0.825f;
        var picture = NewPicture(size, size);
        using var canvas = new SKCanvas(picture);
        canvas.Translate(radius, radius);
        DrawRings(canvas, radius);

        using var enamel = PaintFace(zones, size, face);
        canvas.DrawBitmap(enamel, -radius, -radius);
        DrawRimCuts(canvas, face, size, series);
        DrawLight(canvas, radius, face, size);
        return picture;
    }

    /// <summary>
    /// Only the face of the disc, or the half that belongs to the second of two zones, without rings: for zones that change.
    /// </summary>
    public static SKBitmap PaintOverlay(ZoneRecord zone, int size, bool half)
    {
        var face = size / 2f * 0.9f * 0.825f;
        var picture = PaintFace([zone], size, face);
        using var canvas = new SKCanvas(picture);
        canvas.Translate(size / 2f, size / 2f);
        DrawLight(canvas, size / 2f, face, size);
        if (!half)
            return picture;
        canvas.RotateDegrees(SplitAngle);
        using var clear = new SKPaint { BlendMode = SKBlendMode.Clear };
        canvas.DrawRect(-size, -size, size, 2 * size, clear);
        canvas.DrawLine(0, -face, 0, face, Line(Ink, size * 0.014f));
        return picture;
    }

    private static void DrawRings(SKCanvas canvas, float radius)
    {
        var outer = radius * 0.9f;
        canvas.DrawCircle(radius * 0.03f, radius * 0.04f, outer * 0.98f, Fill(Ink, 0.55f).Blurred(radius * 0.045f));
        canvas.DrawCircle(0, 0, outer, Fill(Ink));
        canvas.DrawCircle(0, 0, outer * 0.955f, Fill(Cream));
        canvas.DrawCircle(0, 0, outer * 0.855f, Fill(Ink));
    }

    private static SKBitmap PaintFace(IReadOnlyList<ZoneRecord> zones, int size, float face)
    {
        var tints = zones.Select(zone => Rgb(Convert.ToUInt32(zone.Color, 16))).ToArray();
        var (sin, cos) = MathF.SinCos(SplitAngle * MathF.PI / 180);
        var cell = size * 0.068f;
        var picture = NewPicture(size, size);
        picture.Paint((x, y, _) =>
        {
            var place = new Vector2(x + 0.5f - size / 2f, y + 0.5f - size / 2f);
            var inside = Math.Clamp(face - place.Length() + 0.5f, 0, 1);
            if (inside == 0)
                return Vector4.Zero;
            // The line between two zones, seen across.
            var across = place.X * cos + place.Y * sin;
            var zone = zones.Count > 1 && across > 0 ? 1 : 0;
            var tint = tints[zone];
            var grain = 0.94f + 0.12f * Noise.Layered(place.X * 12 / size, place.Y * 30 / size, 3, 7);
            var ink = ZonePatterns.InkAt(zones[zone].Pattern, place / cell, cell, 0.13f);
            var color = Vector3.Lerp(tint * grain, tint * 0.35f, ink * 0.62f);
            if (zones.Count > 1)
                color = Vector3.Lerp(color, Rgb(Ink), Math.Clamp(size * 0.007f - MathF.Abs(across) + 0.5f, 0, 1));
            return new Vector4(color, 1) * inside;
        });
        return picture;
    }

    /// <summary>Short cuts of a gouge point from the rim inwards.</summary>
    private static void DrawRimCuts(SKCanvas canvas, float face, int size, int series)
    {
        for (var i = 0; i < 72; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 5);
            using var cut = new SKPath();
            cut.AddPoly(
                [new(-size * 0.0068f, -face), new(0, -face * (0.87f - 0.07f * Noise.Cell(i, series, 6))), new(size * 0.0068f, -face)]);
            canvas.DrawPath(cut, Fill(Ink, 0.62f));
            canvas.Restore();
        }
    }

    private static void DrawLight(SKCanvas canvas, float radius, float face, int size)
    {
        using var light = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(
                new(-face * 0.35f, -face * 0.45f), face * 1.7f, [ToSkia(0xFFFFFF, 0.30f), ToSkia(0xFFFFFF, 0), ToSkia(Ink, 0.34f)],
                [0, 0.45f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawCircle(0, 0, face, light);
        var rim = radius * 0.9f * 0.975f;
        canvas.DrawArc(new SKRect(-rim, -rim, rim, rim), 195, 70, useCenter: false, Line(0xFFFFFF, size * 0.008f, 0.55f));
    }
}
