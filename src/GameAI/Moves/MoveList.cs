using System.Runtime.InteropServices;

namespace Orvane.AI;

/// <summary>The moves of a phase, in a buffer that is filled again and again.</summary>
public sealed class MoveList
{
    /// <summary>More than every design against every enemy, or every space for each of the fighters of a player.</summary>
    private readonly AIMoveTypeSkirmora[] _moves = new AIMoveTypeSkirmora[512];

    public int Count { get; private set; }

    public AIMoveTypeSkirmora this[int index] => _moves[index];

    public void Clear() => Count = 0;

    public void Add(AIMoveTypeSkirmora move) => _moves[Count++] = move;

    /// <summary>A move for each bit of a mask.</summary>
    public void AddEach(MoveId id, ulong entries)
    {
        foreach (var entry in new Bits(entries))
            Add(new AIMoveTypeSkirmora(id, entry));
    }

    /// <summary>A move for each design.</summary>
    public void AddEach(MoveId id, DesignList designs)
    {
        foreach (var card in designs)
            Add(new AIMoveTypeSkirmora(id, card.Design));
    }

    public bool Contains(AIMoveTypeSkirmora move) => IndexOf(move) >= 0;

    /// <summary>The last move takes the place of the removed one.</summary>
    public bool Remove(AIMoveTypeSkirmora move)
    {
        var index = IndexOf(move);
        if (index >= 0)
            _moves[index] = _moves[--Count];
        return index >= 0;
    }

    public AIMoveTypeSkirmora[] ToArray() => _moves[..Count];

    private int IndexOf(AIMoveTypeSkirmora move) =>
        MemoryMarshal.Cast<AIMoveTypeSkirmora, ulong>(_moves.AsSpan(0, Count)).IndexOf(move.Packed);
}
