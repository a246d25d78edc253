/*
 * Marches rays through a Figure's distance function and keeps depth, paint, normal, point and tone
 * per pixel, which Engraver turns into flat color and lines. The constructor does the whole job:
 * it sets up the camera, sends one coarse ray per tile, refines that per pixel, then lights the
 * pixels that were hit. Lighting must wait for the whole scan, because its blocks of three
 * straddle the tiles of eight. Neither pass needs locks, as each row of blocks writes only its own
 * pixels, but the figure is queried from several threads at once.
 */
namespace ContentBuilder;

/// <summary>What the eye sees of a figure, pixel by pixel: how far it is, its paint, its slope and how much light falls on it.</summary>
public sealed class FigureScan
{
    public const sbyte Nothing = -1;

    /// <summary>
    /// Distance of the eye in View.Units. GetWay gives half the height a slope of 1 / 7.2, so at
    /// 3.6 * Units it spans 0.5 * Units, and the picture is exactly Units high at Middle.
    /// </summary>
    private const float Lens = 3.6f;
    private const int Tile = 8, Pace = 3;

    private readonly Figure _figure;
    private readonly Vector3 _eye, _forward;
    private readonly float _away, _reach, _spread;
    private readonly Vector2 _offset;

    public FigureScan(Figure figure, View view, int width, int height)
    {
        _figure = figure;
        Width = width;
        Height = height;
        float sinTurn = MathF.Sin(view.Turn), cosTurn = MathF.Cos(view.Turn), sinDown = MathF.Sin(view.Down),
            cosDown = MathF.Cos(view.Down);
        _forward = new(-sinTurn * cosDown, -sinDown, -cosTurn * cosDown);
        // The view must not point straight up or down: the cross product would be zero and
        // normalizing it gives NaN.
        var right = Vector3.Normalize(Vector3.Cross(_forward, Vector3.UnitY));
        var up = Vector3.Cross(right, _forward);
        var (sinRoll, cosRoll) = MathF.SinCos(view.Roll);
        Right = right * cosRoll + up * sinRoll;
        Up = up * cosRoll - right * sinRoll;

        Middle = view.Middle;
        _away = Lens * view.Units;
        _eye = view.Middle - _forward * _away;
        ToLight = Vector3.Normalize(Right * view.Light.X + Up * view.Light.Y - _forward * view.Light.Z);
        _offset = new(view.X * width, view.Y * height);
        // A pixel at distance t is t / (height * Lens) wide. Six of them cover the half diagonal
        // of a tile, about 5.7, so the cone holds every pixel's ray.
        _spread = Tile * 0.75f / (height * Lens);
        // Radius around Middle that encloses the figure's box; rays are followed only within 1.1
        // times this distance.
        _reach = Vector3.Max(Vector3.Abs(figure.Max - Middle), Vector3.Abs(figure.Min - Middle)).Length();

        var size = width * height;
        Depths = new float[size];
        Paints = new sbyte[size];
        Normals = new Vector3[size];
        Points = new Vector3[size];
        Tones = new float[size];
        Array.Fill(Paints, Nothing);
        Array.Fill(Depths, 1e6f);
        Parallel.For(0, (height + Tile - 1) / Tile, row =>
        {
            for (var column = 0; column < width; column += Tile)
                ScanTile(column, row * Tile);
        });
        Parallel.For(0, (height + Pace - 1) / Pace, row =>
        {
            for (var x = 0; x < width; x += Pace)
                LightUp(x, row * Pace);
        });
    }

    public int Width { get; }
    public int Height { get; }
    public Vector3 Middle { get; }
    public Vector3 Right { get; }
    public Vector3 Up { get; }
    public Vector3 ToLight { get; }
    public float[] Depths { get; }
    public sbyte[] Paints { get; }
    public Vector3[] Normals { get; }
    public Vector3[] Points { get; }
    public float[] Tones { get; }

    private Vector3 GetWay(float x, float y) =>
        Vector3.Normalize(_forward * (2 * Lens) + Right * ((x - _offset.X) / (Height / 2f)) - Up * ((y - _offset.Y) / (Height / 2f)));

    /// <summary>One thick ray finds how far the way is free for all pixels of the tile.</summary>
    private void ScanTile(int left, int top)
    {
        var way = GetWay(left + Tile / 2f, top + Tile / 2f);
        float free = MathF.Max(0.05f, _away - _reach * 1.1f), end = _away + _reach * 1.1f;
        for (var i = 0; i < 90; i++)
        {
            // Taking off the cone's radius leaves the room that is free for the whole tile, not
            // just for its central ray.
            var room = _figure.DistanceAt(_eye + way * free) - free * _spread;
            if (room < 0.002f)
                break;
            free += room * 0.92f;
            if (free > end)
                return;
        }

        for (var y = top; y < Math.Min(top + Tile, Height); y++)
            for (var x = left; x < Math.Min(left + Tile, Width); x++)
                ScanPixel(x, y, free, end);
    }

    private void ScanPixel(int x, int y, float t, float end)
    {
        var way = GetWay(x + 0.5f, y + 0.5f);
        // A hit counts within 0.18 of a pixel's width, so precision follows the size of the print.
        var near = 0.18f * t / (Height * Lens);
        for (var i = 0; i < 80 && t < end; i++)
        {
            var p = _eye + way * t;
            var shape = _figure.At(p);
            if (shape.Distance < near)
            {
                var pixel = y * Width + x;
                Paints[pixel] = (sbyte)shape.Paint;
                Depths[pixel] = t;
                Points[pixel] = p;
                Normals[pixel] = _figure.NormalAt(p, 0.004f);
                return;
            }

            // The minimum step keeps a grazing ray moving. A ray that runs out of steps leaves its
            // pixel as Nothing, at depth 1e6.
            t += MathF.Max(shape.Distance * 0.92f, near * 0.5f);
        }
    }

    /// <summary>Shadows and hollows are soft: one sample serves a few pixels that lie on the same surface.</summary>
    private void LightUp(int left, int top)
    {
        float hollow = 0, shadow = 0;
        var known = -1;
        for (var y = top; y < Math.Min(top + Pace, Height); y++)
            for (var x = left; x < Math.Min(left + Pace, Width); x++)
            {
                var pixel = y * Width + x;
                if (Paints[pixel] == Nothing)
                    continue;
                // Sample again when the depth jumps or the normal turns by more than about 26
                // degrees; otherwise shadow would smear across an edge.
                if (known < 0 || MathF.Abs(Depths[known] - Depths[pixel]) > 0.03f || Vector3.Dot(Normals[known], Normals[pixel]) < 0.9f)
                {
                    known = pixel;
                    hollow = GetHollow(Points[pixel], Normals[pixel]);
                    shadow = Vector3.Dot(Normals[pixel], ToLight) > 0 ? GetShadow(Points[pixel] + Normals[pixel] * 0.02f) : 0;
                }

                var n = Normals[pixel];
                // Full shadow keeps 15% of the direct light: a surface squarely facing the light
                // gets 0.12 + 0.98 * 0.15 = 0.27 instead of 1.10, before hollows and the light
                // from above.
                var direct = MathF.Max(0, Vector3.Dot(n, ToLight)) * (0.15f + 0.85f * shadow);
                Tones[pixel] =
                    Math.Clamp((0.12f + 0.98f * direct) * Math.Clamp(1 - hollow * 0.34f, 0.2f, 1) + 0.10f * MathF.Max(0, n.Y), 0, 1.1f);
            }
    }

    private float GetHollow(Vector3 p, Vector3 normal)
    {
        float sum = 0, weight = 1;
        for (var i = 1; i <= 4; i++)
        {
            // Probes at 0.05, 0.14, 0.29 and 0.50 along the normal. Over an open plane the
            // distance equals the step and adds nothing; nearby surfaces shorten it and darken the
            // spot.
            var step = 0.03f * i * i + 0.02f;
            sum += weight * MathF.Max(0, step - _figure.DistanceAt(p + normal * step)) / step;
            weight *= 0.7f;
        }

        return sum;
    }

    private float GetShadow(Vector3 p)
    {
        float light = 1, t = 0.05f;
        for (var i = 0; i < 20 && t < 2; i++)
        {
            var room = _figure.DistanceAt(p + ToLight * t);
            if (room < 0.002f)
                return 0;
            // A near miss dims the light in proportion: 0.05 of room at t = 0.9 leaves 0.5. Full
            // light needs room of at least t / 9 all the way.
            light = MathF.Min(light, 9 * room / t);
            t += Math.Clamp(room, 0.04f, 0.3f);
        }

        return light;
    }
}
