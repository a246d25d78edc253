/*
 * Sets the forest board's values and paints its surroundings as tree crowns seen from above.
 * ColorAround finds the crown nearest to a spot, then derives light, leaf color and tufts from
 * where the spot lies relative to that crown. All these measures are in the scaled space of place,
 * where a crown is wider than it is high on the map.
 */
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>Clearings and narrow paths under the crowns of a great wood.</summary>
public sealed class Forest : Land
{
    public override CoastShape Coast => new(SpaceRadius: 2.05f, PathRadius: 1.25f, Blend: 1.1f, Roughness: 0.9f, SmallestGap: 3);
    public override Vector3 Paper => Rgb(0xE6DDA6);
    public override float BankHeight => 0;
    public override uint Accent => 0x3F6B34;
    public override float OutsideDistance => 1.25f;
    public override IReadOnlyList<Growth> Growths { get; } =
        [new("oak", 0.72f, 5), new("conifer", 0.68f, 6), new("rock", 0.42f, 1), new("oak", 0.85f, 4, IsOutside: true),
            new("conifer", 0.8f, 5, IsOutside: true)];

    public override IReadOnlyList<Ornament> Ornaments { get; } =
    [
        new("bow-arrow", 1.9f, 0xEBDFA8), new("owl", 1.8f, 0xEBDFA8),
        new("stag-head", 2.1f, 0xEBDFA8), new("fox-head", 1.8f, 0xEBDFA8),
    ];

    public override Vector3 ColorAround(in Spot spot)
    {
        // Crowns of trees seen from above, each lit from the upper left, with a border of curled leaves.
        var place = new Vector2(spot.X * 0.72f, spot.Y * 0.86f);
        var (crown, distance, border) = Noise.Nearest(place.X, place.Y, 51);
        var side = place - crown;
        var around = MathF.Atan2(side.Y, side.X);
        // Gives ten bumps around each crown, turned by its own X. The factor 5 must stay whole, or
        // a seam would show where Atan2 jumps from pi to -pi.
        var curls = 0.05f * MathF.Abs(MathF.Sin(around * 5 + crown.X * 9));
        // Below 0 lies outside the leaves. With border 0.1, distance 0.6 and curls 0.03 the edge
        // is 0.02 - 0.03 = -0.01, so the spot turns fully dark.
        var edge = MathF.Min(border, 0.62f - distance) - curls;

        // Keyed by the crown and not by the spot, so a crown has one color; the factor 31 keeps
        // neighbors from being cut to the same whole numbers.
        var kind = Noise.Cell((int)(crown.X * 31), (int)(crown.Y * 31), 53);
        var leaves = Rgb(kind < 0.33f ? 0x2F5B3Fu : kind < 0.66f ? 0x3F6F3Cu : 0x24504Au);
        var light = Math.Clamp(0.5f - (side.X * 0.8f + side.Y) * 0.8f, 0, 1);
        var color = Vector3.Lerp(leaves * 0.55f, leaves * 1.3f + new Vector3(0.04f, 0.05f, 0), light);
        var tuft = Cuts(distance * 5.5f - curls * 6, 0.16f) * Cuts(around * 3.5f + MathF.Floor(distance * 5.5f) * 0.5f, 0.72f);
        color = Vector3.Lerp(color, light > 0.55f ? Rgb(0xA9BF62) : Rgb(0x0F2A26), tuft * 0.5f);

        // Between the crowns it is dark.
        color = Vector3.Lerp(color, Rgb(0x0C211F), 1 - Noise.Step(0.0f, 0.035f, edge));
        return color * (1 - 0.25f * Noise.Step(0.3f, 3, spot.Distance));
    }
}
