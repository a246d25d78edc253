namespace Orvane.Logic;

/// <summary>The game is over. Nothing answers this expectation, so it stays first for ever and tells who won.</summary>
public sealed class EndGameEAD(EndGameData endGameData, int ownerId) : ExpectedActionData_core(ownerId)
{
    public EndGameData EndGameData { get; private set; } = endGameData;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        EndGameData = f.Value(nameof(EndGameData), EndGameData);
    }
}

/// <summary>Which team lost, which won, and whose players they are.</summary>
public readonly record struct EndGameData(
    int looserTeam, int winnerTeam, IReadOnlyList<int> winnersIDs, IReadOnlyList<int> loosersIDs) : IDescribedValue<EndGameData>
{
    public EndGameData Described(StateFields f) => new(
        f.Value(nameof(looserTeam), looserTeam),
        f.Value(nameof(winnerTeam), winnerTeam),
        f.List(nameof(winnersIDs), winnersIDs),
        f.List(nameof(loosersIDs), loosersIDs));
}
