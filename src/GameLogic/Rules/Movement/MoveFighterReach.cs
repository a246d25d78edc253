/*
 * Works out where a fighter can go. GenerateMoveFighterData runs a breadth-first search from each
 * space the fighter occupies and keeps the spaces that pass a test, which GetTestOfLastSpace
 * chooses by movement type. GetFieldsJoinedFor gives the search the groups of spaces joined by fog
 * or secret passages. CanMoveAway asks the same search whether a fighter has anywhere else to go,
 * after two cheaper checks.
 */
using DoorMode = Orvane.Logic.BreadthFirstSearch.DoorMode;
using MovePointType = Orvane.Logic.HowManyMovePoints.MovePointType;

namespace Orvane.Logic;

/// <summary>Where a fighter can go; the three lists have the same order.</summary>
public sealed class MoveFighterData
{
    public List<int> Fields { get; } = [];

    /// <summary>The distance of each space.</summary>
    public List<int> RangeList { get; } = [];

    /// <summary>The doors on the way to each space.</summary>
    public List<IReadOnlyList<BreadthFirstSearch.Stop>> Doors { get; } = [];
}

public sealed partial class GameModel
{
    /// <summary>Finds the spaces that a fighter can reach from where it stands, its own space included.</summary>
    /// <param name="moves">Read only where steps are counted.</param>
    public MoveFighterData GenerateMoveFighterData(
        Fighter fighter, bool canPassThroughOpponent, MovePointType movePointType, int moves, DoorMode doorMode)
    {
        var reach = new MoveFighterData();
        var passesEnemies = canPassThroughOpponent || movePointType is MovePointType.AnySpace or MovePointType.AnySpaceInFightersZone;
        var joinedFields = GetFieldsJoinedFor(fighter);
        var canEnd = GetTestOfLastSpace(fighter, movePointType, moves);
        // Types other than Concrete search without a limit on steps and leave it to canEnd to
        // narrow the result.
        var mostSteps = movePointType == MovePointType.Concrete ? moves : int.MaxValue;
        foreach (var start in fighter.PlacesOnBoard)
        {
            IReadOnlyList<BreadthFirstSearch.Stop>[] doors;
            var distances = passesEnemies
                ? BreadthFirstSearch.GenerateRangeMatrixFromFieldIgnoreSelfOcupationAndPassThroughEnemy(
                    start, Board, fighter.fighterID, out doors, doorMode, joinedFields, mostSteps)
                : BreadthFirstSearch.GenerateRangeMatrixFromFieldIgnoreSelfOcupation(
                    start, Board, fighter.fighterID, out doors, doorMode, joinedFields, mostSteps);
            // A fighter on several spaces is searched from each, so a space may be listed more
            // than once, with its distance from each start.
            for (var field = 0; field < distances.Length; field++)
            {
                // A negative distance means that no path leads there. In a Concrete movement with
                // 2 moves, distances of -1, 0 and 2 drop the first space and keep the other two.
                if (distances[field] < 0 || !canEnd(field, distances[field]))
                    continue;
                reach.Fields.Add(field);
                reach.RangeList.Add(distances[field]);
                reach.Doors.Add(doors[field]);
            }
        }

        return reach;
    }

    /// <summary>Whether there is another space, or a door, in the fighter's reach.</summary>
    private bool CanMoveAway(FighterID id, HowManyMovePoints points, bool passesEnemies, bool canUseDoors, bool canBoost)
    {
        if (GetFighterOfId(id) is not { PlacesOnBoard: [var place, ..] } fighter)
            return false;
        // A free neighbour with at least one point to spend, or a door beside the fighter, settles
        // the answer without a search.
        if (points is { type: MovePointType.Concrete, value: > 0 } && HasFreeNeighbour(place)
            || canUseDoors && GetAdjecentLinesWithDoors(fighter).Count > 0)
            return true;
        // A boost may still be played, so the number of steps is left open: a fighter with 0
        // points can count as able to move while such a card is in hand.
        var moves = canBoost ? int.MaxValue : points.value;
        return GenerateMoveFighterData(fighter, passesEnemies, points.type, moves, DoorMode.BlockMove)
            .Fields.Exists(field => field != place);
    }

    /// <summary>The Invisible Man's fighters step from fog to fog, everybody uses secret passages.</summary>
    private List<IReadOnlyList<int>> GetFieldsJoinedFor(Fighter fighter)
    {
        var groups = new List<IReadOnlyList<int>>();
        if (Players[fighter.fighterID.PlayerID].GetFirstComponentOfType<InvisibleManFogComponent>() is { } fog)
            groups.Add(fog.GetFoggedFields().FindAll(field => field >= 0));
        if (Board.HasSecretPassages())
            groups.Add(Board.GetSecretPassages());
        return groups;
    }

    private Func<int, int, bool> GetTestOfLastSpace(Fighter fighter, MovePointType movePointType, int moves)
    {
        switch (movePointType)
        {
            case MovePointType.AnySpace:
                return (_, _) => true;
            case MovePointType.AnySpaceInFightersZone:
                var zone = GetZoneAtStartOfMove(fighter);
                // Terrain types are compared as bit flags, so one shared zone is enough: 0b011 and
                // 0b010 match, 0b100 and 0b010 do not.
                return (field, _) => (Board.Fields[field].GetTerrainType(Board) & zone) != 0;
            case MovePointType.AnyAdjacentToHero:
                return IsFreeBeside(Players[fighter.fighterID.PlayerID].Heroes[0]);
            case MovePointType.AnyAdjacentToFightOpponent:
                return IsFreeBeside(GetFighterOfId(GetFightSideAgainst(fighter.fighterID.PlayerID)?.FighterID ?? FighterID.Invalid));
            default:
                // Types without a case of their own, Concrete among them, are bound by the number
                // of moves; the other tests ignore the distance.
                return (_, distance) => distance <= moves;
        }
    }

    private TerrainType GetZoneAtStartOfMove(Fighter fighter) =>
        fighter.PositionAtTheBeginningOfMove.Count > 0
            ? Board.Fields[fighter.PositionAtTheBeginningOfMove[0]].GetTerrainType(Board)
            : TerrainType.NotDefined;

    private Func<int, int, bool> IsFreeBeside(Fighter? fighter)
    {
        // Beside a defeated or absent fighter no space passes the test, so the reach comes out
        // empty.
        if (fighter is not { IsAlive: true, IsOnBoard: true })
            return (_, _) => false;
        var neighbours = GetNeighboursOf(fighter.PlacesOnBoard[0]);
        return (field, _) => neighbours.Exists(neighbour => neighbour.Id == field && !neighbour.IsOccupied);
    }
}
