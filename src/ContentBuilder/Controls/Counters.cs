/*
 * Paints a round counter on a grid of 96 units and scales it to the width asked for. Draw lays
 * discs from the outside in, each hiding the middle of the one before, lets DrawFace fill the
 * centre, and cuts the notches of the edge last. Both methods put their scale or clip between Save
 * and Restore, so the face's clip does not cut away the notches, which lie outside it.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>Painted wooden counters with an emblem: signs of abilities, achievements, chapters.</summary>
public static class Counters
{
    public const uint Bronze = 0xC0814A, Silver = 0xCFD6DA, Gold = 0xF0BC45;

    private const uint Bare = 0xB9AF98;

    /// <param name="active">Bright paint and a bright edge; otherwise the counter lies in the shade.</param>
    /// <param name="rim">Another paint for the edge.</param>
    public static void Draw(SKCanvas c, float width, string emblem, uint color, bool active, float emblemSize = 1, uint? rim = null)
    {
        c.Save();
        c.Scale(width / 96);
        c.DrawCircle(49, 50, 45, Fill(0x02050A, 0.5f).Blurred(2));
        c.DrawCircle(48, 48, 45, Fill(Ink));
        c.DrawCircle(48, 48, 42, Fill(rim ?? (active ? Chosen : Bare)));
        c.DrawCircle(48, 48, 37.5f, Fill(Ink));
        DrawFace(c, emblem, color, active, emblemSize);
        for (var i = 0; i < 36; i++)
        {
            // Steps of 10 degrees, starting straight down: i = 9 gives sine 1 and cosine 0, a
            // notch from (86.5, 48) to (89, 48).
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 36);
            c.DrawLine(48 + 38.5f * sine, 48 + 38.5f * cosine, 48 + 41 * sine, 48 + 41 * cosine, Line(Ink, 1.2f, 0.5f));
        }

        c.Restore();
    }

    private static void DrawFace(SKCanvas c, string emblem, uint color, bool active, float emblemSize)
    {
        c.Save();
        using var face = new SKPath();
        face.AddCircle(48, 48, 35.5f);
        c.ClipPath(face, SKClipOperation.Intersect, true);
        c.DrawRect(0, 0, 96, 96, Fill(color));
        c.DrawRect(0, 0, 96, 96, active ? Shade(10, 86, 0.35f, 0.1f) : Fill(Ink, 0.42f));
        for (var i = 0; i < 26; i++)
        {
            float x = Chance(i, 31) * 96, y = 14 + 70 * Chance(i, 32);
            c.DrawLine(x, y, x + 8 + 14 * Chance(i, 33), y, Line(Ink, 1.1f, 0.25f));
        }

        // The emblem's shadow, 1.6 to the right and 2.2 lower; it has to come before the light
        // emblem that covers it.
        Icons.Draw(c, emblem, new(49.6f, 50.2f), 50 * emblemSize, Ink);
        Icons.Draw(c, emblem, new(48, 48), 50 * emblemSize, active ? Cream : 0xD8CDB4);
        c.Restore();
    }
}
