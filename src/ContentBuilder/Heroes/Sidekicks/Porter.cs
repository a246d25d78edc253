/*
 * Builds the Porter as a distance field around one sample point. The clothes, sash and arms come
 * first and AddLuggage then piles the load on his back, all in body space, so it leans with the
 * trunk and not with the head. Face, moustache and cap follow once s.Point has been turned into
 * head space.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Sinbad's porter: a mountain of luggage on his back, held by a strap over the brow.</summary>
public static class Porter
{
    public static readonly HeroDesign Design = new(
        "ThePorter",
        [0xB8784A, 0xF2E6C6, 0x2A97A0, 0xE6AE3A, 0x241A16, 0x0B1620, 0xFFF4DB, 0xE0702E, 0xC9D3D6, 0x7A4524, 0x9A6A3A, 0xA8603C, 0x8A4836,
            0xC84A32, 0xF7E07A, 0xD9B878],
        new(new(-0.46f, 1.28f, 0.40f, Things.Nothing), new(0.66f, 1.12f, 0.40f, Things.Staff)) { Lean = 0.14f, HeadNod = -0.1f },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.Cloth, Coat.Leather, 0, 0.17f, 0.2f);
        Body.AddSkirt(ref s, Coat.Cloth, 0.40f, 0.62f, 0.32f, 1.05f, 9, 0.03f, 0.9f);
        Body.AddTorso(ref s, Coat.Skin, 0.31f, 0.24f);
        Body.AddCloak(ref s, Coat.SecondCloth, Coat.Cloth, 0.36f, 0.345f, 1.5f, 0.5f, 6, 0.01f, 0.95f);
        s.AddRing(0, 0.99f, 0, 0.34f, 0.085f, Coat.Accent, 0.02f);
        Body.AddArms(ref s, stance, Coat.Skin, 0.125f);
        AddLuggage(ref s);

        s.Point = stance.ToHead(s.Point);
        new Face(stance.Pose.Mood) { Grim = -0.5f, Nose = 0.075f, BrowWidth = 0.034f }.Add(ref s);
        s.Add(Capsule(s.Point with { X = MathF.Abs(s.Point.X) }, Vec(0.02f, 1.83f, 0.41f), Vec(0.17f, 1.79f, 0.36f), 0.042f, 0.016f),
            Coat.Hair, 0.01f);
        // A round cap and the strap of the load.
        s.Add(MathF.Max(Ellipsoid(s.Point, Vec(0, 2.10f, -0.02f), Vec(0.41f, 0.34f, 0.41f)), 2.16f - s.Point.Y), Coat.Accent, 0.01f);
        // The folded ring lies at Y 2.17 and so hides the cut edge of the cap.
        s.Add((Ring(s.Point, Vec(0, 2.17f, -0.02f), 0.40f, 0.055f) - 0.01f * Body.Folds(Around(s.Point), 22)) * 0.9f, Coat.White, 0.01f);
    }

    private static void AddLuggage(ref Shape s)
    {
        // The centre lies behind the back, so the front ends of the shoulder straps are the
        // farthest parts, at about 1.05 with their thickness. They would be the first to be cut
        // off if the radius shrank.
        if (s.IsBeyond(Vec(0, 1.6f, -0.55f), 1.15f))
            return;
        // A chest, a rolled carpet over it, a sack beside it.
        s.AddBox(0, 1.25f, -0.62f, 0.42f, 0.30f, 0.25f, Coat.Wood, 0.05f);
        var p = s.Point - Vec(0, 1.25f, -0.62f);
        // The nested Abs gives two bands from one test: Gold where X is between 0.215 and 0.305 on
        // either side.
        s.Stain(MathF.Abs(MathF.Abs(p.X) - 0.26f) - 0.045f, Coat.Gold, Coat.Wood);
        var sack = s.Point - Vec(-0.1f, 1.78f, -0.58f);
        s.Add((Ellipsoid(sack, default, Vec(0.36f, 0.28f, 0.28f)) - 0.015f * Body.Folds(Around(sack), 11)) * 0.9f, Coat.Fur, 0.02f);
        s.AddCapsule(Vec(-0.52f, 2.10f, -0.56f), Vec(0.56f, 2.06f, -0.56f), 0.135f, 0.135f, Coat.ThirdCloth, 0.01f);
        // The cosine is below -0.5 for a third of each wave, which puts gold stripes about 0.08
        // wide on the carpet at steps of 0.24.
        s.Stain(MathF.Cos(s.Point.X * 26) + 0.5f, Coat.Gold, Coat.ThirdCloth);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // Both straps start at the same point on the shoulder; this one runs back to the load and
        // the next one down the chest.
        s.Add(Capsule(half, Vec(0.24f, 1.56f, 0.15f), Vec(0.30f, 1.3f, -0.4f), 0.04f, 0.04f), Coat.Leather);
        s.Add(Capsule(half, Vec(0.24f, 1.56f, 0.15f), Vec(0.2f, 1.1f, 0.30f), 0.04f, 0.04f), Coat.Leather);
    }
}
