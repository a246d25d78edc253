/*
 * Closes a door through SetDoorState and checks what that does to zones, neighbours and reach, and
 * which of two rules then gives a space its type.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests;

public sealed class BoardTests
{
    [Fact]
    public void A_closed_door_changes_zones_neighbours_and_reach()
    {
        var position = new Position(AlicePlayer, heroAt: 3, enemyAt: 4);
        var game = position.Game;
        Assert.Equal([2, 3, 4, 5, 8, 9, 10, 11], ZoneOf(3));
        Assert.True(game.HasAnyOpponentInRange(position.Hero));
        Assert.True(game.HasAnyOpponentInRange(0, FighterType.Any));
        Assert.False(game.HasAnyOpponentInRange(0, FighterType.Sidekick));

        // Both halves of the door close together.
        game.Board.SetDoorState(Assert.Single(game.Board.Doors).BoardLinesWithDoor[0], DoorState.Closed);
        Assert.Equal([2, 3, 5, 8, 9, 11], ZoneOf(3));
        Assert.Equal([4, 10], ZoneOf(4));
        Assert.Equal(TerrainType.Terrain3, game.Board.GetStartingFieldTypeOfPlayerID(1));
        // IsFieldEqualType still says yes for 4 and 3 although GetFieldsOfType has just parted
        // them, so one cannot replace the other.
        Assert.True(game.Board.Fields[4].IsFieldEqualType(game.Board.Fields[3]));
        Assert.Equal([2, 9], game.GetNeighboursOf(3).Select(field => field.Id));
        var from = game.Board.Fields[3];
        // 5 and 11 share the zone of 3 but lie behind the closed door, so they drop out of 2, 3,
        // 5, 8, 9, 11.
        Assert.Equal([2, 3, 8, 9], game.removeFieldsBlockedByDoors(game.Board.GetFieldsOfType(from), from).Select(field => field.Id));
        Assert.False(game.HasAnyOpponentInRange(position.Hero));

        IEnumerable<int> ZoneOf(int field) => game.Board.GetFieldsOfType(game.Board.Fields[field]).Select(other => other.Id);
    }

    [Fact]
    public void A_space_follows_its_first_door_only()
    {
        var board = TestBoards.Ladder();
        // Space 4 now has two rules that come due with the door; the Terrain3 it already had wins
        // over the added Terrain5.
        board.Fields[4].AddChangeTerrainComponent(TerrainType.Terrain5, board.Fields[10].ConnectedLineId);
        board.SetDoorState(board.Doors[0].BoardLinesWithDoor[0], DoorState.Closed);
        Assert.Equal(TerrainType.Terrain3, board.Fields[4].GetTerrainType(board));
    }
}
