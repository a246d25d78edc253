/*
 * Checks that the app's version reaches new games and matches the online protocol, and that a
 * destroyed object fails the games' null check.
 */
namespace Client.Tests;

public sealed class CompositionTests : ClientFixture
{
    public CompositionTests()
    {
        EngineHost.Step();
    }

    [Fact]
    public void New_games_know_the_program_that_made_them()
    {
        Assert.Matches(@"^\d+\.\d+\.\d+$", App.Version);
        Assert.Equal(App.Version, new NewGameData().GameAppVersion);
    }

    /// <summary>
    /// The middle number is the protocol's: an app at 1.4.2 would need protocol 4.
    /// </summary>
    [Fact]
    public void The_version_that_players_see_tells_with_whom_they_can_play() =>
        Assert.Equal(OnlineProtocol.Protocol.Version, Version.Parse(App.Version).Minor);

    [Fact]
    public void A_destroyed_object_counts_as_missing_in_the_games_own_checks()
    {
        var thing = SceneObject.New("thing");
        Assert.True(thing.OrvaneNullCheck());
        Objects.Destroy(thing);
        Assert.False(thing.OrvaneNullCheck());
    }
}
