/*
 * Tests what the logger prints, keeps and passes on to the rooms tester, and how null checks,
 * games and records are put into words. The constructor swaps the static Print for one that
 * collects lines in _printed, and Dispose puts the old one back and turns the options off. Tests
 * that need an option switch it on themselves.
 */
namespace CoreLogic.Tests;

/// <summary>The logger belongs to the whole program, so its tests run alone and leave it as it was.</summary>
[CollectionDefinition(nameof(LoggerTests), DisableParallelization = true)]
[Collection(nameof(LoggerTests))]
public sealed class LoggerTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor body, so this still catches the print action
    /// that was set before the test.
    /// </summary>
    private readonly Action<LogLevel, string> _print = DebugLogger_core.Print;
    private readonly List<string> _printed = [];

    public LoggerTests() => DebugLogger_core.Print = (level, text) => _printed.Add($"{level}: {text}");

    public void Dispose()
    {
        DebugLogger_core.Print = _print;
        DebugLogger_core.SavingLogsMode = SaveLogsMode_core.DISABLED;
        DebugLogger_core.ShouldUseLogTypeMask = DebugLogger_core.ShouldLogType = DebugLogger_core.ShouldColorLogs = false;
    }

    [Fact]
    public void Lines_are_filtered_and_marked_by_their_type()
    {
        // While the mask is off, a Sound line passes unmarked. With it on, Sound is dropped and
        // View gets its tag and colour, but a View line addressed to developer 3 is dropped too.
        // Only lines beginning with Info are compared.
        DebugLogger_core.Log("plain", DebugLogType.Sound);
        DebugLogger_core.ShouldUseLogTypeMask = DebugLogger_core.ShouldLogType = DebugLogger_core.ShouldColorLogs = true;
        DebugLogger_core.Log("hidden", DebugLogType.Sound);
        DebugLogger_core.Log("seen", DebugLogType.View);
        DebugLogger_core.Log("of one developer", DebugLogType.View, (TestingDeveloper)3);
        Assert.Equal(["Info: plain", "Info: <color=red>[VIEW] seen</color>"], _printed.Where(line => line.StartsWith("Info")));
    }

    [Fact]
    public void Only_the_last_lines_are_kept()
    {
        DebugLogger_core.SavingLogsMode = SaveLogsMode_core.WITH_LIMIT;
        for (var i = 1; i <= 31; i++)
            DebugLogger_core.Log(i, DebugLogType.Untyped, (TestingDeveloper)3);
        Assert.Equal(30, DebugLogger_core.GetLogs(0).Count);
        Assert.Equal("2", DebugLogger_core.GetLogs(3)[0]);
        Assert.Equal(DebugLogger_core.GetLogs(0), DebugLogger_core.GetLogs(19));
        Assert.Empty(DebugLogger_core.GetLogs(4));
    }

    [Fact]
    public void Errors_reach_the_rooms_tester_only_while_it_tests()
    {
        // Nothing may fail while there is no tester yet. Later, errors count only between
        // SetAutomaticTestMode(true) and Reset; the warning and the empty message are left out,
        // and each message kept ends with a line break.
        DebugLogger_core.LogError("without a tester");
        RoomTesterState_core.CreateInstanceIfNeeded();
        var tester = RoomTesterState_core.Instance!;
        DebugLogger_core.LogError("before the test");
        tester.SetAutomaticTestMode(true);
        DebugLogger_core.LogError("first");
        DebugLogger_core.LogWarning("no error");
        tester.AddMessage("");
        tester.AddMessage("OK");
        Assert.Equal("first\nOK\n", tester.GetAllMessagesAsSingleString());
        tester.Reset();
        DebugLogger_core.LogError("after the test");
        Assert.Empty(tester.Messages);
    }

    [Fact]
    public void Null_checks_tell_whether_a_value_is_usable()
    {
        // The checks are extension methods, so they can be called on null and answer false. For
        // three items, index 3 is just past the end and 2 the last valid one.
        int[]? missing = null;
        Assert.False(missing.OrvaneNullCheck());
        Assert.False(missing.OrvaneCollectionNullOrEmptyCheck());
        Assert.False(Array.Empty<int>().OrvaneCollectionNullOrEmptyCheck());
        Assert.False(new[] { 1, 2, 3 }.OrvaneCollectionNullAndElementExistCheck(3));
        Assert.True(new[] { 1, 2, 3 }.OrvaneCollectionNullAndElementExistCheck(2));
    }

    [Fact]
    public void Games_are_logged_step_by_step()
    {
        var game = new ToyGame();
        game.Timeline.AddEAD(new TurnEAD(0));
        game.PerformAction(new AddStonesPAD(0, 3));
        // Drops whatever the game printed while playing, because the entries are addressed by
        // index below.
        _printed.Clear();
        var log = new GameLogHelper_core(game);
        log.LogExpected();
        // The last step is the clean-up that followed the stones by itself, so a count of 1 shows
        // that one only. Without a count the stones are told as well, with their effect on the
        // pile.
        log.LogLastDone(1);
        log.LogLastDone();
        Assert.StartsWith($"Info: Expected:\n{typeof(TurnEAD)}{{", _printed[0]);
        Assert.Contains($"Performed: {typeof(CleanUpPAD)}", _printed[1]);
        Assert.DoesNotContain(nameof(AddStonesPAD), _printed[1]);
        Assert.Matches("Performed: .*AddStonesPAD{.*, Stones: 3}", _printed[2]);
        Assert.Matches("\n - .*PileChangedRAD{.*Before: 0}", _printed[2]);
    }

    /// <summary>
    /// At depth 1 the inner record is no longer opened but told by its ToString. With lists
    /// ignored, the type name Int32[] stands in place of the items.
    /// </summary>
    [Theory]
    [InlineData(false, 5, "{Values: {1, 2}, Next: {Values: {}, Next: NULL}}")]
    [InlineData(true, 5, "{Values: Int32[], Next: {Values: Int32[], Next: NULL}}")]
    [InlineData(false, 1, "{Values: {1, 2}, Next: link}")]
    public void Records_are_told_with_or_without_their_lists_down_to_a_depth(bool ignoreLists, int depth, string expected) =>
        Assert.Equal(expected, GameLogHelper_core.GetElementValueDescription(new Link([1, 2], new([], null)), ignoreLists, depth));

    private sealed record Link(int[] Values, Link? Next)
    {
        /// <summary>
        /// Replaces the generated ToString, which would list the members and blur where the
        /// description stopped.
        /// </summary>
        public override string ToString() => "link";
    }
}
