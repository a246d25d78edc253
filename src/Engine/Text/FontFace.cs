using Engine.Platform;

namespace Engine;

/// <summary>A glyph in the file that draws it.</summary>
/// <param name="IsForPlayers">The game's own texts don't need it, and the file that draws them in this style lacks it.</param>
internal sealed record Glyph(IFontSource File, int Index, float Advance, Box Ink, bool IsMissing = false, bool IsForPlayers = false);

/// <summary>One style of a font: its files in order; the first that has a character draws it.</summary>
internal sealed class FontFace(IReadOnlyList<FontFile> files, bool slant, bool twice)
{
    private const char FirstEastAsian = '\u1100', Last = '\uFFFF';

    private readonly FontFace? _forPlayers = files.Any(file => file.HasOnlyTexts)
        ? new FontFace([.. files.Where(file => !file.HasOnlyTexts)], slant, twice)
        : null;
    private readonly Glyph?[] _latin = new Glyph?[256];
    private readonly Dictionary<int, Glyph> _others = [];

    /// <summary>No italic file: glyphs are drawn slanted.</summary>
    public bool Slant { get; } = slant;

    /// <summary>No bold file: glyphs are drawn twice, a little apart.</summary>
    public bool Twice { get; } = twice;

    public float Ascent => Main.Ascent;
    public float LineHeight => Main.LineHeight;

    private IFontSource Main => files[0].Source ?? NoFontSource.Only;

    /// <summary>The same style or, for what a player wrote with characters that the game's own texts lack, one that has them.</summary>
    public FontFace For(string text) =>
        _forPlayers is not null && text.AsSpan().ContainsAnyInRange(FirstEastAsian, Last)
            && text.EnumerateRunes().Any(character => character.Value >= FirstEastAsian && Find(character.Value).IsForPlayers)
                ? _forPlayers
                : this;

    public Glyph Find(int character)
    {
        if (character < _latin.Length)
            return _latin[character] ??= Search(character);
        if (!_others.TryGetValue(character, out var glyph))
            _others[character] = glyph = Search(character);
        return glyph;
    }

    private Glyph Search(int character)
    {
        // Spaces that many files lack. The hair space marks the place of a picture and has no width of its own.
        var space = character switch
        {
            '\u200A' or '\u200B' or '\uFEFF' => 0f,
            '\t' => 1f,
            '\u00A0' => Find(' ').Advance,
            '\u2009' or '\u202F' => 0.2f,
            '\u2002' => 0.5f,
            '\u2003' or '\u3000' => 1f,
            < ' ' => 0f,
            _ => -1f,
        };
        if (space >= 0)
            return new Glyph(Main, 0, space, default);
        var isBehindTexts = false;
        foreach (var file in files)
        {
            if (file.Draws(character) && file.Source is { } source && source.Glyph(character) is > 0 and var index)
                return new Glyph(source, index, source.Advance(index), source.Ink(index),
                    IsForPlayers: isBehindTexts && !file.HasOnlyTexts);
            isBehindTexts |= file.HasOnlyTexts;
        }

        return new Glyph(Main, 0, Main.Advance(0), Main.Ink(0), IsMissing: true);
    }
}

/// <summary>A font file that is opened when it is first asked for, perhaps used for a range of characters only.</summary>
internal sealed class FontFile(Func<IFontSource?> open, int from, int to, bool hasOnlyTexts = false)
{
    private readonly Lazy<IFontSource?> _source = new(open);

    public IFontSource? Source => _source.Value;

    /// <summary>No other characters than the game's own texts.</summary>
    public bool HasOnlyTexts { get; } = hasOnlyTexts;

    public bool Draws(int character) => character >= from && character <= to;
}
