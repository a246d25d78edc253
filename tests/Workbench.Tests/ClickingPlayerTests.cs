using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Workbench.Tests;

/// <summary>Whole games through the screen, from the main menu to the final screen.</summary>
public sealed class ClickingPlayerTests : ClientFixture
{
    public ClickingPlayerTests() => Restart(1280, 720, step: 1 / 20f);

    [Fact]
    public void A_person_plays_a_whole_game() => Play(new ClickGame([SinbadPlayer, MedusaPlayer], MapType.Sarpedon, Seed: 1));

    [Fact]
    public void A_game_with_doors_is_left_and_continued() =>
        Play(new ClickGame([InvisibleManPlayer, DraculaPlayer], MapType.Zovevu, Seed: 2, Resumes: true));

    private static void Play(ClickGame game)
    {
        var result = ClickingPlayer.Play(game);
        Assert.True(result.Fault is null, result.Fault);
        Assert.Contains("ResolveFightState", result.Reached);
    }
}
