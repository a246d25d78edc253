namespace Orvane.Logic;

/// <summary>
/// Plays a game without a window: answers by itself what needs nobody's decision and asks a player for everything else.
/// </summary>
/// <param name="deciders">Who decides for each player, by player id.</param>
/// <param name="watch">Called after each answer.</param>
public sealed class GameRun(GameModel game, IReadOnlyList<IDecider> deciders, Action? watch = null)
{
    private readonly List<GivenAnswer> _answers = [];

    public GameModel Game => game;

    /// <summary>Every answer so far. Given to the same game again, they lead to the same end.</summary>
    public IReadOnlyList<GivenAnswer> Answers => _answers;

    /// <summary>Set once the game is over.</summary>
    public EndGameData? Result => (game.GetFirstExpected() as EndGameEAD)?.EndGameData;

    /// <param name="mostAnswers">A game that takes more of them never ends.</param>
    /// <exception cref="GameFaultException">The game stands still, refuses an answer that it offered, or never ends.</exception>
    public EndGameData PlayToEnd(int mostAnswers = 50_000)
    {
        while (Result is null)
        {
            if (_answers.Count == mostAnswers)
                throw new GameFaultException($"The game isn't over after {mostAnswers} answers.");
            Step();
        }

        return Result.Value;
    }

    /// <summary>Gives one answer.</summary>
    /// <inheritdoc cref="PlayToEnd" path="/exception"/>
    public void Step()
    {
        var owner = game.GetFirstExpectedOwnerId();
        var expected = game.GenerateExpectedActionsList(owner);
        if (expected.Count == 0)
            throw new GameFaultException("Nothing is expected any more.");

        var automatic = AutomaticAnswers.For(game, expected, owner);
        var answer = automatic ?? Decide(owner, expected)
            ?? throw new GameFaultException($"Nobody can answer {Names(expected)}.");
        Give(new GivenAnswer(answer, automatic is null ? PerformType_Core.Manually : PerformType_Core.Automatically));
    }

    /// <inheritdoc cref="PlayToEnd" path="/exception"/>
    public void Give(GivenAnswer answer)
    {
        var expected = game.GetFirstExpected();
        var status = game.PerformAction(answer.Action, answer.How);
        if (status != ActionStatus_core.Ok)
            throw new GameFaultException($"{answer.Action.GetType().Name} answers {expected?.GetType().Name} with status {status.Name}.");
        _answers.Add(answer);
        watch?.Invoke();
    }

    /// <summary>Nobody plays for the game itself: what it expects falls to the player whose turn it is.</summary>
    private PerformedActionData_core? Decide(int owner, List<ExpectedActionData_core> expected)
    {
        var player = owner == LogicConsts_core.ControllerActionPlayerID ? game.TurnOwnerPlayerId : owner;
        return deciders.ElementAtOrDefault(player)?.Decide(game, expected);
    }

    private static string Names(IEnumerable<ExpectedActionData_core> expected) =>
        string.Join(", ", expected.Select(action => action.GetType().Name));
}

/// <summary>An answer and whether it was a decision.</summary>
public readonly record struct GivenAnswer(PerformedActionData_core Action, PerformType_Core How)
{
    /// <summary>One click may stand for several steps: a choice, and what follows from it. Back takes them back together.</summary>
    public static IReadOnlyList<GivenAnswer> ByOneClick(params IEnumerable<PerformedActionData_core> steps) =>
        [.. steps.Select((step, i) => new GivenAnswer(step, i == 0 ? PerformType_Core.Manually : PerformType_Core.Automatically))];
}

/// <summary>A game got into a state from which it can't go on, or that it should never reach. The message tells what happened.</summary>
public sealed class GameFaultException(string message) : Exception(message);
