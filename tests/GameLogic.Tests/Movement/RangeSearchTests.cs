/*
 * Checks the breadth-first searches that count the steps from one field to the others, with -1 for
 * a field that can't be reached or ended on. The tests put fighters on a ladder board, close its
 * door where that matters, run a search and compare its entries by field index, so the expected
 * numbers depend on exactly which fields are occupied.
 */
using static Orvane.Logic.BreadthFirstSearch;

namespace GameLogic.Tests.Movement;

public sealed class RangeSearchTests
{
    private const int Left = 3;
    private const int Right = 4;
    private static readonly FighterID Mover = new(0, 0);
    private static readonly FighterID Ally = new(0, 1);
    private static readonly FighterID Enemy = new(1, 0);

    /// <summary>The door is the only way from the left to the right half of the ladder.</summary>
    [Theory]
    [InlineData(DoorMode.IgnoreCompletly, 1, 2)]
    [InlineData(DoorMode.BlockMove, -1, -1)]
    [InlineData(DoorMode.IncreaseCost, 2, 3)]
    public void A_closed_door_is_passed_bars_the_way_or_costs_a_step(DoorMode mode, int behindTheDoor, int oneFurther)
    {
        var board = TestBoards.Ladder();
        board.SetDoorState(board.Lines.First(line => line.DoorExists), DoorState.Closed);

        // IncreaseCost adds one step for the closed door: field 4 is 1 + 1 = 2 away, and field 5
        // is 3.
        var distances = GenerateRangeMatrixRangedAttack(Left, board, mode, []);
        Assert.Equal((behindTheDoor, oneFurther), (distances[Right], distances[5]));
    }

    [Fact]
    public void Allies_are_passed_enemies_are_not_and_nobody_ends_on_anyone_else()
    {
        var board = TestBoards.Ladder();
        board.Fields[0].fighterId = Mover;
        board.Fields[1].fighterId = Ally;
        board.Fields[6].fighterId = Enemy;

        var distances = GenerateRangeMatrixFromFieldIgnoreSelfOcupation(0, board, Mover, out _, DoorMode.BlockMove, []);
        // The ally makes field 1 no place to end (-1), but the way through it still gives field 2
        // its distance of 2.
        Assert.Equal([0, -1, 2, 3], distances[..4]);
        Assert.Equal([-1, 2, 3], distances[6..9]);

        board.Fields[1].fighterId = Enemy;
        // With enemies on both 1 and 6, no way out of field 0 is left.
        Assert.Equal(-1, GenerateRangeMatrixFromFieldIgnoreSelfOcupation(0, board, Mover, out _, DoorMode.BlockMove, [])[2]);
        Assert.Equal(2,
            GenerateRangeMatrixFromFieldIgnoreSelfOcupationAndPassThroughEnemy(0, board, Mover, out _, DoorMode.BlockMove, [])[2]);
    }

    [Fact]
    public void The_doors_on_the_way_are_told_and_nobody_opens_one_from_an_allies_space()
    {
        var board = TestBoards.Ladder();
        var door = board.Lines.First(line => line.DoorExists);
        board.SetDoorState(door, DoorState.Closed);
        board.Fields[2].fighterId = Mover;

        GenerateRangeMatrixFromFieldIgnoreSelfOcupation(2, board, Mover, out var doors, DoorMode.IncreaseCost, []);
        // Doors are listed by target field: the way from 2 to 4 has one stop, with the door's
        // line, the field in front of it and its state.
        Assert.Equal([new Stop(door.Id, Left, DoorState.Closed)], doors[Right]);

        board.Fields[Left].fighterId = board.Fields[9].fighterId = Ally;
        Assert.Equal(-1, GenerateRangeMatrixFromFieldIgnoreSelfOcupation(2, board, Mover, out _, DoorMode.IncreaseCost, [])[Right]);
    }

    [Fact]
    public void Without_a_mover_every_fighter_is_in_the_way_unless_the_caller_says_otherwise()
    {
        var board = TestBoards.Ladder();
        board.SetDoorState(board.Lines.First(line => line.DoorExists), DoorState.Closed);
        board.Fields[0].fighterId = Mover;
        board.Fields[1].fighterId = Ally;

        // The fighter on 1 forces the detour 0, 6, 7, 8, 2, which takes 4 steps.
        Assert.Equal([0, -1, 4, 5, -1], GenerateRangeMatrixFromField(0, board)[..5]);
        // The predicate replaces the check for fighters, so field 1 is free again and only field 2
        // is barred.
        Assert.Equal([0, 1, -1, 5, -1], GenerateRangeMatrixFromField(0, board, field => field == 2)[..5]);
        Assert.Equal([0, 1, 2, 3, -1], GenerateRangeMatrixFromFieldIgnoreOccupied(0, board, [])[..5]);

        GenerateRangeMatrix(out var all, board);
        // The matrix is read as [from, to]. The closed door costs nothing extra here, 5 steps to
        // field 3 and one more, but fighters still block field 0.
        Assert.Equal((6, -1, 1), (all[0, Right], all[Right, 0], all[Right, Left]));
    }

    [Fact]
    public void Joined_spaces_are_one_step_apart() =>
        Assert.Equal([0, 1, 2, 3, 2, 1], GenerateRangeMatrixRangedAttack(0, TestBoards.Ladder(), DoorMode.BlockMove, [[0, 5]])[..6]);
}
