/*
 * Maps a share of time to a share of the way, each curve wrapping one function. The ease-in shapes
 * are formulas, from which Out and Both derive the mirrored ones; the bounce is written directly
 * as an ease-out. At pins both ends, while the helpers call the raw functions.
 */
namespace Engine;

/// <summary>How an animation distributes its way over its time: a function of the share of time, 0 to 1.</summary>
public sealed class Ease
{
    public static readonly Ease Linear = new(t => t);

    /// <summary>
    /// Static fields are set in textual order and the derived curves hold on to their source, so
    /// each source must stand before them; otherwise they would capture null.
    /// </summary>
    public static readonly Ease InQuad = Power(2), OutQuad = Out(InQuad), InOutQuad = Both(InQuad);
    public static readonly Ease InCubic = Power(3), OutCubic = Out(InCubic), InOutCubic = Both(InCubic);
    public static readonly Ease InQuart = Power(4), OutQuart = Out(InQuart);
    public static readonly Ease InQuint = Power(5), OutQuint = Out(InQuint);
    public static readonly Ease InSine = new(t => 1 - MathF.Cos(t * MathF.PI / 2)), OutSine = Out(InSine), InOutSine = Both(InSine);
    public static readonly Ease InExpo = new(t => MathF.Pow(2, 10 * (t - 1))), OutExpo = Out(InExpo);
    public static readonly Ease InBack = Back(1.70158f), OutBack = Out(InBack), InOutBack = Both(Back(1.70158f * 1.525f));
    public static readonly Ease InElastic = new(t => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f));
    public static readonly Ease OutElastic = Out(InElastic);
    public static readonly Ease OutBounce = new(Bounce);

    private readonly Func<float, float> _shape;

    private Ease(Func<float, float> shape) => _shape = shape;

    /// <summary>The share of the way at a share of the time. Start and end are exact.</summary>
    public float At(float time) => time <= 0 ? 0 : time >= 1 ? 1 : _shape(time);

    private static Ease Power(int exponent) => new(t => MathF.Pow(t, exponent));

    /// <summary>
    /// Negative until t reaches overshoot / (overshoot + 1), about 0.63 for 1.70158, so the way
    /// first runs backwards.
    /// </summary>
    private static Ease Back(float overshoot) => new(t => t * t * ((overshoot + 1) * t - overshoot));

    private static Ease Out(Ease ease) => new(t => 1 - ease._shape(1 - t));

    /// <summary>
    /// With InQuad, 0.25 gives 0.125 and 0.75 gives 0.875; the halves meet at 0.5.
    /// </summary>
    private static Ease Both(Ease ease) => new(t => t < 0.5f ? ease._shape(2 * t) / 2 : 1 - ease._shape(2 - 2 * t) / 2);

    private static float Bounce(float t)
    {
        // Height is Width squared, so the first arc reaches exactly 1 at t = 1 / Width, where the
        // second starts at 0.25 + 0.75.
        const float Width = 2.75f, Height = 7.5625f;
        var (centre, floor) = t switch
        {
            < 1 / Width => (0f, 0f),
            < 2 / Width => (1.5f / Width, 0.75f),
            < 2.5f / Width => (2.25f / Width, 0.9375f),
            _ => (2.625f / Width, 0.984375f),
        };
        return Height * (t - centre) * (t - centre) + floor;
    }
}
