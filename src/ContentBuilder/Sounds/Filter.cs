/*
 * Weakens or lifts parts of a sound by running its samples through five coefficients, one at a
 * time. The static factories derive them from a height in hertz, and the last step scales them for
 * Next. Next carries two values from sample to sample, so samples must come in order and each
 * sound needs its own filter.
 */
namespace ContentBuilder;

/// <summary>Lets some heights of a sound through and holds others back: the usual filter of two poles and two zeros.</summary>
public sealed class Filter(double b0, double b1, double b2, double a1, double a2)
{
    private double _first, _second;

    public static Filter LowPass(double hz, double q = 0.707)
    {
        var (cos, alpha) = GetAngle(hz, q);
        return Normal((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighPass(double hz, double q = 0.707)
    {
        var (cos, alpha) = GetAngle(hz, q);
        return Normal((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter Band(double hz, double q)
    {
        var (cos, alpha) = GetAngle(hz, q);
        return Normal(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Lifts what lies around a height, as the body of an instrument does.</summary>
    public static Filter Peak(double hz, double q, double decibels)
    {
        var (cos, alpha) = GetAngle(hz, q);
        // Divided by 40, not 20, because the gain at the middle is lift squared: 6 decibels give
        // about 1.41 * 1.41 = 2.
        var lift = Math.Pow(10, decibels / 40);
        return Normal(1 + alpha * lift, -2 * cos, 1 - alpha * lift, 1 + alpha / lift, -2 * cos, 1 - alpha / lift);
    }

    /// <summary>Lifts everything above a height.</summary>
    public static Filter HighShelf(double hz, double decibels)
    {
        var (cos, alpha) = GetAngle(hz, 0.6);
        var lift = Math.Pow(10, decibels / 40);
        var slope = 2 * Math.Sqrt(lift) * alpha;
        return Normal(
            lift * (lift + 1 + (lift - 1) * cos + slope), -2 * lift * (lift - 1 + (lift + 1) * cos),
            lift * (lift + 1 + (lift - 1) * cos - slope),
            lift + 1 - (lift - 1) * cos + slope, 2 * (lift - 1 - (lift + 1) * cos), lift + 1 - (lift - 1) * cos - slope);
    }

    public double Next(double x)
    {
        var y = b0 * x + _first;
        // Needs _second from the previous sample, so it must run before the next line overwrites
        // it.
        _first = b1 * x - a1 * y + _second;
        _second = b2 * x - a2 * y;
        return y;
    }

    private static (double Cos, double Alpha) GetAngle(double hz, double q)
    {
        // Capped at 0.49 of the rate, an angle of 0.98 pi, so that the sine, and with it alpha,
        // stays above zero for greater heights.
        var angle = 2 * Math.PI * Math.Min(hz, Sound.Rate * 0.49) / Sound.Rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * q));
    }

    private static Filter Normal(double b0, double b1, double b2, double a0, double a1, double a2) =>
        new(b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);
}
