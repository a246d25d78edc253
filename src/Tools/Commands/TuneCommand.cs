namespace Tools;

/// <summary>
/// Looks for better numbers on the cards. It plays games in which each number is some points higher or lower by chance, so that every
/// game tells something about all cards of two decks, and then proposes the few changes that bring all heroes nearest to a half. Steady
/// games leave the numbers alone: they only tell how strong the heroes are.
/// </summary>
public static class TuneCommand
{
    public const string Usage =
        "FILE [--players KIND[,KIND...]] [--games N] [--seed N] [--heroes A,B] [--maps A,B] [--steady] [--write]";

    public static int Run(Arguments args)
    {
        var content = ContentFolder.Find();
        var decks = new TrialDecks(content);
        var file = args.Word(0, "The file of the games");
        foreach (var kind in (args.Text("--players") ?? "playout,hard").Split(','))
            Play(new GameMaker(content), decks, kind, args, file);

        var samples = File.ReadLines(file).Select(DeckSample.Read)
            .GroupBy(sample => sample.Kind).ToDictionary(kind => kind.Key, kind => kind.ToList());
        var judges = samples.ToDictionary(kind => kind.Key, kind => new StrengthModel(decks, kind.Value));
        var tuned = new DeckTuner(judges).Tune(decks);
        foreach (var (kind, judge) in judges)
            Console.WriteLine($"{kind}: {samples[kind].Count} games, the first player wins {100 * judge.FirstPlayersShare:0} %");
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
        {
            Console.WriteLine($"{TypedNames.NameOf(hero)} wins " + string.Join(", ", judges.Select(judge =>
                $"{100 * judge.Value.ShareOf(hero, decks):0} % for {judge.Key}, then {100 * judge.Value.ShareOf(hero, tuned):0} %")));
            foreach (var number in decks.NumbersOf(hero).Where(number => tuned[number] != decks[number]))
            {
                Console.WriteLine($"    {decks.CardOf(number).CardEnglishName}: {(number.IsBoost ? "boost" : "value")} "
                    + $"{decks[number]} becomes {tuned[number]}; a point is worth "
                    + string.Join(", ", judges.Select(judge => $"{100 * judge.Value.WorthOf(number):0} % for {judge.Key}")));
            }
        }

        foreach (var (kind, games) in samples)
            PrintSteady(kind, games, decks);
        if (samples.Count > 1)
            PrintSteady("all players", samples.Values.SelectMany(games => games), decks);
        if (args.Has("--write"))
            tuned.Save(content);

        Console.WriteLine($"games {samples.Values.Sum(games => games.Count)}, changes {decks.CountChanges(tuned)}");
        return ExitCode.Ok;
    }

    /// <summary>What the games with the very decks of the content tell without any model.</summary>
    private static void PrintSteady(string players, IEnumerable<DeckSample> games, TrialDecks decks)
    {
        var pairs = new PairStatistics();
        foreach (var game in games.Where(game => game.IsPlayedWith(decks)))
            pairs.Add(game.Winner.Hero, game.Loser.Hero, game.FirstWon);
        if (pairs.Games == 0)
            return;
        Console.WriteLine($"{players} with the decks as they are: {pairs.Games} games, "
            + $"first player won {100 * pairs.FirstPlayersShare:0} %");
        pairs.PrintHeroes(Console.Out);
        Console.WriteLine($"most lopsided: {pairs.TellMostLopsided()}");
    }

    /// <summary>Each game goes to the file at once, so a run can be stopped at any time and taken up again with another seed.</summary>
    private static void Play(GameMaker maker, TrialDecks decks, string kind, Arguments args, string file)
    {
        var pairings = Pairings.Read(args, maker) with { Players = [kind] };
        var gate = new Lock();
        // In any order, so that a run that is stopped has met all heroes and boards alike.
        var settings = pairings.GetSettings(args.Number("--games", 1)).Where(setting => setting.Heroes[0] != setting.Heroes[1]).ToArray();
        new Random(pairings.Seed).Shuffle(settings);
        GameMaker.ForEach(settings, setting =>
        {
            var chance = new Random(setting.Seed);
            var shaken = args.Has("--steady") ? decks : setting.Heroes.Aggregate(decks, (changed, hero) => changed.Shake(hero, chance));
            var game = maker.Start(setting, shaken.GetLoader());
            var winner = new GameRun(game, setting.GetDeciders()).PlayToEnd().winnerTeam;
            var first = game.firstTurnOwnerPlayerId;
            var sample = new DeckSample(kind,
                HeroNumbers.Of(shaken, setting.Heroes[first]), HeroNumbers.Of(shaken, setting.Heroes[1 - first]), winner == first);
            lock (gate)
                File.AppendAllLines(file, [$"{sample}"]);
        });
    }
}
