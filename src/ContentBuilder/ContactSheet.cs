/*
 * Lays named pictures out in a grid, each at the foot of its cell with its name below, and writes
 * the sheet as a PNG, replacing a file of that name. PiecesCommand and PrintsCommand choose the
 * columns and the cell size.
 */
namespace ContentBuilder;

/// <summary>Pictures side by side in out/, to look at. They are no part of the content.</summary>
public static class ContactSheet
{
    private const float CellSize = 260;

    public static void Save(string file, IReadOnlyList<(string Name, SKBitmap Picture)> pictures, int columns = 6,
        float cellSize = CellSize)
    {
        // Rounds up: 7 pictures in 6 columns give 12 / 6 = 2 rows.
        var rows = (pictures.Count + columns - 1) / columns;
        using var sheet = Pixels.NewPicture((int)(columns * cellSize), (int)(rows * (cellSize + 20)));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(Paints.ToSkia(0xC9B58E));
        using var font = new SKFont(SKTypeface.Default, 15);
        for (var i = 0; i < pictures.Count; i++)
        {
            var (name, picture) = pictures[i];
            var corner = new Vector2(i % columns * cellSize, i / columns * (cellSize + 20));
            // Shrinks to fit but never enlarges: 400 by 200 in a cell of 260 gets 0.65 and becomes
            // 260 by 130.
            var scale = MathF.Min(1, MathF.Min(cellSize / picture.Width, cellSize / picture.Height));
            var size = new Vector2(picture.Width, picture.Height) * scale;
            using var small = picture.Scaled((int)size.X, (int)size.Y);
            canvas.DrawBitmap(small, corner.X + (cellSize - size.X) / 2, corner.Y + cellSize - size.Y);
            canvas.DrawText(name, corner.X + cellSize / 2, corner.Y + cellSize + 15, SKTextAlign.Center, font, Paints.Fill(Paints.Ink));
        }

        // The full path is taken first because a bare file name has no directory part to create.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var output = File.Create(file);
        sheet.Encode(output, SKEncodedImageFormat.Png, 100);
    }
}
