/*
 * Tests list helpers, a growing list that shares its items, a store of goods, shuffling by seed
 * and the splitting of flags. The list changes return new lists, so one static source can serve
 * all cases; the store and Shuffle change their object in place and get a fresh one for each use.
 */
namespace CoreLogic.Tests;

public sealed class ListTests
{
    private static readonly IReadOnlyList<string> Letters = ["a", "b", "c", "d"];

    /// <summary>
    /// Letters has four items. Index 4 is still valid for inserting, which appends, but not for
    /// removing or replacing; an index out of range gives the same letters instead of throwing.
    /// RemoveRangeAt(2, 5) is cut off at the end of the list.
    /// </summary>
    public static TheoryData<IReadOnlyList<string>, string> Changes => new()
    {
        { Letters.Add("e"), "abcde" },
        { Letters.Insert(4, "x"), "abcdx" },
        { Letters.Insert(5, "x"), "abcd" },
        { Letters.InsertRange(1, ["x", "y", "z"]), "axyzbcd" },
        { Letters.InsertRange(5, ["x"]), "abcd" },
        { Letters.RemoveAt(0), "bcd" },
        { Letters.RemoveAt(4), "abcd" },
        { Letters.RemoveRangeAt(2, 5), "ab" },
        { Letters.Replace(3, "x"), "abcx" },
        { Letters.Replace(4, "x"), "abcd" },
        { Letters.Reverse(), "dcba" },
        { Letters.Reverse().Sort(), "abcd" },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void Changes_give_new_lists(IReadOnlyList<string> changed, string letters)
    {
        Assert.Equal(letters, string.Concat(changed));
        // The source is shared by the cases, so a change made in place would show here.
        Assert.Equal("abcd", string.Concat(Letters));
    }

    [Fact]
    public void Removal_tells_whether_the_item_was_there()
    {
        Assert.True(Letters.Remove("b", out var rest));
        Assert.Equal(["a", "c", "d"], rest);
        Assert.False(Letters.Remove("x", out var same));
        Assert.Same(Letters, same);
    }

    /// <summary>Histories that grow out of each other share their items, but never see each other's new ones.</summary>
    [Fact]
    public void Growing_lists_branch()
    {
        var trunk = OrvaneList_core<int>.Empty.Add(1).Add(2);
        var left = trunk.Add(3).Add(4);
        var right = trunk.Add(5);
        // Takes the 4 off and puts 6 in its place, while left must still end in 4.
        var undone = left.RemoveAt(3).Add(6);
        Assert.Equal([1, 2], trunk);
        Assert.Equal([1, 2, 3, 4], left);
        Assert.Equal([1, 2, 5], right);
        Assert.Equal([1, 2, 3, 6], undone);
        Assert.Equal([1, 3, 4], left.RemoveAt(1));
    }

    [Fact]
    public void Store_keeps_its_limits()
    {
        // Three kinds of goods, numbered 0 to 2. With two of good 1 in store, taking three fails,
        // good 3 doesn't exist, and adding int.MaxValue would overflow; each refusal leaves the
        // amounts as they were.
        var store = new GoodsStorehouse_core(3);
        Assert.True(store.AddGood(1, 2));
        Assert.False(store.RemoveGood(1, 3));
        Assert.False(store.AddGood(3, 1));
        Assert.False(store.AddGood(1, int.MaxValue));
        Assert.Equal([1, 1], store.ToList());
        Assert.Equal([1], store.GetDifferentGoodsList());
        Assert.True(store.Contains([0, 2, 0]));
        // A list of another length than the store is refused, even though its two amounts would be
        // covered.
        Assert.False(store.Contains([0, 2]));

        var other = new GoodsStorehouse_core(3);
        other.SetGood(2, 4);
        Assert.False(store.Contains(other));
        Assert.True(store.AddGoods(other));
        Assert.Equal((2, 4), (store.GetDifferentGoodsCount(), store.GetGoodCount(2)));
        Assert.True(store.RemoveGoods(other));
        Assert.Equal([0, 2, 0], store.Goods);
    }

    [Fact]
    public void A_seed_repeats_a_shuffle()
    {
        Assert.Equal(Shuffled(1), Shuffled(1));
        Assert.NotEqual(Shuffled(1), Shuffled(2));
        // Sorted, the numbers are 0 to 9 again, so none was lost or doubled.
        Assert.Equal(Enumerable.Range(0, 10), Shuffled(1).Order());

        static List<int> Shuffled(int seed)
        {
            var list = Enumerable.Range(0, 10).ToList();
            list.Shuffle(seed);
            return list;
        }
    }

    /// <summary>
    /// Invalid is part of the result although the argument doesn't name it.
    /// </summary>
    [Fact]
    public void Flags_are_taken_apart() =>
        Assert.Equal([PlayerType.Invalid, PlayerType.Human, PlayerType.AIMedium],
            GameModel_core.GetFlags(PlayerType.Human | PlayerType.AIMedium));
}
