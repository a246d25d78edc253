namespace Orvane.AI;

/// <summary>The searches that can choose a line. The game uses the first; the others are there to be compared with it.</summary>
public enum SearchKind { InformationSets, MaxMax, MinMax, PlainMonteCarlo }

/// <summary>How one request searches and what it values. The strengths are presets of it.</summary>
public sealed record AIStaticValues
{
    private const float Exploration = 800.4321f;

    private static readonly AIStaticValues Tuned = new() { MaxPointHeur = true, NEW_CALCUL = true, BOOST = true };

    private static readonly AIStaticValues Computer =
        Tuned with { cardsInDeckHeuristics = true, useManeuverBoostInRollout = false, newHeuristicsCalculation = true };

    public SearchKind Search { get; init; }
    public int MonteCarloWarmUpIterationCount { get; init; } = 4000;
    public int MonteCarloInterationCount { get; init; } = 5500;
    public float MonteCarloExplorationParameter { get; init; } = 800;
    public float MonteCarloManeuverExplorationParameter { get; init; } = 700;

    /// <summary>After more moves than this a rollout stops at the next end of an action.</summary>
    public int RolloutBreakout { get; init; } = 150;

    /// <summary>Each iteration plays on so many times from its deal of the hidden cards.</summary>
    public int TriesPerDeal { get; init; } = 1;

    /// <summary>Before a decision, so many ways to go on are tried.</summary>
    public int Tries => (MonteCarloWarmUpIterationCount + MonteCarloInterationCount) * TriesPerDeal;

    /// <summary>A search decides only the next choice of the player, not all of his action.</summary>
    public bool SearchesEachChoice { get; init; }

    /// <summary>After the warm-up the tree grows no deeper than this.</summary>
    public int ExpansionDeep { get; init; } = 20;

    /// <summary>The tree learns the value of a position, not only its sign.</summary>
    public bool MaxPointHeur { get; init; }

    /// <summary>The steps of a maneuver share their vertices.</summary>
    public bool NEW_CALCUL { get; init; }

    /// <summary>The boost of a maneuver is only played when a fighter needs it.</summary>
    public bool BOOST { get; init; }
    public bool useRollout { get; init; } = true;

    /// <summary>Rollouts take the move that looks best, not any.</summary>
    public bool newRollout { get; init; }

    /// <summary>Rollouts never boost a maneuver.</summary>
    public bool useManeuverBoostInRollout { get; init; } = true;
    public bool newHeuristicsCalculation { get; init; }
    public bool useSpecialistHeurystics { get; init; } = true;
    public bool newHeuristicCardValues { get; init; } = true;
    public float heuristicCardValuesMultiplier { get; init; } = 1;
    public bool cardsInDeckHeuristics { get; init; }
    public float agroMultiplier { get; init; } = 1;
    public float attackingHeroMultiplier { get; init; } = 6;

    /// <summary>For tuning: weights in place of those of the player's hero.</summary>
    public HeuristicValues? OptimizationValues { get; init; }

    /// <summary>For tuning: what a win is worth, in place of the usual amount.</summary>
    public int? PointsForWinning { get; init; }

    public static AIStaticValues For(PlayerType strength) => strength switch
    {
        PlayerType.AIEasy => Computer.Searching(250, 1000, depth: 15) with
        {
            MonteCarloExplorationParameter = 750,
            agroMultiplier = 2.5f,
            heuristicCardValuesMultiplier = 0.1f,
        },
        PlayerType.AIMedium => Computer.Searching(700, 1000, depth: 18) with
        {
            agroMultiplier = 1.2f,
            heuristicCardValuesMultiplier = 0.4f
        },
        PlayerType.AIHard => Computer.Searching(2000, 2000, depth: 25) with
        {
            MonteCarloManeuverExplorationParameter = Exploration,
            heuristicCardValuesMultiplier = 1.2f,
            TriesPerDeal = 4,
            SearchesEachChoice = true,
        },
        PlayerType.AITest => Tuned.Searching(2000, 2000, depth: 25) with
        {
            MonteCarloManeuverExplorationParameter = Exploration,
            cardsInDeckHeuristics = true,
        },
        _ => Tuned.Searching(4000, 11000, depth: 25),
    };

    private AIStaticValues Searching(int warmUp, int iterations, int depth) => this with
    {
        MonteCarloWarmUpIterationCount = warmUp,
        MonteCarloInterationCount = iterations,
        MonteCarloExplorationParameter = Exploration,
        ExpansionDeep = depth,
        RolloutBreakout = depth,
    };
}
