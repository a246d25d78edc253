/*
 * Puts a fighter or fog token on the field its player picked from a SelectStartPositionEAD. The
 * legality check tests the field as it is now and then the offered list; performing it branches on
 * the offered type, to a fog token or to a fighter, and records the new position on the timeline.
 */
namespace Orvane.Logic;

/// <summary>The space on which a sidekick or fog token starts.</summary>
public sealed class SelectStartPositionEAD(FighterID fighterID, FighterType fighterType, IReadOnlyList<int> fieldsID, int ownerId)
    : PlaceOfferEAD(fighterID, fighterType, fieldsID, ownerId);

public sealed class SelectStartPositionPAD(int place, int ownerId) : PerformedActionData_core(ownerId)
{
    public int Place { get; private set; } = place;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Place = f.Value(nameof(Place), Place);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_SelectStartPositionPAD(SelectStartPositionPAD pad)
    {
        var offer = Expected<SelectStartPositionEAD>(pad);
        // Tested before the list, so a field taken since the offer is reported as occupied; an id
        // without a field falls through to the list check.
        if (Board.GetFieldByFieldID(pad.Place) is { } field && !CanStartOn(field, Players[pad.OwnerPlayerId], offer.FighterType))
            return ActionStatus.FieldIsOccupied;
        return offer.FieldsID.Contains(pad.Place) ? ActionStatus_core.Ok : ActionStatus.FieldNotAtList;
    }

    internal ActionStatus_core performAction_SelectStartPositionPAD(SelectStartPositionPAD pad)
    {
        var offer = Answered<SelectStartPositionEAD>();
        var player = Players[pad.OwnerPlayerId];
        // The offered id of a fog token names no fighter, so this branch must come before the
        // fighter lookup.
        if (offer.FighterType == FighterType.Fog)
        {
            PlaceFogToken(player.GetFirstComponentOfType<InvisibleManFogComponent>()!, pad.Place);
            return ActionStatus_core.Ok;
        }

        // If the player has no fighter of the offered id, his first hero is placed.
        var fighter = player.GetFighterOfID(offer.FighterID) ?? player.Heroes[0];
        Timeline.AddRADToCurrentAction(
            new ChangedFighterPositionRAD(fighter.PositionAtTheBeginningOfMove, [], [pad.Place], fighter.fighterID));
        PlaceFighter(fighter, [pad.Place]);
        return ActionStatus_core.Ok;
    }

    /// <summary>The first token that is still off the board; where its moves start is known from now on.</summary>
    private void PlaceFogToken(InvisibleManFogComponent tokens, int place)
    {
        // A FieldId of -1 means off the board. With tokens on 4, -1 and -1 the second is taken;
        // with none left, nothing is moved or recorded.
        if (tokens.FogFields.FirstOrDefault(fog => fog.FieldId == -1, Fog.Invalid) is var token && token == Fog.Invalid)
            return;
        tokens.MoveFog(token.FogId, place);
        tokens.MoveStartingFog(token.FogId, place);
        Timeline.AddRADToCurrentAction(new ChangedFogPositionRAD(-1, -1, token, tokens.LastModifiedFogFieldById));
    }
}
