using Engine.Platform;

namespace Engine;

/// <summary>A picture that falls to dust, grain by grain from the foot up. A grain comes loose, turns, drifts off and vanishes.</summary>
internal readonly ref struct Sawdust
{
    /// <summary>The side of a grain: in units, but from afar no less than a few pixels.</summary>
    private const float LeastSize = 0.05f, LeastPixels = 3;

    /// <summary>The share of the time in which a single grain drifts off, and how unevenly they come loose.</summary>
    private const float Flight = 0.3f, Unevenness = 0.2f;

    private static readonly Vector2 Wind = new(-0.5f, 0.35f);

    private readonly PaintedView _view;
    private readonly PaintedView.Sheet _sheet;
    private readonly int _columns, _rows;
    private readonly Vector2 _corner, _grain, _texel, _top;
    private readonly float _foot, _height;

    /// <param name="view">The picture, and how much of it is gone.</param>
    /// <param name="sheet">Where it stands.</param>
    /// <param name="top">From the foot to the head, along the sheet.</param>
    public Sawdust(PaintedView view, in PaintedView.Sheet sheet, Vector2 top)
    {
        (_view, _sheet, _top) = (view, sheet, top);
        var (window, area) = (view.Window, view.Area);
        var size = Math.Max(LeastSize, LeastPixels * window.Width / (area.Width * view.Picture!.Width));
        (_columns, _rows) = ((int)(window.Width / size) + 1, (int)(window.Height / size) + 1);
        _corner = new Vector2(window.X, window.Y);
        _grain = new Vector2(window.Width / _columns, window.Height / _rows);
        _texel = new Vector2(area.Width / _columns, area.Height / _rows);
        _foot = Math.Min(top.X * window.X, top.X * window.Right) + Math.Min(top.Y * window.Y, top.Y * window.Top);
        _height = Math.Abs(top.X) * window.Width + Math.Abs(top.Y) * window.Height;
    }

    public void Paint(WorldPainter painter)
    {
        for (var y = 0; y < _rows; y++)
        {
            var whole = 0;
            for (var x = 0; x < _columns; x++)
            {
                var flown = GetFlight(x, y);
                if (flown <= 0)
                    continue;
                PaintWhole(painter, whole, x, y);
                whole = x + 1;
                if (flown < 1)
                    PaintGrain(painter, x, y, flown);
            }

            PaintWhole(painter, whole, _columns, y);
        }
    }

    /// <summary>0: still in its place, 1: gone.</summary>
    private float GetFlight(int x, int y)
    {
        var height = (Vector2.Dot(GetMiddle(x, y), _top) - _foot) / _height;
        return (_view.Source.Dissolve - float.Lerp(height, Chance(x, y), Unevenness) * (1 - Flight)) / Flight;
    }

    private Vector2 GetMiddle(int x, int y) => _corner + new Vector2(x + 0.5f, y + 0.5f) * _grain;

    private Box GetTexture(int x, int y, int count) =>
        new(_view.Area.X + x * _texel.X, _view.Area.Y + (_rows - 1 - y) * _texel.Y, count * _texel.X, _texel.Y);

    /// <summary>The grains of a row that still hold together.</summary>
    private void PaintWhole(WorldPainter painter, int from, int to, int y)
    {
        if (from == to)
            return;
        Vector2 low = _corner + new Vector2(from, y) * _grain, high = _corner + new Vector2(to, y + 1) * _grain;
        painter.Quad(_view.Picture, GetTexture(from, y, to - from), Blend.Alpha, Vertex.Pack(_view.Color), _sheet.At(low.X, low.Y),
            _sheet.At(low.X, high.Y), _sheet.At(high.X, high.Y), _sheet.At(high.X, low.Y));
    }

    private void PaintGrain(WorldPainter painter, int x, int y, float flown)
    {
        float own = Chance(x, y), other = Chance(y + _rows, x);
        var middle = GetMiddle(x, y) + Wind * (flown * flown * (0.4f + own)) + new Vector2(own - 0.5f, other - 0.5f) * (flown * 0.4f);
        var (sine, cosine) = MathF.SinCos(flown * (other - 0.5f) * 6);
        var half = _grain / 2 * (1 - 0.6f * flown);
        Vector2 right = new Vector2(cosine, sine) * half.X, up = new Vector2(-sine, cosine) * half.Y;
        painter.Quad(_view.Picture, GetTexture(x, y, 1), Blend.Alpha, Vertex.Pack(_view.Color, 1 - flown * flown), At(middle - right - up),
            At(middle - right + up), At(middle + right + up), At(middle + right - up));
    }

    private Vector3 At(Vector2 place) => _sheet.At(place.X, place.Y);

    /// <summary>From 0 to 1, always the same for a grain.</summary>
    private static float Chance(int x, int y)
    {
        var mixed = (uint)(x * 374761393 + y * 668265263);
        mixed = (mixed ^ mixed >> 13) * 1274126177;
        return (mixed ^ mixed >> 16) % 4096 / 4096f;
    }
}
