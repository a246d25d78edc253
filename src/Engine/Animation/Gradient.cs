namespace Engine;

/// <summary>A colour over time 0 to 1. Colour and opacity have keys of their own; the alpha of a colour key does not count.</summary>
public sealed class Gradient
{
    private readonly Curve _red, _green, _blue, _alpha;

    public Gradient(ReadOnlySpan<(float Time, Color Color)> colours, ReadOnlySpan<(float Time, float Alpha)> alphas)
    {
        Span<(float, float)> red = new (float, float)[colours.Length], green = new (float, float)[colours.Length], blue = new (float, float)[colours.Length];
        for (var i = 0; i < colours.Length; i++)
        {
            var (time, colour) = colours[i];
            (red[i], green[i], blue[i]) = ((time, colour.R), (time, colour.G), (time, colour.B));
        }
        (_red, _green, _blue) = (new Curve(red), new Curve(green), new Curve(blue));
        _alpha = alphas.Length == 0 ? new Curve((0, 1)) : new Curve(alphas);
    }

    public Gradient(Color from, Color to) : this([(0, from), (1, to)], [(0, from.A), (1, to.A)])
    {
    }

    public Color At(float time) => new(_red.At(time), _green.At(time), _blue.At(time), _alpha.At(time));
}
