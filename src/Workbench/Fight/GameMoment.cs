using System.Runtime.CompilerServices;

namespace Workbench;

/// <summary>A moment that was looked for in games between random players: the game's set-up and every answer up to it.</summary>
public sealed record GameMoment(NewGameData SetUp, IReadOnlyList<GivenAnswer> Answers)
{
    private const int MostGames = 2000;

    /// <summary>How many answers were given before the action began to which the moment belongs.</summary>
    public int ActionStart => Math.Max(0, Answers.ToList().FindLastIndex(answer =>
        answer.Action is StartFightWithCardPAD or StartSchemeWithCardPAD or StartManeuverPAD or StartYourTurnPAD));

    /// <param name="game">Heroes, the map and the first seed to try: "Sinbad,Medusa,Sarpedon,1".</param>
    /// <param name="isThere">Asked after every answer.</param>
    /// <param name="sought">What to name when it never comes.</param>
    public static GameMoment Find(string game, Func<GameModel, PerformedActionData_core, bool> isThere,
        [CallerArgumentExpression(nameof(isThere))] string sought = "")
    {
        for (var tried = 0; tried < MostGames; tried++)
        {
            var setUp = GameScenes.ReadSetUp(game);
            setUp.Seed += tried;
            var model = Start(setUp);
            var run = new GameRun(model, [.. model.Players.Select(player => new RandomPlayer(setUp.Seed!.Value * 31 + player.Id))]);
            while (run.Result is null)
            {
                run.Step();
                if (isThere(model, run.Answers[^1].Action))
                    return new GameMoment(setUp, run.Answers);
            }
        }

        throw new ArgumentException($"This moment never comes in {MostGames} games of {game}: {sought}");
    }

    /// <summary>A new game after the first answers; it becomes the current one.</summary>
    public GameRun PlayUpTo(int answers)
    {
        var run = new GameRun(Start(SetUp), []);
        foreach (var answer in Answers.Take(answers))
            run.Give(answer);
        run.Game.SetThisInstanceAsCurrent();
        return run;
    }

    private static GameModel Start(NewGameData setUp)
    {
        var content = ContentFolder.Find();
        var game = new GameModel(setUp, new StandardDeckLoader(content));
        game.CreateGame(new BoardReader(content).Load(setUp.MapType).GetBoardModel());
        game.StartGame();
        return game;
    }
}
