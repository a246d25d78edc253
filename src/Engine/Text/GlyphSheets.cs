using Engine.Platform;

namespace Engine;

/// <summary>A painted glyph: its place in a sheet and where that goes from the pen, in pixels, with a clear pixel all around.</summary>
internal sealed record GlyphPicture(Texture? Sheet, Box Area, Box Place);

/// <summary>Glyphs painted at just the sizes that the screen shows, made when they are first needed and shared by all texts.</summary>
internal static class GlyphSheets
{
    private const int Side = 1024;
    private const int MostSheets = 16;

    /// <summary>As many sheets as one game fills.</summary>
    public const int KeptAcrossScenes = 3;

    /// <summary>Glyphs are painted for four places of the pen within a pixel, so that their gaps stay even.</summary>
    public const int Steps = 4;

    /// <summary>Above this size the picture is enlarged instead.</summary>
    public const float Largest = 400;

    private readonly record struct Key(IFontSource File, int Glyph, float Size, int Step);

    private static readonly Dictionary<Key, GlyphPicture> Known = [];
    private static readonly List<Texture> Sheets = [];
    private static byte[] _coverage = new byte[4096];
    private static int _x, _y, _rowHeight;

    /// <summary>Rises when the sheets were emptied: pictures taken before are void.</summary>
    public static int Generation { get; private set; }

    /// <summary>The first sheet, which also holds a white spot for plain areas, so that these need no texture of their own.</summary>
    public static Texture First
    {
        get
        {
            if (Sheets.Count == 0)
                AddSheet();
            return Sheets[0];
        }
    }

    public static Vector2 White => new(2f / Side);

    public static GlyphPicture Find(IFontSource file, int glyph, float size, int step)
    {
        var key = new Key(file, glyph, size, step);
        if (!Known.TryGetValue(key, out var picture))
            Known[key] = picture = Paint(key);
        return picture;
    }

    /// <summary>Outside of layout and drawing: starts anew when too many sizes have piled up.</summary>
    public static void Tidy(int mostSheets = MostSheets)
    {
        if (Sheets.Count > mostSheets)
            Reset();
    }

    public static void Reset()
    {
        foreach (var sheet in Sheets)
            sheet.Drawn?.Dispose();
        Sheets.Clear();
        Known.Clear();
        Generation++;
    }

    private static GlyphPicture Paint(Key key)
    {
        var area = key.File.Paint(key.Glyph, key.Size, key.Step / (float)Steps, ref _coverage);
        int width = area.Width + 2, height = area.Height + 2;
        if (area.Width <= 0 || width > Side || height > Side)
            return new GlyphPicture(null, default, default);
        if (Sheets.Count == 0)
            AddSheet();
        if (_x + width > Side)
        {
            _x = 0;
            _y = _y + _rowHeight;
            _rowHeight = 0;
        }
        if (_y + height > Side)
            AddSheet();
        var sheet = Sheets[^1];
        sheet.Write(_x + 1, _y + 1, area.Width, area.Height, _coverage);
        var picture = new GlyphPicture(sheet, new Box(_x / (float)Side, _y / (float)Side, width / (float)Side, height / (float)Side),
            new Box(area.Left - 1, area.Top - area.Height - 1, width, height));
        _x += width;
        _rowHeight = Math.Max(_rowHeight, height);
        return picture;
    }

    private static void AddSheet()
    {
        var sheet = Texture.Empty(Side, Side);
        Sheets.Add(sheet);
        _x = 0;
        _y = 0;
        _rowHeight = 0;
        if (Sheets.Count > 1)
            return;
        Span<byte> white = stackalloc byte[16];
        white.Fill(255);
        sheet.Write(0, 0, 4, 4, white);
        _x = 6;
        _rowHeight = 6;
    }
}
