/*
 * Closes Master of Disguise after the heroes have changed places. The player's answer must name
 * the offered opponent, whose hero then gets a fixed amount of damage as a further step on the
 * timeline.
 */
namespace Orvane.Logic;

/// <summary>Master of Disguise: the player is content; the impersonated hero takes damage.</summary>
public sealed class FinishMasterOfDisguiseCardEAD(int ownerId, int opponentID) : ExpectedActionData_core(ownerId)
{
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}

public sealed class FinishMasterOfDisguiseCardPAD(int ownerId, int opponentID) : PerformedActionData_core(ownerId)
{
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// A mismatch with the offer is refused, so the id in the action can't point the damage at
    /// another player.
    /// </summary>
    internal ActionStatus_core isActionLegal_FinishMasterOfDisguiseCardPAD(FinishMasterOfDisguiseCardPAD pad) =>
        pad.OpponentID == Expected<FinishMasterOfDisguiseCardEAD>(pad).OpponentID
            ? ActionStatus_core.Ok
            : ActionStatus_core.InvalidPlayerID;

    internal ActionStatus_core performAction_FinishMasterOfDisguiseCardPAD(FinishMasterOfDisguiseCardPAD pad)
    {
        // The id comes from the answered offer. If that player has no hero to be found, no damage
        // is queued and the action still succeeds.
        if (GetHeroOfPlayerID(Answered<FinishMasterOfDisguiseCardEAD>().OpponentID) is { } hero)
            Timeline.AddEAD(DamageByTheGame(LogicConst.MasterOfDisguiseDamage, hero, pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
