/*
 * Keeps the phase that a fight was in before a change, so that undo can set it again. Undo needs a
 * current fight and answers CurrentFightNULL without one.
 */
namespace Orvane.Logic;

/// <summary>A fight went into another phase.</summary>
public sealed class FightPhaseChangedRAD(TimingType prevPhase) : ResultActionData_core
{
    public TimingType PrevPhase { get; private set; } = prevPhase;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PrevPhase = f.Value(nameof(PrevPhase), PrevPhase);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_FightPhaseChangedRAD(FightPhaseChangedRAD rad)
    {
        if (CurrentFightInfo is null)
            return ActionStatus.CurrentFightNULL;
        CurrentFightInfo.CurrentPhase = rad.PrevPhase;
        return ActionStatus_core.Ok;
    }
}
