/*
 * Checks how focus moves a list that is longer than its view. The constructor fills a scroll view
 * 400 high with 30 buttons and keeps them in creation order, so a test can enter an entry by its
 * index. Both tests then read Normalized.Y, which is 1 at the top of the list and falls as it
 * scrolls down.
 */
namespace Client.Tests.Toolkit;

/// <summary>A long list of buttons under a gamepad.</summary>
public sealed class ListFocusTests : ClientFixture
{
    private readonly List<SelectableComponent> _entries = [];
    private readonly ScrollView _list;

    public ListFocusTests()
    {
        _list = Ui.Scroll(Ui.Canvas("Canvas", 0, _ => { }), column =>
        {
            for (var i = 0; i < 30; i++)
                _entries.Add(Ui.Button(column, "LKey_Back").Focus()!);
        }).Pin(width: 400, height: 400);
        ScriptedInput.Pad(PadButton.LeftStick, frames: 3);
    }

    [Theory, InlineData(0, true), InlineData(1, false)]
    public void The_right_stick_scrolls_only_from_the_chosen_entry(int focus, bool scrolls)
    {
        // With this component off, a moved list can be credited to the one added next.
        _list.Object.Get<SelectableScroll>()!.Enabled = false;
        _list.Object.Add<SelectableScrollWhenSelected>().selectableComponentToScroll = _entries[0];
        _entries[focus].Enter(NavigationDirection.DOWN);
        ScriptedInput.Stick(Side.Right, -Vector2.UnitY, 10);
        Assert.Equal(scrolls, _list.Normalized.Y < 0.99f);
    }

    [Fact]
    public void An_entry_that_sticks_out_glides_to_the_middle_unless_it_is_ignored()
    {
        _list.Object.Get<SelectableScroll>()!.selectableToIgnore = _entries[25];
        Assert.Equal(1, PositionAfterFocusing(2), 0.001f);
        var position = PositionAfterFocusing(12);
        Assert.Equal(_list.Rect!.WorldBox().Centre.Y, _entries[12].Rect!.WorldBox().Centre.Y, 1f);
        // Entry 25 lies far below the view, so an unchanged position shows that it was ignored.
        Assert.Equal(position, PositionAfterFocusing(25));

        float PositionAfterFocusing(int entry)
        {
            _entries[entry].Enter(NavigationDirection.DOWN);
            EngineHost.Step(30);
            return _list.Normalized.Y;
        }
    }
}
