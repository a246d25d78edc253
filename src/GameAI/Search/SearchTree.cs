namespace Orvane.AI;

/// <summary>A move in the tree and what the search has learnt about it.</summary>
public struct AIVertex
{
    public AIMoveTypeSkirmora MoveType;

    /// <summary>The sum of the values that passed through, as the player who chooses the move sees them.</summary>
    public long scoreValue;
    public int howManyTimesVisited;

    /// <summary>How often the move could have been chosen.</summary>
    public int wasPossibleCount;

    /// <summary>The vertex with which the chosen line goes on, or <see cref="InvalidID"/>.</summary>
    public int BestChild;
    public short DeepLevel;

    /// <summary>Who chooses the move.</summary>
    public sbyte playerID;

    /// <summary>What the move has been worth on average.</summary>
    public readonly float MeanScore => (float)scoreValue / howManyTimesVisited;

    internal int FirstLink;
    internal int LastLink;
}

/// <summary>The vertices of one search in an array, named by their index. A vertex may be the child of several.</summary>
public sealed class SearchTree
{
    public const int Root = 0;

    private AIVertex[] _vertices;
    private Link[] _links;
    private int _linkCount;

    /// <summary>How far the game has come, or <see cref="InvalidID"/> when it has left the tree.</summary>
    private int _reached = Root;

    /// <param name="capacity">So many vertices are added without an allocation.</param>
    public SearchTree(int player, int capacity)
    {
        _vertices = new AIVertex[capacity + 1];
        _links = new Link[4 * (capacity + 1)];
        Add(default, player, 0);
    }

    public int Count { get; private set; }

    public ref AIVertex this[int vertex] => ref _vertices[vertex];

    /// <summary>In the order in which they were added.</summary>
    public ChildList Childs(int vertex) => new(_links, _vertices[vertex].FirstLink);

    /// <summary>Tells the tree that this move is made, as the next one from where the game has come to.</summary>
    public void Follow(AIMoveTypeSkirmora move)
    {
        var from = _reached;
        _reached = InvalidID;
        foreach (var child in from == InvalidID ? default : Childs(from))
        {
            if (_vertices[child].MoveType == move)
                _reached = child;
        }
    }

    /// <summary>Takes over what another tree has learnt about the moves that follow now.</summary>
    public void GoOnFrom(SearchTree other)
    {
        if (other._reached == InvalidID)
            return;
        var copies = new Dictionary<int, int> { [other._reached] = Root };
        var open = new Queue<int>([other._reached]);
        _vertices[Root].scoreValue = other[other._reached].scoreValue;
        _vertices[Root].howManyTimesVisited = other[other._reached].howManyTimesVisited;
        while (open.TryDequeue(out var parent))
        {
            foreach (var child in other.Childs(parent))
            {
                if (copies.TryGetValue(child, out var copy))
                {
                    Connect(copies[parent], copy);
                    continue;
                }

                copies[child] = copy = AddChild(copies[parent], other[child].MoveType, other[child].playerID);
                _vertices[copy].scoreValue = other[child].scoreValue;
                _vertices[copy].howManyTimesVisited = other[child].howManyTimesVisited;
                _vertices[copy].wasPossibleCount = other[child].wasPossibleCount;
                open.Enqueue(child);
            }
        }
    }

    public int AddChild(int parent, AIMoveTypeSkirmora move, int player)
    {
        var child = Add(move, player, _vertices[parent].DeepLevel + 1);
        Connect(parent, child);
        return child;
    }

    public void Connect(int parent, int child)
    {
        if (_linkCount == _links.Length)
            Array.Resize(ref _links, 2 * _linkCount);
        _links[_linkCount] = new Link(child, InvalidID);
        ref var vertex = ref _vertices[parent];
        if (vertex.FirstLink == InvalidID)
            vertex.FirstLink = _linkCount;
        else
            _links[vertex.LastLink].Next = _linkCount;
        vertex.LastLink = _linkCount++;
    }

    private int Add(AIMoveTypeSkirmora move, int player, int depth)
    {
        if (Count == _vertices.Length)
            Array.Resize(ref _vertices, 2 * Count);
        _vertices[Count] = new AIVertex
        {
            MoveType = move,
            playerID = (sbyte)player,
            DeepLevel = (short)depth,
            BestChild = InvalidID,
            FirstLink = InvalidID,
        };
        return Count++;
    }

    /// <summary>The children of one vertex.</summary>
    public struct ChildList
    {
        private readonly Link[] _links;
        private int _next;

        internal ChildList(Link[] links, int first)
        {
            _links = links;
            _next = first;
        }

        public int Current { get; private set; }

        public readonly ChildList GetEnumerator() => this;

        public bool MoveNext()
        {
            if (_links is null || _next == InvalidID)
                return false;
            (Current, _next) = _links[_next];
            return true;
        }
    }

    internal record struct Link(int Child, int Next);
}
