namespace Orvane.Logic;

/// <summary>The player has seen every card that his opponent holds now.</summary>
public sealed class MarkOpponentHandAsSeenEAD(int ownerId, Target target)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends)
{
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class MarkOpponentHandAsSeenPAD(int ownerId) : PerformedActionData_core(ownerId);
