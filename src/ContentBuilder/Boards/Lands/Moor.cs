/*
 * Sets the moor board's values and paints the bog around it. ColorAround starts with a ground that
 * darkens away from the coast, then lays on water lines, islets and mist in that order, each
 * covering what is below. Wobble is added to several of the measures, which makes their borders
 * ragged.
 */
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>Heath around an old house, and a bog from which nobody returns.</summary>
public sealed class Moor : Land
{
    public override CoastShape Coast => new(SpaceRadius: 2.55f, Blend: 1.8f, Roughness: 1.7f, SmallestGap: 5);
    public override Vector3 Paper => Rgb(0xE3D3A8);
    public override float BankHeight => 0.4f;
    public override (Vector3 Top, Vector3 Foot) Bank => (Rgb(0x7A5A40), Rgb(0x3A2A2A));
    public override uint Accent => 0x6A4A78;
    public override IReadOnlyList<Growth> Growths { get; } =
        [new("heather", 0.55f, 6), new("gorse", 0.55f, 4), new("bare-tree", 0.7f, 4), new("rock", 0.5f, 3),
            new("bare-tree", 0.75f, 1, IsOutside: true)];

    public override IReadOnlyList<Ornament> Ornaments { get; } =
    [
        new("raven", 1.9f, 0xE3D9B8), new("moon", 1.8f, 0xF6EBC0),
        new("wolf-head", 2.1f, 0xE3D9B8), new("footprint", 1.6f, 0xE3D9B8),
    ];

    public override Vector3 ColorAround(in Spot spot)
    {
        var (x, y, distance) = (spot.X, spot.Y, spot.Distance);
        var color = Vector3.Lerp(Rgb(0x5C6B4C), Rgb(0x243A3E), Noise.Step(0, 2.2f, distance + spot.Wobble));
        color *= 0.9f + 0.2f * Noise.Layered(x * 0.9f, y * 1.8f, 4, 71);

        // Still water: long level cuts, broken by islets of moss.
        color = Vector3.Lerp(color, Rgb(0x9DB3A0),
            Cuts(y * 3.3f + spot.Wobble * 0.6f, 0.12f) * (Noise.Smooth(x * 0.7f, MathF.Floor(y * 3.3f) * 3.1f, 73) > 0.62f ? 0.55f : 0));
        var (islet, far, _) = Noise.Nearest(x * 0.6f, y * 0.9f, 75);
        // One noise value per islet sets its size, and wobble frays it. With a value of 0.5 and no
        // wobble the size is 0.2: moss at far 0.19, ink at 0.22, open bog at 0.25.
        var size = 0.12f + 0.16f * Noise.Cell((int)(islet.X * 31), (int)(islet.Y * 31), 77) + spot.Wobble * 0.12f;
        if (far < size)
            color = Vector3.Lerp(Rgb(0x8A9150), Rgb(0x5A6A3A), Cuts(x * 5 + y * 2, 0.35f));
        else if (far < size + 0.035f)
            color = Rgb(Paints.Ink);

        // Mist lies over everything that is far away.
        var mist = Noise.Layered(x * 0.16f, y * 0.5f, 4, 79);
        // Noise alone decides where mist lies. It changes more slowly along x than along y, which
        // draws it out into level banks.
        return Vector3.Lerp(color, Rgb(0xC9CDBD), Noise.Step(0.55f, 0.8f, mist) * 0.55f);
    }
}
