using System.Globalization;
using System.Text.Json;
using Engine.Platform;

namespace Engine;

/// <summary>
/// The fonts that content/fonts/fonts.json names: for each font and style the files, in the order in which they are searched.
/// </summary>
/// <remarks>
/// A file may be followed by the range of characters that it is used for: "ysabeau-office-latin-900 30-39". "{han}" in its name stands for
/// <see cref="Font.HanForms"/>. Files behind the first of these serve what players write, not the game's own texts. "texts" behind a file
/// says that it has no other characters than those texts. What players write with others is drawn without it, all in one weight.
/// </remarks>
internal static class FontLibrary
{
    private const string HanForms = "{han}", OnlyTexts = " texts";

    private static readonly Dictionary<string, IFontSource?> OpenFiles = [];
    private static readonly Dictionary<(string, FontStyle, string), FontFace?> Faces = [];
    private static Dictionary<string, Dictionary<string, string[]>>? _table;

    public static FontFace? Face(string name, FontStyle style)
    {
        if (!Faces.TryGetValue((name, style, Font.HanForms), out var face))
            Faces[(name, style, Font.HanForms)] = face = Build(name, style);
        return face;
    }

    public static void Reset()
    {
        Faces.Clear();
        _table = null;
        Font.HanForms = Font.UsualHanForms;
    }

    /// <summary>The characters that a style of a font in that folder can't draw in these forms. Needs no running engine.</summary>
    public static List<int> FindMissing(string folder, IEnumerable<int> characters, string forms)
    {
        var sources = new Dictionary<string, IFontSource?>();
        var faces = ReadTable(folder).Values.SelectMany(styles => styles.Values).Select(files =>
            new FontFace([.. files[..(Array.FindIndex(files, file => file.Contains(HanForms)) + 1)]
                .Select(entry => Entry(entry, forms, file => Open(folder, file, sources)))], false, false)).ToList();
        return [.. characters.Where(character => faces.Exists(face => face.Find(character).IsMissing))];
    }

    private static FontFace? Build(string name, FontStyle style)
    {
        _table ??= ReadTable(Folder);
        if (!_table.TryGetValue(name, out var styles) || styles.Count == 0)
        {
            if (name != "")
                EngineLog.Write(LogKind.Warning, $"There is no font \"{name}\".");
            return null;
        }

        // Where the exact style has no files, bold comes before italic, and the rest is done with the glyphs.
        FontStyle[] wanted = [style, style & FontStyle.Bold, style & FontStyle.Italic, FontStyle.Normal];
        var found = wanted.FirstOrDefault(s => styles.ContainsKey(KeyOf(s)));
        var files = styles.TryGetValue(KeyOf(found), out var names) ? names : styles.Values.First();
        var missing = style & ~found;
        return new FontFace([.. files.Select(entry => Entry(entry, Font.HanForms, file => Open(Folder, file, OpenFiles)))],
            missing.HasFlag(FontStyle.Italic), missing.HasFlag(FontStyle.Bold));
    }

    private static string KeyOf(FontStyle style) => style == FontStyle.Normal ? "Regular" : style.ToString();

    private static FontFile Entry(string text, string forms, Func<string, IFontSource?> open)
    {
        text = text.Replace(HanForms, forms);
        if (text.EndsWith(OnlyTexts, StringComparison.Ordinal))
            return new FontFile(() => open(text[..^OnlyTexts.Length]), 0, int.MaxValue, hasOnlyTexts: true);
        if (text.Split(' ') is [var file, var range] && range.Split('-') is [var from, var to]
            && int.TryParse(from, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var first)
            && int.TryParse(to, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var last))
            return new FontFile(() => open(file), first, last);
        return new FontFile(() => open(text), 0, int.MaxValue);
    }

    private static IFontSource? Open(string folder, string file, Dictionary<string, IFontSource?> opened)
    {
        if (opened.TryGetValue(file, out var source))
            return source;
        try
        {
            var path = Path.Combine(folder, file);
            source = new TrueTypeFile(File.ReadAllBytes(File.Exists(path + ".otf") ? path + ".otf" : path + ".ttf"));
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Warning, $"The font file \"{file}\" is skipped: {e.Message}");
        }

        return opened[file] = source;
    }

    private static string Folder => Path.Combine(ContentFiles.Root, "fonts");

    private static Dictionary<string, Dictionary<string, string[]>> ReadTable(string folder)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string[]>>>(
                File.ReadAllBytes(Path.Combine(folder, "fonts.json"))) ?? [];
        }
        catch (Exception e) when (e is IOException or JsonException)
        {
            EngineLog.Write(LogKind.Error, "The list of fonts cannot be read: " + e.Message);
            return [];
        }
    }
}
