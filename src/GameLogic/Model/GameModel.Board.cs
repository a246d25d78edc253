namespace Orvane.Logic;

// Where fighters stand, and who reaches whom.
public sealed partial class GameModel
{
    /// <summary>Puts a fighter on spaces of the board, or takes it off with an empty list.</summary>
    internal void PlaceFighter(Fighter fighter, IReadOnlyList<int> places)
    {
        foreach (var place in fighter.PlacesOnBoard)
        {
            if (Board.Fields[place].fighterId == fighter.fighterID)
                Board.Fields[place].fighterId = FighterID.Invalid;
        }

        fighter.PlacesOnBoard = places;
        foreach (var place in places)
            Board.Fields[place].fighterId = fighter.fighterID;
    }

    private bool HasFreeNeighbour(int fieldId)
    {
        var lineIds = Board.Fields[fieldId].AdjacentLlinesIds;
        for (var i = 0; i < lineIds.Count; i++)
        {
            var line = Board.Lines[lineIds[i]];
            if (line.DoorState != DoorState.Closed && !Board.Fields[line.OtherEnd(fieldId)].IsOccupied)
                return true;
        }

        return false;
    }

    /// <summary>The spaces that a line without a closed door joins to this one.</summary>
    public List<BoardField> GetNeighboursOf(int fieldId)
    {
        var lineIds = Board.Fields[fieldId].AdjacentLlinesIds;
        var neighbours = new List<BoardField>(lineIds.Count);
        for (var i = 0; i < lineIds.Count; i++)
        {
            var line = Board.Lines[lineIds[i]];
            if (line.DoorState != DoorState.Closed)
                neighbours.Add(Board.Fields[line.OtherEnd(fieldId)]);
        }

        return neighbours;
    }

    /// <summary>Leaves out the spaces to which closed doors make the way longer, or bar it. The others keep their order.</summary>
    public List<BoardField> removeFieldsBlockedByDoors(List<BoardField> fields, BoardField start)
    {
        if (!Board.HasClosedDoor)
            return fields;
        var withOpenDoors =
            BreadthFirstSearch.GenerateRangeMatrixRangedAttack(start.Id, Board, BreadthFirstSearch.DoorMode.IgnoreCompletly, []);
        var withDoorsAsTheyAre =
            BreadthFirstSearch.GenerateRangeMatrixRangedAttack(start.Id, Board, BreadthFirstSearch.DoorMode.BlockMove, []);
        return fields.FindAll(field => withOpenDoors[field.Id] == withDoorsAsTheyAre[field.Id]);
    }

    public static bool HasOpponentInFields(Fighter fighter, IReadOnlyList<BoardField> fields)
    {
        for (var i = 0; i < fields.Count; i++)
        {
            if (fields[i].IsOccupied && !ArePlayersAllies(fields[i].fighterId.PlayerID, fighter.fighterID.PlayerID))
                return true;
        }

        return false;
    }

    public static bool HasAllyInFields(Fighter fighter, IReadOnlyList<BoardField> fields)
    {
        for (var i = 0; i < fields.Count; i++)
        {
            var occupant = fields[i].fighterId;
            if (fields[i].IsOccupied && occupant != fighter.fighterID && ArePlayersAllies(occupant.PlayerID, fighter.fighterID.PlayerID))
                return true;
        }

        return false;
    }

    /// <summary>Whether the fighter could attack somebody.</summary>
    public bool HasAnyOpponentInRange(Fighter fighter) => GetDefendersInRange(fighter.fighterID).Count > 0;

    public bool HasAnyOpponentInRange(IReadOnlyList<Fighter> fighters) => fighters.Any(HasAnyOpponentInRange);

    public bool HasAnyoneInRange(Fighter fighter) =>
        HasInRange(fighter, static (self, fields) => HasOpponentInFields(self, fields) || HasAllyInFields(self, fields));

    /// <summary>Whether an opponent stands in the zone of the player's hero.</summary>
    public bool HasAnyOpponentAtHeroArea(Player player) =>
        player.Heroes is [{ PlacesOnBoard: [var place, ..] } hero, ..]
        && HasOpponentInFields(hero, Board.GetFieldsOfType(Board.Fields[place]));

    /// <summary>Whether a fighter of the player is off the board.</summary>
    public static bool HasAnyDeadSidekicks(Player? player) => player?.GetAllFighterNotOnBoard().Count > 0;

    /// <summary>Moves a fog token; -1 takes it off the board.</summary>
    internal void MoveFogToken(Fog fog, int fieldId) =>
        GetPlayerWithId(fog.PlayerId)?.GetFirstComponentOfType<InvisibleManFogComponent>()?.MoveFog(fog.FogId, fieldId);

    /// <summary>What the tooltip of a space tells.</summary>
    public BoardFieldState GetMessageForTooltip(BoardField field) =>
        Players.Any(player => player.GetFirstComponentOfType<InvisibleManFogComponent>()?.GetFoggedFields().Contains(field.Id) == true)
            ? BoardFieldState.Fog
            : BoardFieldState.NoState;

    private bool HasInRange(Fighter fighter, Func<Fighter, IReadOnlyList<BoardField>, bool> isSomebodyIn)
    {
        foreach (var place in fighter.PlacesOnBoard)
        {
            if (fighter.AttackType == AttackType.Range && isSomebodyIn(fighter, Board.GetFieldsOfType(Board.Fields[place])))
                return true;
            if (isSomebodyIn(fighter, GetNeighboursOf(place)))
                return true;
        }

        return false;
    }
}
