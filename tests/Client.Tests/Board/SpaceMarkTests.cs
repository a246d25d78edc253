/*
 * Checks how a space looks in each state and which changes of state the board allows. The look is
 * read from the named sprites below the space, after enough frames for the colours to settle,
 * while states and choices are read at once. Marking a move goes through the board, which sets all
 * spaces and fighters together.
 */
namespace Client.Tests.Board;

public sealed class SpaceMarkTests : BoardTest
{
    /// <summary>
    /// Six hex digits for red, green and blue, in the form that ColorOf returns.
    /// </summary>
    private const string Green = "21CA29", Yellow = "F7E623", Orange = "F7AE00";

    /// <summary>
    /// What is seen of a free space: its ring, whether it is darkened, the badge with its cost, the border of the choice.
    /// </summary>
    [Theory]
    [InlineData(SpaceState.NORMAL, false, null, false, false, null)]
    [InlineData(SpaceState.UNAVAILABLE, false, null, true, false, null)]
    [InlineData(SpaceState.AVAILABLE, false, Green, false, false, null)]
    [InlineData(SpaceState.AVAILABLE, true, Yellow, false, false, Yellow)]
    [InlineData(SpaceState.AVAILABLE_MOVE, false, Green, false, true, null)]
    [InlineData(SpaceState.AVAILABLE_MOVE, true, Yellow, false, true, Yellow)]
    [InlineData(SpaceState.ENDANGERED, false, Green, false, false, null)]
    [InlineData(SpaceState.ENDANGERED, true, Orange, false, false, Orange)]
    public void Each_mark_has_its_look(SpaceState state, bool selected, string? ring, bool dark, bool cost, string? border)
    {
        var space = FreeSpace();
        space.SetState(SpaceState.NORMAL);
        // The cost is set in every case, so whether the badge shows depends on the state alone.
        space.SetMoveNumber(2);
        space.SetState(state);
        if (selected)
            space.SetAsSelected();
        EngineHost.Step(20);

        Assert.Equal(ring, ColorOf(space, "Stroke"));
        Assert.Equal(dark ? "000000" : null, ColorOf(space, "Fill"));
        Assert.Equal(border, ColorOf(space, "Selected Border"));
        Assert.Equal(cost, space.Object.Find("Number")!.ActiveSelf);
    }

    [Fact]
    public void Only_open_spaces_can_be_chosen_and_closing_one_ends_the_choice()
    {
        var space = FreeSpace();
        space.SetState(SpaceState.UNAVAILABLE);
        // Choosing a closed space is ignored without an error.
        space.SetAsSelected();
        Assert.Equal(SpaceInteractionState.NONE, space.View.SpaceInteractionState);

        space.SetState(SpaceState.AVAILABLE);
        space.SetAsSelected();
        Assert.Equal(SpaceInteractionState.SELECTED, space.View.SpaceInteractionState);
        // Closing a space also drops its choice; nobody has to take that back separately.
        space.SetState(SpaceState.UNAVAILABLE);
        Assert.Equal(SpaceInteractionState.NONE, space.View.SpaceInteractionState);
    }

    [Fact]
    public void A_move_marks_what_can_be_reached_with_its_costs_and_closes_the_rest()
    {
        int first = FreeSpace().SpaceID, second = FreeSpace(1).SpaceID;
        Board.SetAllSpacesAsNormal();
        // Two spaces with only one cost do not match, so the call must leave the board as it was.
        Board.SetSpacesAsAvailableToMove([first, second], [1]);
        Assert.Equal(SpaceState.NORMAL, Space(first).State);

        // A space named twice, here with costs 1 and 2, is still counted once: three entries give
        // two available spaces.
        Board.SetSpacesAsAvailableToMove([first, second, first], [1, 3, 2]);
        Assert.Equal((SpaceState.AVAILABLE_MOVE, SpaceState.AVAILABLE_MOVE, 2),
            (Space(first).State, Space(second).State, Board.GetCountOfAvailableToMoveSpaces()));
        Assert.All(Board.SpaceControllers.Where(s => s.SpaceID != first && s.SpaceID != second),
            s => Assert.Equal(SpaceState.UNAVAILABLE, s.State));
        // Both targets are free spaces, so Sinbad stands on neither and is closed along with the
        // rest.
        Assert.Equal(FighterController.FighterState.UNAVAILABLE, Sinbad.State);
    }

    private static string? ColorOf(SpaceController space, string part)
    {
        var sprite = space.Object.Find(part)!.Get<SpriteView>()!;
        var c = sprite.Color;
        // A part that is switched off or has faded below an alpha of 0.01 counts as not seen and
        // gives null. Otherwise each channel is scaled to 255 and rounded: a red of 0.13 becomes
        // 33, written 21.
        return !sprite.Object.ActiveSelf || c.A < 0.01f
            ? null
            : $"{(int)MathF.Round(c.R * 255):X2}{(int)MathF.Round(c.G * 255):X2}{(int)MathF.Round(c.B * 255):X2}";
    }
}
