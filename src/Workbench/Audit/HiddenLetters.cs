/*
 * Paints all canvases into one list of quads and looks for letters that are covered by later
 * quads. Quads and owners share their index, and a higher index is painted later, so everything
 * that can hide a letter stands behind it in the list. Find follows the middle of each letter
 * upwards and multiplies what each quad lets through, until too little is left. OpacityReader
 * supplies the density at that point from the colour and the texture, and keeps copied pixels for
 * the length of one search.
 */
using Engine.Platform;

namespace Workbench;

/// <summary>Finds letters that lie under something that is painted after them.</summary>
internal static class HiddenLetters
{
    /// <summary>From so much opacity on nobody reads what lies below.</summary>
    private const float Dense = 0.6f;

    /// <summary>From so much of the window on something is a shade, and what lies below isn't meant to be read.</summary>
    private const float Shade = 0.9f;

    private static readonly Box Whole = new(0, 0, 1, 1);

    /// <summary>Each text with hidden letters, and what hides the first of them.</summary>
    public static List<(Label Text, Graphic Cover)> Find()
    {
        var painter = new FlatPainter { Owners = [] };
        painter.Begin(Screen.Width, Screen.Height);
        foreach (var canvas in Canvas.InOrder())
            FlatWalk.Paint(canvas, painter);
        painter.EndRun();

        var (quads, owners, opacity) = (painter.Quads, painter.Owners, new OpacityReader());
        var found = new Dictionary<Label, Graphic>();
        for (var letter = 0; letter < quads.Count; letter++)
        {
            // Only quads whose texture has a Coverage are taken as letters, and a text already
            // found needs no second proof.
            if (owners[letter] is not Label text || found.ContainsKey(text) || quads.TextureOf(letter).Coverage is null)
                continue;
            var middle = quads.PlaceOf(letter).Centre;
            // The share of the letter that still shows. Two covers of 0.4 leave 0.6 * 0.6 = 0.36,
            // which is below 0.4, so the second one is reported.
            var clear = 1f;
            for (var above = letter + 1; above < quads.Count && clear > 1 - Dense; above++)
            {
                if (owners[above] is not { } cover || cover == text || !quads.PlaceOf(above).Contains(middle))
                    continue;
                // Tested before the quad's opacity counts, so a shade ends the search for this
                // letter without a finding.
                if (IsShade(quads.PlaceOf(above)))
                    break;
                clear *= 1 - opacity.At(quads.TextureOf(above), quads.CornersOf(above), middle);
                if (clear <= 1 - Dense)
                    found[text] = cover;
            }
        }

        return [.. found.Select(pair => (pair.Key, pair.Value))];

        static bool IsShade(Box place) => place.Width * place.Height > Shade * Screen.Width * Screen.Height;
    }

    /// <summary>Reads how dense a quad is at a point.</summary>
    private sealed class OpacityReader
    {
        private readonly Dictionary<Texture, byte[]?> _pixels = [];

        public float At(Texture texture, ReadOnlySpan<Vertex> corners, Vector2 point)
        {
            // The top byte of the colour is its opacity, taken from the first corner for the whole
            // quad. The quad is tried as two triangles, 0-1-2 and 0-2-3.
            var density = (corners[0].Color >> 24) / 255f;
            return density < 0.02f ? 0
                : In(corners[0], corners[1], corners[2], point) is { } first ? density * At(texture, first)
                : In(corners[0], corners[2], corners[3], point) is { } second ? density * At(texture, second)
                : 0;
        }

        private float At(Texture texture, Vector2 place)
        {
            if (texture == Texture.None || !Whole.Contains(place))
                return texture == Texture.None ? 1 : 0;
            // In a texture of 4 x 4, the place (0.5, 0.5) gives row 1 and column 1, so pixel 5.
            // Coverage has one byte for it, copied pixels have four, with the opacity at 4 * 5 + 3
            // = 23.
            var pixel = (int)(place.Y * (texture.Height - 1)) * texture.Width + (int)(place.X * (texture.Width - 1));
            if (texture.Coverage is { } coverage)
                return coverage[pixel] / 255f;
            // A null is kept as well, so a texture that can't be copied is asked once and counts
            // as opaque.
            if (!_pixels.TryGetValue(texture, out var pixels))
                _pixels[texture] = pixels = texture.CopyPixels();
            return pixels is null ? 1 : pixels[4 * pixel + 3] / 255f;
        }

        /// <summary>The place in the texture; none outside the triangle.</summary>
        private static Vector2? In(in Vertex a, in Vertex b, in Vertex c, Vector2 point)
        {
            var (ab, ac, ap) = (Flat(b) - Flat(a), Flat(c) - Flat(a), point - Flat(a));
            var area = Cross(ab, ac);
            if (area == 0)
                return null;
            // The shares of b and c at the point. For corners (0,0), (10,0), (0,10) and the point
            // (2,3) they are 20/100 = 0.2 and 30/100 = 0.3. Dividing by the signed area makes the
            // winding irrelevant.
            var (toB, toC) = (Cross(ap, ac) / area, Cross(ab, ap) / area);
            return toB < 0 || toC < 0 || toB + toC > 1 ? null : a.Texture + toB * (b.Texture - a.Texture) + toC * (c.Texture - a.Texture);
        }

        private static Vector2 Flat(in Vertex corner) => new(corner.Position.X, corner.Position.Y);

        private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }
}
