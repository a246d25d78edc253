namespace Orvane.AI;

/// <summary>A draw or discard pile; the last card is its top.</summary>
public struct CardPile
{
    private Slots _cards;
    private byte _count;

    public readonly int Count => _count;

    /// <summary>The cards in it, without those that are still to be dealt.</summary>
    public uint Mask { readonly get; private set; }
    public readonly int Top => _count == 0 ? InvalidID : _cards[_count - 1];

    public readonly int this[int index] => _cards[index];

    public void Push(int card)
    {
        _cards[_count++] = (sbyte)card;
        Mask |= BitOf(card);
    }

    /// <returns><see cref="InvalidID"/> when the pile is empty.</returns>
    public int Pop()
    {
        if (_count == 0)
            return InvalidID;
        int card = _cards[--_count];
        Mask &= ~BitOf(card);
        return card;
    }

    /// <returns>Those of the cards that were in the pile.</returns>
    public uint Remove(uint cards)
    {
        cards &= Mask;
        var kept = 0;
        for (var i = 0; i < _count; i++)
        {
            if ((cards & BitOf(_cards[i])) == 0)
                _cards[kept++] = _cards[i];
        }

        _count = (byte)kept;
        Mask &= ~cards;
        return cards;
    }

    public void Hide(int index)
    {
        Mask &= ~BitOf(_cards[index]);
        _cards[index] = ToDeterminize;
    }

    public void Deal(int index, int card)
    {
        _cards[index] = (sbyte)card;
        Mask |= BitOf(card);
    }

    public void SwapTopWith(int index) => (_cards[index], _cards[_count - 1]) = (_cards[_count - 1], _cards[index]);

    [InlineArray(MostCards)]
    private struct Slots
    {
        private sbyte _first;
    }
}
