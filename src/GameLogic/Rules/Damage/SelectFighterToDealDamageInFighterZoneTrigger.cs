/*
 * Collects the fighters in range of a central fighter and offers them as targets for damage. The
 * centre is either a given fighter or the caster of the current scheme, and the range comes from
 * GetFieldsInRangeForRangedAttack. Those who match the wanted affiliation go into a
 * SelectFighterToDealDamageEAD, which handles the choice and the damage.
 */
namespace Orvane.Logic;

/// <summary>Works out whom a fighter can hurt in its zone.</summary>
public sealed class SelectFighterToDealDamageInFighterZoneTriggerEAD(
    FighterID fighterID, int dealDamage, int ownerId, FighterAffiliation targetFighterAffiliation)
    : ExpectedActionData_core(ownerId)
{
    /// <summary>Whose zone counts; may stand for the fighter who plays the scheme.</summary>
    public FighterID FighterID { get; private set; } = fighterID;

    public int DealDamage { get; private set; } = dealDamage;
    /// <summary>
    /// Judged from the player who answers the trigger, not from the owner of the scheme or the
    /// fighter in the centre.
    /// </summary>
    public FighterAffiliation TargetFighterAffiliation { get; private set; } = targetFighterAffiliation;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        DealDamage = f.Value(nameof(DealDamage), DealDamage);
        TargetFighterAffiliation = f.Value(nameof(TargetFighterAffiliation), TargetFighterAffiliation);
    }
}

public sealed class SelectFighterToDealDamageInFighterZoneTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// Matters for SchemeCaster alone, which needs a current scheme with a valid fighter; a
    /// concrete fighter passes unchecked and is looked up when performing.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectFighterToDealDamageInFighterZoneTriggerPAD(
        SelectFighterToDealDamageInFighterZoneTriggerPAD pad)
    {
        if (Expected<SelectFighterToDealDamageInFighterZoneTriggerEAD>(pad).FighterID != FighterID.SchemeCaster)
            return ActionStatus_core.Ok;
        if (CurrentSchemeInfo is null)
            return ActionStatus.CurrentSchemeNULL;
        return CurrentSchemeInfo.FighterID == FighterID.Invalid ? ActionStatus.WrongFighter : ActionStatus_core.Ok;
    }

    internal ActionStatus_core performAction_SelectFighterToDealDamageInFighterZoneTriggerPAD(
        SelectFighterToDealDamageInFighterZoneTriggerPAD pad)
    {
        var trigger = Answered<SelectFighterToDealDamageInFighterZoneTriggerEAD>();
        // SchemeCaster is a placeholder and must be replaced before the lookup and the comparison
        // in IsMeant. The scheme can be used without a null check thanks to the legality method.
        var centre = trigger.FighterID == FighterID.SchemeCaster ? CurrentSchemeInfo!.FighterID : trigger.FighterID;
        // The centre is searched among the owner's own fighters and needs a space on the board,
        // otherwise nothing is offered.
        if (Players[pad.OwnerPlayerId].GetFighterOfID(centre) is not { PlacesOnBoard: [var place, ..] })
            return ActionStatus_core.Ok;

        var fighters = new List<FighterID>();
        foreach (var field in GetFieldsInRangeForRangedAttack(Board.Fields[place]))
        {
            if (field.IsOccupied && IsMeant(field.fighterId))
                fighters.Add(field.fighterId);
        }

        // No empty choice is put to the player. The new expectation is passed through
        // WithAbilitySource together with the trigger it came from.
        if (fighters.Count > 0)
            Timeline.AddEAD(WithAbilitySource(new SelectFighterToDealDamageEAD(fighters, trigger.DealDamage, pad.OwnerPlayerId), trigger));
        return ActionStatus_core.Ok;

        // Ally leaves out the fighter in the centre, so it can't be chosen as its own ally, while
        // Anyone filters nobody. An affiliation not listed matches nobody.
        bool IsMeant(FighterID fighter) => trigger.TargetFighterAffiliation switch
        {
            FighterAffiliation.Anyone => true,
            FighterAffiliation.Ally => fighter != centre && ArePlayersAllies(fighter.PlayerID, pad.OwnerPlayerId),
            FighterAffiliation.Enemy => !ArePlayersAllies(fighter.PlayerID, pad.OwnerPlayerId),
            _ => false,
        };
    }
}
