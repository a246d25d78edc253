using Tools.Commands;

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
        Assert.Equal(output, Run(command).Output);
    }

    [Fact]
    public void The_matrix_counts_its_games()
    {
        var (status, output) =
            Run("matrix", "--players", "random", "--games", "2", "--seed", "1", "--heroes", "Alice,Sinbad", "--maps", "Soho", "--undo");
        Assert.Equal(ExitCode.Ok, status);
        Assert.Matches(@"^games 6, failed 0, steps \d+$", output[^1]);
    }

    [Theory]
    [InlineData("play", "KingArthur,Nobody", "Sarpedon")]
    [InlineData("play", "KingArthur,Medusa", "Atlantis")]
    [InlineData("play", "KingArthur,Medusa,Alice", "Sarpedon")]
    [InlineData("play", "KingArthur,Medusa", "Sarpedon", "--players", "genius")]
    [InlineData("play", "KingArthur,Medusa", "Sarpedon", "--sed", "2")]
    public void A_game_that_cant_be_set_up_is_wrong_use(params string[] command) => Assert.Equal(ExitCode.WrongUse, Run(command).Status);

    private static (int Status, string[] Output) Run(params string[] command)
    {
        var (console, output) = (Console.Out, new StringWriter());
        Console.SetOut(output);
        try
        {
            return (CommandTable.Run(command), output.ToString().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries));
        }
        finally
        {
            Console.SetOut(console);
        }
    }
}

/// <summary>The console belongs to the whole process, so nothing else runs beside these tests.</summary>
[CollectionDefinition(nameof(GameCommandTests), DisableParallelization = true)]
public sealed class ConsoleIsTaken;
