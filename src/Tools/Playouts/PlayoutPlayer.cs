using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>
/// Measures decks. It knows no card and sees none that is hidden: it tries its answers on copies of the real game, with the hidden cards
/// dealt anew, lets quick players play on through four turns, and takes the answer after which it stands best.
/// </summary>
public sealed class PlayoutPlayer(int seed) : IDecider
{
    private const int PlayoutsOfDecision = 500, TurnsAhead = 4;

    private readonly Random _chance = new(seed);
    private HiddenCards? _hidden;
    private Ranges? _ranges;
    private QuickPlayer? _quick;
    private AnswersToTry? _answers;

    public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        _hidden ??= new HiddenCards(_chance);
        _ranges ??= new Ranges(game.Board);
        _quick ??= new QuickPlayer(seed, _ranges);
        _answers ??= new AnswersToTry(_quick, _chance);
        var answers = _answers.Find(game, expected);
        return answers.Count > 0 ? FindBest(game, answers) : _quick.Decide(game, expected);
    }

    /// <summary>
    /// The worse half drops out after each round, and whatever is clearly no better than the best at once, so that most playouts go to
    /// answers between which the choice is hard and matters.
    /// </summary>
    private PerformedActionData_core FindBest(GameModel game, List<PerformedActionData_core> answers)
    {
        var left = answers.ConvertAll(answer => new Candidate(answer));
        if (answers.Find(answer => answer is StartManeuverPAD) is { } maneuver)
            left.Add(new Candidate(maneuver, Retreats: true));
        for (var playouts = PlayoutsOfDecision / (BitOperations.Log2((uint)left.Count) + 1); left.Count > 1;)
        {
            for (var deal = Math.Max(2, playouts / left.Count); deal > 0 && left.Count > 1; deal--)
            {
                // All answers meet the same cards and the same chance, so that few playouts tell them apart.
                var (world, chance) = (_hidden!.DealAnew(game, answers[0].OwnerPlayerId), _chance.Next());
                foreach (var candidate in left)
                    candidate.Add(PlayOut(world.GetCopy(), candidate, chance));
                var best = left.MaxBy(candidate => candidate.Wins)!;
                left.RemoveAll(candidate => candidate != best && candidate.IsNoBetterThan(best));
            }

            left = [.. left.OrderByDescending(candidate => candidate.Wins).Take((left.Count + 1) / 2)];
        }

        return left[0].Answer;
    }

    /// <summary>
    /// The chance to win, averaged over the beginnings of the turns ahead. The near ones tell more, because quick players soon play
    /// otherwise than real ones would. Only the first is left out, since little has come of the answer by then.
    /// </summary>
    private float PlayOut(GameModel world, Candidate candidate, int chance)
    {
        var player = candidate.Answer.OwnerPlayerId;
        if (world.PerformAction(candidate.Answer.GetCopy(), PerformType_Core.Manually) != ActionStatus_core.Ok)
            return -1;
        var quick = new QuickPlayer(chance, _ranges) { Retreating = candidate.Retreats ? player : null };
        var run = new GameRun(world, [quick, quick, quick, quick]);
        var (turns, chances) = (0, 0f);
        while (turns < TurnsAhead && run.Result is null)
        {
            if (world.GetFirstExpected() is StartYourTurnEAD)
            {
                quick.Retreating = null;
                chances += turns > 0 ? Position.ChanceToWin(world, player) : 0;
                turns++;
            }

            run.Step();
        }

        if (run.Result?.winnerTeam == GameModel.GetTeamIDForPlayer(player))
            chances += TurnsAhead - Math.Max(turns, 1);
        return chances / (TurnsAhead - 1);
    }

    /// <param name="Retreats">The hero keeps away from his enemies for the rest of the turn.</param>
    private sealed record Candidate(PerformedActionData_core Answer, bool Retreats = false)
    {
        private const int FewestDeals = 12;

        /// <summary>A smaller gain isn't worth looking for.</summary>
        private const float LeastGain = 0.003f;

        /// <summary>How many standard errors make it clear.</summary>
        private const float Certainty = 2.5f;

        private readonly List<float> _results = [];

        public float Wins { get; private set; }

        public void Add(float result)
        {
            _results.Add(result);
            Wins += result;
        }

        /// <summary>Both have met the same deals, so their differences tell more than their results.</summary>
        public bool IsNoBetterThan(Candidate best)
        {
            var deals = _results.Count;
            if (deals < FewestDeals)
                return false;
            var (lead, squares) = ((best.Wins - Wins) / deals, 0f);
            for (var deal = 0; deal < deals; deal++)
            {
                var difference = best._results[deal] - _results[deal] - lead;
                squares += difference * difference;
            }

            return lead + LeastGain > Certainty * MathF.Sqrt(squares / (deals - 1) / deals);
        }
    }
}
