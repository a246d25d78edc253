/*
 * Sets the snow board's values and paints the frozen lake around it. ColorAround shifts the spot
 * by its wobble, so that the cracks run unevenly, and looks up the nearest plate of ice. The plate
 * gives the shade and moves the scratches, which therefore break off at a crack instead of running
 * through.
 */
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>Wide snow above a frozen lake.</summary>
public sealed class Snow : Land
{
    public override CoastShape Coast => new(SpaceRadius: 2.8f, Blend: 2.4f, Roughness: 1.3f, SmallestGap: 12);
    public override Vector3 Paper => Rgb(0xF7FAF6);
    public override float Wash => 0.30f;
    public override float BankHeight => 0.7f;
    public override (Vector3 Top, Vector3 Foot) Bank => (Rgb(0xE6F3F7), Rgb(0x6F9DBA));
    public override uint Accent => 0x2F6A94;
    public override float OutsideDistance => 3.2f;
    /// <summary>
    /// On land 8 of 11 picks are conifers. Outside there is one kind, so its share changes nothing
    /// and OutsideDistance governs how many rocks appear.
    /// </summary>
    public override IReadOnlyList<Growth> Growths { get; } =
        [new("snowy-conifer", 0.66f, 8), new("snowy-rock", 0.5f, 3), new("snowy-rock", 0.6f, 1, IsOutside: true)];

    public override IReadOnlyList<Ornament> Ornaments { get; } =
    [
        new("snowflake-2", 1.8f, 0xFFFFFF), new("snowflake-1", 2.0f, 0xFFFFFF),
        new("polar-bear", 2.1f, 0x1D4763), new("walrus-head", 2.0f, 0x1D4763),
    ];

    public override Vector3 ColorAround(in Spot spot)
    {
        // Plates of ice with dark water between them, thinner towards the open lake.
        var (x, y) = (spot.X + spot.Wobble * 0.5f, spot.Y + spot.Wobble * 0.4f);
        var (plate, _, border) = Noise.Nearest(x * 0.62f, y * 0.85f, 61);
        var shade = Noise.Cell((int)(plate.X * 31), (int)(plate.Y * 31), 63);
        var color = Vector3.Lerp(Rgb(0x8FC3D8), Rgb(0xC9E6EC), shade);
        color = Vector3.Lerp(color, Rgb(0x5C9BBB), Noise.Step(0.5f, 4, spot.Distance) * 0.6f);

        // Scratches of skates and wind.
        var scratch =
            Cuts((x + y * 0.4f) * 1.9f + plate.X * 3 + spot.Wobble, 0.05f) * (Noise.Smooth(x * 1.3f, y * 2.2f, 67) > 0.55f ? 1 : 0);
        color = Vector3.Lerp(color, Rgb(0xF4FCFC), scratch * 0.8f);
        // The pale rim also covers the crack itself, so the dark water must come after it. A
        // border of 0.03 ends up dark, 0.08 pale, and 0.15 keeps the color of the plate.
        color = Vector3.Lerp(color, Rgb(0xF2FAFB), (1 - Noise.Step(0.09f, 0.13f, border)) * 0.8f);
        color = Vector3.Lerp(color, Rgb(0x1D4763), 1 - Noise.Step(0.035f, 0.06f, border));
        return color;
    }
}
