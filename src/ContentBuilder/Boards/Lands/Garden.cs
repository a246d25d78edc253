using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>Terraces of marble above a lawn that is laid out like a chessboard.</summary>
public sealed class Garden : Land
{
    private const float SquareSize = 1.3f;

    public override CoastShape Coast => new(SpaceRadius: 2.5f, Blend: 2.2f, Roughness: 0.5f);
    public override Vector3 Paper => Rgb(0xF6ECDB);
    public override float BankHeight => 0.5f;
    public override (Vector3 Top, Vector3 Foot) Bank => (Rgb(0xF4EBDC), Rgb(0xB9A7A4));
    public override uint Accent => 0xB8405A;
    public override IReadOnlyList<Growth> Growths { get; } =
    [
        new("cypress", 0.55f, 3), new("rose-bush", 0.55f, 4), new("white-rose-bush", 0.55f, 3),
        new("rose-bush", 0.65f, 1, IsOutside: true), new("white-rose-bush", 0.65f, 2, IsOutside: true),
    ];

    public override IReadOnlyList<Ornament> Ornaments { get; } =
    [
        new("chess-queen", 1.9f, 0xE8586A), new("chess-knight", 1.8f, 0xE8586A),
        new("chess-queen", 1.9f, 0xFBF3E4), new("chess-knight", 1.8f, 0xFBF3E4, IsMirrored: true),
    ];

    public override Vector3 ColorAround(in Spot spot)
    {
        // The squares lean a little and swell, as in a dream.
        var bend = new Vector2(MathF.Sin(spot.Y * 0.42f), MathF.Sin(spot.X * 0.36f)) * 0.35f;
        float u = (spot.X + spot.Y * 0.35f + bend.X) / SquareSize, v = (spot.Y - spot.X * 0.35f + bend.Y) / SquareSize;
        var isLight = ((int)MathF.Floor(u) + (int)MathF.Floor(v) & 1) == 0;
        var color = isLight ? Rgb(0x8DB873) : Rgb(0x3F7F5E);
        color *= 0.93f + 0.14f * Noise.Layered(spot.X * 2, spot.Y * 2, 3, 17);

        // Mown in stripes, one way on light squares, the other way on dark ones.
        var blades = Cuts((isLight ? u + v : u - v) * 7 + spot.Wobble, 0.16f) * (Noise.Smooth(spot.X * 3, spot.Y * 3, 23) > 0.45f ? 1 : 0);
        color = Vector3.Lerp(color, Rgb(isLight ? 0x5E9157u : 0x2B5F4Au), blades * 0.7f);
        var toLine = MathF.Min(MathF.Abs(u - MathF.Round(u)), MathF.Abs(v - MathF.Round(v)));
        color = Vector3.Lerp(color, Rgb(0x17392F), (1 - Noise.Step(0.015f, 0.035f, toLine)) * 0.75f);

        // A border of gravel along the terrace.
        if (spot.Distance < 0.3f + spot.Wobble * 0.1f)
            color = Vector3.Lerp(Rgb(0xE9D8B4), Rgb(0xB79F7C), Noise.Cell((int)(spot.X * 30), (int)(spot.Y * 30), 4) > 0.7f ? 0.6f : 0);
        return color;
    }
}
