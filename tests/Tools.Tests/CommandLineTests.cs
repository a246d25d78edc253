/*
 * Checks how Arguments parts a command line into words, options with values and switches, and that
 * CommandTable answers an unknown command with ExitCode.WrongUse.
 */
using Tools;

namespace Tools.Tests;

public sealed class CommandLineTests
{
    [Fact]
    public void Words_options_and_switches_are_told_apart()
    {
        // "--log" is named as a switch, so "Sarpedon" after it stays a word, while "-7" is the
        // value of --seed in spite of its dash.
        var args = new Arguments(["Alice,Medusa", "--log", "Sarpedon", "--seed", "-7", "--size", "1280x720"], "--log");

        Assert.Equal(["Alice,Medusa", "Sarpedon"], args.Words);
        Assert.True(args.Has("--log"));
        Assert.Equal(-7, args.Number("--seed", 1));
        Assert.Equal((1280, 720), args.Size("--size", 1, 1));
        Assert.Equal(5, args.Number("--games", 5));
    }

    [Theory]
    [InlineData("--seed", "many")]
    [InlineData("--size", "big")]
    public void A_value_of_the_wrong_kind_is_named(string option, string value)
    {
        var args = new Arguments([option, value]);
        // The option that isn't given falls back to its default, so the exception comes from the
        // one under test.
        var fault = Assert.Throws<ArgumentsException>(() => { args.Number("--seed", 1); args.Size("--size", 1, 1); });
        Assert.Contains(option, fault.Message);
    }

    [Fact]
    public void An_unknown_command_is_wrong_use() => Assert.Equal(ExitCode.WrongUse, CommandTable.Run(["dance"]));
}
