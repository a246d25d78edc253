using Engine;
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>A mesh and where it stands.</summary>
public readonly record struct PlacedMesh(Mesh Mesh, Matrix4x4 World);

/// <summary>
/// Paints meshes as the game shows them, with its light, its knife cuts and an ink contour, but without a graphics card. The view is
/// parallel, tilted down by an angle, on a transparent ground.
/// </summary>
public sealed class MeshPainter
{
    private const float Contour = 0.018f;

    /// <summary>Pixels are computed at this many times the wanted size, so that edges are smooth.</summary>
    private const int Finer = 3;

    private static readonly Vector3 Ambient = new Vector3(0.34f, 0.36f, 0.44f) * 1.18f;
    private static readonly (Vector3 Direction, Vector3 Color, Vector3 Shine)[] Lights =
    [
        (Vector3.Normalize(new(0.55f, -1, 0.62f)), new(0.86f, 0.78f, 0.64f), new(0.34f, 0.31f, 0.26f)),
        (Vector3.Normalize(new(-0.8f, -0.35f, 0.2f)), new(0.13f, 0.18f, 0.26f), Vector3.Zero),
        (Vector3.Normalize(new(-0.35f, -0.25f, -0.9f)), new(0.34f, 0.30f, 0.24f), new(0.22f, 0.2f, 0.16f)),
    ];

    private static readonly Vector3 InkColor = new(10 / 255f, 18 / 255f, 28 / 255f);

    private readonly int _width, _height;
    private readonly float _scale;
    private readonly Vector2 _origin;
    private readonly Vector3 _right = Vector3.UnitX, _up, _forward;
    private readonly float[] _depths;
    private readonly Vector4[] _colors;

    /// <param name="tilt">Degrees by which the eye looks down; 90 is straight from above.</param>
    /// <param name="pixelsPerUnit">Of the finished picture.</param>
    /// <param name="window">What is shown around the origin of the world, in units on the picture plane, y up.</param>
    private MeshPainter(float tilt, float pixelsPerUnit, SKRect window)
    {
        var (sin, cos) = MathF.SinCos(tilt * MathF.PI / 180);
        _forward = new(0, -sin, cos);
        _up = new(0, cos, sin);
        _scale = pixelsPerUnit * Finer;
        _width = (int)MathF.Ceiling(window.Width * pixelsPerUnit) * Finer;
        _height = (int)MathF.Ceiling((window.Bottom - window.Top) * pixelsPerUnit) * Finer;
        _origin = new(-window.Left * _scale, window.Bottom * _scale);
        _depths = new float[_width * _height];
        Array.Fill(_depths, float.MaxValue);
        _colors = new Vector4[_depths.Length];
    }

    /// <summary>
    /// Paints the meshes into the smallest picture that shows all of them, and tells where their origin lies in it, 0 to 1, y up.
    /// </summary>
    public static (SKBitmap Picture, Vector2 Pivot) Paint(IReadOnlyList<PlacedMesh> meshes, float tilt, float pixelsPerUnit)
    {
        var window = Measure(meshes, tilt);
        var painter = new MeshPainter(tilt, pixelsPerUnit, window);
        foreach (var mesh in meshes)
            painter.Draw(mesh);
        var picture = painter.Finish();
        return (picture, new(painter._origin.X / painter._width, 1 - painter._origin.Y / painter._height));
    }

    private static SKRect Measure(IReadOnlyList<PlacedMesh> meshes, float tilt)
    {
        var (sin, cos) = MathF.SinCos(tilt * MathF.PI / 180);
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var (mesh, world) in meshes)
        {
            foreach (var vertex in mesh.Vertices)
            {
                var p = Vector3.Transform(vertex.Position, world);
                var at = new Vector2(p.X, p.Y * cos + p.Z * sin);
                (min, max) = (Vector2.Min(min, at), Vector2.Max(max, at));
            }
        }

        const float room = 2 * Contour;
        return new SKRect(min.X - room, min.Y - room, max.X + room, max.Y + room);
    }

    private void Draw(PlacedMesh placed)
    {
        var (mesh, world) = placed;
        var corners = new Corner[mesh.Vertices.Length];
        var hull = new Corner[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            var vertex = mesh.Vertices[i];
            var normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, world));
            var position = Vector3.Transform(vertex.Position, world);
            corners[i] = new(Project(position), normal, new(vertex.Color.R, vertex.Color.G, vertex.Color.B), vertex.Uv);
            hull[i] = new(Project(position + normal * Contour), normal, default, default);
        }

        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
            // The contour is the far side of the mesh, pushed out along its normals.
            Fill(hull[a], hull[b], hull[c], farSide: true);
            Fill(corners[a], corners[b], corners[c], farSide: false);
        }
    }

    private Vector3 Project(Vector3 p) =>
        new(_origin.X + Vector3.Dot(p, _right) * _scale, _origin.Y - Vector3.Dot(p, _up) * _scale, Vector3.Dot(p, _forward));

    private void Fill(in Corner a, in Corner b, in Corner c, bool farSide)
    {
        var area = (b.Place.X - a.Place.X) * (c.Place.Y - a.Place.Y) - (b.Place.Y - a.Place.Y) * (c.Place.X - a.Place.X);
        // Seen from outside a triangle runs counter-clockwise; as y grows downwards here, its area is below 0.
        if (area == 0 || area > 0 != farSide)
            return;
        var (from, to) = (Vector3.Min(a.Place, Vector3.Min(b.Place, c.Place)), Vector3.Max(a.Place, Vector3.Max(b.Place, c.Place)));
        for (var y = Math.Max(0, (int)from.Y); y <= Math.Min(_height - 1, (int)to.Y); y++)
            for (var x = Math.Max(0, (int)from.X); x <= Math.Min(_width - 1, (int)to.X); x++)
            {
                float px = x + 0.5f, py = y + 0.5f;
                var u = ((b.Place.X - px) * (c.Place.Y - py) - (b.Place.Y - py) * (c.Place.X - px)) / area;
                var v = ((c.Place.X - px) * (a.Place.Y - py) - (c.Place.Y - py) * (a.Place.X - px)) / area;
                var w = 1 - u - v;
                if (u < 0 || v < 0 || w < 0)
                    continue;
                var depth = a.Place.Z * u + b.Place.Z * v + c.Place.Z * w;
                var at = y * _width + x;
                if (depth >= _depths[at])
                    continue;
                _depths[at] = depth;
                _colors[at] = new(
                    farSide
                        ? InkColor
                        : Shade(a.Normal * u + b.Normal * v + c.Normal * w, a.Color * u + b.Color * v + c.Color * w,
                            a.Uv * u + b.Uv * v + c.Uv * w), 1);
            }
    }

    private Vector3 Shade(Vector3 normal, Vector3 paint, Vector2 uv)
    {
        normal = Vector3.Normalize(normal);
        Vector3 light = Ambient, shine = Vector3.Zero;
        foreach (var (direction, color, glint) in Lights)
        {
            var facing = -Vector3.Dot(direction, normal);
            if (facing <= 0)
                continue;
            light += color * facing;
            var half = Vector3.Normalize(-direction - _forward);
            shine += glint * MathF.Pow(MathF.Max(0, Vector3.Dot(half, normal)), 26) * 0.5f;
        }

        return Vector3.Clamp(paint * light * CutsAt(uv) + shine, Vector3.Zero, Vector3.One);
    }

    private static Vector3 CutsAt(Vector2 uv)
    {
        var tile = KnifeCuts.Tile;
        var pixel = tile.GetPixel(Wrap(uv.X, tile.Width), Wrap(uv.Y, tile.Height));
        return new Vector3(pixel.Red, pixel.Green, pixel.Blue) / 255;

        static int Wrap(float share, int size) => (int)((share - MathF.Floor(share)) * size) % size;
    }

    private SKBitmap Finish()
    {
        var picture = NewPicture(_width / Finer, _height / Finer);
        picture.Paint((x, y, _) =>
        {
            var sum = Vector4.Zero;
            for (var j = 0; j < Finer; j++)
                for (var i = 0; i < Finer; i++)
                    sum += _colors[(y * Finer + j) * _width + x * Finer + i];
            return sum / (Finer * Finer);
        });
        return picture;
    }

    private readonly record struct Corner(Vector3 Place, Vector3 Normal, Vector3 Color, Vector2 Uv);
}
