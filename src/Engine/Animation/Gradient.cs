namespace Engine;

/// <summary>A color over time 0 to 1. Color and opacity have keys of their own; the alpha of a color key does not count.</summary>
public sealed class Gradient
{
    private readonly Curve _red, _green, _blue, _alpha;

    public Gradient(ReadOnlySpan<(float Time, Color Color)> colors, ReadOnlySpan<(float Time, float Alpha)> alphas)
    {
        Span<(float, float)> red = new (float, float)[colors.Length], green = new (float, float)[colors.Length],
            blue = new (float, float)[colors.Length];
        for (var i = 0; i < colors.Length; i++)
        {
            var (time, color) = colors[i];
            (red[i], green[i], blue[i]) = ((time, color.R), (time, color.G), (time, color.B));
        }
        _red = new Curve(red);
        _green = new Curve(green);
        _blue = new Curve(blue);
        _alpha = alphas.Length == 0 ? new Curve((0, 1)) : new Curve(alphas);
    }

    public Gradient(Color from, Color to) : this([(0, from), (1, to)], [(0, from.A), (1, to.A)])
    {
    }

    public Color At(float time) => new(_red.At(time), _green.At(time), _blue.At(time), _alpha.At(time));
}
