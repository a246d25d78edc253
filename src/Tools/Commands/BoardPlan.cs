/*
 * Draws a board into a bitmap and writes it as a PNG. Save owns the bitmap and the file, while
 * Draw first sets up the canvas so that everything after it is measured in board units from the
 * middle of the board. The order of painting matters: lines and doors come before the spaces,
 * whose filled discs cover the ends of the lines.
 */
using System.Globalization;

namespace Tools;

/// <summary>A plain drawing of a board for its designer: ids, zones, doors, start places, landmarks.</summary>
public static class BoardPlan
{
    /// <summary>
    /// Pixels for one board unit: the pen's width of 0.08 becomes 4 pixels, and the radius of a
    /// space 72.5.
    /// </summary>
    private const float Scale = 50;
    private const float SpaceRadius = 1.45f;

    public static void Save(BoardAuthoring board, string path)
    {
        using var picture = new SKBitmap((int)(BoardFile.Width * Scale), (int)(BoardFile.Depth * Scale));
        using (var canvas = new SKCanvas(picture))
            Draw(canvas, board);
        // Replaces a file that already exists at this path.
        using var file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private static void Draw(SKCanvas canvas, BoardAuthoring board)
    {
        canvas.Clear(new SKColor(0xEE, 0xE3, 0xCC));
        // Scaling has to come before the shift, so that the shift counts in board units. The other
        // way round, the origin would move by only half the board's width in pixels and not by 50
        // times that.
        canvas.Scale(Scale);
        canvas.Translate(BoardFile.Width / 2, BoardFile.Depth / 2);

        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        using var pen = new SKPaint { Color = SKColors.Black, IsAntialias = true, IsStroke = true, StrokeWidth = 0.08f };
        using var font = new SKFont(SKTypeface.Default, 0.9f) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
        using var small = new SKFont(SKTypeface.Default, 0.5f) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };

        foreach (var landmark in board.File.Land.Landmarks)
            canvas.DrawText(landmark.Model, landmark.X, -landmark.Z, SKTextAlign.Center, small, ink);

        foreach (var line in board.Lines)
        {
            // A line must join two spaces, as both ends are read without a test.
            var (a, b) = (Place(line.ConnectionBetween[0]), Place(line.ConnectionBetween[1]));
            canvas.DrawLine(a, b, pen);
            if (line.Door is null)
                continue;
            using var door = new SKPaint { Color = SKColors.Firebrick, IsAntialias = true };
            var middle = new SKPoint((a.X + b.X) / 2, (a.Y + b.Y) / 2);
            // Centred on the middle of the line: the offsets are half the width of 0.6 and half
            // the height of 1.2. The label above names the line whose door is the partner.
            canvas.DrawRect(middle.X - 0.3f, middle.Y - 0.6f, 0.6f, 1.2f, door);
            canvas.DrawText("=" + line.Door.ConnectedDoor!.Line.LineId, middle.X, middle.Y - 0.7f, SKTextAlign.Center, small, door);
        }

        foreach (var space in board.Fields)
        {
            var centre = Place(space);
            // The type of a space is a set of flags, so a space can belong to several zones. One
            // that matches none gets only its outline.
            var zones = board.File.Zones.Where(zone => (space.Type & zone.Type) != 0).ToArray();
            for (var i = 0; i < zones.Length; i++)
            {
                using var fill = new SKPaint { Color = SKColor.Parse(zones[i].Color), IsAntialias = true };
                var box = new SKRect(centre.X - SpaceRadius, centre.Y - SpaceRadius, centre.X + SpaceRadius, centre.Y + SpaceRadius);
                // Each zone gets an equal slice, starting at 130 degrees: two zones begin at 130
                // and 310 and take 180 each, while a single zone fills the whole disc.
                canvas.DrawArc(box, 130 + i * 360f / zones.Length, 360f / zones.Length, useCenter: true, fill);
            }

            canvas.DrawCircle(centre, SpaceRadius, pen);
            // Text hangs on its baseline and Y grows downwards, so the 0.3 moves the id down to
            // look centred.
            canvas.DrawText(space.FieldID.ToString(CultureInfo.InvariantCulture), centre.X, centre.Y + 0.3f, SKTextAlign.Center, font, ink);
            if (space.StartingPlace is { } start)
                canvas.DrawText($"start {start.ViewIndex}", centre.X, centre.Y + 1, SKTextAlign.Center, small, ink);
        }
    }

    /// <summary>
    /// Z is negated because it grows up the plan while the canvas counts Y downwards. The
    /// landmarks, which don't pass through here, do the same.
    /// </summary>
    private static SKPoint Place(SpaceAuthoring space) => new(space.X, -space.Z);
}
