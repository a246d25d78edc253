using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Quads in the order in which they were painted, each with the place that it takes in the window.</summary>
internal sealed class QuadList
{
    /// <summary>Quads that follow each other and are drawn by one batch.</summary>
    private readonly record struct Run(int Batch, int First, int Count);

    private readonly List<Run> _runs = [];
    private readonly List<FlatBatch> _batches = [];
    private Vertex[] _corners = new Vertex[4096], _chosen = new Vertex[4096];
    private Box[] _places = new Box[1024];
    private int _runStart;

    public int Count { get; private set; }

    /// <summary>Quads that belong to no run yet.</summary>
    public int Pending => Count - _runStart;

    /// <summary>In the order in which they are drawn.</summary>
    public List<FlatBatch> Batches => _batches;

    /// <summary>What <see cref="Choose"/> has left, batch by batch, four corners a quad.</summary>
    public Vertex[] Chosen => _chosen;
    public int ChosenCorners { get; private set; }

    public void Clear()
    {
        Count = _runStart = 0;
        _runs.Clear();
        _batches.Clear();
    }

    /// <summary>Its four corners, to be filled in.</summary>
    public Span<Vertex> Add(in Box place)
    {
        if (Count == _places.Length)
        {
            Array.Resize(ref _places, Count * 2);
            Array.Resize(ref _corners, Count * 8);
        }

        _places[Count] = place;
        return _corners.AsSpan(4 * Count++, 4);
    }

    /// <summary>The quads that came since the last call are drawn by this batch.</summary>
    public void EndRun(int batch)
    {
        _runs.Add(new Run(batch, _runStart, Pending));
        _runStart = Count;
    }

    public Box PlaceOf(int quad) => _places[quad];

    public ReadOnlySpan<Vertex> CornersOf(int quad) => _corners.AsSpan(4 * quad, 4);

    public Texture TextureOf(int quad)
    {
        int low = 0, high = _runs.Count - 1;
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            (low, high) = _runs[middle].First <= quad ? (middle, high) : (low, middle - 1);
        }

        return _batches[_runs[low].Batch].Texture;
    }

    /// <summary>What is shown stays loaded, also while nothing of it is drawn anew.</summary>
    public void NoteTextures()
    {
        foreach (var batch in _batches)
            TexturesInUse.NoteShown(batch.Texture);
    }

    /// <summary>Tells the map what lies where.</summary>
    /// <remarks>In the order of painting: that of drawing, which looks the same, depends on far more than what lies at a place.</remarks>
    public void Note(ChangeMap map)
    {
        foreach (var run in _runs)
        {
            var batch = _batches[run.Batch];
            var look = Fingerprint.Mix(batch.Texture.Look, (ulong)batch.Blend | (ulong)batch.Work << 8 | (ulong)batch.Stencil << 16);
            for (var i = run.First; i < run.First + run.Count; i++)
                map.Note(_places[i], Fingerprint.MixAll(look, new ReadOnlySpan<Vertex>(_corners, 4 * i, 4)));
        }
    }

    /// <summary>Picks out the quads that touch a part of the window.</summary>
    public void Choose(in Box part)
    {
        if (_chosen.Length < 4 * Count)
            _chosen = new Vertex[_corners.Length];
        var batches = CollectionsMarshal.AsSpan(_batches);
        foreach (ref var batch in batches)
            batch.Count = 0;
        foreach (var run in _runs)
        {
            for (var i = run.First; i < run.First + run.Count; i++)
                batches[run.Batch].Count += Touches(_places[i], part) ? 4 : 0;
        }

        ChosenCorners = 0;
        foreach (ref var batch in batches)
        {
            batch.First = ChosenCorners;
            ChosenCorners += batch.Count;
            batch.Count = 0;
        }

        foreach (var run in _runs)
        {
            ref var batch = ref batches[run.Batch];
            for (var i = run.First; i < run.First + run.Count; i++)
            {
                if (!Touches(_places[i], part))
                    continue;
                _corners.AsSpan(4 * i, 4).CopyTo(_chosen.AsSpan(batch.First + batch.Count));
                batch.Count += 4;
            }
        }
    }

    /// <summary>Must a thing at this place be drawn for that part?</summary>
    public static bool Touches(in Box place, in Box part) =>
        place.X <= part.Right + ChangeMap.Rounding && place.Right >= part.X - ChangeMap.Rounding
        && place.Y <= part.Top + ChangeMap.Rounding && place.Top >= part.Y - ChangeMap.Rounding;
}
