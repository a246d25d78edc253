namespace ContentBuilder;

/// <summary>Cuts a figure as a hand-colored wood engraving: flat paint, and lines that swell with the shade and follow the form.</summary>
public static class Engraver
{
    /// <summary>Lines over the height of a picture, however near the figure is.</summary>
    private const float Lines = 68;

    /// <summary>The tone from which on there are no lines of ink.</summary>
    private const float Lit = 0.64f;

    private static readonly Vector3 Ink = Pixels.Rgb(Paints.Ink), Cream = Pixels.Rgb(0xFFF3D6), Shade = new(0.74f, 0.70f, 0.80f);

    /// <returns>A picture that is transparent around the figure and its cream halo.</returns>
    public static SKBitmap Engrave(Figure figure, View view, int width, int height)
    {
        var scan = new FigureScan(figure, view, width, height);
        var paints = figure.Paints.Select(paint => Vector3.Lerp(Pixels.Rgb(paint), Pixels.Rgb(view.Tint), view.Tinted)).ToArray();
        var outline = Math.Max(2, height / 270);
        var halo = outline * 2 + 1;
        var outside = DistanceField.To(Array.ConvertAll(scan.Paints, paint => paint != FigureScan.Nothing), width, height, halo + 2);
        var frequency = Lines / view.Units;
        var picture = Pixels.NewPicture(width, height);
        picture.Paint((x, y, _) =>
        {
            var pixel = y * width + x;
            if (scan.Paints[pixel] == FigureScan.Nothing)
                return outside[pixel] <= outline ? new(Ink, 1) : outside[pixel] <= halo ? new(Cream, 1) : default;
            return new(IsContour(scan, x, y, outline, view.Units) ? Ink : Cut(scan, pixel, paints, frequency, view.SkinShade), 1);
        });
        return picture;
    }

    private static Vector3 Cut(FigureScan scan, int pixel, Vector3[] paints, float frequency, float skinShade)
    {
        var paint = scan.Paints[pixel];
        if (paint == Coat.Ink)
            return Ink;
        var tone = paint == Coat.Glow ? 0.75f + 0.25f * scan.Tones[pixel] : scan.Tones[pixel];
        if (paint is Coat.Skin or Coat.Blush or Coat.Lips && tone < Lit)
            tone = float.Lerp(Lit, tone, skinShade);
        var p = scan.Points[pixel] - scan.Middle;
        var normal = scan.Normals[pixel];
        var wobble = 0.25f * (Noise.Smooth(p.X * 9 + 3, p.Y * 9 + p.Z * 5, 3) - 0.5f);
        // Every paint has a slant of its own, so that hair, cloth and steel part from each other.
        var (sin, cos) = MathF.SinCos(0.29f + 0.38f * (paint * 7 % 5 - 2));
        float along = Vector3.Dot(p, scan.Right), up = Vector3.Dot(p, scan.Up);
        var line = (along * sin + up * cos) * frequency + wobble
            + (Vector3.Dot(normal, scan.Right) * cos - Vector3.Dot(normal, scan.Up) * sin) * 1.2f;

        var color = tone < 0.42f ? paints[paint] * Shade : paints[paint];
        if (tone > 0.80f && StageSpot.IsCut(line + 0.5f, Math.Clamp((tone - 0.80f) * 2.4f, 0, 0.62f)))
            color = Vector3.Lerp(color, Cream, 0.85f);
        var dark = Math.Clamp((Lit - tone) / 0.56f, 0, 1);
        if (dark > 0.06f && StageSpot.IsCut(line, dark * 0.92f))
            return Ink;
        var second = (along * cos - up * sin) * frequency * 0.9f + wobble;
        return tone < 0.24f && StageSpot.IsCut(second, Math.Clamp((0.24f - tone) * 3.6f, 0, 0.8f)) ? Ink : color;
    }

    /// <summary>Ink where one part stands before another, and between two paints.</summary>
    private static bool IsContour(FigureScan scan, int x, int y, int reach, float units)
    {
        var pixel = y * scan.Width + x;
        var before = scan.Depths[pixel] - 0.04f * units;
        var step = Math.Max(1, reach / 2);
        for (var j = -reach; j <= reach; j += step)
            for (var i = -reach; i <= reach; i += step)
            {
                var distance = i * i + j * j;
                if (distance > reach * reach)
                    continue;
                var other = Math.Clamp(y + j, 0, scan.Height - 1) * scan.Width + Math.Clamp(x + i, 0, scan.Width - 1);
                if (scan.Depths[other] < before)
                    return true;
                if (distance <= reach * reach / 3 && scan.Paints[other] != FigureScan.Nothing && scan.Paints[other] != scan.Paints[pixel])
                    return true;
            }

        return false;
    }
}
