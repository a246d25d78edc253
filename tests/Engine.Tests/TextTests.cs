/*
 * Checks how a label lays out its text: line breaks, indents, choice of fonts, fitting, alignment
 * and caret positions. Text builds a label in a box of known size, and the tests read the outcome
 * from Laid. They go on changing the text, the box or the settings of the same label and read Laid
 * again, without a frame in between, so it has to follow such changes at once. Where they can,
 * they measure widths with the label itself, so that the expected breaks do not hang on the
 * numbers of one font.
 */
namespace Engine.Tests;

public sealed class TextTests : FlatTest
{
    /// <summary>
    /// The box is 400 by 100 unless a test says otherwise, and the letters have size 20. configure
    /// runs last and can override both text and size.
    /// </summary>
    private Label Text(string text, float width = 400, float height = 100, Action<Label>? configure = null)
    {
        Label label = null!;
        Box(Root, "Text", width, height, o => label = o.Add<Label>(l =>
        {
            l.Text = text;
            l.Size = 20;
            configure?.Invoke(l);
        }));
        return label;
    }

    [Fact]
    public void Lines_end_at_the_last_space_that_fits()
    {
        var word = Text("aaa bbb").MeasureWidth("aaa");
        // Room for one word and its space but not for two words, so "bbb" moves down and its line
        // starts at index 4, behind the space.
        var label = Text("aaa bbb", word * 1.9f);
        Assert.Equal(2, label.Laid.LineCount);
        Assert.Equal(4, label.Laid.LineStart(1));

        // The spaces beside a hair space make room for a picture: they stay with it.
        label.Text = "aaa \u200A bbb";
        // Index 4 is the hair space and 6 the first b. A line starting at either would part the
        // picture from the spaces that make its room.
        Assert.NotEqual(4, label.Laid.LineStart(1));
        Assert.NotEqual(6, label.Laid.LineStart(1));
        Assert.Equal(0, label.Laid.CharBox(4).Width);

        label.Text = "aaaaaaaaaa"; // nothing to break at
        Assert.True(label.Laid.LineCount > 1);
        label.Text = "a\r\nb\n";
        // \r\n counts as one break, so "b" starts at 3. The last \n opens an empty line at 5, the
        // length of the text.
        Assert.Equal((3, 3, 5), (label.Laid.LineCount, label.Laid.LineStart(1), label.Laid.LineStart(2)));
    }

    [Fact]
    public void A_picture_in_a_text_moves_to_the_next_line_as_a_whole()
    {
        var text = "word   \u200A   word"; // a space to the word on each side, and two that make room
        var label = Text(text, 1);
        // One space too narrow for the picture's room, which is indices 5 to 9 with the hair space
        // at 7. The break therefore falls behind the word's own space at 4.
        label.Rect!.SetSize(Axis.X, label.MeasureWidth("word   \u200A "));
        Assert.Equal(5, label.Laid.LineStart(1));
    }

    [Fact]
    public void Further_lines_of_a_point_in_a_list_begin_behind_its_picture()
    {
        var text = "Choose:\n  \u200A   aaa bbb\nccc ddd";
        var label = Text(text, configure: l => l.HangingIndent = true);
        // Just wide enough for "aaa", so that "bbb" has to wrap. It must start below the first a,
        // while "ccc", after a real line break, goes back to the left edge.
        label.Rect!.SetSize(Axis.X, label.MeasureWidth("  \u200A   aaa") + 1);
        var (first, second) = (label.Laid.CharBox(text.IndexOf('a')), label.Laid.CharBox(text.IndexOf('b')));
        Assert.True(second.Y < first.Y);
        Assert.Equal(first.X, second.X, 0.01f);
        Assert.Equal(label.Laid.CharBox(0).X, label.Laid.CharBox(text.IndexOf('c')).X, 0.01f);
        Assert.InRange(label.Laid.Size.X, 1, label.Rect.Size.X);
    }

    [Fact]
    public void What_a_player_writes_with_rare_characters_is_drawn_in_one_weight()
    {
        var ofTheGame = Text("全鼠", configure: l => l.Font = Resources.Font("Label"));
        var ofPlayer = Text("全鼢", configure: l => l.Font = Resources.Font("Label"));
        // One file for each label, and not the same one: a single character that the usual file
        // lacks moves the whole text to another file, instead of mixing two weights.
        var (usual, rare) = (FilesOf(ofTheGame), FilesOf(ofPlayer));
        Assert.Single(usual);
        Assert.Single(rare);
        Assert.NotEqual(usual, rare);

        static List<object> FilesOf(Label label) => [.. label.Laid.Letters.ToArray().Select(letter => letter.Glyph!.File).Distinct()];
    }

    /// <summary>
    /// Room for 0.91 of the natural width gives 0.9, not 0.91, so narrowing goes in steps. At 0.7
    /// even the limit of 0.8 would not do, so the letters keep their full width and the text wraps.
    /// </summary>
    [Theory]
    [InlineData(1.2f, 1, 1)]
    [InlineData(0.91f, 0.9f, 1)]
    [InlineData(0.7f, 1, 2)] // narrower letters would not help
    public void A_text_that_almost_fits_gets_narrower_letters(float roomShare, float narrowing, int lines)
    {
        var label = Text("aaaaa aaaaa", 1);
        var natural = label.PreferredWidth;
        label.Narrowest = 0.8f;
        label.Rect!.SetSize(new Vector2(natural * roomShare, label.Size));

        Assert.Equal(narrowing, label.Laid.Narrowing, 0.001f);
        Assert.Equal(lines, label.Laid.LineCount);
        // Index 10 is the last letter. The sum also holds for two lines, because both carry the
        // same five letters.
        Assert.Equal(label.Laid.Size.X, label.Laid.CharBox(10).Right - label.Laid.CharBox(0).X, 0.01f);
    }

    [Fact]
    public void Chinese_and_Japanese_fill_their_lines()
    {
        // Seven and a half letter sizes hold "ab " and six characters, indices 3 to 8, so the next
        // line starts at 9. In the second text the stop sits at 9 and takes the character before
        // it down, which gives 8.
        var label = Text("ab 漢字漢字漢字漢字", 20 * 7.5f);
        Assert.Equal((2, 9), (label.Laid.LineCount, label.Laid.LineStart(1)));
        label.Text = "ab 漢字漢字漢字。漢字"; // a stop never begins a line
        Assert.Equal(8, label.Laid.LineStart(1));
    }

    [Theory]
    [InlineData("<b>a</b>", "a")]
    [InlineData("<B><i>a</I></b>", "a")]
    [InlineData("<color=#FF0000>a</color>", "a")]
    [InlineData("<color=#FF000080>a", "a")]
    [InlineData("<q>", "<q>")]
    [InlineData("a < b", "a < b")]
    [InlineData("<color=red>", "<color=red>")]
    [InlineData("<b", "<b")]
    public void Known_tags_draw_nothing_and_others_are_text(string text, string seen)
    {
        var laid = Text(text).Laid;
        // Indices count in the raw text, tags included. Characters of a known tag have boxes
        // without width, so what is left is what a reader sees.
        Assert.Equal(seen, string.Concat(text.Where((c, i) => laid.CharBox(i).Width > 0)));
    }

    [Fact]
    public void Best_fit_takes_the_largest_whole_size()
    {
        var label = Text("Eine Zeile", 1000, 10, l =>
        {
            l.BestFit = true;
            l.BestFitMin = 10;
            l.BestFitMax = 40;
        });
        // Height of a line for each unit of size, measured at size 20. A box of 23.7 such units
        // then has to give 23, rounded down.
        var line = label.MeasureHeight("x", 1000) / 20;
        label.Rect!.SetSize(Axis.Y, line * 23.7f);
        Assert.Equal(23, label.Laid.UsedSize);
        // Nothing fits into this height, yet the size stops at BestFitMin. With more than enough
        // room it stops at BestFitMax.
        label.Rect.SetSize(Axis.Y, 1);
        Assert.Equal(10, label.Laid.UsedSize);
        label.Rect.SetSize(Axis.Y, 1000);
        Assert.Equal(40, label.Laid.UsedSize);
        // The height is still 1000, so the text may take two lines. The width of "Zeile" at size
        // 20 is what limits it, as a larger size would have to split the word.
        label.Rect.SetSize(Axis.X, label.MeasureWidth("Zeile")); // words stay whole
        Assert.Equal(20, label.Laid.UsedSize);
    }

    [Fact]
    public void A_text_breaks_at_the_same_places_on_every_screen()
    {
        const string text = "The quick brown fox jumps over the lazy dog, again and again, until the whole page is full of foxes and dogs.";
        var results = new List<string>();
        // All three are 16:9, so the box is equally large in canvas units and only the pixels for
        // each unit differ. Rounding letters to pixels would show as other breaks.
        foreach (var (width, height) in new[] { (1280, 720), (1920, 1080), (3840, 2160) })
        {
            Restart(width, height);
            var canvas = SceneObject.New("Canvas", null, o => o.Add<Canvas>(c =>
            {
                c.ReferenceResolution = new Vector2(1920, 1080);
                c.Match = 1;
            }));
            Label label = null!;
            Box(canvas, "Text", 317, 90, o => label = o.Add<Label>(l =>
            {
                l.Text = text;
                l.BestFit = true;
            }));
            EngineHost.Step();
            // Size and line starts in one string, so that a difference in either makes a second
            // distinct result.
            results.Add(
                $"{label.Laid.UsedSize}: {string.Join(" ", Enumerable.Range(0, label.Laid.LineCount).Select(label.Laid.LineStart))}");
        }

        Assert.Single(results.Distinct());
    }

    [Fact]
    public void Every_script_has_glyphs()
    {
        ExpectFault("No such font");
        var label = Text("");
        foreach (var font in new[] { "Text", "Label", "Capitals", "Title", "Digits" })
        {
            foreach (var style in new[] { FontStyle.Normal, FontStyle.Bold, FontStyle.Italic, FontStyle.BoldItalic })
            {
                var face = Resources.Font(font).Face(style)!;
                // Index 0 is the glyph that a font shows for a missing character. Each sample here
                // is a single char, so looking them up one by one is enough.
                Assert.All("Aé9ЖяΩλ漢字かナ한글가汉语繁體", c => Assert.True(face.Find(c).Index > 0, $"{font} {style} has no {c}"));
            }
        }

        label.Font = new Font("No such font");
        label.Text = "abc";
        // A font that can't be found gives a text without width, not an exception.
        Assert.Equal(0, label.PreferredWidth);
        label.Font = Font.Default;
        label.Size = 0;
        Assert.Equal(0, label.Laid.Size.X);
    }

    [Fact]
    public void Alignment_leaves_out_hanging_spaces()
    {
        var label = Text("ab   ", 400, 100, l => l.Align = Align.LowerRight);
        var end = label.Laid.CharBox(1);
        // The box is centred on zero, so its right edge is at 200 and its lower one at -50. The b
        // touches the edge although three spaces follow it.
        Assert.Equal(200, end.Right, 0.01f);
        Assert.Equal(-50, end.Y, 0.01f);
        label.Align = Align.UpperLeft;
        Assert.Equal((-200, 50), ((int)label.Laid.CharBox(0).X, (int)MathF.Round(label.Laid.CharBox(0).Top)));
        label.Vertical = Cut.Truncate;
        label.Rect!.SetSize(Axis.Y, 30);
        label.Text = "a\nb\nc";
        // Three lines of size 20 in a height of 30: lines that do not fit whole are dropped.
        Assert.Equal(1, label.Laid.LineCount);
    }

    [Fact]
    public void A_caret_finds_its_way_to_the_pointer_and_back()
    {
        var label = Text("first\nsecond", 400, 100);
        // Runs up to the length itself, the caret behind the last letter, and over the line break
        // at 5. The 0.1 puts the pointer just inside the left half of a box.
        for (var i = 0; i <= label.Text.Length; i++)
        {
            var box = label.Laid.CharBox(i);
            Assert.Equal(i, label.Laid.CaretAt(new Vector2(box.X + 0.1f, box.Centre.Y)));
        }

        label.Text = "";
        // An empty text still has a box at index 0, at the left edge and as high as a line, so
        // that a caret has a place.
        Assert.Equal(-200, label.Laid.CharBox(0).X);
        Assert.True(label.Laid.CharBox(0).Height > 20);
    }
}
