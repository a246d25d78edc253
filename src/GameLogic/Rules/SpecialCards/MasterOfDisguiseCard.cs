/*
 * Swaps the player's hero with the opponent's and then queues the closing step that deals the
 * damage. The legality check ties the selected fighter to the hero of the offered opponent, and
 * performing and undoing share SwapHeroes.
 */
namespace Orvane.Logic;

/// <summary>Master of Disguise: both heroes change places.</summary>
public sealed class MasterOfDisguiseCardEAD(int ownerId, int opponentID) : ExpectedActionData_core(ownerId)
{
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}

public sealed class MasterOfDisguiseCardPAD(int ownerId, FighterID selectedFighterID) : PerformedActionData_core(ownerId)
{
    public FighterID SelectedFighterID { get; private set; } = selectedFighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedFighterID = f.Value(nameof(SelectedFighterID), SelectedFighterID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// A hero that isn't found matches no given fighter id, so the action is refused as
    /// WrongFighter.
    /// </summary>
    internal ActionStatus_core isActionLegal_MasterOfDisguiseCardPAD(MasterOfDisguiseCardPAD pad) =>
        GetHeroOfPlayerID(Expected<MasterOfDisguiseCardEAD>(pad).OpponentID)?.fighterID == pad.SelectedFighterID
            ? ActionStatus_core.Ok
            : ActionStatus.WrongFighter;

    internal ActionStatus_core performAction_MasterOfDisguiseCardPAD(MasterOfDisguiseCardPAD pad)
    {
        SwapHeroes(pad);
        // The opponent is read from the selected fighter's id, which the legality check has
        // matched with his hero.
        Timeline.AddEAD(new FinishMasterOfDisguiseCardEAD(pad.OwnerPlayerId, pad.SelectedFighterID.PlayerID));
        return ActionStatus_core.Ok;
    }

    /// <summary>The swap undoes itself.</summary>
    internal ActionStatus_core undoPerformAction_MasterOfDisguiseCardPAD(MasterOfDisguiseCardPAD pad)
    {
        // Heroes on 4 and 9 stand on 9 and 4 after the action and on 4 and 9 again after this;
        // both must still be where the swap left them.
        SwapHeroes(pad);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Needs both fighters to exist: neither lookup is tested for null here.
    /// </summary>
    private void SwapHeroes(MasterOfDisguiseCardPAD pad) =>
        SwapFightersPositions(GetHeroOfPlayerID(pad.OwnerPlayerId)!, GetFighterOfId(pad.SelectedFighterID)!);
}
