/*
 * Sets the desert board's values and paints the dunes around it. ColorAround bends the y of a spot
 * with a sine and noise into a height, whose whole part names the dune and whose fraction tells
 * how far down it the spot lies. Shading, ripples and crest lines all follow from these two.
 */
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>A walled town on a rock among dunes.</summary>
public sealed class Desert : Land
{
    public override CoastShape Coast => new(SpaceRadius: 2.75f, Blend: 2.4f, Roughness: 0.8f, SmallestGap: 40);
    public override Vector3 Paper => Rgb(0xF0D6A4);
    public override float BankHeight => 0.75f;
    public override (Vector3 Top, Vector3 Foot) Bank => (Rgb(0xD79A5E), Rgb(0x8E5136));
    public override uint Accent => 0x2F7F80;
    public override IReadOnlyList<Growth> Growths { get; } =
        [new("palm", 0.62f, 5), new("cactus", 0.5f, 2), new("sandstone", 0.48f, 3), new("jar", 0.45f, 3),
            new("palm", 0.7f, 2, IsOutside: true), new("cactus", 0.6f, 2, IsOutside: true)];

    public override IReadOnlyList<Ornament> Ornaments { get; } =
    [
        new("camel-head", 1.7f, 0x5A2A22), new("sun", 2.1f, 0xFFF0C0),
        new("camel", 2.1f, 0x5A2A22, IsMirrored: true), new("scorpion", 1.7f, 0x5A2A22),
    ];

    public override Vector3 ColorAround(in Spot spot)
    {
        // Crests of dunes, one behind the other: light on their left, shadow with fine cuts on their right.
        var (x, y) = (spot.X, spot.Y);
        var height = y * 0.62f + 0.55f * MathF.Sin(x * 0.42f + 1.2f) + 0.9f * (Noise.Layered(x * 0.22f, y * 0.3f, 3, 31) - 0.5f);
        // Floor, unlike a cast, keeps the bands even across zero: a height of -0.3 is row -1 with
        // share 0.7.
        var row = MathF.Floor(height);
        var share = height - row;
        var color = Vector3.Lerp(Rgb(0xF2C077), Rgb(0xC9763F), MathF.Pow(share, 1.3f));
        color *= 0.94f + 0.12f * Noise.Layered(x * 1.4f, y * 3, 3, 35);

        var ripples = Cuts(share * (7 + 3 * Noise.Cell((int)row, 3)) + 0.25f * MathF.Sin(x * 2.1f + row * 1.7f) + spot.Wobble, 0.17f);
        color = Vector3.Lerp(color, Rgb(0x9A4F32), ripples * (Noise.Smooth(x * 0.8f, row * 5.3f, 39) > 0.42f ? 0.65f : 0));
        // A crest is share 1 of one dune and share 0 of the next, so both ends are tested to ink
        // it on both sides.
        color = Vector3.Lerp(color, Rgb(0x5A2A22), (1 - Noise.Step(0.02f, 0.05f, MathF.Min(share, 1 - share))) * 0.85f);
        // Darkest at the coast, with a factor of 0.82 that fades over 1.2 units; it comes last so
        // that the lines are shaded too.
        return color * (0.82f + 0.18f * Noise.Step(0, 1.2f, spot.Distance));
    }
}
