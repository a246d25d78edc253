/*
 * Keeps the round number that a change replaced, so that undo can write it back to
 * CurrentRoundNumber.
 */
namespace Orvane.Logic.ObjectCore;

/// <summary>For whoever changes the number of the round.</summary>
public sealed class CurrentRoundNumberChangedRAD_core(int previousRoundNumber) : ResultActionData_core
{
    public int PreviousRoundNumber { get; private set; } = previousRoundNumber;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PreviousRoundNumber = f.Value(nameof(PreviousRoundNumber), PreviousRoundNumber);
    }
}

public abstract partial class GameModel_core
{
    /// <summary>
    /// Restores the stored number itself, not one less than the current: after a jump from 2 to 5
    /// it sets 2.
    /// </summary>
    private ActionStatus_core undoResult_CurrentRoundNumberChangedRAD_core(CurrentRoundNumberChangedRAD_core rad)
    {
        CurrentRoundNumber = rad.PreviousRoundNumber;
        return ActionStatus_core.Ok;
    }
}
