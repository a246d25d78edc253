/*
 * Builds Dr Watson as a distance field around one sample point. Carve dresses the trunk, and
 * stains it to suggest waistcoat and shirt without adding solids for them. It then adds tie,
 * collar, lapels and arms. Once s.Point is in head space, the face, hair and moustache follow and
 * AddBowler sets the hat on top.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Bowler hat, a soldier's moustache, the doctor's bag and a revolver.</summary>
public static class Watson
{
    public static readonly HeroDesign Design = new(
        "DrWatson",
        [0xF0C6A4, 0x6E4A34, 0x8E9A8A, 0xE3AC42, 0x8A5A32, 0x0B1620, 0xFFF4DB, 0x3E5A7A, 0x6E7A82, 0x4A2A1A, 0x5A3820, 0xE09C7C, 0xA8605A,
            0x4A4442, 0xF7E07A, 0x8C6B4A],
        new(new(-0.56f, 1.36f, 0.46f, Things.Revolver), new(0.56f, 0.98f, 0.36f, Things.DoctorsBag)) { HeadNod = -0.15f },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.ThirdCloth, Coat.Ink, 0, 0.15f, 0.18f);
        Body.AddSkirt(ref s, Coat.Cloth, 0.42f, 0.66f, 0.35f, 1.1f, 5, 0.015f, 0.9f);
        Body.AddTorso(ref s, Coat.Cloth, 0.35f, 0.23f);
        // Waistcoat, shirt and tie between the lapels.
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        if (s.Point.Z > 0)
        {
            // The waistcoat is a wedge: its half width is 0 up to Y 0.92, 0.085 at 1.145 and 0.17
            // from 1.37 on. Clamp stops it from widening further.
            s.Stain(half.X - 0.17f * Math.Clamp((s.Point.Y - 0.92f) / 0.45f, 0, 1), Coat.SecondCloth, Coat.Cloth);
            // The shirt is stained over SecondCloth, so it needs the waistcoat to be there first.
            // Its own wedge starts higher, at Y 1.20, and is narrower, which leaves a border of
            // waistcoat.
            s.Stain(half.X - 0.10f * Math.Clamp((s.Point.Y - 1.20f) / 0.25f, 0, 1), Coat.White, Coat.SecondCloth);
        }

        s.AddCapsule(Vec(0, 1.50f, 0.26f), Vec(0, 1.28f, 0.355f), 0.035f, 0.05f, Coat.Accent, 0.01f);
        s.AddRing(0, 1.57f, 0, 0.22f, 0.055f, Coat.White, 0.01f);
        s.Add(Box(TurnZ(half - Vec(0.19f, 1.36f, 0.31f), -0.35f), Vec(0.05f, 0.19f, 0.03f), 0.02f), Coat.Wood, 0.01f);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.13f, cuff: Coat.White);

        s.Point = stance.ToHead(s.Point);
        new Face(stance.Pose.Mood) { Radius = 0.385f, Grim = -0.1f, Nose = 0.066f, BrowWidth = 0.032f, Mouth = false }.Add(ref s);
        Headwear.AddHair(ref s, Coat.Hair, 0.415f);
        // The mirrored point is taken anew, because the earlier one still belongs to body space.
        half = s.Point with { X = MathF.Abs(s.Point.X) };
        s.Add(Capsule(half, Vec(0.02f, 1.835f, 0.42f), Vec(0.20f, 1.79f, 0.37f), 0.056f, 0.026f) - 0.008f * Body.Folds(half.X, 70),
            Coat.Hair, 0.01f);
        // With Mouth switched off in the face, this small lip under the moustache stands in for
        // it.
        s.AddEllipsoid(0, 1.76f, 0.40f, 0.06f, 0.02f, 0.03f, Coat.Lips);
        AddBowler(ref s);
    }

    private static void AddBowler(ref Shape s)
    {
        var p = s.Point;
        // Lowering the sampled Y by the square of X lifts the brim at the sides: 0.07 at X 0.5 and
        // nothing in the middle.
        var brim = p with { Y = p.Y - 0.28f * p.X * p.X };
        s.Add(Cone(brim, 2.18f, 2.245f, 0.51f, 0.51f, 0.03f) * 0.88f, Coat.ThirdCloth, 0.01f);
        // The crown is cut off below Y 2.2, inside the brim's height of 2.18 to 2.245, so the cut
        // does not show.
        s.Add(MathF.Max(Ellipsoid(p, Vec(0, 2.24f, 0), Vec(0.39f, 0.36f, 0.39f)), 2.2f - p.Y), Coat.ThirdCloth, 0.02f);
        s.AddCone(2.23f, 2.33f, 0.395f, 0.385f, Coat.Ink, 0.005f, 0.015f);
    }
}
