namespace Orvane.Logic;

/// <summary>Vigor and Courage: the opponent who discards.</summary>
public sealed class SelectOponentToDiscardCardVigorAndCourageEAD(IReadOnlyList<int> opponents, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends)
{
    public IReadOnlyList<int> Opponents { get; private set; } = opponents;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Opponents = f.List(nameof(Opponents), Opponents);
    }
}

public sealed class SelectOponentToDiscardCardVigorAndCouragePAD(int opponent, int ownerId) : PerformedActionData_core(ownerId)
{
    /// <summary>-1 for nobody.</summary>
    public int Opponent { get; private set; } = opponent;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Opponent = f.Value(nameof(Opponent), Opponent);
    }
}
