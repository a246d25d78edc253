using Engine.Platform;

namespace Engine;

/// <summary>Collects the flat pictures of the world in drawing order; neighbours with the same texture become one batch.</summary>
internal sealed class WorldPainter
{
    /// <summary>How much a picture lies above the one with the next lower order, so that nothing flickers on the ground.</summary>
    private const float Lift = 0.001f;

    private const float NearestMeasured = 0.01f;

    private Quaternion _lean;
    private Matrix4x4 _view, _toScreen;
    private Light _light = World.Light;
    private int _width, _height;
    private float _pixels; // of one unit at depth 1
    private bool _isFlat;

    /// <summary>What was painted since <see cref="Begin"/>. Complete after <see cref="End"/>.</summary>
    public QuadList Quads { get; } = new();

    public void Begin(Camera camera)
    {
        Quads.Clear();
        (_width, _height) = (camera.PixelWidth, camera.PixelHeight);
        _view = camera.View;
        _toScreen = _view * camera.Projection;
        _light = World.Light;
        var turn = camera.Place.Rotation;
        _lean = Quaternion.CreateFromAxisAngle(Vector3.UnitX, Rotations.ToAngles(turn).X * MathF.PI / 180);
        _isFlat = camera.Orthographic;
        _pixels = camera.PixelHeight / 2f / (_isFlat ? camera.OrthographicSize : MathF.Tan(camera.FieldOfView * MathF.PI / 360));
    }

    public float DepthOf(Vector3 world) => Vector3.Transform(world, _view).Z;

    public Matrix4x4 PlaceOf(WorldPicture picture, bool facesCamera)
    {
        var place = picture.Place;
        Matrix4x4 matrix;
        if (facesCamera)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, place.Angles.Y * MathF.PI / 180) * _lean;
            matrix = Matrix4x4.CreateScale(place.WorldScale) * Matrix4x4.CreateFromQuaternion(turn);
            matrix.Translation = place.Position;
        }
        else
        {
            matrix = place.LocalToWorld;
        }

        matrix.M42 += picture.Order * Lift;
        return matrix;
    }

    public void Box(Texture? texture, Box area, Box local, in Matrix4x4 place, Color color, Blend blend = Blend.Alpha) =>
        Quad(texture, area, blend, Vertex.Pack(color),
        Vector3.Transform(new Vector3(local.X, local.Y, 0), place), Vector3.Transform(new Vector3(local.X, local.Top, 0), place),
        Vector3.Transform(new Vector3(local.Right, local.Top, 0), place), Vector3.Transform(new Vector3(local.Right, local.Y, 0), place));

    /// <summary>Corners: lower left, upper left, upper right, lower right.</summary>
    public void Quad(Texture? texture, Box area, Blend blend, uint color, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Vector4 seenA = Vector4.Transform(a, _toScreen), seenB = Vector4.Transform(b, _toScreen), seenC = Vector4.Transform(c, _toScreen),
            seenD = Vector4.Transform(d, _toScreen);
        if (color == 0 || (Beyond(seenA) & Beyond(seenB) & Beyond(seenC) & Beyond(seenD)) != 0)
            return;
        if (texture is null)
            (texture, area) = (GlyphSheets.First, new Box(GlyphSheets.White.X, GlyphSheets.White.Y, 0, 0));
        if (Quads.Batches.Count == 0 || Quads.Batches[^1].Texture != texture || Quads.Batches[^1].Blend != blend)
        {
            End();
            texture.NoteDensity(0);
            Quads.Batches.Add(new FlatBatch { Texture = texture, Blend = blend });
        }

        var corners = Quads.Add(Around([seenA, seenB, seenC, seenD], _width, _height));
        corners[0] = new Vertex(a, Lit(color, seenA), new Vector2(area.X, area.Top));
        corners[1] = new Vertex(b, Lit(color, seenB), new Vector2(area.X, area.Y));
        corners[2] = new Vertex(c, Lit(color, seenC), new Vector2(area.Right, area.Y));
        corners[3] = new Vertex(d, Lit(color, seenD), new Vector2(area.Right, area.Top));
    }

    public void End()
    {
        if (Quads.Pending > 0)
            Quads.EndRun(Quads.Batches.Count - 1);
    }

    /// <summary>The box in the window that holds a shape, given by its corners as the camera's matrices turn them.</summary>
    public static Box Around(ReadOnlySpan<Vector4> seen, int width, int height)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue), half = new(width / 2f, height / 2f);
        foreach (var corner in seen)
        {
            if (corner.W < NearestMeasured)
                return new Box(0, 0, width, height); // it may reach behind the eye
            var place = half + half * new Vector2(corner.X, corner.Y) / corner.W;
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
        }

        return Engine.Box.Between(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>Over which edges of the window a place lies: what lies over the same one with all corners is not seen.</summary>
    private static int Beyond(Vector4 seen) =>
        (seen.X < -seen.W ? 1 : 0) | (seen.X > seen.W ? 2 : 0) | (seen.Y < -seen.W ? 4 : 0) | (seen.Y > seen.W ? 8 : 0);

    /// <summary>What follows keeps its color in the dark.</summary>
    public bool Shines { private get; set; }

    private uint Lit(uint color, Vector4 seen)
    {
        if (_light.OnScreen is null || Shines)
            return color;
        var share = (uint)(Math.Clamp(_light.At(seen), 0, 1) * 256);
        return (color & 0xFF00FF) * share >> 8 & 0xFF00FF | (color >> 8 & 0xFF) * share & 0xFF00 | color & 0xFF000000;
    }

    public void Text(TextLayout layout, float unit, in Matrix4x4 place, Color color)
    {
        // Painted for about the size at which it is seen, in steps, so that a moving camera needs few of them.
        var depth = _isFlat ? 1 : Math.Max(0.1f, DepthOf(place.Translation));
        var seen = layout.UsedSize * unit * new Vector3(place.M21, place.M22, place.M23).Length() * _pixels / depth;
        var size = Math.Clamp(MathF.Pow(2, MathF.Ceiling(MathF.Log2(Math.Max(8, seen)) * 2) / 2), 8, GlyphSheets.Largest);
        var scale = layout.UsedSize / size;
        foreach (var line in layout.Lines)
        {
            for (var i = line.Start; i < line.End; i++)
            {
                ref readonly var letter = ref layout.Letters[i];
                if (letter.Glyph is not { Ink.IsEmpty: false } glyph
                    || GlyphSheets.Find(glyph.File, glyph.Index, size, 0) is not { Sheet: { } sheet } picture)
                    continue;
                var box = picture.Place;
                Box(sheet, picture.Area, new Box((letter.Pen + box.X * scale) * unit, (line.Base + box.Y * scale) * unit,
                    box.Width * scale * unit, box.Height * scale * unit),
                    place, letter.HasColor ? letter.Color.WithAlpha(letter.Color.A * color.A) : color);
            }
        }
    }
}
