/*
 * Turns a queued trigger into a SelectStartPositionEAD with concrete fields. The start field
 * follows from the turn owner, the first player and the number of players; a hero is offered just
 * that field, while sidekicks and fog tokens get a search that widens step by step. CanStartOn
 * filters that search and also serves the later legality check of the chosen place.
 */
namespace Orvane.Logic;

/// <summary>Works out where a sidekick or fog token may start.</summary>
public sealed class SelectStartPositionTriggerEAD(FighterID fighterID, FighterType fighterType, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    /// <summary>For a fog token: its player and its number.</summary>
    public FighterID FighterID { get; private set; } = fighterID;

    public FighterType FighterType { get; private set; } = fighterType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        FighterType = f.Value(nameof(FighterType), FighterType);
    }
}

public sealed class SelectStartPositionTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectStartPositionTriggerPAD(SelectStartPositionTriggerPAD pad)
    {
        var trigger = Answered<SelectStartPositionTriggerEAD>();
        // Depends on TurnOwnerPlayerId, so the turn must already have passed to the player who is
        // setting up.
        var start = Board.GetStartingFiieldOfID(TurnOwnerPlayerId, firstTurnOwnerPlayerId, Players.Count);
        if (start is null || trigger.FighterType is not (FighterType.Hero or FighterType.Sidekick or FighterType.Fog))
            return ActionStatus_core.UnknownError;

        List<int> fields = trigger.FighterType == FighterType.Hero
            ? [start.Id]
            : GetStartPositions(start, Players[pad.OwnerPlayerId], trigger.FighterType);
        Timeline.AddEAD(new SelectStartPositionEAD(trigger.FighterID, trigger.FighterType, fields, TurnOwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Free spaces in the starting zone; when it is full, beside the player's fighters; and when that is full too, anywhere.
    /// </summary>
    private List<int> GetStartPositions(BoardField start, Player player, FighterType type)
    {
        // Each wider search runs only if the one before found nothing: with fields 1, 2 and 3 in
        // the zone and 1 and 2 occupied, the result is 3 alone.
        var fields = FreeOf(Board.GetFieldsOfType(start));
        // Only the first space of each fighter counts for its neighbours.
        if (fields.Count == 0)
            fields = FreeOf(player.GetAllFighterOnBoard().SelectMany(fighter => GetNeighboursOf(fighter.PlacesOnBoard[0])));
        if (fields.Count == 0)
            fields = FreeOf(Board.GetAllFields());
        return fields;

        List<int> FreeOf(IEnumerable<BoardField> candidates) =>
            [.. candidates.Where(field => CanStartOn(field, player, type)).Select(field => field.Id)];
    }

    /// <summary>
    /// An occupied field is closed to every type; a fog token also can't share a field with another
    /// fog token of the same player.
    /// </summary>
    private static bool CanStartOn(BoardField field, Player player, FighterType type) =>
        !field.IsOccupied && (type != FighterType.Fog || !HasFogTokenOn(player, field.Id));

    /// <summary>
    /// Without the fog component the comparison with true gives false, so such a player has no
    /// fogged fields.
    /// </summary>
    private static bool HasFogTokenOn(Player player, int field) =>
        player.GetFirstComponentOfType<InvisibleManFogComponent>()?.GetFoggedFields().Contains(field) == true;
}
