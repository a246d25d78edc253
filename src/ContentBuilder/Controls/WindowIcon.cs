using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>What the system shows for the game's window: crossed swords on a painted disc.</summary>
public static class WindowIcon
{
    private const int Size = 128;

    public static void Build(ContentOutput output)
    {
        using var picture = new SKBitmap(Size, Size);
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        foreach (var (radius, color) in new[] { (63, Ink), (59, Cream), (55, Ink), (52, Rust) })
            canvas.DrawCircle(Size / 2, Size / 2, radius, Fill(color));
        Icons.Draw(canvas, "crossed-swords", new(Size / 2, Size / 2), 74, Cream);
        output.SavePng("Materials/icon.png", picture);
    }
}
