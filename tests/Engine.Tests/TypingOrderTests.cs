using Engine.Platform;

namespace Engine.Tests;

/// <summary>
/// What keys and input methods send through the window's library. "+x" composes x and "-" nothing any more, 'x' arrives as text, =x is a
/// key that an input method has taken, ^ a command such as Ctrl+1, anything else a key or a click, and a bar ends a frame. What the game is
/// told in each frame is written in the same way.
/// </summary>
public sealed class TypingOrderTests
{
    private const string Keys = "⏎⇥←";

    private TypingOrder _order;
    private readonly List<string> _frames = [];
    private (TypingOrder.Kind, int) _down;
    private bool _isPassword;

    public TypingOrderTests() => _order = Make(tellsUsedKeys: false);

    [Theory]
    [InlineData("a 'a' b 'b' ⏎", "'ab'⏎")]
    [InlineData("´ t '´' 't'", "'´t'")] // a dead key and a letter that it can't join
    [InlineData("a 'a' 'é'", "'aé'")] // a character without a key
    [InlineData("^ '1' | '，'", "| '，'")] // a command writes nothing
    [InlineData("^ '1' =， '，'", "'，'")]
    [InlineData("a 'a' ⏎ b 'b' ← ← click c 'c'", "'a'⏎ | 'b'← | | ← | click | 'c'")] // a slow frame
    [InlineData("← | | ←", "← | | | ←")] // held for long, let go, and pressed again at once
    [InlineData("7 '7' +시 '시' - _ '_'", "'7시_'")]
    [InlineData("+가 '가' - ⏎", "'가'⏎")]
    [InlineData("+か | 'か' -", "| 'か'")] // Return was the input method's
    [InlineData("+你好 | click", "| '你好' | click")] // nobody sends it after the click
    [InlineData("+나 | click - '나' +ㄴ | +나 | '나' -", "| '나' | click | '나'")] // or somebody does, a second time
    [InlineData("+가 | away - | n 'n'", "| '가' | 'n'")] // another window
    public void What_is_typed_comes_in_its_order(string sent, string expected) => Check(sent, expected);

    [Theory]
    [InlineData("+가 ⏎ - '가'", "'가'⏎")]
    [InlineData("+가 _ '가' '_'", "'가_'")]
    [InlineData("+가 ← +ㄱ | ← -", "|")] // deletes what was composed
    [InlineData("+か ⏎ - 'か' | ⏎", "'か' | ⏎")]
    [InlineData("+か ← +可 | ⏎ - '可' ⏎", "| '可'⏎")]
    public void Where_used_keys_are_told_only_Korean_leaves_them_to_the_game(string sent, string expected)
    {
        _order = Make(tellsUsedKeys: true);
        Check(sent, expected);
    }

    /// <summary>The game has not yet seen that the focus went there, so the input method has gone on.</summary>
    [Theory]
    [InlineData("+민 | click", "| '민' | click")]
    [InlineData("+민 | '민' - ⇥", "| '민'⇥")]
    public void A_password_is_what_its_keys_say(string leaves, string expected)
    {
        Send(leaves + " =t =l +시 '시' - 1 '1' =r +ㄱ");
        if (leaves.EndsWith("click"))
            Take(); // a press has a frame of its own
        Assert.Equal(expected.Replace(" ", ""), string.Join('|', _frames));
        _isPassword = true;
        Take();
        Assert.Equal("'tl1r'", _frames[^1]);
        Assert.Equal("", _order.Seen);
    }

    [Fact]
    public void A_field_gets_what_was_composed_when_the_key_was_struck_that_ends_it()
    {
        Send("+か");
        Assert.Equal("か", _order.Seen);
        Send("⇥ +かな");
        Assert.Equal("か", _order.Seen);
        Assert.True(_order.Drop());
        Send("'かな' - n 'n'");
        Assert.Equal(["", "⇥", "'n'"], _frames);
    }

    [Fact]
    public void Whatever_comes_in_whatever_order_it_comes_to_an_end()
    {
        string[] words = ["+가", "+ni", "-", "'가'", "'n'", "''", "=n", "⏎", "⇥", "←", "^", "a", "click", "away", "drop", "|"];
        for (var seed = 0; seed < 300; seed++)
        {
            var random = new Random(seed);
            _order = Make(tellsUsedKeys: seed % 2 == 0);
            _isPassword = seed % 3 == 0;
            _frames.Clear();
            Send(string.Join(' ', random.GetItems(words, 40)));
            for (var i = 0; i < 100 && !_order.IsEmpty; i++)
                Take();
            Assert.True(_order.IsEmpty, $"seed {seed}");
        }
    }

    private void Check(string sent, string expected)
    {
        Send(sent);
        while (!_order.IsEmpty && _frames.Count < 20)
            Take();
        Assert.Equal(expected.Replace(" ", ""), string.Join('|', _frames));
    }

    private TypingOrder Make(bool tellsUsedKeys) => new((kind, number) => _down == (kind, number), tellsUsedKeys);

    /// <summary>Takes a frame at each bar, and one at the end.</summary>
    private void Send(string sent)
    {
        foreach (var word in sent.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
                Take();
            else if (word == "click")
                Press();
            else if (word == "away")
                _order.Leave();
            else if (word == "drop")
                _order.Drop();
            else if (word[0] == '\'')
                _order.Write(word.Trim('\''));
            else if (word[0] is '+' or '-')
                _order.Compose(word[1..]);
            else if (word[0] == '=')
                _order.Use(word[1..]);
            else
                Strike(word[0]);
        }

        Take();
    }

    private void Press()
    {
        _order.Leave();
        _order.Press(1, default, 0);
    }

    private void Strike(char key)
    {
        _order.Strike(isCommand: key == '^');
        if (Keys.Contains(key))
            _order.Edit(Keys.IndexOf(key), 0);
    }

    private void Take()
    {
        var (typed, last) = _order.Take(_isPassword);
        // What went down is held until it goes down again.
        if (last != default || _order.IsWaiting(_down.Item1, _down.Item2))
            _down = (last.Kind, last.Number);
        _frames.Add((typed == "" ? "" : $"'{typed}'") + last.Kind switch
        {
            TypingOrder.Kind.Key => Keys[last.Number],
            TypingOrder.Kind.Press => "click",
            _ => "",
        });
    }
}
