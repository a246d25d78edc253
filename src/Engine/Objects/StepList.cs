namespace Engine;

/// <summary>
/// Components that have a step in each frame, in the order in which they became active. It may change while it is walked.
/// </summary>
internal sealed class StepList
{
    private Component?[] _items = new Component?[64];
    private int _holes;

    /// <summary>Counts the holes that removed components left; they close in <see cref="Tidy"/>.</summary>
    public int Count { get; private set; }

    public Component? this[int index] => _items[index];

    public int Add(Component component)
    {
        if (Count == _items.Length)
            Array.Resize(ref _items, Count * 2);
        _items[Count] = component;
        return Count++;
    }

    public void Remove(int slot)
    {
        _items[slot] = null;
        _holes++;
    }

    /// <summary>Closes the holes; <paramref name="moved"/> learns every component's new slot. Not while the list is walked.</summary>
    public void Tidy(Action<Component, int> moved)
    {
        if (_holes == 0)
            return;
        var kept = 0;
        for (var i = 0; i < Count; i++)
        {
            if (_items[i] is not { } component)
                continue;
            if (kept != i)
            {
                _items[kept] = component;
                moved(component, kept);
            }

            kept++;
        }

        Array.Clear(_items, kept, Count - kept);
        Count = kept;
        _holes = 0;
    }

    public void Clear()
    {
        Array.Clear(_items, 0, Count);
        Count = 0;
        _holes = 0;
    }
}
