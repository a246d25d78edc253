namespace Orvane.Logic.ObjectCore;

/// <summary>Performed action (PAD): what a player, or the system, did in answer to an expected action.</summary>
public abstract class PerformedActionData_core(int ownerPlayerId) : Entity_core
{
    public int OwnerPlayerId { get; private set; } = ownerPlayerId;

    public override PerformedActionData_core GetCopy() => (PerformedActionData_core)base.GetCopy();

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OwnerPlayerId = f.Value(nameof(OwnerPlayerId), OwnerPlayerId);
    }
}

/// <summary>An answer without rules of its own: the model itself checks, performs and undoes it.</summary>
public abstract class PassingPAD_core(int ownerId) : PerformedActionData_core(ownerId);

/// <summary>The owner passes a list of choices in which everything is cancelled.</summary>
public sealed class CancelPAD_Core(int ownerId) : PassingPAD_core(ownerId);

/// <summary>The owner passes a list of choices in which no condition holds.</summary>
public sealed class ConditionNotFullfilledPAD_Core(int ownerId) : PassingPAD_core(ownerId);
