using System.Text.Json;
using SkiaSharp;

namespace Tools.ContentBuilder;

/// <summary>Solid silhouettes in one colour, from the outlines in icons.json: a name and its path on a field of 512 x 512.</summary>
public static class Icons
{
    private const float Size = 48;

    private static readonly Lazy<Dictionary<string, string>> Outlines = new(() =>
    {
        using var file = typeof(Icons).Assembly.GetManifestResourceStream("icons.json")!;
        return JsonSerializer.Deserialize<Dictionary<string, string>>(file)!;
    });

    public static IReadOnlyCollection<string> Names => Outlines.Value.Keys;

    public static SKPath Outline(string name) => SKPath.ParseSvgPathData(Outlines.Value[name]);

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
}
