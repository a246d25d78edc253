/*
 * Takes the second space of Restless Spirits and strikes both. The expectation carries the first
 * space together with the neighbours on offer, so the answer has to name only the second. The
 * legality check compares the answer with that list; performing it then looks for an opposing
 * fighter on each of the two spaces and adds sidekick damage for those it finds.
 */
namespace Orvane.Logic;

/// <summary>Restless Spirits: the space beside the first that is struck too.</summary>
public sealed class RestlessSpiritsSelectAdjacentSpaceEAD(int ownerId, int selectedSpaceId, IReadOnlyList<int> availableSpaces)
    : ExpectedActionData_core(ownerId)
{
    /// <summary>The first space.</summary>
    public int SelectedSpaceId { get; private set; } = selectedSpaceId;

    public IReadOnlyList<int> AvailableSpaces { get; private set; } = availableSpaces;

    /// <summary>
    /// Each value is handed to f and the result stored back, which is why the properties have
    /// setters.
    /// </summary>
    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedSpaceId = f.Value(nameof(SelectedSpaceId), SelectedSpaceId);
        AvailableSpaces = f.List(nameof(AvailableSpaces), AvailableSpaces);
    }
}

public sealed class RestlessSpiritsSelectAdjacentSpacePAD(int ownerId, int selectedSpaceId) : PerformedActionData_core(ownerId)
{
    public int SelectedSpaceId { get; private set; } = selectedSpaceId;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedSpaceId = f.Value(nameof(SelectedSpaceId), SelectedSpaceId);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_RestlessSpiritsSelectAdjacentSpacePAD(RestlessSpiritsSelectAdjacentSpacePAD pad) =>
        Expected<RestlessSpiritsSelectAdjacentSpaceEAD>(pad).AvailableSpaces.Contains(pad.SelectedSpaceId)
            ? ActionStatus_core.Ok
            : ActionStatus_core.UnknownError;

    internal ActionStatus_core performAction_RestlessSpiritsSelectAdjacentSpacePAD(RestlessSpiritsSelectAdjacentSpacePAD pad)
    {
        var player = Players[pad.OwnerPlayerId];
        // The first space is known only to the answered expectation, the second only to the
        // answer.
        foreach (var space in new[] { Answered<RestlessSpiritsSelectAdjacentSpaceEAD>().SelectedSpaceId, pad.SelectedSpaceId })
        {
            // A space without an opposing fighter is passed over, so the action succeeds with no
            // hit at all, too.
            if (GetOpponentFighterOnSpace(player.Id, space) is var opponent && opponent != FighterID.Invalid)
                Timeline.AddEAD(DamageBySidekick(LogicConst.RestlessSpiritsDamage, opponent, player));
        }

        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Invalid covers both an empty field and one held by an ally, so the caller needs a single
    /// test.
    /// </summary>
    private FighterID GetOpponentFighterOnSpace(int playerID, int fieldId) =>
        Board.Fields[fieldId] is { IsOccupied: true, fighterId: var fighter } && !ArePlayersAllies(fighter.PlayerID, playerID)
            ? fighter
            : FighterID.Invalid;
}
