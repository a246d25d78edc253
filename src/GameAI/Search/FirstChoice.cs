using System.Numerics;

namespace Orvane.AI;

/// <summary>
/// Gives every answer to the question at hand a fair trial before the ordinary search goes on: all are tried equally often, and after
/// each round the worse half drops out. By the usual choice of what to try next, the best one could be given up after a few unlucky tries.
/// </summary>
internal sealed class FirstChoice(SearchTree tree)
{
    /// <summary>More than the tries of any search.</summary>
    private const int Dropped = 1_000_000;

    private readonly List<int> _left = new(capacity: 512);

    public bool IsOpen { get; private set; }

    /// <param name="search">Makes so many tries.</param>
    public void Try(int answers, int tries, Action<int> search)
    {
        IsOpen = true;
        var rounds = BitOperations.Log2((uint)Math.Max(1, answers - 1)) + 1;
        for (var round = 0; round < rounds; round++)
        {
            search(tries * (round + 1) / rounds - tries * round / rounds);
            DropWorseHalf(isFirst: round == 0);
        }

        IsOpen = false;
    }

    /// <summary>Whichever was tried least is next.</summary>
    public float UrgencyOf(int answer) =>
        -tree[answer].howManyTimesVisited - (_left.Count == 0 || _left.Contains(answer) ? 0 : Dropped);

    private void DropWorseHalf(bool isFirst)
    {
        if (isFirst)
        {
            foreach (var answer in tree.Childs(SearchTree.Root))
                _left.Add(answer);
        }

        for (var dropped = _left.Count / 2; dropped > 0; dropped--)
        {
            var worst = 0;
            for (var i = 1; i < _left.Count; i++)
                worst = tree[_left[i]].MeanScore < tree[_left[worst]].MeanScore ? i : worst;
            _left.RemoveAt(worst);
        }
    }
}
