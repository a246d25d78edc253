/*
 * Defines trees as figures: a box, a palette and a function that adds solids to a shape. The last
 * numbers given to the solids pick trunk, dark or light paint. Conifers and round trees come from
 * shared builders whose lambdas keep the chosen options, while the cypress has its own. Ripples
 * come from sines and cosines of the point's angle and height.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Trees and bushes of all lands.</summary>
public static class Trees
{
    public static readonly Figure Conifer = NewConifer(0x6B4A2C, 0x4E7F45, 0x6E9A4C, snow: false);
    public static readonly Figure SnowyConifer = NewConifer(0x5B4436, 0x3F6E63, 0xF2F6F4, snow: true);

    public static readonly Figure Cypress = new(Vec(-0.6f, -0.1f, -0.6f), Vec(0.6f, 2.8f, 0.6f), [0x6B4A2C, 0x55905A, 0x7DB062], static (ref Shape s) =>
    {
        s.AddCapsule(Vec(0, -0.05f, 0), Vec(0, 0.4f, 0), 0.09f, 0.08f, 0);
        var flame = Around(s.Point) * 7 + s.Point.Y * 5;
        // Colours swap at the crest of each ridge, where flame passes a multiple of 2π. Floor with
        // & 1 also alternates below zero: -1 gives 1, hence paint 2.
        s.Add((Ellipsoid(s.Point, Vec(0, 1.32f, 0), Vec(0.36f, 1.12f, 0.36f)) - 0.03f * MathF.Cos(flame)) * 0.85f, ((int)MathF.Floor(flame / MathF.Tau) & 1) == 0 ? 1 : 2);
    });

    public static readonly Figure Olive = NewRoundTree(0x7A5636, 0x6F9A4E, 0x8FB565);

    private static Figure NewConifer(uint trunk, uint needles, uint top, bool snow) =>
        new(Vec(-0.9f, -0.1f, -0.9f), Vec(0.9f, 2.6f, 0.9f), [trunk, needles, top], (ref Shape s) =>
        {
            s.AddCapsule(Vec(0, -0.05f, 0), Vec(0, 0.6f, 0), 0.12f, 0.09f, 0, 0.02f);
            var angle = Around(s.Point);
            for (var i = 0; i < 3; i++)
            {
                // The tiers start at 0.42, 0.92 and 1.42 and end at 1.27, 1.72 and 2.17, so each
                // hides the tip of the one below.
                float bottom = 0.42f + 0.5f * i, radius = 0.66f - 0.15f * i;
                // Snow lies above a wavy line: on the lowest tier it runs between 0.56 and 0.72.
                // Without snow just the middle tier is lighter.
                var paint = snow ? s.Point.Y > bottom + 0.22f + 0.08f * MathF.Cos(angle * 5 + i * 2) ? 2 : 1 : i == 1 ? 2 : 1;
                s.Add((Cone(s.Point, bottom, bottom + 0.85f - 0.05f * i, radius, 0.05f, 0.04f) - 0.03f * MathF.Cos(angle * (8 - i) + i)) * 0.85f, paint, 0.03f);
            }
        });

    private static Figure NewRoundTree(uint trunk, uint leaves, uint lightLeaves) =>
        new(Vec(-0.95f, -0.1f, -0.95f), Vec(0.95f, 1.9f, 0.95f), [trunk, leaves, lightLeaves], (ref Shape s) =>
        {
            s.AddCapsule(Vec(0, -0.05f, 0), Vec(0.06f, 0.55f, 0), 0.13f, 0.09f, 0, 0.03f);
            var p = s.Point;
            // One ripple serves all crowns, so it runs on across their joints.
            var curls = 0.022f * MathF.Sin(Around(p) * 9 + p.Y * 11) * MathF.Sin(p.Y * 14 + p.X * 9);
            AddCrown(ref s, 0, 1.05f, 0, 0.50f, 1);
            AddCrown(ref s, 0.42f, 0.86f, 0.12f, 0.36f, 1);
            AddCrown(ref s, -0.40f, 0.90f, 0.14f, 0.37f, 2);
            AddCrown(ref s, 0.05f, 0.84f, 0.42f, 0.34f, 2);
            AddCrown(ref s, -0.05f, 0.88f, -0.40f, 0.36f, 1);
            AddCrown(ref s, 0.08f, 1.42f, 0.02f, 0.33f, 2);

            // The shape is passed in because a local function cannot capture a ref parameter.
            void AddCrown(ref Shape t, float x, float y, float z, float radius, int paint) =>
                t.Add((Ball(t.Point, Vec(x, y, z), radius) - curls) * 0.85f, paint, 0.05f);
        });
}
