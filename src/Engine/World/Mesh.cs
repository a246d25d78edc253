namespace Engine;

/// <summary>A corner of a mesh. Paint is baked into the colors.</summary>
public readonly record struct MeshVertex(Vector3 Position, Vector3 Normal, Color Color, Vector2 Uv = default);

/// <summary>A shape made of triangles, counter-clockwise as seen from outside.</summary>
public sealed class Mesh
{
    private static int _made;

    public Mesh(MeshVertex[] vertices, int[] indices, string name = "")
    {
        Vertices = vertices;
        Indices = indices;
        Name = name;
        foreach (var vertex in vertices)
        {
            Min = Vector3.Min(Min, vertex.Position);
            Max = Vector3.Max(Max, vertex.Position);
        }
    }

    public string Name { get; }

    /// <summary>Another one for each mesh.</summary>
    internal int Number { get; } = Interlocked.Increment(ref _made);
    public MeshVertex[] Vertices { get; }
    public int[] Indices { get; }

    /// <summary>The box around all of it.</summary>
    public Vector3 Min { get; } = new(float.MaxValue);
    public Vector3 Max { get; } = new(float.MinValue);

    /// <summary>What the drawer has made of it.</summary>
    internal IDisposable? Drawn { get; set; }
}
