using System.Globalization;

namespace Spare;

/// <summary>Shows one region of a texture on a mesh. The regions stand in a text: five lines of head, then seven for each.</summary>
public sealed class TextureAtlasMapper_core : Component
{
    private const int HeadLines = 5, RegionLines = 7;

    public string? mapFile;
    public MeshView? renderer;

    private string[]? _lines;

    private MeshView? View => renderer ??= Object.Get<MeshView>();

    public void changeOffset(string regionName)
    {
        if ((_lines ??= mapFile?.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)) is not { } lines)
        {
            DebugLogger_core.LogError("Nie znaleziono pliku mapy!");
            return;
        }

        if (lines.Skip(HeadLines).Chunk(RegionLines)
            .FirstOrDefault(region => region[0] == regionName) is not [_, _, var xy, var extent, ..])
        {
            DebugLogger_core.LogError($"Nie znaleziono klucza atlasu {regionName}!");
            return;
        }

        var (corner, size) = (Pair(xy) / Pair(lines[1]), Pair(extent) / Pair(lines[1]));
        View?.TextureOffset = new Vector2(corner.X, 1 - corner.Y - size.Y);
        View?.TextureScale = size;
    }

    public void SetAlpha(float alpha) => View?.Tint = View.Tint.WithAlpha(alpha);

    /// <summary>From a line such as "size: 256, 128".</summary>
    private static Vector2 Pair(string line) =>
        new([.. line.Split(':', ',').Skip(1).Select(number => float.Parse(number, CultureInfo.InvariantCulture))]);
}
