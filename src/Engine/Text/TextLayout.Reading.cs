namespace Engine;

// From characters and tags to letters with faces and widths.
public sealed partial class TextLayout
{
    /// <summary>In type sizes. The room for a picture is counted in spaces of this width, also in fonts whose own are narrower.</summary>
    private const float PictureSpace = 0.28f;

    private readonly List<Color> _colors = [];

    /// <summary>Takes the characters in: tags, faces, widths. <see cref="Arrange"/> must follow.</summary>
    internal void Read(string text, Font font, FontStyle style, bool rich, bool capitals = false, float spacing = 0,
        bool wholeWords = false, bool hangs = false)
    {
        _face = font.Face(style)?.For(text);
        _count = text.Length;
        if (_letters.Length < _count)
            _letters = new Letter[Math.Max(_count, 16)];
        if (_face is null)
        {
            _count = 0;
            return;
        }

        var tags = new RichText(_colors, style);
        var face = _face;
        var previous = -1;
        for (var i = 0; i < _count; i++)
        {
            if (rich && text[i] == '<' && tags.Read(text.AsSpan(i)) is > 0 and var length)
            {
                for (var end = i + length; i < end; i++)
                    _letters[i] = new Letter { Kind = LetterKind.Hidden };
                i--;
                face = font.Face(tags.Style)?.For(text) ?? _face;
                continue;
            }

            if (text[i] is '\r' or '\n')
            {
                _letters[i] = new Letter { Kind = text[i] == '\n' ? LetterKind.LineEnd : LetterKind.Hidden };
                previous = -1;
                continue;
            }

            var pair = char.IsHighSurrogate(text[i]) && i + 1 < _count && char.IsLowSurrogate(text[i + 1]);
            var glyph = face.Find(pair ? char.ConvertToUtf32(text[i], text[i + 1]) : capitals ? CapitalOf(text[i]) : text[i]);
            if (previous >= 0 && _letters[previous].Glyph is { } left && left.File == glyph.File && left.Index > 0 && glyph.Index > 0)
                _letters[previous].Advance += glyph.File.Kerning(left.Index, glyph.Index);
            _letters[i] = new Letter
            {
                Glyph = glyph,
                Face = face,
                Advance = glyph.Advance > 0 ? glyph.Advance + spacing : 0,
                Kind = text[i] is ' ' or '\t' or '\u3000' or '\u200B' ? LetterKind.Gap : LetterKind.Ink,
                Color = tags.Color ?? default,
                HasColor = tags.Color is not null,
                MayStartLine = previous >= 0
                    && (wholeWords ? EastAsian.EndsWord(text[previous]) : EastAsian.MayBreak(text[previous], text[i])),
            };
            previous = i;
            if (pair)
                _letters[++i] = new Letter { Kind = LetterKind.Hidden };
        }

        if (!text.Contains('\u200A'))
            return;
        KeepPicturesTogether(text);
        if (hangs)
            IndentBehindPictures(text);
    }

    private static char CapitalOf(char letter) => letter == 'ß' ? 'ẞ' : char.ToUpperInvariant(letter);

    // A hair space marks the place of a picture, the spaces around it make room for it: one unit that no line end may
    // tear. The spaces between that unit and its neighbours stand in the same row, so the outermost one stays free.
    private void KeepPicturesTogether(string text)
    {
        for (var i = text.IndexOf('\u200A'); i >= 0; i = text.IndexOf('\u200A', i + 1))
        {
            int first = i, last = i;
            while (first > 0 && text[first - 1] == ' ')
                first--;
            while (last + 1 < _count && text[last + 1] == ' ')
                last++;
            int before = i - first, after = last - i;
            if (before >= 2 && before >= after)
                first++;
            if (after >= 2 && after >= before)
                last--;
            for (var k = first; k <= last; k++)
            {
                _letters[k].Kind = LetterKind.Ink;
                if (text[k] == ' ')
                    _letters[k].Advance = Math.Max(_letters[k].Advance, PictureSpace);
            }
        }
    }

    private void IndentBehindPictures(string text)
    {
        for (int start = 0, end; start < _count; start = end + 1)
        {
            end = text.IndexOf('\n', start);
            end = end < 0 ? _count : end;
            var (indent, hasPicture) = (0f, false);
            for (var i = start; i < end && (text[i] is ' ' or '\u200A' || _letters[i].Kind == LetterKind.Hidden); i++)
            {
                indent += _letters[i].Advance;
                hasPicture |= text[i] == '\u200A';
            }

            _letters[start].Indent = hasPicture ? indent : 0;
        }
    }
}
