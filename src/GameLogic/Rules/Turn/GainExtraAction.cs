/*
 * Fits further pairs of start and end into the current turn, as many as the answered expectation
 * says; zero adds none.
 */
namespace Orvane.Logic;

/// <summary>Gives the player further actions in this turn.</summary>
public sealed class GainExtraActionEAD(int howMany, int ownerId) : ExpectedActionData_core(ownerId)
{
    public int HowMany { get; private set; } = howMany;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMany = f.Value(nameof(HowMany), HowMany);
    }
}

public sealed class GainExtraActionPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_GainExtraActionPAD(GainExtraActionPAD pad)
    {
        var howMany = Answered<GainExtraActionEAD>().HowMany;
        for (var i = 0; i < howMany; i++)
        {
            // Both are put directly before the end of the turn, so the start has to go in first.
            // Two rounds give start, end, start, end.
            Timeline.AddEADBeforeFirstOccurenceOfExpectedAction<EndYourTurnEAD>(new StartActionEAD(pad.OwnerPlayerId));
            Timeline.AddEADBeforeFirstOccurenceOfExpectedAction<EndYourTurnEAD>(new EndActionEAD(pad.OwnerPlayerId));
        }

        return ActionStatus_core.Ok;
    }
}
