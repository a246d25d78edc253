namespace Client.Tests.Toolkit;

/// <summary>A long list of buttons under a gamepad.</summary>
public sealed class ListFocusTests : ClientFixture
{
    [Fact]
    public void An_entry_that_sticks_out_glides_to_the_middle_unless_it_is_ignored()
    {
        List<SelectableComponent> entries = [];
        var list = Ui.Scroll(Ui.Canvas("Canvas", 0, _ => { }), column =>
        {
            for (var i = 0; i < 30; i++)
                entries.Add(Ui.Button(column, "LKey_Back").Focus()!);
        }).Pin(width: 400, height: 400);
        list.Object.Get<SelectableScroll>()!.selectableToIgnore = entries[25];
        ScriptedInput.Pad(PadButton.LeftStick, frames: 3);

        Assert.Equal(1, PositionAfterFocusing(2), 0.001f);
        var position = PositionAfterFocusing(12);
        Assert.Equal(list.Rect!.WorldBox().Centre.Y, entries[12].Rect!.WorldBox().Centre.Y, 1f);
        Assert.Equal(position, PositionAfterFocusing(25));

        float PositionAfterFocusing(int entry)
        {
            entries[entry].Enter(NavigationDirection.DOWN);
            EngineHost.Step(30);
            return list.Normalized.Y;
        }
    }
}
