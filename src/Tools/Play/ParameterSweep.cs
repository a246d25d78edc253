using Orvane.AI;

namespace Tools;

/// <summary>A series of settings for the tuned player, and how the file of their results is named and headed.</summary>
/// <param name="Settings">Each with the start of its line in the file.</param>
public sealed record ParameterSweep(string FileStem, string Header, IReadOnlyList<(string Label, AIStaticValues Values)> Settings)
{
    private static readonly AIStaticValues Tuned = AIStaticValues.For(PlayerType.AITest);

    /// <param name="steps">How many settings there are; the aggression has no more than its eleven.</param>
    /// <exception cref="ArgumentsException">There is no such sweep.</exception>
    public static ParameterSweep Find(string name, int fromStep, int steps) => name switch
    {
        "aggression" => Aggression(fromStep, steps),
        "health" => Health(fromStep, steps),
        "winpoints" => WinPoints(fromStep, steps),
        _ => throw new ArgumentsException($"There is no sweep \"{name}\"; there are aggression, health and winpoints."),
    };

    private static ParameterSweep Aggression(int fromStep, int steps)
    {
        float[] aggression = [0, 1, 2, 3, 4, 1, 1, 1, 1, 5, 2];
        float[] defence = [1, 1, 1, 1, 1, 0, 2, 3, 4, 2, 5];
        return new("AgroOptimization", "Agressive,Defensive,Winrate",
        [
            .. aggression.Zip(defence, (a, d) => ($"{a},{d}", Tuned with { OptimizationValues = new(5, 0, a, d) }))
                .Skip(fromStep).Take(steps),
        ]);
    }

    private static ParameterSweep Health(int fromStep, int steps) => new("HPOptimization", "Hero,Sidekick,Winrate",
    [
        .. Enumerable.Range(fromStep, steps).Select(step => (Hero: (50 - step) / 10f, Sidekick: step / 10f))
            .Select(health => ($"{health.Hero},{health.Sidekick}", Tuned with { OptimizationValues = new(health.Hero, health.Sidekick) })),
    ]);

    private static ParameterSweep WinPoints(int fromStep, int steps) => new("WinPoints", "WinPoints,Winrate",
    [
        .. Enumerable.Range(fromStep + 1, steps).Select(step => 200 * step)
            .Select(points => ($"{points}", Tuned with { OptimizationValues = new(Defence: 1), PointsForWinning = points })),
    ]);
}
