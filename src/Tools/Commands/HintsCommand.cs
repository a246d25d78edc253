/*
 * Collects the hints that players would be shown, by letting random players finish many games and
 * noting the hint before each step. Equal lines are counted instead of repeated, and the sorted
 * tally is printed at the end.
 */
using Client;
using Workbench;

namespace Tools.Commands;

public static class HintsCommand
{
    public static int Run(Arguments args)
    {
        var heroes = Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid)
            .Select(EnumsLogic.GetPlayerCharacterTypeAsHeroNameString).ToList();
        var found = new SortedDictionary<string, int>(StringComparer.Ordinal);
        var games = int.Parse(args.Text("--games") ?? "3");
        foreach (var hero in heroes)
        {
            // Both orders of a pair are played, so 4 heroes with the default of 3 games make 4 * 3
            // * 3 = 36 games.
            foreach (var other in heroes.Where(other => other != hero))
            {
                for (var seed = 0; seed < games; seed++)
                {
                    var run = new GameMoment(GameScenes.ReadSetUp($"{hero},{other},Sarpedon,{seed}"), []).PlayUpTo(0);
                    var helper = new GameplayHelper(run.Game);
                    // Carries on with the same game but with random players, seeded by game and
                    // player so that their choices differ. The helper above reads that same game
                    // object.
                    run = new GameRun(run.Game, [.. run.Game.Players.Select(player => new RandomPlayer(seed + player.Id))]);
                    while (run.Result is null)
                    {
                        var game = run.Game;
                        var first = game.GetFirstExpected()!;
                        // The hints, the card and the target are read before Step, which moves the
                        // game on; how the action was answered is known only afterwards.
                        var hint = helper.HintHelper.GetLocalizedHintMessageForCurrentGameModelState(out _);
                        var shown = helper.HintHelper.GetLocalizedHintMessageBasedOnExpectedAction(first, out _);
                        var card = game.CardManager.GetCardWithIdOrNULL(first.GetFirstComponentOfType<CardSource>()?.CardID ?? game.CurrentSchemeInfo?.CardID ?? CardID.Invalid)?.Name ?? (game.CurrentFightInfo is not null ? "fight" : "-");
                        var who = GameModel.GetEffectTargetPlayerID(first) switch { 0 => "me", 1 => "other", _ => "game" };
                        var before = run.Answers.Count;
                        run.Step();
                        var how = run.Answers[^1].How == PerformType_Core.Manually ? "ASK " : "auto";
                        // The hint for the expected action is added only where it differs from the
                        // one for the game's state.
                        var line = $"{how} {first.GetType().Name} | {card} | {who} | {hint.Replace('\n', '/')}" + (shown == hint ? "" : $" || {shown.Replace('\n', '/')}");
                        found[line] = found.GetValueOrDefault(line) + 1;
                    }
                }
            }
        }

        foreach (var (line, count) in found)
            Console.WriteLine($"{count}\t{line}");
        return ExitCode.Ok;
    }
}
