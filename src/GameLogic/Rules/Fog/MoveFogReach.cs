using MovePointType = Orvane.Logic.HowManyFogMovePoints.MovePointType;

namespace Orvane.Logic;

/// <summary>Where a fog token can go; both lists have the same order.</summary>
public sealed class MoveFogData
{
    public List<int> Fields { get; } = [];

    /// <summary>The distance of each space, -1 where no way leads.</summary>
    public List<int> RangeList { get; } = [];
}

public sealed partial class GameModel
{
    /// <summary>Finds the spaces to which a fog token can move. Fighters don't stop it, other fog does.</summary>
    /// <param name="moves">Read only where steps are counted.</param>
    public MoveFogData GenerateMoveFogData(Fog fog, MovePointType movePointType, int moves)
    {
        var reach = new MoveFogData();
        IReadOnlyList<IReadOnlyList<int>> joinedFields = Board.HasSecretPassages() ? [Board.GetSecretPassages()] : [];
        var distances = BreadthFirstSearch.GenerateRangeMatrixFromFieldIgnoreOccupied(fog.FieldId, Board, joinedFields);
        for (var field = 0; field < distances.Length; field++)
        {
            var isInReach = movePointType switch
            {
                MovePointType.AnyUnoccupiedSpace => !IsOccupiedByFogAndFighter(field),
                MovePointType.AnySpace => !IsOccupiedByFog(field),
                _ => distances[field] >= 0 && distances[field] <= moves && !IsOccupiedByFog(field),
            };
            if (!isInReach)
                continue;
            reach.Fields.Add(field);
            reach.RangeList.Add(distances[field]);
        }

        return reach;
    }

    public bool IsOccupiedByFog(int field) => GetFogPlayer() is { } player && HasFogTokenOn(player, field);

    /// <summary>Whether fog or a fighter is there.</summary>
    public bool IsOccupiedByFogAndFighter(int field) => IsOccupiedByFog(field) || Board.GetFieldByFieldID(field)?.IsOccupied == true;

    public List<FighterID> GetAllFightersOnBoard() =>
        [.. Players.SelectMany(player => player.GetAllFighterOnBoard()).Select(fighter => fighter.fighterID)];
}
