/*
 * Holds outlines as rings of radius, height and paint, which TurnedWood turns into round meshes.
 * The parts of a figure share one scale of heights, so Base, Robe, Head and one hat fit together
 * as they are; moving one part means moving its neighbours. Tree and Table stand alone.
 */
using Client.Board;

namespace Client.Gallery;

/// <summary>Outlines of the pieces in the gallery. Paints in capitals are given with each piece.</summary>
internal static class TurnedPieces
{
    /// <summary>
    /// Begins and ends almost on the axis, which closes the underside and the top. The top, at
    /// 0.28, is where the robe starts.
    /// </summary>
    public static readonly Ring[] Base =
    [
        new(0.01f, 0, "7A4A2A"), new(0.9f, 0, "7A4A2A"), new(0.96f, 0.06f, "RING"), new(0.96f, 0.16f, "RING"), new(0.90f, 0.22f, "8A5B36"), new(0.84f, 0.28f, "A8784A"), new(0.01f, 0.28f, "A8784A"),
    ];

    /// <summary>
    /// The neck ends at 1.64, inside the head, which begins at 1.58, so no gap shows.
    /// </summary>
    public static readonly Ring[] Robe =
    [
        new(0.62f, 0.28f, "ROBE"), new(0.58f, 0.5f, "ROBE"), new(0.44f, 1.05f, "BELT"), new(0.43f, 1.18f, "ROBE"), new(0.36f, 1.45f, "ROBE"), new(0.2f, 1.6f, "F0C9A0"), new(0.16f, 1.64f, "F0C9A0"),
    ];

    public static readonly Ring[] Head =
    [
        new(0.1f, 1.58f, "F0C9A0"), new(0.28f, 1.68f, "F0C9A0"), new(0.39f, 1.86f, "F0C9A0"), new(0.4f, 2.0f, "F0C9A0"), new(0.36f, 2.16f, "F0C9A0"), new(0.22f, 2.31f, "F0C9A0"), new(0.01f, 2.37f, "F0C9A0"),
    ];

    /// <summary>
    /// Starts at radius 0.2, inside the head, before it goes out to the brim at 0.56.
    /// </summary>
    public static readonly Ring[] PointedHat =
    [
        new(0.2f, 2.08f, "HAT"), new(0.56f, 2.06f, "HAT"), new(0.56f, 2.12f, "HAT"), new(0.36f, 2.2f, "BELT"), new(0.33f, 2.3f, "HAT"), new(0.2f, 2.62f, "HAT"), new(0.07f, 2.95f, "HAT"), new(0.01f, 3.02f, "HAT"),
    ];

    /// <summary>
    /// Has colours of its own and no HAT, so the robe's colour does not reach it.
    /// </summary>
    public static readonly Ring[] Crown =
    [
        new(0.3f, 2.14f, "E9B83C"), new(0.39f, 2.14f, "E9B83C"), new(0.41f, 2.24f, "C82C33"), new(0.41f, 2.3f, "E9B83C"), new(0.46f, 2.5f, "E9B83C"), new(0.40f, 2.5f, "8E2A30"), new(0.3f, 2.62f, "8E2A30"), new(0.01f, 2.68f, "8E2A30"),
    ];

    public static readonly Ring[] Turban =
    [
        new(0.3f, 2.08f, "HAT"), new(0.46f, 2.12f, "HAT"), new(0.52f, 2.24f, "HAT"), new(0.47f, 2.36f, "BELT"), new(0.47f, 2.38f, "HAT"), new(0.42f, 2.5f, "HAT"), new(0.24f, 2.62f, "HAT"), new(0.01f, 2.66f, "HAT"),
    ];

    /// <summary>
    /// Three tiers: at each the radius leaps outwards within 0.02 of height, as from 0.34 to 0.56,
    /// and then narrows.
    /// </summary>
    public static readonly Ring[] Tree =
    [
        new(0.01f, 0, "6A4528"), new(0.16f, 0, "6A4528"), new(0.12f, 0.4f, "2F5A3A"), new(0.72f, 0.42f, "3C7048"), new(0.34f, 1.1f, "2F5A3A"), new(0.56f, 1.12f, "457D50"), new(0.24f, 1.72f, "346240"), new(0.4f, 1.74f, "4F8A58"), new(0.01f, 2.6f, "4F8A58"),
    ];

    /// <summary>
    /// The top lies at height 0, so pieces placed at 0 stand on it. Rings of equal height there
    /// only change the colour on the way in.
    /// </summary>
    public static readonly Ring[] Table =
    [
        new(0.01f, -0.5f, "3A2418"), new(5.3f, -0.5f, "3A2418"), new(5.5f, -0.4f, "6B4226"), new(5.5f, -0.1f, "8A5B36"), new(5.36f, 0, "F6E8CA"), new(5.16f, 0, "B4542A"), new(5.08f, 0, "F6E8CA"), new(4.95f, 0, "7A9E48"),
        new(3.4f, 0, "6C8F3F"), new(3.3f, 0, "DCCBA2"), new(0.01f, 0, "DCCBA2"),
    ];
}
