using Orvane.AI;

namespace Tools.Play;

/// <summary>A series of settings for the tuned player, and how the file of their results is named and headed.</summary>
/// <param name="Settings">Each with the start of its line in the file.</param>
public sealed record ParameterSweep(string FileStem, string Header, IReadOnlyList<(string Label, AIStaticValues Values)> Settings)
{
    private const int Steps = 20;

    private static readonly AIStaticValues Tuned = AIStaticValues.For(PlayerType.AITest);

    /// <exception cref="ArgumentsException">There is no such sweep.</exception>
    public static ParameterSweep Find(string name) => name switch
    {
        "aggression" => Aggression(),
        "health" => Health(),
        "winpoints" => WinPoints(),
        _ => throw new ArgumentsException($"There is no sweep \"{name}\"; there are aggression, health and winpoints."),
    };

    private static ParameterSweep Aggression()
    {
        float[] aggression = [0, 1, 2, 3, 4, 1, 1, 1, 1, 5, 2];
        float[] defence = [1, 1, 1, 1, 1, 0, 2, 3, 4, 2, 5];
        return new("AgroOptimization", "Agressive,Defensive,Winrate",
            [.. aggression.Zip(defence, (a, d) => ($"{a},{d}", Tuned with { OptimizationValues = new(5, 0, a, d) }))]);
    }

    private static ParameterSweep Health() => new("HPOptimization", "Hero,Sidekick,Winrate",
    [
        .. Enumerable.Range(0, Steps).Select(step => (Hero: (50 - step) / 10f, Sidekick: step / 10f))
            .Select(health => ($"{health.Hero},{health.Sidekick}", Tuned with { OptimizationValues = new(health.Hero, health.Sidekick) })),
    ]);

    private static ParameterSweep WinPoints() => new("WinPoints", "WinPoints,Winrate",
    [
        .. Enumerable.Range(1, Steps).Select(step => 200 * step)
            .Select(points => ($"{points}", Tuned with { OptimizationValues = new(Defence: 1), PointsForWinning = points })),
    ]);
}
