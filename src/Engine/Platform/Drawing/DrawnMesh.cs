/*
 * Turns a mesh into index and vertex buffers, made when first asked for and reused until disposal.
 * Of hangs the instance on the mesh itself, so later calls find it there. Body and Hull look up a
 * vertex buffer by their arguments and let MakeVertices build a missing one; all of them work with
 * the one index buffer, because the corners keep their order. Vertices are read when a buffer is
 * made, so later changes to them do not reach existing buffers.
 */
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Platform;

/// <summary>A mesh on the graphics device, and its hulls for contours.</summary>
internal sealed class DrawnMesh : IDisposable
{
    /// <summary>
    /// Must match Form byte for byte: 12 for the position, 12 for the normal, 4 for the color and 8
    /// for the texture coordinate, 36 in all.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Corner
    {
        public Vector3 Position, Normal;
        public uint Color;
        public Vector2 Uv;
    }

    private static readonly VertexDeclaration Form = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Vector3, VertexElementUsage.Normal, 0),
        new VertexElement(24, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(28, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0));

    private readonly Mesh _mesh;
    private readonly GraphicsDevice _device;
    private readonly Dictionary<float, VertexBuffer> _hulls = [];
    /// <summary>
    /// Every distinct pair of offset and scale holds a full set of vertices until Dispose.
    /// </summary>
    private readonly Dictionary<(Vector2, Vector2), VertexBuffer> _bodies = [];

    private DrawnMesh(Mesh mesh, GraphicsDevice device)
    {
        _mesh = mesh;
        _device = device;
        // Indices count from 0, so 65536 vertices still fit into 16 bits: the last one is 65535.
        if (mesh.Vertices.Length <= ushort.MaxValue + 1)
        {
            Indices = new IndexBuffer(device, IndexElementSize.SixteenBits, mesh.Indices.Length, BufferUsage.WriteOnly);
            Indices.SetData(Array.ConvertAll(mesh.Indices, i => (ushort)i));
        }
        else
        {
            Indices = new IndexBuffer(device, IndexElementSize.ThirtyTwoBits, mesh.Indices.Length, BufferUsage.WriteOnly);
            Indices.SetData(mesh.Indices);
        }
    }

    public IndexBuffer Indices { get; }
    public int Triangles => _mesh.Indices.Length / 3;

    public static DrawnMesh Of(Mesh mesh, GraphicsDevice device)
    {
        if (mesh.Drawn is not DrawnMesh drawn)
            mesh.Drawn = drawn = new DrawnMesh(mesh, device);
        return drawn;
    }

    /// <param name="offset">Moves the texture over the mesh; counted, like the scale, from its lower-left corner.</param>
    /// <param name="scale">The part of the texture that the mesh shows.</param>
    public VertexBuffer Body(Vector2 offset, Vector2 scale)
    {
        if (!_bodies.TryGetValue((offset, scale), out var body))
            _bodies[(offset, scale)] = body = MakeVertices(0, offset, scale);
        return body;
    }

    /// <summary>The mesh pushed out along its normals.</summary>
    public VertexBuffer Hull(float width)
    {
        if (!_hulls.TryGetValue(width, out var hull))
            _hulls[width] = hull = MakeVertices(width, default, Vector2.One);
        return hull;
    }

    public void Dispose()
    {
        Indices.Dispose();
        foreach (var vertices in _bodies.Values.Concat(_hulls.Values))
            vertices.Dispose();
    }

    /// <summary>
    /// V is turned round, scaled and shifted from the lower edge, then turned back: with offset
    /// 0.25 and scale 0.5, 1 becomes 0.75 and 0 becomes 0.25.
    /// </summary>
    private VertexBuffer MakeVertices(float push, Vector2 offset, Vector2 scale)
    {
        var outwards = push == 0 ? null : Outwards();
        var corners = Array.ConvertAll(_mesh.Vertices, v => new Corner
        {
            Position = outwards is null ? v.Position : v.Position + Vector3.Normalize(outwards[v.Position]) * push,
            Normal = v.Normal,
            Color = Vertex.Pack(v.Color),
            Uv = new Vector2(v.Uv.X * scale.X + offset.X, 1 - ((1 - v.Uv.Y) * scale.Y + offset.Y)),
        });
        var buffer = new VertexBuffer(_device, Form, corners.Length, BufferUsage.WriteOnly);
        buffer.SetData(corners);
        return buffer;
    }

    // At a sharp edge several corners share a place. They must move together, or the contour has gaps.
    private Dictionary<Vector3, Vector3> Outwards()
    {
        var sums = new Dictionary<Vector3, Vector3>(_mesh.Vertices.Length);
        // Opposite normals in one place would add up to zero, and Normalize would make NaN of it;
        // the tiny addition leaves a direction.
        foreach (var vertex in _mesh.Vertices)
            sums[vertex.Position] = sums.GetValueOrDefault(vertex.Position) + vertex.Normal + new Vector3(1e-6f);
        return sums;
    }
}
