/*
 * Offers three designs that share one carving and differ in name, gown colour, hair colour and
 * tilt of the head. New puts the two colours into the palette, so Carve speaks of Coat.Cloth and
 * Coat.Hair and need not know which sister it shapes. Carve works as a distance field around one
 * sample point, with the gown and arms in body space and then hair, face and fangs in head space.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Dracula's sisters: one carving, three gowns, three heads of hair.</summary>
public static class Sister
{
    public static readonly HeroDesign First = New("Sister", 0x7E1A2C, 0x1C1822, -0.3f);
    public static readonly HeroDesign Second = New("Sister2", 0x4A2A66, 0xC24A22, 0.25f);
    public static readonly HeroDesign Third = New("Sister3", 0x1F5A5A, 0xE8CC86, 0);

    /// <summary>
    /// Half of turn becomes the head tilt, so the three stand at -0.15, 0.125 and 0. A change to
    /// the shared colours or to the hands reaches all three.
    /// </summary>
    private static HeroDesign New(string name, uint gown, uint hair, float turn) => new(
        name,
        [0xE9E6E0, gown, 0xB8201E, 0xE3AC42, hair, 0x0B1620, 0xFFF4DB, 0xC8241F, 0xC9D3D6, 0x3A2A28, 0x4A3022, 0xD4C0C4, 0xB8201E, 0x2B2733,
            0xF7B53A, 0x5A5466],
        new(new(-0.62f, 1.5f, 0.42f, null, new(-0.5f, 1, 0.2f)),
            new(0.62f, 1.28f, 0.46f, null, new(0.5f, 1, 0.3f)))
        { HeadTilt = turn * 0.5f },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        // A narrow gown that spreads on the ground, torn at the hem.
        var p = s.Point;
        // Sampling the skirt from a lower point lifts it there, by up to 0.08. The sine of five
        // times the angle, made positive, has ten humps per turn, which gives the torn hem. The
        // true point is put back after the skirt, or the body would be torn as well.
        s.Point = p with { Y = p.Y - 0.08f * MathF.Abs(MathF.Sin(Around(p) * 5)) };
        Body.AddSkirt(ref s, Coat.Cloth, 0.62f, Body.Ground, 0.22f, 1.05f, 10, 0.06f);
        s.Point = p;
        Body.AddTorso(ref s, Coat.Skin, 0.215f, 0.165f);
        // Max trims the bodice with a neckline at Y 1.40 in the middle that rises to about 1.42 at
        // X 0.2 on both sides. Above it the skin of the torso stays bare.
        var bodice = MathF.Max(Capsule(p, Vec(0, 0.98f, 0), Vec(0, 1.26f, 0.02f), 0.245f, 0.25f), p.Y - 1.40f - 0.12f * MathF.Abs(p.X));
        s.Add(bodice * 0.95f, Coat.Cloth, 0.02f);
        s.AddRing(0, 1.0f, 0, 0.25f, 0.04f, Coat.Gold, 0.01f);
        s.AddRing(0, 1.585f, 0, 0.165f, 0.03f, Coat.Ink, 0.005f);
        s.AddBall(0, 1.56f, 0.19f, 0.045f, Coat.Accent);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.095f, cuff: Coat.Cloth, flare: 0.09f);

        s.Point = stance.ToHead(s.Point);
        // The hair goes before the face, since it ends with a cut that would also take away the
        // front of a face already there.
        AddLongHair(ref s);
        new Face(stance.Pose.Mood)
        {
            Gentle = true,
            Radius = 0.37f,
            Ears = false,
            Nose = 0.042f,
            Grim = 0.7f,
            BrowWidth = 0.02f,
            Eyes = Coat.Accent,
            Brows = Coat.Ink,
        }.Add(ref s);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        s.Add(Capsule(half, Vec(0.05f, 1.745f, 0.365f), Vec(0.055f, 1.675f, 0.375f), 0.022f, 0.007f), Coat.White);
        // Subtracting half the height slants the strands of the fringe, and the positive X mirrors
        // them on both sides of the parting.
        var strands = 0.01f * Body.Folds(half.X - half.Y * 0.5f, 60);
        s.Add((Capsule(half, Vec(0.03f, 2.30f, 0.20f), Vec(0.34f, 2.02f, 0.17f), 0.085f, 0.085f) - strands) * 0.88f, Coat.Hair, 0.02f);
    }

    private static void AddLongHair(ref Shape s)
    {
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        var strands = 0.018f * Body.Folds(Around(p), 20, 0.5f * MathF.Sin(p.Y * 6));
        s.Add((Ellipsoid(p, Vec(0, 2.06f, -0.07f), Vec(0.44f, 0.42f, 0.42f)) - strands) * 0.86f, Coat.Hair, 0.02f);
        s.Add((Ellipsoid(p, Vec(0, 1.55f, -0.26f), Vec(0.42f, 0.70f, 0.20f)) - strands) * 0.86f, Coat.Hair, 0.08f);
        s.Add((Capsule(half, Vec(0.36f, 1.9f, 0.0f), Vec(0.30f, 1.20f, 0.22f), 0.11f, 0.04f) - strands) * 0.86f, Coat.Hair, 0.04f);
        // Opens the hair in front of the face; the cut surface stays Hair, so no other colour
        // shows at the rim.
        s.CutAway(Ellipsoid(p, Vec(0, 1.93f, 0.52f), Vec(0.32f, 0.34f, 0.36f)), 0.04f, Coat.Hair);
    }
}
