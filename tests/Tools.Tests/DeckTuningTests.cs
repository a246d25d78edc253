/*
 * Tests the tuning of card numbers without playing a game. PlayGames invents results in which
 * Bigfoot's strength hangs on a single card, a StrengthModel is fitted to them, and DeckTuner must
 * then find that card. A second test saves changed decks to a temporary folder and compares them
 * with the source line by line.
 */
using Orvane.Logic.Enums;
using Tools;

namespace Tools.Tests;

/// <summary>The search for the numbers on the cards.</summary>
public sealed class DeckTuningTests
{
    private static readonly DeckNumber LargerThanLife = new(PlayerCharacterType.BigfootPlayer, CardId: 6, IsBoost: false);

    /// <summary>
    /// With and Shake hand out changed decks and leave these as they are, so the tests can compare
    /// against them afterwards.
    /// </summary>
    private readonly TrialDecks _decks = new(ContentFolder.Find());

    [Fact]
    public void It_weakens_the_card_by_which_a_hero_wins_too_often()
    {
        // Bigfoot wins four games of five with his best card as it is, and a point less on it makes him as good as anybody.
        var model = new StrengthModel(_decks, [.. PlayGames(3000, game => 1.4 + 1.4 * (game[LargerThanLife] - _decks[LargerThanLife]))]);
        // A lead of 1.4 means a share of 1 / (1 + e^-1.4), about 0.80. The range leaves room for
        // the chance in 3000 games.
        Assert.InRange(model.ShareOf(PlayerCharacterType.BigfootPlayer, _decks), 0.7, 0.88);

        // The key is the same "playout" that PlayGames writes into its samples.
        var tuned = new DeckTuner(new Dictionary<string, StrengthModel> { ["playout"] = model }).Tune(_decks);

        Assert.Equal(-1, tuned[LargerThanLife] - _decks[LargerThanLife]);
        Assert.InRange(model.ShareOf(PlayerCharacterType.BigfootPlayer, tuned), 0.43, 0.57);
        // The tuner may change other numbers as well, but not many.
        Assert.InRange(_decks.CountChanges(tuned), 1, 8);
    }

    [Fact]
    public void Saved_decks_differ_from_those_before_in_the_changed_numbers_only()
    {
        var source = ContentFolder.Find();
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            // Save gets a folder that holds the deck files already, so what it leaves untouched
            // can be compared too.
            foreach (var path in EnumsLogic.GetAllPlayerCharacterTypes().Select(DeckFilesLoader.getDeckPath))
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, path))!);
                File.Copy(Path.Combine(source.Root, path), Path.Combine(folder, path));
            }

            _decks.With(LargerThanLife, -1).Save(new ContentFolder(folder));

            Assert.Equal(_decks[LargerThanLife] - 1, new TrialDecks(new ContentFolder(folder))[LargerThanLife]);
            // Pairs each line of a saved deck with the line at the same place in its source.
            var lines = EnumsLogic.GetAllPlayerCharacterTypes().Select(DeckFilesLoader.getDeckPath)
                .SelectMany(path => File.ReadLines(Path.Combine(folder, path)).Zip(File.ReadLines(Path.Combine(source.Root, path))));
            // One number was changed, so exactly one pair may differ; a new layout or order of the
            // JSON would show up as more.
            Assert.Single(lines, line => line.First != line.Second);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <param name="lead">How far Bigfoot is ahead of the others with these decks.</param>
    private IEnumerable<DeckSample> PlayGames(int games, Func<TrialDecks, double> lead)
    {
        // A fixed seed gives the same samples in each run.
        var chance = new Random(1);
        var heroes = EnumsLogic.GetAllPlayerCharacterTypes();
        for (var game = 0; game < games; game++)
        {
            // The second hero stands 1 to 11 places after the first, so nobody meets himself, and
            // 132 games go once through all ordered pairs of the 12. Game 13, for example, pairs
            // hero 1 with hero 3.
            var (first, second) = (heroes[game % 12], heroes[(game % 12 + 1 + game / 12 % 11) % 12]);
            // Without varied numbers the model couldn't learn what a point on a card is worth.
            var shaken = _decks.Shake(first, chance).Shake(second, chance);
            // The lead is told from the first hero's side, so it changes its sign when Bigfoot is
            // second.
            var ahead = first == PlayerCharacterType.BigfootPlayer ? lead(shaken)
                : second == PlayerCharacterType.BigfootPlayer ? -lead(shaken)
                : 0;
            // The first hero wins with the chance 1 / (1 + e^-ahead), which is one half when ahead
            // is 0.
            yield return new DeckSample("playout", HeroNumbers.Of(shaken, first), HeroNumbers.Of(shaken, second),
                chance.NextDouble() < 1 / (1 + Math.Exp(-ahead)));
        }
    }
}
