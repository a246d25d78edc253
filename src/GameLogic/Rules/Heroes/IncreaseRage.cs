/*
 * Raises the rage of the target player's fighter, with MaxRage as the upper limit.
 */
namespace Orvane.Logic;

/// <summary>Gives a player's fighter rage.</summary>
public sealed class IncreaseRageEAD(int howMany, int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID)
{
    public int HowMany { get; private set; } = howMany;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMany = f.Value(nameof(HowMany), HowMany);
    }
}

public sealed class IncreaseRagePAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_IncreaseRagePAD(IncreaseRagePAD pad)
    {
        var expected = Answered<IncreaseRageEAD>();
        var playerID = GetEffectTargetPlayerID(expected);
        // ChangeRage gets the new total, not the gain. A missing component counts as 0 in the sum.
        return ChangeRage(GetRageFighter(playerID),
            Math.Min((GetRageComponent(playerID)?.Rage ?? 0) + expected.HowMany, LogicConst.MaxRage));
    }
}
