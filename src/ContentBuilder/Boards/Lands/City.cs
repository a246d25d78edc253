/*
 * Sets the town board's values and paints its surroundings as slanted rows of roofs. ColorAround
 * handles one spot at a time and keeps nothing between calls: it turns the spot into a row and a
 * house, and noise keyed by those two gives all spots of one house the same tiles and ridge. Each
 * layer paints over the earlier ones, so the pavement along the coast comes last and cuts the
 * houses off.
 */
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>Streets of an old town between blocks of roofs.</summary>
public sealed class City : Land
{
    public override CoastShape Coast => new(SpaceRadius: 1.95f, PathRadius: 1.3f, Blend: 0.7f, Roughness: 0.25f, SmallestGap: 5);
    public override Vector3 Paper => Rgb(0xE9DCC0);
    public override float BankHeight => 0;
    public override uint Accent => 0x8C3A34;
    public override float GrowthDistance => 1.3f;
    public override float OutsideDistance => 1.75f;
    /// <summary>
    /// SceneryPlacer refuses growth closer than this to a point 1.2 below each starting place; with
    /// the inherited 0 that test never refuses anything.
    /// </summary>
    public override float StartNumberDistance => 2.1f;
    public override IReadOnlyList<Growth> Growths { get; } =
        [new("lamp", 0.75f, 2), new("plane-tree", 0.55f, 3),
         new("town-house", 0.8f, 4, IsOutside: true, Turn: 340), new("plaster-house", 0.8f, 3, IsOutside: true, Turn: 340),
         new("grey-house", 0.8f, 4, IsOutside: true, Turn: 340)];

    public override IReadOnlyList<Ornament> Ornaments { get; } =
    [
        new("cat", 1.9f, 0xF0E2C0), new("street-light", 1.9f, 0xFFE08A),
        new("top-hat", 1.9f, 0xF0E2C0), new("smoking-pipe", 1.9f, 0xF0E2C0),
    ];

    public override Vector3 ColorAround(in Spot spot)
    {
        // Roofs in crooked rows; each has a lit and a dark side along its ridge.
        var (x, y) = (spot.X * 0.94f + spot.Y * 0.34f, spot.Y * 0.94f - spot.X * 0.34f);
        // A y of 3 gives 2.4, which is row 2 and 0.4 of the way down it.
        var row = MathF.Floor(y / 1.25f);
        var across = y / 1.25f - row;
        var along = x / 1.7f + Noise.Cell((int)row, 0, 81) + 0.12f * MathF.Sin(y);
        var house = MathF.Floor(along);
        var kind = Noise.Cell((int)house, (int)row, 83);
        var tiles = Rgb(kind < 0.3f ? 0x7D4A45u : kind < 0.55f ? 0x4A5868u : kind < 0.8f ? 0x5E5260u : 0x8C6A50u);
        var ridge = 0.4f + 0.2f * Noise.Cell((int)house, (int)row, 85);
        var color = across < ridge ? tiles * 1.2f : tiles * 0.72f;
        color = Vector3.Lerp(color, Rgb(Paints.Ink),
            Cuts(across * 8, 0.16f) * 0.35f + Cuts(along * 11 + MathF.Floor(across * 8) * 0.5f, 0.13f) * 0.2f);

        // Chimneys and lit skylights.
        float u = along - house - 0.7f, v = across - 0.3f;
        // A house of kind 0.5 gets a dull patch here, one of kind 0.7 a lit yellow one, and one of
        // kind 0.2 none.
        if (kind is > 0.4f and < 0.75f && MathF.Abs(u) < 0.07f && MathF.Abs(v) < 0.1f)
            color = Rgb(kind > 0.62f ? 0xF4C85Au : 0xC9A98Cu);

        // The factors 1.7 and 1.25 turn shares of a house and of a row back into map units, so the
        // outline is equally thick on all sides.
        var edge = MathF.Min(MathF.Min(along - house, house + 1 - along) * 1.7f, MathF.Min(across, 1 - across) * 1.25f);
        color = Vector3.Lerp(color, Rgb(Paints.Ink),
            MathF.Max(1 - Noise.Step(0.03f, 0.06f, edge), (1 - Noise.Step(0.012f, 0.03f, MathF.Abs(across - ridge))) * 0.8f));

        // The pavement in front of the houses.
        if (spot.Distance < 0.16f)
            color = Vector3.Lerp(Rgb(0xCDBFA2), Rgb(0x8F8472), Cuts((spot.X + spot.Y) * 2.2f, 0.16f));
        else if (spot.Distance < 0.2f)
            color = Rgb(Paints.Ink);
        return color;
    }
}
