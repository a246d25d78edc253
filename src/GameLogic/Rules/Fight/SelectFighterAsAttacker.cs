/*
 * Turns the player's choice of a fighter into the Attacker side of the open fight. The trigger
 * action supplies the fighters and the attack card, and the answer names only the fighter. The
 * defender is chosen afterwards, because the reach is measured from this attacker.
 */
namespace Orvane.Logic;

/// <summary>The fighter that attacks.</summary>
public sealed class SelectFighterAsAttackerEAD(CardID cardID, IReadOnlyList<FighterID> fighters, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<FighterID> Fighters { get; private set; } = fighters;

    /// <summary>The attack card.</summary>
    public CardID CardID { get; private set; } = cardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighters = f.List(nameof(Fighters), Fighters);
        CardID = f.Value(nameof(CardID), CardID);
    }
}

public sealed class SelectFighterAsAttackerPAD(FighterID selectedFighter, int ownerId) : PerformedActionData_core(ownerId)
{
    public FighterID SelectedFighter { get; private set; } = selectedFighter;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedFighter = f.Value(nameof(SelectedFighter), SelectedFighter);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// Only fighters that the trigger found able to play the card and reach an opponent are
    /// accepted.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectFighterAsAttackerPAD(SelectFighterAsAttackerPAD pad) =>
        Expected<SelectFighterAsAttackerEAD>(pad).Fighters.Contains(pad.SelectedFighter)
            ? ActionStatus_core.Ok
            : ActionStatus.FighterNotInList;

    internal ActionStatus_core performAction_SelectFighterAsAttackerPAD(SelectFighterAsAttackerPAD pad)
    {
        // The card comes from the expected action, not from the answer. SetAttackerForFight builds
        // a new side and adds Alice's attack boost when she is big.
        SetAttackerForFight(pad.OwnerPlayerId, pad.SelectedFighter, Answered<SelectFighterAsAttackerEAD>().CardID);
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_SelectFighterAsAttackerPAD(SelectFighterAsAttackerPAD pad)
    {
        CurrentFightInfo!.Attacker = null;
        return ActionStatus_core.Ok;
    }
}
