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

    /// <summary>"This can't be undone." stands on a button if, and only if, Back doesn't take the click back.</summary>
    [Theory]
    [MemberData(nameof(GamesOfAllHeroes))]
    public void Every_sign_is_true(string heroes, MapType map, int seed)
    {
        var signs = Play(new ClickGame([.. heroes.Split(',').Select(TypedNames.ReadHero)], map, seed)).Signs;
        Assert.NotEmpty(signs);
        Assert.DoesNotContain(signs, click => !click.IsTrue);
    }

    /// <summary>Each hero attacks and is attacked, in a duel and in a game of four.</summary>
    public static TheoryData<string, MapType, int> GamesOfAllHeroes()
    {
        var heroes = EnumsLogic.GetAllPlayerCharacterTypes().ConvertAll(TypedNames.NameOf);
        var games = new TheoryData<string, MapType, int>();
        for (var i = 0; i < heroes.Count; i++)
            games.Add($"{heroes[i]},{heroes[(i + 1) % heroes.Count]}", TypedNames.Maps[i % TypedNames.Maps.Count], i + 1);
        for (var i = 0; i < heroes.Count; i += 4)
            games.Add(string.Join(',', Enumerable.Range(i, 4).Select(at => heroes[at % heroes.Count])), MapType.Soho, i + 1);
        return games;
    }

    private static ClickResult Play(ClickGame game)
    {
        var result = ClickingPlayer.Play(game);
        Assert.True(result.Fault is null, result.Fault);
        Assert.Contains("ResolveFightState", result.Reached);
        return result;
    }
}
