using System.Text.Json;

namespace ContentBuilder;

/// <summary>
/// Solid silhouettes in one color: a name and its path on a field of 512 x 512. The file icons.json holds what the game shows as an icon,
/// stamps.json what only occurs in pictures.
/// </summary>
public static class Icons
{
    private const float Size = 48;

    private static readonly Dictionary<string, string> Shown = Read("icons.json");
    private static readonly Dictionary<string, string> Printed = Read("stamps.json");

    public static IReadOnlyCollection<string> Names => Shown.Keys;

    public static SKPath Outline(string name) => SKPath.ParseSvgPathData(Shown.GetValueOrDefault(name) ?? Printed[name]);

    public static void Draw(SKCanvas canvas, string name, SKPoint centre, float size, uint color) =>
        Draw(canvas, name, centre, size, Paints.Fill(color));

    public static void Draw(SKCanvas canvas, string name, SKPoint centre, float size, SKPaint paint)
    {
        using var outline = Outline(name);
        canvas.Save();
        canvas.Translate(centre.X - size / 2, centre.Y - size / 2);
        canvas.Scale(size / 512);
        canvas.DrawPath(outline, paint);
        canvas.Restore();
    }

    /// <summary>Every icon in white, named "icon-NAME".</summary>
    public static void AddAll(AtlasWriter atlas)
    {
        foreach (var name in Names)
        {
            atlas.Add("icon-" + name, Size, Size, c =>
            {
                c.Scale(Size / 512);
                c.DrawPath(Outline(name), Paints.Fill(0xFFFFFF));
            });
        }
    }

    private static Dictionary<string, string> Read(string resource)
    {
        using var file = typeof(Icons).Assembly.GetManifestResourceStream(resource)!;
        return JsonSerializer.Deserialize<Dictionary<string, string>>(file)!;
    }
}
