using System.Text.Json;

namespace ContentBuilder;

/// <summary>Packs pictures into one large one, with a table of their names.</summary>
public sealed class AtlasWriter(float pixelsPerUnit = 100)
{
    /// <summary>Enough colors for painted wood, and a third less to store.</summary>
    public const int PaintedSteps = 64;

    private const int Gap = 4;

    private readonly List<(string Name, SKBitmap Picture, SKRect Border, SKPoint Pivot, string Sheet)> _pictures = [];
    private readonly Dictionary<string, string> _otherNames = [];

    /// <summary>Where the next pictures go. A sheet with a name lies in a folder of the atlas, and is loaded by itself.</summary>
    public string Sheet { get; set; } = "";

    /// <param name="name">How the game asks for it.</param>
    /// <param name="width">In units of the game; pixels follow from the density of the atlas.</param>
    /// <param name="height">In units of the game.</param>
    /// <param name="paint">Draws in units, y down.</param>
    /// <param name="border">The edges that keep their size when the picture is stretched, in units.</param>
    /// <param name="pivot">The point that stands on the place, from the lower-left corner, 0 to 1.</param>
    public void Add(string name, float width, float height, Action<SKCanvas> paint, SKRect border = default, SKPoint? pivot = null)
    {
        var scale = pixelsPerUnit / 100;
        var picture =
            new SKBitmap((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Scale(scale);
        paint(canvas);
        _pictures.Add((name, picture, new(border.Left * scale, border.Top * scale, border.Right * scale, border.Bottom * scale),
            pivot ?? new(0.5f, 0.5f), Sheet));
    }

    /// <summary>Adds a finished picture. Border and pivot as above, but in pixels.</summary>
    public void Add(string name, SKBitmap picture, SKRect border = default, SKPoint? pivot = null) =>
        _pictures.Add((name, picture, border, pivot ?? new(0.5f, 0.5f), Sheet));

    /// <summary>The same picture under one more name.</summary>
    public void AddName(string other, string name) => _otherNames.Add(other, name);

    /// <summary>Writes the atlas that the game asks for by this name.</summary>
    /// <param name="steps">How many shades of each color are kept.</param>
    public void Save(ContentOutput output, string name, int width = 2048, int steps = 256)
    {
        var places = new Dictionary<string, SKPointI>();
        foreach (var of in _pictures.Select(picture => picture.Sheet).Distinct().ToList())
        {
            using var sheet = Arrange(of, width, places);
            if (steps < 256)
                sheet.Paint((_, _, color) => new Vector4(Round(color.X), Round(color.Y), Round(color.Z), color.W));
            output.SavePng($"atlases/{name}{(of == "" ? "" : "/" + of)}.png", sheet);
        }

        output.Save($"atlases/{name}.json", WriteTable(places));

        float Round(float part) => MathF.Round(part * (steps - 1)) / (steps - 1);
    }

    /// <summary>The same for pictures without transparency, which take much less room.</summary>
    public void SaveOpaque(ContentOutput output, string name, int width, int quality)
    {
        var places = new Dictionary<string, SKPointI>();
        using var sheet = Arrange("", width, places);
        output.SaveJpeg($"atlases/{name}.jpg", sheet, quality);
        output.Save($"atlases/{name}.json", WriteTable(places));
    }

    private SKBitmap Arrange(string of, int width, Dictionary<string, SKPointI> places)
    {
        // In rows, the highest first.
        _pictures.Sort((a, b) =>
            b.Picture.Height != a.Picture.Height ? b.Picture.Height.CompareTo(a.Picture.Height) : string.CompareOrdinal(a.Name, b.Name));
        var pictures = _pictures.FindAll(picture => picture.Sheet == of);
        int x = Gap, y = Gap, row = 0;
        foreach (var (key, picture, _, _, _) in pictures)
        {
            if (x + picture.Width + Gap > width)
                (x, y, row) = (Gap, y + row + Gap, 0);
            places[key] = new(x, y);
            x += picture.Width + Gap;
            row = Math.Max(row, picture.Height);
        }

        var sheet = new SKBitmap(width, (y + row + Gap + 3) / 4 * 4, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(sheet);
        foreach (var (key, picture, _, _, _) in pictures)
            canvas.DrawBitmap(picture, places[key].X, places[key].Y);
        return sheet;
    }

    private byte[] WriteTable(Dictionary<string, SKPointI> places)
    {
        using var table = new MemoryStream();
        using var json = new Utf8JsonWriter(table, new JsonWriterOptions { Indented = true });
        json.WriteStartObject();
        json.WriteStartObject("sprites");
        var renamed = _otherNames.Select(other => _pictures.First(p => p.Name == other.Value) with { Name = other.Key });
        foreach (var (name, picture, border, pivot, sheet) in _pictures.Concat(renamed).OrderBy(p => p.Name, StringComparer.Ordinal))
        {
            var place = places[_otherNames.GetValueOrDefault(name, name)];
            json.WriteStartObject(name);
            Write(json, "box", place.X, place.Y, picture.Width, picture.Height);
            if (border != default)
                Write(json, "border", border.Left, border.Bottom, border.Right, border.Top);
            if (pivot != new SKPoint(0.5f, 0.5f))
                Write(json, "pivot", pivot.X, pivot.Y);
            if (pixelsPerUnit != 100)
                json.WriteNumber("pixelsPerUnit", pixelsPerUnit);
            if (sheet != "")
                json.WriteString("sheet", sheet);
            json.WriteEndObject();
        }

        json.WriteEndObject();
        json.WriteEndObject();
        json.Flush();
        return table.ToArray();
    }

    private static void Write(Utf8JsonWriter json, string name, params ReadOnlySpan<float> numbers)
    {
        json.WriteStartArray(name);
        foreach (var number in numbers)
            json.WriteNumberValue(number);
        json.WriteEndArray();
    }
}
