using Engine;

namespace ContentBuilder;

/// <summary>Puts triangles that touch side by side, and corners in the order of their first use. This makes smaller files.</summary>
public static class MeshOrder
{
    public static Mesh Arrange(Mesh mesh)
    {
        var numbers = new Dictionary<int, int>();
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        foreach (var corner in FollowEdges(mesh.Indices))
        {
            if (!numbers.TryGetValue(corner, out var number))
            {
                numbers[corner] = number = vertices.Count;
                vertices.Add(mesh.Vertices[corner]);
            }

            indices.Add(number);
        }

        return new Mesh([.. vertices], [.. indices], mesh.Name);
    }

    /// <summary>Goes on over an edge of the last triangle as long as there is a new one behind it, then from edges further back.</summary>
    private static IEnumerable<int> FollowEdges(int[] indices)
    {
        var triangles = new Dictionary<(int From, int To), Queue<int>>();
        for (var i = 0; i < indices.Length; i++)
        {
            var edge = (indices[i], indices[NextCorner(i)]);
            if (!triangles.TryGetValue(edge, out var found))
                triangles[edge] = found = new Queue<int>();
            found.Enqueue(i);
        }

        var isDone = new bool[indices.Length / 3];
        var edges = new Stack<(int, int)>();
        for (var start = 0; start < indices.Length; start += 3)
        {
            for (int? corner = start; corner is { } first; corner = FindBehind())
            {
                if (isDone[first / 3])
                    continue;
                isDone[first / 3] = true;
                int second = NextCorner(first), third = NextCorner(second);
                yield return indices[first];
                yield return indices[second];
                yield return indices[third];
                edges.Push((indices[first], indices[third]));
                edges.Push((indices[third], indices[second]));
            }
        }

        // The neighbour has the same edge the other way round.
        int? FindBehind()
        {
            while (edges.TryPeek(out var edge))
            {
                if (triangles.TryGetValue(edge, out var found) && found.TryDequeue(out var corner))
                    return corner;
                edges.Pop();
            }

            return null;
        }
    }

    private static int NextCorner(int corner) => corner % 3 == 2 ? corner - 2 : corner + 1;
}
