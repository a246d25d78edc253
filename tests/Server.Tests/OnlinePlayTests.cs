/*
 * Plays an online game with two clients and no faults through PlayRun, and checks its report.
 */
namespace Server.Tests;

public sealed class OnlinePlayTests
{
    [Fact]
    public async Task Two_new_players_click_from_the_address_to_the_final_screen()
    {
        var result = await new PlayRun(["online-play", "--heroes", "Medusa,Bigfoot"], persons: 2, seed: 1, hasFaults: false).Run();
        Assert.StartsWith("clients 2, ", result);
    }
}
