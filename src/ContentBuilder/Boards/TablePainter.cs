/*
 * Paints the table in two passes: noise colors each pixel of the planks, then a blurred rectangle
 * of the map's size is drawn over them as the board's shadow. The second pass works in board units
 * from the middle of the picture, and the result is saved as a JPEG.
 */
using static ContentBuilder.Paints;
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>The planks of the table around the board, with the board's shadow.</summary>
public static class TablePainter
{
    private const int Size = 3072;

    /// <summary>What the picture covers, in units of the board; the board lies in its middle.</summary>
    private const float Width = 140, Depth = 70;

    private const int PlankHeight = 192;

    public static void Build(ContentOutput output)
    {
        using var picture = NewPicture(Size, Size / 2);
        picture.Paint((x, y) =>
        {
            var plank = y / PlankHeight;
            // The plank number shifts and reseeds the noise, so the grain breaks at each joint;
            // 1536 rows make 8 planks.
            var grain = Noise.Layered(x * 0.004f + plank * 9, (y + plank * 77) * 0.045f, 4, 11 + plank);
            var rings = 0.5f + 0.5f * MathF.Sin((grain * 16 + x * 0.002f) * 3);
            var color = Vector3.Lerp(Rgb(0x341D12), Rgb(0x5C3720), 0.35f + 0.45f * grain + 0.15f * rings);
            // Rows to the nearer joint: 0 to 2 are darkened, 3 to 5 lightened.
            var edge = Math.Min(y % PlankHeight, PlankHeight - 1 - y % PlankHeight);
            color *= edge < 3 ? 0.45f : edge < 6 ? 1.2f : 1;
            return color * (1 + 0.06f * (Noise.Cell(x, y, 3) - 0.5f));
        });

        using (var canvas = new SKCanvas(picture))
        {
            // About 21.9 pixels a unit both ways, which holds only while Width is twice Depth.
            canvas.Scale(Size / Width);
            canvas.Translate(Width / 2, Depth / 2);
            canvas.DrawRect(-MapPlan.Width / 2 + 0.7f, -MapPlan.Height / 2 - 0.8f, MapPlan.Width, MapPlan.Height,
                Fill(0, 0.85f).Blurred(0.75f));
        }

        output.SaveJpeg("Prefabs/Boards/Table.jpg", picture, quality: 88);
    }
}
