namespace Orvane.Logic;

/// <summary>Confirm Suspicion: the opponent whose hand is guessed at.</summary>
public sealed class SelectOpponentForConfirmSuspicionsEAD(int ownerId, IReadOnlyList<int> opponentsIDs) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<int> OpponentsIDs { get; private set; } = opponentsIDs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentsIDs = f.List(nameof(OpponentsIDs), OpponentsIDs);
    }
}

public sealed class SelectOpponentForConfirmSuspicionsPAD(int ownerId, int opponentID) : PerformedActionData_core(ownerId)
{
    /// <summary>-1 for nobody.</summary>
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}
