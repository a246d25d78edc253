/*
 * Lowers the rage of the player's fighter by the amount in the answered offer, through ChangeRage.
 */
namespace Orvane.Logic;

/// <summary>Takes rage from the player's fighter.</summary>
public sealed class SpendRageEAD(int howMany, int ownerId) : ExpectedActionData_core(ownerId)
{
    public int HowMany { get; private set; } = howMany;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMany = f.Value(nameof(HowMany), HowMany);
    }
}

public sealed class SpendRagePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// A rage of 3 with HowMany 1 becomes 2. With no rage fighter on the board the rage counts as
    /// 0, but ChangeRage then gets null and changes nothing.
    /// </summary>
    internal ActionStatus_core performAction_SpendRagePAD(SpendRagePAD pad) =>
        ChangeRage(GetRageFighter(pad.OwnerPlayerId), (GetRageComponent(pad.OwnerPlayerId)?.Rage ?? 0) - Answered<SpendRageEAD>().HowMany);
}
