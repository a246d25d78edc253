/*
 * Runs small versions of the fault, strain, clock, attack and load scenarios, one xunit test for
 * each scenario. The demands sit inside the runs, so such a test fails when its run throws.
 * Task.Run puts the work on the thread pool, and the returned task carries an exception back to
 * xunit. The sizes given here, such as six games with two kills, belong to the tests alone and can
 * change without touching the runs.
 */
namespace Server.Tests;

/// <summary>Small forms of what <c>Tools online-faults</c> and <c>online-load</c> run. Each run states its own demands.</summary>
public sealed class FaultRunTests
{
    [Fact]
    public Task A_killed_server_loses_and_doubles_no_move() => Task.Run(() => KillRun.Run(gameCount: 6, kills: 2));

    [Fact]
    public Task Games_with_cuts_returns_and_abandons_end_equal_everywhere() => Task.Run(new CutRun(gameCount: 5, TextWriter.Null).Run);

    [Fact]
    public Task Calls_without_a_right_and_changed_messages_do_no_harm() => Task.Run(new ForgeryRun(messages: 2500).Run);

    [Fact]
    public Task A_full_disk_refuses_moves_and_damages_no_game() => Task.Run(StrainRuns.FillDisk);

    [Fact]
    public Task Nobody_loses_time_while_the_machine_sleeps() => Task.Run(ClockRuns.Sleep);

    [Fact]
    public Task Setting_the_clock_takes_no_time_and_locks_nobody_out() => Task.Run(ClockRuns.SetClock);

    [Fact]
    public Task Nobody_loses_time_while_nothing_can_be_stored() => Task.Run(ClockRuns.FillDisk);

    [Fact]
    public Task A_reader_that_never_reads_is_closed() => Task.Run(StrainRuns.NeverRead);

    [Fact]
    public Task A_network_of_many_addresses_counts_as_one() => Task.Run(AttackRuns.ManyAddresses);

    [Fact]
    public Task Nobody_can_have_mails_sent_to_strangers() => Task.Run(AttackRuns.MailToStrangers);

    [Fact]
    public Task A_game_goes_on_in_a_flood_of_sign_ins() => Task.Run(() => StrainRuns.FloodSignIns(count: 60, passwordRounds: 10_000));

    /// <summary>
    /// This run reports its outcome as a bool, so without the assertion a false result would pass
    /// unnoticed.
    /// </summary>
    [Fact]
    public async Task Games_and_polling_run_without_an_error() =>
        Assert.True(await Task.Run(() => new LoadRun(connections: 40, TimeSpan.FromSeconds(2), hasPauses: true).Run(TextWriter.Null)));
}
