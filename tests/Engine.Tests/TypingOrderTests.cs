using Engine.Platform;

namespace Engine.Tests;

/// <summary>
/// What input methods really send through the window's library. "+x" composes x and "-" nothing any more, 'x' arrives as text, anything
/// else is a key or a click, and a bar ends a frame. What the game is told in each frame is written in the same way.
/// </summary>
public sealed class TypingOrderTests
{
    private const string Keys = "⏎⇥←";

    private TypingOrder _order = new();
    private readonly List<string> _frames = [];
    private double _now;

    [Theory]
    [InlineData("a 'a' b 'b' ⏎", "'ab'⏎")] // without an input method
    [InlineData("a 'a' ⏎ b 'b' ← ← click c 'c'", "'a'⏎ | 'b'← | | ← | click | 'c'")] // a slow frame
    [InlineData("+가 | ⏎ '가' -", "| '가'⏎")] // Korean in fcitx
    [InlineData("+가 | ⏎ - | '가' -", "| | '가'⏎")] // in ibus, which stops composing first
    [InlineData("+ㄱ | ⏎ +가 '가' -", "| '가'⏎")] // the last letter came in the same frame as the key
    [InlineData("+가 | ⇥ ⏎ '가' +ㄴ +나 '나' -", "| '가'⇥ | '나'⏎")]
    [InlineData("+가 | _ '_' '가' - | +나 | _ '_' '나' -", "| '가_' | | '나_'")]
    [InlineData("+か | +可 | '可' - | ⏎", "| | '可' | ⏎")] // Japanese: keys that choose are not sent on
    [InlineData("+か | ← +可 | ⏎ '可' -", "| | '可'⏎")] // or they are, but the composing goes on
    [InlineData("+你好 | click", "| '你好' | click")] // nobody sends it after the click
    [InlineData("+가 | click | - '가' - | +나 | ⏎ '나' -", "| '가' | click | | '나'⏎")] // or somebody does, a second time
    [InlineData("+미 | click +민 | -", "| '민' | click")] // the last letter came in the same frame as the click
    [InlineData("+민 | click '민' +ㄴ | +나 | '나'", "| '민' | click | '나'")] // or the next one did
    [InlineData("+가 | away -", "| '가'")] // another window
    [InlineData("~y 'y' | +有 | '有'", "| | '有'")] // so slow that the library has passed the key on as well
    public void What_was_composed_comes_before_the_key_or_click_that_ended_it(string sent, string expected)
    {
        Check(sent, expected);
    }

    [Theory]
    [InlineData("+가 | ⏎ '가' -", "| '가'⏎")]
    [InlineData("+가 | _ '가' '_' -", "| '가_'")]
    [InlineData("+ㄱ | ← -", "|")] // deletes what was composed
    [InlineData("+か | ← +可 | ⏎ '可' - | ⏎", "| | '可' | ⏎")]
    [InlineData("+か | click | ⏎", "| 'か' | click | ⏎")]
    public void A_key_that_an_input_method_has_used_does_nothing_else(string sent, string expected)
    {
        _order = new TypingOrder(tellsUsedKeys: true);
        Check(sent, expected);
    }

    private void Check(string sent, string expected)
    {
        Send(sent);
        while (!_order.IsEmpty && _frames.Count < 20)
            Take();
        Assert.Equal(expected.Replace(" ", ""), string.Join('|', _frames));
    }

    [Fact]
    public void A_key_waits_for_an_input_method_but_not_for_ever()
    {
        Send("+가 | ⏎ | b 'b' ");
        Assert.Equal(["", "", ""], _frames);
        Assert.True(_order.IsWaiting(TypingOrder.Kind.Key, Keys.IndexOf('⏎')));
        _now++;
        Send("|");
        Assert.Equal("'가'⏎|'b'", string.Join('|', _frames[3..]));
        Assert.True(_order.TakeForgotten());
        Assert.False(_order.TakeForgotten());
        Send("~y 'y'");
        _now++;
        Send("");
        Assert.Equal(["", "'y'"], _frames[^2..]);
    }

    [Fact]
    public void What_is_composed_after_a_key_is_seen_where_the_key_has_led()
    {
        Send("+가");
        Assert.Equal("가", _order.Seen);
        Send("⇥ '가' +ㄴ");
        Assert.Equal("", _order.Seen);
        Send("");
        Assert.Equal("ㄴ", _order.Seen);
    }

    /// <summary>Takes a frame at each bar, and one at the end.</summary>
    private void Send(string sent)
    {
        foreach (var word in sent.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
                Take();
            else if (word == "click")
                _order.Press(1, default);
            else if (word == "away")
                _order.Leave();
            else if (word[0] == '\'')
                _order.Write(word.Trim('\''));
            else if (word[0] is '+' or '-')
                _order.Compose(word[1..]);
            else
                _order.Strike(Keys.IndexOf(word[0]), 0, !Keys.Contains(word[0]), Keys.Contains(word[0]), isLate: word[0] == '~', _now);
        }

        Take();
    }

    private void Take()
    {
        var (typed, last) = _order.Take(_now);
        _frames.Add((typed == "" ? "" : $"'{typed}'") + last.Kind switch
        {
            TypingOrder.Kind.Key => Keys[last.Number],
            TypingOrder.Kind.Press => "click",
            _ => "",
        });
    }
}
