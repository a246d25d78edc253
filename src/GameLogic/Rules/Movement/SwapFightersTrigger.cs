/*
 * Turns two roles, such as YourHero and Attacker, into fighter ids and queues a SwapFightersEAD
 * for them. GetConcreteID resolves each role from the answering player or the current fight. If
 * either fighter isn't alive, nothing is queued and the trigger still succeeds.
 */
namespace Orvane.Logic;

/// <summary>Works out which two fighters change places.</summary>
public sealed class SwapFightersTriggerEAD(FighterToSwap fighter1, FighterToSwap fighter2, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public FighterToSwap Fighter1 { get; private set; } = fighter1;
    public FighterToSwap Fighter2 { get; private set; } = fighter2;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighter1 = f.Value(nameof(Fighter1), Fighter1);
        Fighter2 = f.Value(nameof(Fighter2), Fighter2);
    }
}

public sealed class SwapFightersTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

/// <summary>A fighter that changes places, seen from the player of the card.</summary>
public enum FighterToSwap
{
    /// <summary>
    /// Each role needs its arm in GetConcreteID; one without an arm resolves to FighterID.Invalid.
    /// </summary>
    YourHero = 0,
    Attacker = 1,
}

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SwapFightersTriggerPAD(SwapFightersTriggerPAD pad)
    {
        var trigger = Answered<SwapFightersTriggerEAD>();
        var (first, second) = (GetConcreteID(trigger.Fighter1, pad.OwnerPlayerId), GetConcreteID(trigger.Fighter2, pad.OwnerPlayerId));
        // Tested before queuing because SwapAnswered takes for granted that both ids find a
        // fighter.
        if (IsAlive(first) && IsAlive(second))
            Timeline.AddEAD(new SwapFightersEAD(first, second, pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// YourHero means the first hero in the player's list, and Attacker falls back to
    /// FighterID.Invalid when there is no fight.
    /// </summary>
    private FighterID GetConcreteID(FighterToSwap fighter, int playerId) => fighter switch
    {
        FighterToSwap.YourHero => Players[playerId].Heroes[0].fighterID,
        FighterToSwap.Attacker => CurrentFightInfo?.Attacker?.FighterID ?? FighterID.Invalid,
        _ => FighterID.Invalid,
    };
}
