/*
 * Checks the doors of one board on two levels: the state that the rules hold in Game.Board, and
 * what the scene shows of it. The base constructor opens the board; a test then changes the model,
 * calls Board.Refresh and steps the engine before it reads opacity or terrain, since the doors
 * fade over several frames.
 */
namespace Client.Tests.Board;

public sealed class DoorTests() : BoardTest("board:Zovevu")
{
    [Fact]
    public void Closed_doors_stand_and_change_the_zones_around_them_open_ones_show_only_to_whoever_may_close_them()
    {
        var door = Board.DoorsController!.Doors[0];
        EngineHost.Step(40);
        Assert.Equal(0, door.Opacity);

        // An open door shows at 0.4 while it is available and at 0 otherwise; a closed one stands
        // at 1 even when unavailable.
        door.SetIsAvailable(true);
        EngineHost.Step(40);
        Assert.Equal(0.4f, door.Opacity, 2);

        Game.Board.SetDoorState(door.BoardLine, DoorState.Closed);
        Board.Refresh(true);
        door.SetIsAvailable(false);
        EngineHost.Step(40);
        Assert.Equal(1, door.Opacity, 2);
        // The model names the expected spaces: those whose present terrain differs from their
        // default. The sequences are compared in order, so fields and space controllers must be
        // listed alike.
        var changed = Game.Board.Fields.Where(field => field.GetTerrainType(Game.Board) != field.defaultType).Select(field => field.Id);
        Assert.NotEmpty(changed);
        Assert.Equal(changed, Board.SpaceControllers.Where(ShowsOtherZone).Select(space => space.SpaceID));

        Game.Board.SetDoorState(door.BoardLine, DoorState.Open);
        Board.Refresh(true);
        EngineHost.Step(40);
        Assert.Equal(0, door.Opacity);
        Assert.DoesNotContain(Board.SpaceControllers, ShowsOtherZone);

        static bool ShowsOtherZone(SpaceController space) =>
            space.Object.Find("Terrain/Full") is { ActiveSelf: true } || space.Object.Find("Terrain/Half") is { ActiveSelf: true };
    }

    [Fact]
    public void A_door_is_found_by_its_own_line_before_that_of_its_pair()
    {
        var doors = Board.DoorsController!;
        Assert.All(doors.Doors, door => Assert.Equal(door, doors.GetDoorVieWithLineId(door.BoardLine!.Id)));
        Assert.Null(doors.GetDoorVieWithLineId(Game.Board.Lines.First(line => !line.DoorExists).Id));

        DoorView? clicked = null;
        Board.OnDoorViewClicked += door => clicked = door;
        doors.Doors[1].SetIsAvailable(true);
        EngineHost.Step(2);
        // The click goes straight to the door's clickable part, without pointer or camera.
        doors.Doors[1].Object.GetInChildren<Core.Clickable3D>()!.PerformClick();
        Assert.Equal(doors.Doors[1], clicked);
    }
}
