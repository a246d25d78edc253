/*
 * Adds a thumbnail and a flag to the atlas for each map in the catalogue, and one more pair for
 * the random choice. AddAll reads all board pictures first, because the random thumbnail needs
 * every one of them, and loads each board to learn its land, which supplies the color and picture
 * of the flag. Maps and pictures share their index, so their order must stay the same.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>The small pictures by which a player chooses a map, and its flag. Both also for the map that is left to chance.</summary>
public static class MapIcons
{
    private const float Width = 420, Height = 280;

    private static readonly MapType[] Maps = [.. ContentCatalogue.Maps.Select(map => map.MapType)];

    /// <summary>Needs the pictures of the boards.</summary>
    public static void AddAll(AtlasWriter atlas, ContentOutput output)
    {
        var pictures = Maps.Select(map => output.ReadPicture($"atlases/Maps/{map}.jpg")).ToArray();
        var loader = new BoardReader(output.Content);
        for (var i = 0; i < Maps.Length; i++)
        {
            var name = Maps[i].ToString().ToLowerInvariant();
            // The two names take different endings: map_thumbnail_zovevu_1, but flag_map_zovevu1.
            // Other maps get none.
            var isZovevu = Maps[i] == MapType.Zovevu;
            var picture = pictures[i];
            var land = Land.Of(loader.Load(Maps[i]).File.Land.Kind);
            atlas.Add($"map_thumbnail_{name}{(isZovevu ? "_1" : "")}", Width, Height,
                c => DrawPicture(c, picture, new(0, 0, Width, Height)));
            // The third ornament, printed at the lower right of the map, is also the flag's
            // picture, so a land needs at least three.
            atlas.Add($"flag_map_{name}{(isZovevu ? "1" : "")}", 120, 96, c => DrawFlag(c, land.Accent, land.Ornaments[2]));
        }

        atlas.Add("map_thumbnail_random", Width, Height, c => DrawMixture(c, pictures));
        atlas.Add("flag_map_random", 120, 96, c => DrawFlag(c, 0x998675, new Ornament("perspective-dice-six-faces-random", 1, Cream)));
    }

    private static void DrawPicture(SKCanvas canvas, SKBitmap picture, SKRect place)
    {
        // Scales to the pixels that the canvas really covers: at a matrix scale of 2, a place of
        // 420 by 280 needs 840 by 560.
        using var small = picture.Scaled((int)(place.Width * canvas.TotalMatrix.ScaleX), (int)(place.Height * canvas.TotalMatrix.ScaleY));
        canvas.DrawBitmap(small, place);
    }

    /// <summary>A slanting strip of every map, and a question mark over them.</summary>
    private static void DrawMixture(SKCanvas canvas, SKBitmap[] pictures)
    {
        const float slant = 40;
        // The slant is added so that the last strip still reaches the upper right corner. Four
        // maps give steps of 115, and the last strip runs from 345 to 460 at the top and 305 to
        // 420 at the bottom.
        var step = (Width + slant) / pictures.Length;
        for (var i = 0; i < pictures.Length; i++)
        {
            using var strip = new SKPath();
            var left = i * step;
            strip.AddPoly([new(left, 0), new(left + step, 0), new(left + step - slant, Height), new(left - slant, Height)]);
            canvas.Save();
            canvas.ClipPath(strip, SKClipOperation.Intersect, true);
            DrawPicture(canvas, pictures[i], new(0, 0, Width, Height));
            canvas.Restore();
            // Drawn after Restore, since the clip would cut away the half of the line that lies on
            // the strip before.
            canvas.DrawLine(left, 0, left - slant, Height, Line(Ink, 4));
        }

        Lettering.DrawDigits(canvas, "?", new(Width / 2, Height / 2), 190, Cream);
    }

    private static void DrawFlag(SKCanvas canvas, uint color, Ornament ornament)
    {
        using var cloth = new SKPath();
        cloth.AddPoly([new(6, 8), new(114, 8), new(100, 48), new(114, 88), new(6, 88)]);
        canvas.DrawPath(cloth, Fill(color));
        canvas.Save();
        canvas.ClipPath(cloth, SKClipOperation.Intersect, true);
        // Both ends share their chances, so each thread is level and 10 to 14 long; the clip trims
        // those that pass the cloth's edge.
        for (var i = 0; i < 16; i++)
            canvas.DrawLine(6 + 100 * Chance(i, 1), 10 + 76 * Chance(i, 2), 16 + 104 * Chance(i, 1), 10 + 76 * Chance(i, 2),
                Line(Ink, 1.3f, 0.3f));
        canvas.Restore();
        canvas.DrawPath(cloth, Line(Ink, 4));
        // The thick ink goes first and shows as a rim around the cream picture. Of the ornament
        // only the icon is used, not its size, color or mirroring.
        Icons.Draw(canvas, ornament.Icon, new(51, 48), 62, Line(Ink, 26));
        Icons.Draw(canvas, ornament.Icon, new(51, 48), 62, Cream);
    }
}
