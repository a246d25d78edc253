/*
 * Checks the text field from the outside: keys, letters, clipboard, mouse and input method go in
 * through the scripted input, and the tests look at the text, the label and the notices. The
 * constructor builds one field, whose Submitted and Ended write to the log, and a button above it
 * that can take the focus; Changed is logged only where a test asks for it. Text is what the field
 * holds, while the label shows what is seen of it, which may be a part, bullets or letters still
 * being composed. Edit selects the whole text, so the next letter replaces it, whereas Resume goes
 * on at the old caret.
 */
namespace Engine.Tests;

public sealed class InputFieldTests : ScriptedInputTest
{
    private readonly InputField _field;

    public InputFieldTests()
    {
        _field = Add<InputField>(Root, "name", 0, 0, 300, 40, f =>
        {
            f.Label = SceneObject.New("text", f.Object, o => o.Rect!.Stretch(10, 0, 10)).Add<Label>(l =>
            {
                l.Font = Resources.Font("Text");
                l.Size = 20;
                l.Align = Align.MiddleLeft;
                // Leaves the pointer to the field, which has to get the press to place the caret.
                l.CatchesPointer = false;
            });
            f.Placeholder = SceneObject.New("hint", f.Object).Add<Label>(l => l.CatchesPointer = false);
        });
        _field.Submitted += text => Log.Add($"submitted {text}");
        _field.Ended += text => Log.Add($"ended {text}");
        Add<Button>(Root, "other", 0, 300, 100, 40);
    }

    /// <summary>
    /// Strikes the keys one after another while the modifier is held. Pressing the modifier runs no
    /// frame of its own, so it arrives together with the first key.
    /// </summary>
    private static void Keys(Key modifier, params ReadOnlySpan<Key> keys)
    {
        if (modifier != Key.None)
            ScriptedInput.Press(modifier);
        foreach (var key in keys)
            ScriptedInput.Key(key);
        if (modifier != Key.None)
            ScriptedInput.Release(modifier);
    }

    /// <summary>
    /// Gives the left edge of a character in the form that Click and Move take, pixels from the
    /// middle. It reads the present layout of the label, so it has to be asked again after the text
    /// has changed.
    /// </summary>
    private Vector2 Before(int character)
    {
        var place = _field.Label!.Place.ToWorld(new(_field.Label.Laid.CharBox(character).X, 0, 0));
        return new Vector2(place.X, place.Y) - Middle;
    }

    [Fact]
    public void Return_submits_and_the_field_takes_what_is_typed_next()
    {
        _field.Changed += text => Log.Add(text);
        Click(0, 0);
        Assert.True(_field.IsEditing);
        ScriptedInput.Type("a");
        // The tab and the backspace arrive as characters and not as keys. The field drops both, so
        // the b stays and Changed reports ab once.
        ScriptedInput.Type("b\t\u0008");
        ScriptedInput.Key(Key.Return);
        Assert.Equal("a ab submitted ab", Taken());
        ScriptedInput.Type("c");
        EventSystem.Select(null);
        ScriptedInput.Type("ignored");
        Assert.Equal(("abc ended abc", "abc"), (Taken(), _field.Text));

        // A slow frame may bring the last letters together with the key.
        _field.Edit();
        // Runs no frame, so the key and the letters typed next fall into the same one. The letters
        // go in first, else the old text would be submitted.
        ScriptedInput.Press(Key.Return);
        ScriptedInput.Type("xy");
        Assert.Equal("xy submitted xy", Taken());
    }

    [Fact]
    public void Neither_Escape_nor_a_press_on_another_control_takes_back_what_was_typed()
    {
        _field.Text = "old";
        _field.Edit();
        ScriptedInput.Type("new");
        ScriptedInput.Key(Key.Escape);
        Click(0, 300);
        Assert.Equal(("ended new", "new", false), (Taken(), _field.Text, _field.IsEditing));
        _field.Edit();
        EventSystem.Select(null);
        _field.Resume(); // where it was left, with nothing chosen
        ScriptedInput.Type("er");
        Assert.Equal("newer", _field.Text);
    }

    [Fact]
    public void A_press_on_nothing_leaves_the_caret_and_one_elsewhere_comes_behind_the_last_letters()
    {
        Add<Button>(Root, "out of use", 300, 300, 100, 40, button => button.Interactable = false);
        _field.Edit();
        ScriptedInput.Type("a");
        // Neither empty ground nor the button out of use takes the focus, so b and c still follow
        // the a.
        Click(-300, -300);
        ScriptedInput.Type("b");
        Click(300, 300);
        ScriptedInput.Type("c");
        Assert.Equal(("abc", true), (_field.Text, _field.IsEditing));

        Move(0, 300);
        ScriptedInput.Press();
        ScriptedInput.Type("d"); // in the same frame
        Assert.Equal(("abcd", false), (_field.Text, _field.IsEditing));
    }

    [Theory]
    [InlineData("ab", Key.Backspace, false)]
    [InlineData("ab", Key.Space, false)]
    [InlineData("ab", Key.Return, false)]
    [InlineData("ab", Key.Left, false)]
    [InlineData("ab", Key.Up, true)] // leads on to the field above
    [InlineData("", Key.Left, true)]
    [InlineData("", Key.Backspace, false)]
    [InlineData("ab", Key.Tab, true)]
    [InlineData("ab", Key.F1, true)]
    [InlineData("ab", Key.Escape, true)]
    [InlineData("ab", Key.LeftShift, true)]
    [InlineData("a\nb", Key.Up, false)]
    public void Others_hear_only_the_keys_that_the_field_in_focus_has_no_use_for(string text, Key key, bool isHeard)
    {
        // Only a field with several lines has a use for Up, so the row with a line break keeps the
        // key and the one with ab passes it on. Backspace is kept even when there is nothing to
        // delete.
        _field.Wraps = text.Contains('\n');
        _field.Text = text;
        _field.Edit();
        ScriptedInput.Press(key);
        EngineHost.Step();
        Assert.Equal((isHeard, isHeard), (Input.Down(key), Input.Held(key)));
        // Who gets a key is settled when it goes down. Losing the focus in between changes nothing
        // for Held and Up; only the next press, with the field out of focus, is heard in every
        // row.
        EventSystem.Select(null); // it stays the field's until it is let go
        EngineHost.Step(2);
        Assert.Equal(isHeard, Input.Held(key));
        ScriptedInput.Release(key);
        EngineHost.Step();
        Assert.Equal(isHeard, Input.Up(key));
        ScriptedInput.Press(key);
        EngineHost.Step();
        Assert.True(Input.Down(key));
    }

    [Fact]
    public void An_edit_can_begin_again_from_the_notice_of_its_end()
    {
        // The press on the other button ends the first edit, and the new edit begun within that
        // notice has to outlast the press. Otherwise the button would have the focus and second
        // would be lost.
        _field.Ended += _ =>
        {
            _field.Text = "";
            _field.Edit();
        };
        _field.Edit();
        ScriptedInput.Type("first");
        Click(0, 300);
        ScriptedInput.Type("second");
        Assert.Equal((true, "second"), (_field.IsEditing, _field.Text));
    }

    /// <summary>A bar stands for the caret, brackets for the ends of the selection.</summary>
    [Theory]
    [InlineData("one two| three", "Left", "one tw|o three", "one tw|o three")]
    [InlineData("one two| three", "Control Left", "one |two three", "one tw|o three")]
    [InlineData("one two| three", "Alt Left", "one tw|o three", "one |two three")]
    [InlineData("one two| three", "Alt Right", "one two |three", "one two three|")]
    [InlineData("one two| three", "Command Left", "one tw|o three", "|one two three")]
    [InlineData("one two| three", "Command Right", "one two |three", "one two three|")]
    [InlineData("one two| three", "Command Up", "|one two three", "|one two three")]
    [InlineData("one two| three", "Shift Command Left", "one tw[o] three", "[one two] three")]
    [InlineData("one two| three", "Shift Alt Left", "one tw[o] three", "one [two] three")]
    [InlineData("one two| three", "Alt Backspace", "one tw| three", "one | three")]
    [InlineData("one two| three", "Command Backspace", "one tw| three", "| three")]
    [InlineData("one two| three", "Control Backspace", "one | three", "one tw| three")]
    [InlineData("one two| three", "Alt Delete", "one two|three", "one two|")]
    [InlineData("one two| three", "Home", "|one two three", "|one two three")]
    [InlineData("1\n2a| 2b\n3", "Home", "1\n|2a 2b\n3", "1\n|2a 2b\n3")]
    [InlineData("1\n2a| 2b\n3", "End", "1\n2a 2b|\n3", "1\n2a 2b|\n3")]
    [InlineData("1\n2a| 2b\n3", "Shift End", "1\n2a[ 2b]\n3", "1\n2a[ 2b]\n3")]
    [InlineData("1\n2a| 2b\n3", "Control Home", "|1\n2a 2b\n3", "|1\n2a 2b\n3")]
    [InlineData("1\n2a| 2b\n3", "Control End", "1\n2a 2b\n3|", "1\n2a 2b\n3|")]
    [InlineData("1\n2a| 2b\n3", "Command Right", "1\n2a |2b\n3", "1\n2a 2b|\n3")]
    [InlineData("1\n2a| 2b\n3", "Command Down", "1\n2a 2b\n3|", "1\n2a 2b\n3|")]
    [InlineData("1\n2a| 2b\n3", "Alt Up", "1|\n2a 2b\n3", "1\n|2a 2b\n3")]
    [InlineData("1\n2a| 2b\n3", "Up", "1|\n2a 2b\n3", "1|\n2a 2b\n3")]
    public void Editing_keys_reach_as_far_as_is_usual_on_the_system(string text, string keys, string elsewhere, string onMac)
    {
        _field.Wraps = true;
        _field.Object.Rect!.SetSize(new Vector2(300, 400));
        // Each row runs twice, first with the keys of other systems and then with those of the
        // Mac. The text is set anew each time because Shown changes it.
        foreach (var (isMac, expected) in ((bool, string)[])[(false, elsewhere), (true, onMac)])
        {
            App.IsMac = isMac;
            _field.Text = text.Replace("|", "");
            _field.Edit();
            // Brings the caret to the start, from where Right is struck once for each character
            // before the bar: 7 times for "one two| three".
            Keys(Key.LeftControl, Key.Home);
            for (var i = text.IndexOf('|'); i > 0; i--)
                ScriptedInput.Key(Key.Right);
            Key[] pressed = [.. keys.Split(' ').Select(KeyNamed)];
            // All keys of the row go down before the frame runs, so the field sees them as one
            // chord.
            Array.ForEach(pressed, ScriptedInput.Press);
            EngineHost.Step();
            Array.ForEach(pressed, ScriptedInput.Release);
            EngineHost.Step();
            Assert.Equal(expected, Shown());
        }

        // Puts Left before the names of modifiers only: Control becomes LeftControl, while the
        // arrow Left stays as it is.
        static Key KeyNamed(string name) => Enum.Parse<Key>(name is "Shift" or "Control" or "Alt" or "Command" ? $"Left{name}" : name);

        string Shown()
        {
            var written = _field.Text;
            // Emptied first, so that it is still empty after the copy if nothing is selected.
            Clipboard.Text = "";
            Keys(Key.LeftControl, Key.C);
            // Marks the caret or takes the place of the selection. In both cases its index is
            // where the caret or the selection starts.
            ScriptedInput.Type("|");
            var start = _field.Text.IndexOf('|');
            // The closing bracket goes in first, as the opening one would shift its place. With
            // the o of "one two three" selected, start is 6 and the length 1, so "]" goes to 7 and
            // "[" to 6, giving "one tw[o] three".
            return Clipboard.Text == "" ? _field.Text : written.Insert(start + Clipboard.Text.Length, "]").Insert(start, "[");
        }
    }

    [Fact]
    public void The_end_of_a_line_that_breaks_within_a_word_is_not_the_start_of_the_next()
    {
        _field.Wraps = true;
        _field.Object.Rect!.SetSize(new Vector2(120, 400));
        _field.Label!.Horizontal = Wrap.Wrap;
        _field.Text = "漢字漢字漢字漢字漢字";
        _field.Edit();
        EngineHost.Step();
        var laid = _field.Label.Laid;
        // The index of the first character on the second line is also that of the end of the first
        // line, as no space or break lies between them. The caret must therefore know its line as
        // well as its index.
        var next = laid.LineStart(1);
        Assert.InRange(next, 2, 9);
        Keys(Key.LeftControl, Key.Home);
        // If End left the caret on the second line, Home would stay there and the 1 would not come
        // before the first character.
        Keys(Key.None, Key.End, Key.Home);
        ScriptedInput.Type("1");
        Assert.StartsWith("1漢", _field.Text);
        // A second End must not run on to the end of the next line. The bar has to stand at the
        // right of the last character of the first line.
        Keys(Key.None, Key.Backspace, Key.End, Key.End);
        var bar = _field.Object.Child("name Input Caret")!.Child("Bar")!.Get<Image>()!;
        var endOfLine = _field.Label.Place.ToWorld(new(laid.CharBox(next - 1).Right, 0, 0));
        Assert.Equal(endOfLine.X, bar.Place.ToWorld(new(bar.Rect!.Local.Centre, 0)).X, 1f);
        ScriptedInput.Type("1");
        Assert.Equal(next, _field.Text.IndexOf('1'));
    }

    [Fact]
    public void Keys_move_select_and_delete()
    {
        _field.Text = "the quick fox";
        _field.Edit();
        Keys(Key.None, Key.End);
        Keys(Key.LeftControl, Key.Left);
        // Gives "the quick red fox" with the caret before fox. Two steps to the left with Shift
        // then select "d ", which the exclamation mark replaces.
        ScriptedInput.Type("red ");
        Keys(Key.LeftShift, Key.Left, Key.Left);
        ScriptedInput.Type("!");
        Assert.Equal("the quick re!fox", _field.Text);
        Keys(Key.None, Key.Home, Key.Delete, Key.Right, Key.Backspace);
        Assert.Equal("e quick re!fox", _field.Text);
        // Deletes up to the end of the word and leaves the space behind it.
        Keys(Key.LeftControl, Key.Delete);
        Assert.Equal(" quick re!fox", _field.Text);
        Keys(Key.LeftShift, Key.End);
        Keys(Key.None, Key.Backspace);
        Assert.Equal("", _field.Text);
    }

    [Fact]
    public void The_clipboard_takes_and_gives_but_never_learns_a_password()
    {
        _field.Text = "abc";
        _field.Edit();
        Keys(Key.LeftControl, Key.A, Key.C);
        Keys(Key.None, Key.End);
        Keys(Key.LeftControl, Key.V, Key.V);
        Assert.Equal("abcabcabc", _field.Text);
        // Nine characters are there, so two of the three pasted ones still fit.
        _field.Limit = 11;
        Clipboard.Text = "xyz";
        Keys(Key.LeftControl, Key.V);
        Assert.Equal("abcabcabcxy", _field.Text);
        Keys(Key.LeftControl, Key.A, Key.X);
        Assert.Equal(("", "abcabcabcxy"), (_field.Text, Clipboard.Text));

        _field.ContentType = ContentType.Password;
        ScriptedInput.Type("key");
        Assert.Equal("•••", _field.Label!.Text);
        // Cut does nothing with a password: the text stays, and the clipboard keeps what it had.
        Keys(Key.LeftControl, Key.A, Key.X);
        Assert.Equal(("key", "abcabcabcxy"), (_field.Text, Clipboard.Text));
        _field.ContentType = ContentType.Standard;
        _field.RefreshLabel();
        Assert.Equal("key", _field.Label.Text);
    }

    /// <summary>A quick hand holds Control before it has let go of the last letter.</summary>
    [Fact]
    public void A_letter_does_not_paste_when_Control_joins_it()
    {
        Clipboard.Text = "abc";
        _field.Edit();
        Keys(Key.LeftControl, Key.V);
        EngineHost.Step(60);
        ScriptedInput.Press(Key.V);
        ScriptedInput.Type("v");
        ScriptedInput.Press(Key.LeftControl);
        // Long enough for a held key to repeat. V went down without Control, so its repeats must
        // not turn into pastes when Control joins.
        EngineHost.Step(60);
        Assert.Equal("abcv", _field.Text);
    }

    [Theory]
    [InlineData(false, ContentType.Standard, "First line Second\u00a0one  three")]
    [InlineData(true, ContentType.Standard, "\nFirst line\nSecond\u00a0one\n three\n")]
    [InlineData(false, ContentType.Email, "FirstlineSecondonethree")]
    public void Pasted_lines_and_words_stay_apart(bool wraps, ContentType type, string expected)
    {
        (_field.Wraps, _field.ContentType) = (wraps, type);
        _field.Object.Rect!.SetSize(new Vector2(300, 400));
        // Each tab becomes a space and \r\n counts as one break. A single line turns the breaks
        // within the text into spaces and drops those at both ends, so "\n\t" leaves two spaces.
        // An address keeps no white space at all, not even the non-breaking one.
        Clipboard.Text = "\r\nFirst\tline\r\nSecond\u00a0one\n\tthree\n";
        _field.Edit();
        Keys(Key.LeftControl, Key.V);
        Assert.Equal(expected, _field.Text);
    }

    [Fact]
    public void A_pasted_text_that_is_too_long_ends_where_the_field_is_full()
    {
        _field.Wraps = true;
        _field.Object.Rect!.SetSize(new Vector2(300, 100));
        Clipboard.Text = string.Join('\n', Enumerable.Range(1, 50));
        _field.Edit();
        _field.PasteCut += () => Log.Add("cut");
        Keys(Key.LeftControl, Key.V);
        Assert.Equal("cut", Taken());
        Assert.StartsWith("1\n2\n3", _field.Text);
        // The text must nearly fill the height of 100 without going beyond it.
        Assert.InRange(_field.Label!.MeasureHeight(_field.Text, 280), 60, 100);

        (_field.Text, _field.Limit, Clipboard.Text) = ("", 3, "abc");
        // Three characters fit the limit exactly, so nothing is cut. The second paste finds the
        // field full, which is reported even though the text stays the same.
        Keys(Key.LeftControl, Key.V);
        Assert.Equal("", Taken());
        Keys(Key.LeftControl, Key.V);
        Assert.Equal(("cut", "abc"), (Taken(), _field.Text));
    }

    [Fact]
    public void The_mouse_places_the_caret_and_selects()
    {
        _field.Text = "one two three";
        // Both places are taken before the text changes. They are the two ends of the word two,
        // which the drag below selects.
        var (four, seven) = (Before(4), Before(7));
        Click(four.X, four.Y);
        ScriptedInput.Type("X");
        Assert.Equal("one Xtwo three", _field.Text);
        Keys(Key.None, Key.Backspace);

        Move(four.X, four.Y);
        // Lets a second pass, so that this press does not make a double click with the one before.
        EngineHost.Step(60);
        Press();
        Move(seven.X, seven.Y);
        Release();
        ScriptedInput.Type("2");
        Assert.Equal("one 2 three", _field.Text);

        var three = Before(8);
        EngineHost.Step(60);
        Click(three.X, three.Y);
        // The second click at the same place selects the whole word. Index 8 lies within three,
        // not at its edge.
        Click(three.X, three.Y);
        ScriptedInput.Type("3");
        Assert.Equal("one 2 3", _field.Text);
    }

    [Fact]
    public void A_long_text_shows_the_part_with_the_caret()
    {
        _field.Edit();
        ScriptedInput.Type("The quick brown fox jumps over the lazy dog and runs away");
        var label = _field.Label!;
        Assert.EndsWith("runs away", label.Text);
        // The part shown has to fit and also to fill more than nine tenths of the width, so that
        // no more is hidden than necessary.
        Assert.True(label.PreferredWidth <= label.Rect!.Size.X && label.PreferredWidth > label.Rect.Size.X * 0.9f);
        Keys(Key.None, Key.Home);
        Assert.StartsWith("The quick", label.Text);
        Assert.True(label.PreferredWidth <= label.Rect.Size.X);
        Assert.True(_field.Object.Child("name Input Caret")!.Child("Bar")!.Get<Image>()!.IsOn);
    }

    [Fact]
    public void Selecting_beyond_the_field_moves_a_long_line_but_takes_no_line_break()
    {
        _field.Text = "The quick brown fox jumps over the lazy dog and runs away";
        // The field ends 150 to the right of the middle, so 400 is well outside. While the button
        // is held there, the line moves on until its end is selected as well.
        Select(Before(4), new(400, 0));
        Assert.EndsWith("runs away", _field.Label!.Text);
        ScriptedInput.Type("end");
        Assert.Equal("The end", _field.Text);

        _field.Wraps = true;
        _field.Label.Horizontal = Wrap.Wrap;
        _field.Text = "one\ntwo";
        EngineHost.Step(60);
        var first = _field.Label.Place.ToWorld(new(0, _field.Label.Laid.BaseLine(0), 0)).Y - Middle.Y;
        // Stays at the height of the first line and selects ne, but not the break, which must
        // remain in the text.
        Select(new(Before(1).X, first), new(400, first));
        ScriptedInput.Type("!");
        Assert.Equal("o!\ntwo", _field.Text);

        void Select(Vector2 from, Vector2 to)
        {
            Move(from.X, from.Y);
            Press();
            Move(to.X, to.Y);
            EngineHost.Step(200);
            Release();
        }
    }

    [Fact]
    public void A_held_key_repeats_and_a_hint_stands_in_an_empty_field()
    {
        Assert.True(_field.Placeholder!.Enabled);
        _field.Text = "0123456789";
        Assert.False(_field.Placeholder.Enabled);
        _field.Edit();
        Keys(Key.None, Key.End);
        // One key held for 60 frames has to delete all ten characters.
        ScriptedInput.Key(Key.Backspace, 60);
        Assert.Equal("", _field.Text);
        Assert.True(_field.Placeholder.Enabled);
    }

    [Fact]
    public void Signs_of_several_characters_are_one_step()
    {
        _field.Text = "a👍e\u0301";
        _field.Edit();
        // The e and its accent are two chars but go with one Backspace, and so do the two halves
        // of the thumb.
        Keys(Key.None, Key.End, Key.Backspace);
        Assert.Equal("a👍", _field.Text);
        Keys(Key.None, Key.Backspace);
        Assert.Equal("a", _field.Text);

        (_field.Limit, _field.ContentType) = (5, ContentType.Name);
        // The limit counts chars, and each of these signs takes two: 1 + 2 + 2 = 5. The third is
        // left out whole instead of being cut in half.
        ScriptedInput.Type("𠮷𠮷𠮷");
        Assert.Equal("a𠮷𠮷", _field.Text);
        Keys(Key.LeftControl, Key.Backspace);
        Assert.Equal("", _field.Text);
    }

    [Fact]
    public void What_an_input_method_composes_is_seen_at_the_caret_and_belongs_to_the_text_once_it_is_finished()
    {
        _field.Text = "old";
        _field.Edit();
        Compose("ㅎ");
        Assert.Equal(("ㅎ", ""), (_field.Label!.Text, _field.Text)); // in place of the selection
        Compose("");
        ScriptedInput.Type("하세");
        Keys(Key.None, Key.Home);
        // The label shows the composed letters before the others, but Text does not have them yet.
        // The line below them reaches from the first character to the third, the two that are
        // being composed.
        Compose("안녕");
        Assert.Equal(("안녕하세", "하세"), (_field.Label.Text, _field.Text));
        Assert.False(_field.Placeholder!.Enabled);
        var line = _field.Object.Child("name Input Caret")!.Child("Underline")!.Get<Image>()!;
        Assert.True(line.Enabled);
        Assert.Equal(_field.Label.Laid.CharBox(2).X - _field.Label.Laid.CharBox(0).X, line.Rect!.Size.X, 0.5f);

        _field.ContentType = ContentType.Password;
        _field.RefreshLabel();
        Assert.Equal("••••", _field.Label.Text);
        // Losing the focus finishes the composition: its letters join the text before Ended
        // reports it.
        EventSystem.Select(null);
        Assert.Equal(("ended 안녕하세", "안녕하세", ""), (Taken(), _field.Text, Input.Composed));
        Assert.False(line.Enabled);
    }

    [Fact]
    public void What_was_struck_before_a_message_comes_is_still_in_the_text()
    {
        _field.Changed += Log.Add;
        _field.Edit();
        TakeFocusAway();
        // Falls into the frame in which the posted message takes the focus away. The letter must
        // get in first, so Changed comes before Ended.
        ScriptedInput.Type("a");
        _field.Resume();
        Compose("안녕");
        TakeFocusAway();
        EngineHost.Step();
        Assert.Equal(["a", "ended a", "a안녕", "ended a안녕"], Log);

        // Posted instead of called directly, so that it takes effect only in the next frame, as a
        // message that opens during play would.
        static void TakeFocusAway() => MainThread.Post(() => EventSystem.Select(null));
    }

    [Theory]
    [InlineData(ContentType.Standard, 3, "12あ")]
    [InlineData(ContentType.Standard, 2, "12")]
    [InlineData(ContentType.Digits, 0, "12")]
    public void What_the_field_would_not_take_is_not_seen_in_it_either(ContentType type, int limit, string seen)
    {
        (_field.Text, _field.ContentType, _field.Limit) = ("12", type, limit);
        _field.Edit();
        Keys(Key.None, Key.End);
        // With a limit of 3 there is room for one more sign. With 2 there is none, and a field for
        // digits does not take this one, so in both cases the label keeps to 12.
        Compose("あ");
        Assert.Equal(seen, _field.Label!.Text);
    }

    /// <summary>
    /// Sets the whole text being composed, not an addition to it, and runs a frame so that the
    /// label follows. An empty text ends the composition without adding anything.
    /// </summary>
    private static void Compose(string text)
    {
        ScriptedInput.Compose(text);
        EngineHost.Step();
    }
}
