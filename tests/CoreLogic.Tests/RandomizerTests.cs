/*
 * Pins the results of the randomizer to known values, so that a change to its arithmetic shows up.
 * Drawing and shuffling depend on the seed and the last argument, not on earlier calls.
 */
namespace CoreLogic.Tests;

public sealed class RandomizerTests
{
    private readonly Randomizer_core _randomizer = new();

    [Theory]
    [InlineData(0, 7)]
    [InlineData(1, 2)]
    public void Draw_depends_on_the_seed_only(int seed, int drawn)
    {
        _randomizer.SetSeed(seed);
        Assert.Equal(drawn, _randomizer.RandomValueInRange(0, 10, 0));
        Assert.Equal(drawn, _randomizer.RandomValueInRange(0, 10, 0));
        Assert.Equal(3, _randomizer.RandomValueInRange(3, 3, 0));
        _randomizer.SetSeed(int.MinValue);
        // Seed and last argument are added with wrap-around: int.MinValue + (1 - int.MinValue)
        // comes to 1 again, so the draw is that of seed 1.
        Assert.Equal(drawn, _randomizer.RandomValueInRange(0, 10, unchecked(seed - int.MinValue)));
    }

    [Theory]
    [InlineData(0, new[] { 7, 8, 6, 3, 1, 4, 9, 2, 5, 0 })]
    [InlineData(42, new[] { 6, 1, 2, 5, 3, 4, 8, 7, 0, 9 })]
    public void Shuffle_gives_the_known_order(int seed, int[] order)
    {
        int[] numbers = [.. Enumerable.Range(0, 10)];
        _randomizer.SetSeed(seed);
        Assert.Equal(order, _randomizer.Shuffle(numbers, 0));
        // The shuffle returns a new order and leaves its input alone.
        Assert.Equal(Enumerable.Range(0, 10), numbers);
        Assert.Equal([5], _randomizer.Shuffle([5], 0));
    }

    [Fact]
    public void Clock_seed_stays_small() =>
        Assert.Equal(12545959, Randomizer_core.SeedOf(new DateTime(2030, 12, 31, 23, 59, 59, DateTimeKind.Utc)));
}
