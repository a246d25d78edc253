/*
 * Paints the sea around the island and names its growth and ornaments; coast, paper, bank and
 * accent stay those of Land. ColorAround lays coast lines and then small waves over a base that
 * deepens with distance, and it relies on that distance not being negative.
 */
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>An island of olives and old stones in a carved sea.</summary>
public sealed class Isle : Land
{
    public override IReadOnlyList<Growth> Growths { get; } =
        [new("olive", 0.62f, 5), new("cypress", 0.62f, 4), new("rock", 0.5f, 3), new("column", 0.46f, 2), new("jar", 0.4f, 1),
            new("rock", 0.6f, 1, IsOutside: true)];

    public override IReadOnlyList<Ornament> Ornaments { get; } =
    [
        new("drakkar", 2.0f, 0xD9E8D8), new("compass", 2.5f, 0xD9E8D8),
        new("sea-serpent", 2.4f, 0xD9E8D8, IsMirrored: true), new("kraken-tentacle", 1.8f, 0xD9E8D8),
    ];

    public override Vector3 ColorAround(in Spot spot)
    {
        var (x, y, distance) = (spot.X, spot.Y, spot.Distance);
        var color = Vector3.Lerp(Rgb(0x2F7F88), Rgb(0x123A4E), Noise.Step(0, 3.2f, distance));
        color *= 1 + 0.2f * (Noise.Layered(x * 0.8f, y * 2.2f, 4, 31) - 0.5f);

        // Light lines follow the coast, closer and thicker near it.
        var breaks = Noise.Layered(x * 1.7f, y * 1.7f, 2, 77);
        if (breaks > 0.36f || distance < 0.5f)
        {
            // The power spreads the lines outwards: without wobble they lie at about 0.08, 0.36,
            // 0.74 and 1.18 units. A negative distance would give NaN here.
            var line = Cuts(MathF.Pow(distance, 0.72f) * 3.1f + spot.Wobble * 0.5f, 0.26f * (1 - Noise.Step(0.2f, 3.4f, distance)));
            // The strength would fall below 0 past about 4.8 units, but the line width has already
            // reached 0 at 3.4.
            color = Vector3.Lerp(color, Rgb(0xBFE0D6), line * (0.62f - 0.13f * distance));
        }

        // Farther out small single waves.
        var wave = y * 2.6f + 0.22f * MathF.Sin(x * 4.2f + MathF.Floor(y * 2.6f) * 2.1f);
        var row = MathF.Floor(wave);
        if (distance > 1.5f && Noise.Smooth(x * 0.9f + row * 13.7f, row * 3.3f, 8) > 0.6f)
            color = Vector3.Lerp(color, Rgb(0x6FB0AE), Cuts(wave, 0.13f) * 0.55f);
        return color;
    }
}
