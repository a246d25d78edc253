namespace Orvane.Logic;

// Who stands on a set of spaces, each fighter once and in the order of the spaces.
public sealed partial class GameModel
{
    public static List<FighterID> GetAllFightersFromFields(IReadOnlyList<BoardField> fields) => OnFields(fields, playerId: -1);

    public static List<FighterID> GetOpponenFightersInFields(int playerId, IReadOnlyList<BoardField> fields) => OnFields(fields, playerId);

    public List<FighterID> GetAllOpponentsOnBoard(int playerId) => OnFields(Board.Fields, playerId);

    public List<FighterID> GetOpponentsOnFog(Player player) => player.GetFirstComponentOfType<InvisibleManFogComponent>() is { } fog
        ? OnFields([.. fog.GetFoggedFields().Select(Board.GetFieldByFieldID).OfType<BoardField>()], player.Id)
        : [];

    /// <param name="playerId">Whose opponents are meant; -1 for everybody.</param>
    private static List<FighterID> OnFields(IReadOnlyList<BoardField> fields, int playerId)
    {
        var fighters = new List<FighterID>();
        for (var i = 0; i < fields.Count; i++)
        {
            var fighter = fields[i].fighterId;
            if (fields[i].IsOccupied && (playerId < 0 || !ArePlayersAllies(fighter.PlayerID, playerId)) && !fighters.Contains(fighter))
                fighters.Add(fighter);
        }

        return fighters;
    }
}
