/*
 * Turns the attacking player's choice of a target into the Defender side of the open fight and
 * asks for confirmation of the pair. The targets were worked out from the attacker's position, so
 * the attacker must be set first.
 */
namespace Orvane.Logic;

/// <summary>The fighter that is attacked.</summary>
public sealed class SelectFighterAsDefenderEAD(IReadOnlyList<FighterID> fightersToSelect, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<FighterID> FightersToSelect { get; private set; } = fightersToSelect;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FightersToSelect = f.List(nameof(FightersToSelect), FightersToSelect);
    }
}

public sealed class SelectFighterAsDefenderPAD(FighterID defender, int ownerId) : PerformedActionData_core(ownerId)
{
    public FighterID Defender { get; private set; } = defender;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Defender = f.Value(nameof(Defender), Defender);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_SelectFighterAsDefenderPAD(SelectFighterAsDefenderPAD pad) =>
        Expected<SelectFighterAsDefenderEAD>(pad).FightersToSelect.Contains(pad.Defender)
            ? ActionStatus_core.Ok
            : ActionStatus.FighterNotInList;

    internal ActionStatus_core performAction_SelectFighterAsDefenderPAD(SelectFighterAsDefenderPAD pad)
    {
        Timeline.AddEAD(new ConfirmAttackerAndDefenderSelectionEAD(pad.OwnerPlayerId));
        // The answer belongs to the attacking player, so the defender's player is read from the
        // fighter's ID. The new side starts without a card and with any defence boosts of Alice or
        // the Invisible Man.
        SetDefenderForFight(pad.Defender.PlayerID, pad.Defender);
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_SelectFighterAsDefenderPAD(SelectFighterAsDefenderPAD pad)
    {
        // Dropping the whole side removes its boosts too.
        CurrentFightInfo!.Defender = null;
        return ActionStatus_core.Ok;
    }
}
