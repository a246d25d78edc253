namespace Orvane.Logic;

/// <summary>Gives any answer that is offered, by chance. The same seed decides the same in the same game.</summary>
public sealed class RandomPlayer(int seed) : IDecider
{
    private const int SkipsOneIn = 4;

    private SubtractiveGenerator _chance = new(seed);

    public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        var options = expected.Where(IsOpen).ToList();
        while (options.Count > 0)
        {
            var action = options[Roll(options.Count)];
            var canSkip = action.CanBeSkipped == SkipStateType_core.CanBeSkipped;
            if (!(canSkip && Roll(SkipsOneIn) == 0) && OfferedAnswers.PickTo(action, game, Roll) is { } answer)
                return answer;
            if (canSkip)
                return new SkipPAD_Core(action.OwnerPlayerId);
            options.Remove(action);
        }

        return null;
    }

    /// <summary>Whether a player can answer it.</summary>
    public static bool IsOpen(ExpectedActionData_core action) =>
        action is not ChangePlayerTypeEAD_core
        && !action.HasComponentOfType<CancelledTag_Core>()
        && !action.HasComponentOfType<ConditionNotFullfilled_Core>();

    private int Roll(int sides) => _chance.Next(0, sides);
}
