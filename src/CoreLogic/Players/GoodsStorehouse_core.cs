/*
 * Keeps one count per goods type in a list whose index is the type. Changes to one type end in
 * SetGood and changes to the whole store end in Change; both put a new list in Goods and leave the
 * old one untouched. A change that is refused answers false and keeps the counts as they were.
 */
namespace Orvane.Logic.ObjectCore;

/// <summary>A store that counts goods of several types, each type a number from 0.</summary>
public class GoodsStorehouse_core(int maxGoodsTypes) : Component_core
{
    /// <summary>Replaced on every change, so that copies can share it.</summary>
    public IReadOnlyList<int> Goods { get; private set; } = new int[maxGoodsTypes];

    public int this[int goodType] => GetGoodCount(goodType);

    /// <summary>
    /// An unknown type counts as 0 instead of throwing, so AddGood and RemoveGood can read first
    /// and leave the refusal to SetGood.
    /// </summary>
    public int GetGoodCount(int goodType) => isGoodIndexInRange(goodType) ? Goods[goodType] : 0;

    public int GetDifferentGoodsCount() => Goods.Count(count => count > 0);

    /// <summary>
    /// Counts of [2, 0, 1] give the types [0, 2] here, but [0, 0, 2] in ToList.
    /// </summary>
    public List<int> GetDifferentGoodsList() => [.. Enumerable.Range(0, Goods.Count).Where(type => Goods[type] > 0)];

    /// <summary>Every type as often as it is there.</summary>
    public List<int> ToList() => [.. Goods.SelectMany((count, type) => Enumerable.Repeat(type, count))];

    public virtual int GetCapacityForGoodType(int goodType) => int.MaxValue;

    /// <summary>Whether the store holds at least these counts.</summary>
    public bool Contains(IReadOnlyList<int> goods) =>
        goods.Count == Goods.Count && !goods.Where((count, type) => Goods[type] < count).Any();

    public bool Contains(GoodsStorehouse_core other) => Contains(other.Goods);

    /// <summary>
    /// The sum is a long so that it can't wrap before the comparison: 2147483647 + 1 stays above
    /// the default capacity and is refused.
    /// </summary>
    public bool AddGood(int goodType, int goodAmount) =>
        (long)this[goodType] + goodAmount <= GetCapacityForGoodType(goodType) && SetGood(goodType, this[goodType] + goodAmount);

    public bool RemoveGood(int goodType, int goodAmount) => this[goodType] >= goodAmount && SetGood(goodType, this[goodType] - goodAmount);

    public bool SetGood(int goodType, int valueToSet)
    {
        if (!isGoodIndexInRange(goodType))
            return false;
        Goods = Goods.Replace(goodType, valueToSet);
        return true;
    }

    public bool AddGoods(IReadOnlyList<int> goods) => Change(goods, 1);

    public bool AddGoods(GoodsStorehouse_core other) => AddGoods(other.Goods);

    public bool RemoveGoods(IReadOnlyList<int> goods) => Change(goods, -1);

    public bool RemoveGoods(GoodsStorehouse_core other) => RemoveGoods(other.Goods);

    public bool isGoodIndexInRange(int goodType) => goodType >= 0 && goodType < Goods.Count;

    public override void Describe(StateFields f) => Goods = f.List(nameof(Goods), Goods);

    private bool Change(IReadOnlyList<int> goods, int sign)
    {
        // Zip stops at the shorter list, so unequal lengths would change the number of types.
        if (goods.Count != Goods.Count)
            return false;
        Goods = [.. Goods.Zip(goods, (has, change) => has + (sign * change))];
        return true;
    }
}
