/*
 * Moves the current fight to the phase named in the expectation. The old phase is stored in a
 * FightPhaseChangedRAD, and the legality check guarantees that there is a fight to change.
 */
namespace Orvane.Logic;

/// <summary>Takes the fight into its next phase.</summary>
public sealed class ChangeFightPhaseEAD(int ownerId, TimingType changeTo) : ExpectedActionData_core(ownerId)
{
    public TimingType ChangeTo { get; private set; } = changeTo;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ChangeTo = f.Value(nameof(ChangeTo), ChangeTo);
    }
}

public sealed class ChangeFightPhasePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_ChangeFightPhasePAD(ChangeFightPhasePAD pad) =>
        CurrentFightInfo is null ? ActionStatus.CurrentFightNULL : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_ChangeFightPhasePAD(ChangeFightPhasePAD pad)
    {
        // Must stay ahead of the assignment, or the record would hold the new phase and the old
        // one would be lost.
        Timeline.AddRADToCurrentAction(new FightPhaseChangedRAD(CurrentFightInfo!.CurrentPhase));
        CurrentFightInfo.CurrentPhase = Answered<ChangeFightPhaseEAD>().ChangeTo;
        return ActionStatus_core.Ok;
    }
}
