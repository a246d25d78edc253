/*
 * Lets a player choose who takes a fixed amount of damage, or skip the choice. The answer must
 * name a fighter from the offered list; it is then turned into a DealDamageEAD that holds the
 * amount from the expectation and the target from the answer.
 */
namespace Orvane.Logic;

/// <summary>The fighter that takes the damage.</summary>
public sealed class SelectFighterToDealDamageEAD(IReadOnlyList<FighterID> fighters, int dealDamage, int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped)
{
    public IReadOnlyList<FighterID> Fighters { get; private set; } = fighters;
    /// <summary>
    /// Kept in the expectation, so the answering player names a target but has no say in the
    /// amount.
    /// </summary>
    public int DealDamage { get; private set; } = dealDamage;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighters = f.List(nameof(Fighters), Fighters);
        DealDamage = f.Value(nameof(DealDamage), DealDamage);
    }
}

public sealed class SelectFighterToDealDamagePAD(FighterID fighterID, int ownerId) : PerformedActionData_core(ownerId)
{
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The list is the sole test here, so whoever builds the expectation has to filter the fighters
    /// by affiliation and range.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectFighterToDealDamagePAD(SelectFighterToDealDamagePAD pad) =>
        Expected<SelectFighterToDealDamageEAD>(pad).Fighters.Contains(pad.FighterID) ? ActionStatus_core.Ok : ActionStatus.FighterNotInList;

    internal ActionStatus_core performAction_SelectFighterToDealDamagePAD(SelectFighterToDealDamagePAD pad)
    {
        // The damage is credited to the player's first hero, whichever fighter's zone the list
        // came from; without such a player the source is Invalid.
        var source = GetPlayerWithId(pad.OwnerPlayerId)?.Heroes[0].fighterID ?? FighterID.Invalid;
        Timeline.AddEAD(new DealDamageEAD(Answered<SelectFighterToDealDamageEAD>().DealDamage, pad.FighterID,
            new(DamageSource.DamageSourceType.ConcreteFighter, source), pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
