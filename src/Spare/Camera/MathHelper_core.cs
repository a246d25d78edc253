using System.Diagnostics;

namespace Spare;

/// <summary>Sine, cosine and tangent of whole degrees from tables. What moves smoothly needs the exact functions.</summary>
public static class MathHelper_core
{
    private const float DegreesInRadian = 57.29578f;

    private static readonly float[] CheapSinArray = Tabulate(MathF.Sin);
    private static readonly float[] CheapCosArray = Tabulate(MathF.Cos);
    private static readonly float[] CheapTanArray = Tabulate(MathF.Tan);

    public static float CheapSinDeg(float degrees) => CheapSinArray[(int)ClampDeg(degrees)];

    public static float CheapCosDeg(float degrees) => CheapCosArray[(int)ClampDeg(degrees)];

    public static float CheapTanDeg(float degrees) => CheapTanArray[(int)ClampDeg(degrees)];

    public static float CheapSinRad(float radians) => CheapSinDeg(radians * DegreesInRadian);

    public static float CheapCosRad(float radians) => CheapCosDeg(radians * DegreesInRadian);

    public static float CheapTanRad(float radians) => CheapTanDeg(radians * DegreesInRadian);

    /// <summary>The same angle, from 0 to just below 360.</summary>
    public static float ClampDeg(float degrees)
    {
        var rest = degrees % 360;

        // A tiny negative angle would be rounded up to a whole turn.
        return rest < 0 ? Math.Min(rest + 360, MathF.BitDecrement(360)) : rest;
    }

    public static long GetNanoseconds() => (long)((Int128)Stopwatch.GetTimestamp() * 1_000_000_000 / Stopwatch.Frequency);

    /// <summary>Logs what a million tangents take: exact, from the table, and the loop alone.</summary>
    public static void test()
    {
        var angles = Enumerable.Range(0, 1_000_000).Select(_ => Random.Shared.NextSingle() * 200).ToArray();
        DebugLogger_core.LogInfo($"Tangent: {Measure(degrees => MathF.Tan(degrees / DegreesInRadian))} ns, "
            + $"from the table: {Measure(CheapTanDeg)} ns, empty: {Measure(degrees => degrees)} ns");

        long Measure(Func<float, float> tangent)
        {
            var start = GetNanoseconds();
            _ = angles.Sum(tangent);
            return GetNanoseconds() - start;
        }
    }

    private static float[] Tabulate(Func<float, float> function) =>
        [.. Enumerable.Range(0, 360).Select(degrees => function(degrees * (MathF.PI / 180)))];
}
