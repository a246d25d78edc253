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
                l.CatchesPointer = false;
            });
            f.Placeholder = SceneObject.New("hint", f.Object).Add<Label>(l => l.CatchesPointer = false);
        });
        _field.Ended += text =>
            Log.Add($"ended {text} {(Input.Down(Key.Return) ? "by return" : Input.Down(Key.Escape) ? "by escape" : "")}".TrimEnd());
    }

    private static void Keys(Key modifier, params ReadOnlySpan<Key> keys)
    {
        if (modifier != Key.None)
            ScriptedInput.Press(modifier);
        foreach (var key in keys)
            ScriptedInput.Key(key);
        if (modifier != Key.None)
            ScriptedInput.Release(modifier);
    }

    private Vector2 Before(int character)
    {
        var place = _field.Label!.Place.ToWorld(new(_field.Label.Laid.CharBox(character).X, 0, 0));
        return new Vector2(place.X, place.Y) - Middle;
    }

    [Fact]
    public void Return_ends_the_edit_once_and_keeps_the_selection()
    {
        _field.Changed += text => Log.Add(text);
        Click(0, 0);
        Assert.True(_field.IsEditing);
        ScriptedInput.Type("a");
        ScriptedInput.Type("b\t\u0008");
        ScriptedInput.Key(Key.Return);
        Assert.Equal("a ab ended ab by return", Taken());
        Assert.Same(_field.Object, EventSystem.Selected);
        ScriptedInput.Type("ignored");
        EventSystem.Select(null);
        Assert.Equal(("", "ab"), (Taken(), _field.Text));

        // A slow frame may bring the last letters together with the key.
        _field.Edit();
        TypeWith(Key.Return, "xy");
        Assert.Equal("xy ended xy by return", Taken());
        _field.Edit();
        TypeWith(Key.Escape, "z");
        Assert.Equal(("ended xy by escape", "xy"), (Taken(), _field.Text));

        static void TypeWith(Key key, string text)
        {
            ScriptedInput.Press(key);
            ScriptedInput.Type(text);
            ScriptedInput.Release(key);
            EngineHost.Step();
        }
    }

    [Fact]
    public void Escape_restores_and_a_press_elsewhere_keeps()
    {
        _field.Text = "old";
        _field.Edit();
        ScriptedInput.Type("new");
        Assert.Equal("new", _field.Text);
        ScriptedInput.Key(Key.Escape);
        Assert.Equal(("ended old by escape", "old"), (Taken(), _field.Text));

        EventSystem.Send(_field.Object, EventKind.Submit, new SelectArgs());
        ScriptedInput.Type("new");
        Click(0, 300);
        Assert.Equal(("ended new", "new", false), (Taken(), _field.Text, _field.IsEditing));
    }

    [Fact]
    public void An_edit_can_begin_again_from_the_notice_of_its_end()
    {
        _field.Ended += _ =>
        {
            _field.Text = "";
            _field.Edit();
        };
        _field.Edit();
        ScriptedInput.Type("first");
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Type("second");
        Assert.Equal((true, "second"), (_field.IsEditing, _field.Text));
        Click(0, 300);
        ScriptedInput.Type("third");
        Assert.Equal((true, "third"), (_field.IsEditing, _field.Text));
    }

    [Fact]
    public void Keys_move_select_and_delete()
    {
        _field.Text = "the quick fox";
        _field.Edit();
        Keys(Key.None, Key.End);
        Keys(Key.LeftControl, Key.Left);
        ScriptedInput.Type("red ");
        Keys(Key.LeftShift, Key.Left, Key.Left);
        ScriptedInput.Type("!");
        Assert.Equal("the quick re!fox", _field.Text);
        Keys(Key.None, Key.Home, Key.Delete, Key.Right, Key.Backspace);
        Assert.Equal("e quick re!fox", _field.Text);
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
        _field.Limit = 11;
        Clipboard.Text = "xyz";
        Keys(Key.LeftControl, Key.V);
        Assert.Equal("abcabcabcxy", _field.Text);
        Keys(Key.LeftControl, Key.A, Key.X);
        Assert.Equal(("", "abcabcabcxy"), (_field.Text, Clipboard.Text));

        _field.ContentType = ContentType.Password;
        ScriptedInput.Type("key");
        Assert.Equal("•••", _field.Label!.Text);
        Keys(Key.LeftControl, Key.A, Key.X);
        Assert.Equal(("key", "abcabcabcxy"), (_field.Text, Clipboard.Text));
        _field.ContentType = ContentType.Standard;
        _field.RefreshLabel();
        Assert.Equal("key", _field.Label.Text);
    }

    [Theory]
    [InlineData(false, ContentType.Standard, "First line Second\u00a0one  three")]
    [InlineData(true, ContentType.Standard, "\nFirst line\nSecond\u00a0one\n three\n")]
    [InlineData(false, ContentType.Email, "FirstlineSecondonethree")]
    public void Pasted_lines_and_words_stay_apart(bool wraps, ContentType type, string expected)
    {
        (_field.Wraps, _field.ContentType) = (wraps, type);
        _field.Object.Rect!.SetSize(new Vector2(300, 400));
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
        Keys(Key.LeftControl, Key.V);
        Assert.StartsWith("1\n2\n3", _field.Text);
        Assert.InRange(_field.Label!.MeasureHeight(_field.Text, 280), 60, 100);
    }

    [Fact]
    public void The_mouse_places_the_caret_and_selects()
    {
        _field.Text = "one two three";
        var (four, seven) = (Before(4), Before(7));
        Click(four.X, four.Y);
        ScriptedInput.Type("X");
        Assert.Equal("one Xtwo three", _field.Text);
        Keys(Key.None, Key.Backspace);

        Move(four.X, four.Y);
        EngineHost.Step(60);
        Press();
        Move(seven.X, seven.Y);
        Release();
        ScriptedInput.Type("2");
        Assert.Equal("one 2 three", _field.Text);

        var three = Before(8);
        EngineHost.Step(60);
        Click(three.X, three.Y);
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
        Select(Before(4), new(400, 0));
        Assert.EndsWith("runs away", _field.Label!.Text);
        ScriptedInput.Type("end");
        Assert.Equal("The end", _field.Text);

        _field.Wraps = true;
        _field.Label.Horizontal = Wrap.Wrap;
        _field.Text = "one\ntwo";
        EngineHost.Step(60);
        var first = _field.Label.Place.ToWorld(new(0, _field.Label.Laid.BaseLine(0), 0)).Y - Middle.Y;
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
        ScriptedInput.Key(Key.Backspace, 60);
        Assert.Equal("", _field.Text);
        Assert.True(_field.Placeholder.Enabled);
    }

    [Fact]
    public void Signs_of_several_characters_are_one_step()
    {
        _field.Text = "a👍e\u0301";
        _field.Edit();
        Keys(Key.None, Key.End, Key.Backspace);
        Assert.Equal("a👍", _field.Text);
        Keys(Key.None, Key.Backspace);
        Assert.Equal("a", _field.Text);

        (_field.Limit, _field.ContentType) = (5, ContentType.Name);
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
        Compose("안녕");
        Assert.Equal(("안녕하세", "하세"), (_field.Label.Text, _field.Text));
        Assert.False(_field.Placeholder!.Enabled);
        var line = _field.Object.Child("name Input Caret")!.Child("Underline")!.Get<Image>()!;
        Assert.True(line.Enabled);
        Assert.Equal(_field.Label.Laid.CharBox(2).X - _field.Label.Laid.CharBox(0).X, line.Rect!.Size.X, 0.5f);

        _field.ContentType = ContentType.Password;
        _field.RefreshLabel();
        Assert.Equal("••••", _field.Label.Text);
        EventSystem.Select(null);
        Assert.Equal(("ended 안녕하세", "안녕하세", ""), (Taken(), _field.Text, Input.Composed));
        Assert.False(line.Enabled);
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
        Compose("あ");
        Assert.Equal(seen, _field.Label!.Text);
    }

    private static void Compose(string text)
    {
        ScriptedInput.Compose(text);
        EngineHost.Step();
    }
}
