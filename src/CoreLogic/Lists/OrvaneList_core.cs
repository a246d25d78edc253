using System.Collections;

namespace Orvane.Logic;

/// <summary>
/// A list that never changes: every change gives a new list. Lists that grow out of each other share their items, so that
/// the history of a game is appended to and copied at no cost.
/// </summary>
public sealed class OrvaneList_core<T> : IReadOnlyList<T>
{
    public static readonly OrvaneList_core<T> Empty = new([]);

    private readonly Items _items;

    public OrvaneList_core(IEnumerable<T> elements)
    {
        _items = new Items { Array = [.. elements] };
        Count = _items.Used = _items.Array.Length;
    }

    /// <summary>So many items of the default value.</summary>
    public OrvaneList_core(int maxValues)
        : this(new T[maxValues])
    {
    }

    private OrvaneList_core(Items items, int count)
    {
        _items = items;
        Count = count;
    }

    public int Count { get; }

    public T this[int i] => i < Count ? _items.Array[i] : throw new ArgumentOutOfRangeException(nameof(i));

    public ReadOnlySpan<T> AsSpan() => _items.Array.AsSpan(0, Count);

    public OrvaneList_core<T> Add(T item)
    {
        // The place behind the last item belongs to whoever claims it first; copies of a game may grow on several threads.
        if (Count < _items.Array.Length && Interlocked.CompareExchange(ref _items.Used, Count + 1, Count) == Count)
        {
            _items.Array[Count] = item;
            return new(_items, Count + 1);
        }

        var array = new T[Math.Max(8, Count * 2)];
        AsSpan().CopyTo(array);
        array[Count] = item;
        return new(new Items { Array = array, Used = Count + 1 }, Count + 1);
    }

    public OrvaneList_core<T> RemoveAt(int index) => index == Count - 1
        ? new(_items, index)
        : new((T[])[.. AsSpan()[..index], .. AsSpan()[(index + 1)..]]);

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>What lists that grew out of each other share: the items, and how many places are taken.</summary>
    private sealed class Items
    {
        public required T[] Array;
        public int Used;
    }

    public struct Enumerator(OrvaneList_core<T> list) : IEnumerator<T>
    {
        private int _next;

        public T Current { get; private set; } = default!;

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext()
        {
            if (_next >= list.Count)
                return false;
            Current = list[_next++];
            return true;
        }

        public void Reset() => _next = 0;

        public readonly void Dispose()
        {
        }
    }
}
