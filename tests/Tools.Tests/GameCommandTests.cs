/*
 * Runs whole commands in this process through CommandTable.Run and checks their exit codes and the
 * lines they print. The helper Run puts a StringWriter in place of the console for the length of
 * one command and returns the status with the lines that aren't empty. Some tests go below the
 * commands, to GameMaker, GameRun and GameModelSaveLoad, where a position or an exception has to
 * be looked at. Since Console.Out is shared by the whole process, the collection at the end keeps
 * other tests from running meanwhile. Seeds make the games repeatable, and saved games pass
 * between commands as files that the tests delete.
 */
using System.Text.RegularExpressions;
using Orvane.AI;
using Orvane.Logic.Enums;
using Tools;

namespace Tools.Tests;

/// <summary>Scripts read the last line of these commands.</summary>
[Collection(nameof(GameCommandTests))]
public sealed class GameCommandTests
{
    [Fact]
    public void The_played_game_tells_its_winner_and_is_the_same_every_time()
    {
        string[] command = ["play", "KingArthur,Medusa", "Sarpedon", "--seed", "1", "--players", "random", "--log"];
        var (status, output) = Run(command);

        Assert.Equal(ExitCode.Ok, status);
        Assert.Matches(@"^winner [01], turns \d+, steps \d+, state [0-9a-f]{16}$", output[^1]);
        Assert.EndsWith("won the game", output[^2]);
        // The second run must print the same lines throughout, so the log may hold nothing that
        // changes from run to run, such as a time or a path.
        Assert.Equal(output, Run(command).Output);
    }

    [Fact]
    public void Four_heroes_are_refused_a_board_for_two()
    {
        // The setting itself can be made; it is Start that compares the number of heroes with the
        // places on the board.
        var four = new GameSetting([.. EnumsLogic.GetAllPlayerCharacterTypes().Take(4)], MapType.Yukon, Seed: 1, ["random"]);
        var fault = Assert.Throws<GameFaultException>(() => new GameMaker(ContentFolder.Find()).Start(four));
        Assert.Contains("for 2 players, not for 4", fault.Message);
    }

    [Fact]
    public void The_matrix_counts_its_games()
    {
        // Two heroes make three pairings, as each also meets itself, and two games of each give
        // the 6 below.
        var (status, output) =
            Run("matrix", "--players", "random", "--games", "2", "--seed", "1", "--heroes", "Alice,Sinbad", "--maps", "Soho", "--undo");
        Assert.Equal(ExitCode.Ok, status);
        Assert.Matches(@"^games 6, failed 0, steps \d+$", output[^1]);
    }

    [Fact]
    public void Two_kinds_change_seats_and_their_wins_and_fallbacks_are_told()
    {
        // With one hero both sides have the same deck, so the kind of player makes the difference.
        // Two games let each kind sit in both seats.
        var (status, output) = Run("matrix", "--players", "easy,random", "--games", "2", "--heroes", "Bigfoot", "--missed");
        Assert.Equal(ExitCode.Ok, status);
        // The range in brackets agrees with a 95 % Wilson interval: for 2 wins of 2 its lower end
        // is 2 / (2 + 1.96²), about 0.34.
        Assert.Contains("easy won 2 of 2: 100 % (34 to 100)", output);
        Assert.Contains(output, line => line.StartsWith("easy missed certain win 0, "));
        Assert.Matches(@"^games 2, failed 0, steps \d+, fallbacks 0$", output[^1]);
    }

    [Fact]
    public void The_player_that_measures_decks_beats_the_one_it_looks_ahead_with()
    {
        // Both play the same hero, and the seed is fixed. Nine wins of twelve are the least that
        // passes, so a change to either player can move this result.
        var (status, output) = Run("matrix", "--players", "playout,quick", "--games", "12", "--seed", "1", "--heroes", "Beowulf");
        Assert.Equal(ExitCode.Ok, status);
        Assert.Contains(output, line => Regex.IsMatch(line, "^playout won (9|10|11|12) of 12"));
    }

    /// <summary>Else a series of games tells less than it seems to.</summary>
    [Fact]
    public void No_two_games_of_a_series_shuffle_a_deck_alike()
    {
        var maker = new GameMaker(ContentFolder.Find());
        var series = new Pairings([PlayerCharacterType.AlicePlayer], [MapType.Soho], ["random"], Seed: 1, IsTeamGame: false);
        var piles = new List<string>();
        foreach (var setting in series.GetSettings(40))
        {
            var game = maker.Start(setting);
            // The draw piles are read after the first step of the run, not straight after Start.
            new GameRun(game, setting.GetDeciders()).Step();
            // The order of up to 20 cards, written as their places in the deck, stands for the
            // shuffle. The piles of all players go into one list, so the two sides of a game must
            // differ from each other as well.
            piles.AddRange(
                from player in game.Players
                select string.Join(' ', player.Deck.CardsOnDrawPile.Take(20).Select(card => card.IndexAtDeck)));
        }

        Assert.Distinct(piles);
    }

    [Fact]
    public void The_games_of_several_tuning_runs_add_up()
    {
        // The file exists and is empty, and the first run has to accept that as a start without
        // games.
        var file = Path.GetTempFileName();
        Run("tune", file, "--players", "quick", "--seed", "1");
        // Each run plays 66 games, one for each pair of 12 heroes (12 * 11 / 2), and the file then
        // holds 132. The 66 of this steady run are those counted for the decks as they are.
        var (status, output) = Run("tune", file, "--players", "quick", "--seed", "100", "--steady");
        File.Delete(file);

        Assert.Equal(ExitCode.Ok, status);
        Assert.Contains(output, line => line.StartsWith("quick with the decks as they are: 66 games", StringComparison.Ordinal));
        Assert.Matches(@"^games 132, changes \d+$", output[^1]);
    }

    [Fact]
    public void The_check_of_the_simulation_counts_its_games_in_all() =>
        Assert.Equal("games 2, differences 0", Run("simcheck", "--games", "2").Output[^1]);

    [Fact]
    public void A_game_that_was_stopped_is_thought_about_and_played_on_from_its_file()
    {
        // The last line of a stopped game ends with the path of its file, which is cut out here.
        var file = Run("play", "Medusa,Alice", "Soho", "--players", "easy", "--until", "6").Output[^1].Split(" is in ")[1];
        var (log, tree) = (Path.ChangeExtension(file, "log"), Path.ChangeExtension(file, "gml"));
        try
        {
            // No seed was given, so the log also shows that 1 is the default.
            Assert.EndsWith("--players easy\nSEED: 1", File.ReadAllText(log));
            Assert.EndsWith("fallbacks 0", Run("think", file, "--tree", tree).Output[^1]);
            // The tree is written as GML, and it must have an edge from the root to its first
            // child.
            Assert.Contains("\nedge\n[\nsource 0\ntarget 1\n", File.ReadAllText(tree));
            // A game taken up from its file must print exactly what the uninterrupted game prints,
            // so the computer has to decide the same after loading.
            Assert.Equal(Run("play", "Medusa,Alice", "Soho", "--players", "easy").Output,
                Run("play", "--from", file, "--players", "easy").Output);
            // The game was stopped after 6 actions, and going back 2 leaves 4.
            Assert.Equal(6 - 2, GameModelSaveLoad.LoadGameModel(file, stepsBack: 2).Timeline.DoneActions.Count);
            // There are no 99 steps to go back, which is a wrong use and not a crash.
            Assert.Equal(ExitCode.WrongUse, Run("think", file, "--back", "99").Status);

            // A player's saved game is the same data as a line of text.
            File.WriteAllText(file, Convert.ToBase64String(File.ReadAllBytes(file)));
            Assert.Equal(6, GameModelSaveLoad.LoadGameModel(file).Timeline.DoneActions.Count);
        }
        finally
        {
            // File.Delete doesn't mind a missing file, so this also cleans up when the test failed
            // before the tree was written.
            Array.ForEach([file, log, tree], File.Delete);
        }
    }

    [Fact]
    public void A_folder_that_can_not_be_made_is_told_in_a_line()
    {
        // A file stands where the parent folder would have to be, so no folder can be made below
        // it.
        var inTheWay = Path.GetTempFileName();
        Assert.Equal(ExitCode.WrongUse, Run("play", "Medusa,Alice", "Soho", "--autosave", Path.Combine(inTheWay, "saves")).Status);
        File.Delete(inTheWay);
    }

    [Fact]
    public void A_search_that_fails_leaves_the_position_at_which_it_did()
    {
        var game = new GameMaker(ContentFolder.Find()).Start(
            new GameSetting([PlayerCharacterType.MedusaPlayer, PlayerCharacterType.AlicePlayer], MapType.Soho, Seed: 1, ["easy"]));
        // The exception comes out of the player's own search. The player must catch it, note a
        // fallback and still choose a move, or PlayToEnd wouldn't get to its end.
        var broken = new ComputerPlayer { Searched = _ => throw new InvalidOperationException("broken") };
        // One object sits in both seats, so the fallbacks of both sides are gathered in one list.
        new GameRun(game, [broken, broken]).PlayToEnd();
        using var output = new StringWriter();

        GameModelSaveLoad.ReportFallbacks([new ComputerPlayer(), broken], "play", output);

        // The rest of the report after these words is taken as the path.
        var file = output.ToString().Split("the game is in ")[1].Trim();
        var log = Path.ChangeExtension(file, ".log");
        var saved = GameModelSaveLoad.LoadGameModel(file);
        var text = File.ReadAllText(log);
        // Everything needed has been read by now, so the files go before an assertion can fail and
        // leave them behind.
        Array.ForEach([file, log], File.Delete);
        // The saved game must stand at the first step where the search failed, not at the end of
        // the game.
        Assert.Equal(broken.Fallbacks[0].Steps[0], saved.Timeline.DoneActions.Count);
        // (?s) lets the dot run across line ends, as the exception's stack lies between its
        // message and the seed.
        Assert.Matches(@"(?s)broken.*\nSEED: 1$", text);
    }

    [Fact]
    public void A_sweep_writes_a_line_for_each_setting()
    {
        var folder = Directory.CreateTempSubdirectory();
        Run("sweep", "health", "Bigfoot,JekyllHyde", "Soho", "--games", "1", "--from", "19", "--steps", "2", "--out", folder.FullName);
        var text = File.ReadAllText(Assert.Single(folder.GetFiles()).FullName);
        folder.Delete(recursive: true);

        // Two steps give two rows below the heading. With one game each the win rate is 0 or 1,
        // and \s+ accepts either kind of line end.
        Assert.Matches(@"^Hero,Sidekick,Winrate\s+3\.1,1\.9,[01]\s+3,2,[01]\s+$", text);
    }

    /// <summary>
    /// The command counts the keys 5 and -9. In the first row 5 goes from 2 to 3, 7 stays, and -9
    /// is added with 1. A key that stands twice, or a line without a count, makes the file damaged;
    /// it is refused and must stay as it was.
    /// </summary>
    [Theory]
    [InlineData("5,2\n7,1", ExitCode.Ok, "5,3\n7,1\n-9,1")]
    [InlineData("5,2\n5,1", ExitCode.WrongUse, "5,2\n5,1")]
    [InlineData("5", ExitCode.WrongUse, "5")]
    public void Keys_are_counted_into_the_statistics_unless_their_file_is_damaged(string before, int status, string after)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, before);
        // The parts of a tuple are evaluated from left to right, so the file is read after the
        // command has written it.
        var result = (Run("statistics", "5", "-9", "--file", file).Status, File.ReadAllText(file).ReplaceLineEndings("\n"));
        File.Delete(file);

        Assert.Equal((status, after), result);
    }

    /// <summary>
    /// Each row has one mistake: an unknown hero, an unknown board, three heroes, an unknown kind
    /// of player, and a misspelled option, which must be refused and not passed over.
    /// </summary>
    [Theory]
    [InlineData("play", "KingArthur,Nobody", "Sarpedon")]
    [InlineData("play", "KingArthur,Medusa", "Atlantis")]
    [InlineData("play", "KingArthur,Medusa,Alice", "Sarpedon")]
    [InlineData("play", "KingArthur,Medusa", "Sarpedon", "--players", "genius")]
    [InlineData("play", "KingArthur,Medusa", "Sarpedon", "--sed", "2")]
    public void A_game_that_cant_be_set_up_is_wrong_use(params string[] command) => Assert.Equal(ExitCode.WrongUse, Run(command).Status);

    /// <summary>
    /// Empty lines are dropped, so output[^1] is the last line with text. Of a command that prints
    /// nothing the array is empty, and reading its last line throws.
    /// </summary>
    private static (int Status, string[] Output) Run(params string[] command)
    {
        var (console, output) = (Console.Out, new StringWriter());
        Console.SetOut(output);
        try
        {
            // The command runs before the output is read, because the parts of a tuple are
            // evaluated in order.
            return (CommandTable.Run(command), output.ToString().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries));
        }
        finally
        {
            // Also done when the command throws, or the tests after it would write into this
            // buffer.
            Console.SetOut(console);
        }
    }
}

/// <summary>The console belongs to the whole process, so nothing else runs beside these tests.</summary>
[CollectionDefinition(nameof(GameCommandTests), DisableParallelization = true)]
public sealed class ConsoleIsTaken;
