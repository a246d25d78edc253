using System.Collections;

namespace Engine;

/// <summary>The children of a scene object in drawing order. A loop sees the list as it was when the loop began.</summary>
public sealed class ChildList : IReadOnlyList<SceneObject>
{
    private sealed class Buffer(int size)
    {
        public readonly SceneObject[] Items = size == 0 ? [] : new SceneObject[size];
        public int Walkers;
    }

    private Buffer _buffer = new(0);

    public int Count { get; private set; }

    public SceneObject this[int index] =>
        (uint)index < (uint)Count ? _buffer.Items[index] : throw new ArgumentOutOfRangeException(nameof(index));

    public int IndexOf(SceneObject child) => Array.IndexOf(_buffer.Items, child, 0, Count);

    internal void Insert(int index, SceneObject child)
    {
        Own(Count + 1);
        var items = _buffer.Items;
        Array.Copy(items, index, items, index + 1, Count - index);
        items[index] = child;
        Count++;
    }

    internal void RemoveAt(int index)
    {
        Own(Count);
        var items = _buffer.Items;
        Count--;
        Array.Copy(items, index + 1, items, index, Count - index);
        items[Count] = null!;
    }

    // Loops keep the buffer they began with, so it is replaced before a change while anyone walks it.
    private void Own(int needed)
    {
        if (_buffer.Walkers == 0 && needed <= _buffer.Items.Length)
            return;
        var wider = new Buffer(needed <= _buffer.Items.Length ? _buffer.Items.Length : Math.Max(4, needed * 2));
        Array.Copy(_buffer.Items, wider.Items, Count);
        _buffer = wider;
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator : IEnumerator<SceneObject>
    {
        private readonly Buffer _buffer;
        private readonly int _count;
        private int _next;

        internal Enumerator(ChildList list)
        {
            _buffer = list._buffer;
            _count = list.Count;
            _buffer.Walkers++;
        }

        public readonly SceneObject Current => _buffer.Items[_next - 1];

        readonly object IEnumerator.Current => Current;

        public bool MoveNext() => _next < _count && ++_next > 0;

        public void Reset() => _next = 0;

        public readonly void Dispose() => _buffer.Walkers--;
    }
}
