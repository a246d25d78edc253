/*
 * Adds a head with eyes, brows and mouth to a Shape, varied by mood and by the options that a hero
 * sets. Add skips points far from the head, then builds the skull first, because its hollows must
 * be cut before the eyes are set into them. Most parts use a point with X folded to its absolute
 * value, so one side is described and both appear. The point of the Shape is only read, so the
 * caller can go on in head space.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>A head with a face that shows a mood. The point must be that of the head, see <see cref="Stance.ToHead"/>.</summary>
public readonly record struct Face(Mood Mood)
{
    /// <summary>
    /// Heights are mostly fixed offsets from here, while widths and depths mostly scale with
    /// Radius. A larger Radius thus widens the face but leaves the eyes at the same height.
    /// </summary>
    public const float Centre = 1.97f;

    /// <summary>
    /// The initialisers run only through the constructor that takes a mood; a default Face has
    /// Radius 0 and no mouth or ears.
    /// </summary>
    public float Radius { get; init; } = 0.39f;

    /// <summary>How angry the brows are in the usual mood: 0 level, 1 grim.</summary>
    public float Grim { get; init; }

    public int Skin { get; init; } = Coat.Skin;
    public int Brows { get; init; } = Coat.Hair;
    public float BrowWidth { get; init; } = 0.03f;
    /// <summary>
    /// Radius of the tip; the bridge narrows to 0.62 of it between the eyes.
    /// </summary>
    public float Nose { get; init; } = 0.06f;
    public bool Ears { get; init; } = true;

    /// <summary>A mouth of its own; off where a beard or teeth take its place.</summary>
    public bool Mouth { get; init; } = true;

    /// <summary>Soft features of a girl: lashes, no ridges.</summary>
    public bool Gentle { get; init; }

    /// <summary>Eyes in another paint get a slit.</summary>
    public int Eyes { get; init; } = Coat.Ink;

    public void Add(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, Centre, 0), Radius * 1.5f))
            return;
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        AddSkull(ref s, half);
        if (Mood == Mood.Blinking)
            AddLids(ref s, half);
        else
            AddEyes(ref s, half);
        AddBrows(ref s, half);
        if (Mouth)
            AddMouth(ref s, half);
    }

    private void AddSkull(ref Shape s, Vector3 half)
    {
        var r = Radius;
        s.AddEllipsoid(0, Centre + 0.02f, -0.01f, r, r * 1.03f, r * 0.96f, Skin, 0.05f);
        // Jaw and cheeks.
        s.AddEllipsoid(0, Centre - 0.17f, r * 0.18f, r * 0.78f, r * 0.62f, r * 0.76f, Skin, 0.08f);
        s.Add(Ball(half, Vec(r * 0.5f, Centre - 0.1f, r * 0.66f), r * 0.27f), Skin, 0.06f);
        // Hollows for the eyes leave a bridge for the nose.
        if (!Gentle)
        {
            // Has to come before the bridge and the eyes, which the cut would otherwise eat into.
            s.CutAway(Ellipsoid(half, Vec(r * 0.41f, Centre + 0.04f, r * 1.05f), Vec(0.085f, 0.085f, 0.07f)), 0.08f);
            s.AddCapsule(Vec(0, Centre + 0.05f, r * 0.93f), Vec(0, Centre - 0.06f, r * 1.04f), Nose * 0.62f, Nose, Skin, 0.05f);
        }

        s.AddBall(0, Centre - 0.06f, r * 1.03f, Nose, Skin, 0.05f);
        if (Ears)
        {
            s.Add(Ellipsoid(half, Vec(r * 1.0f, Centre - 0.03f, -0.01f), Vec(0.055f, 0.1f, 0.075f)), Skin, 0.03f);
            // Centred further out than the ear itself, so that the hollow opens to the side.
            s.CutAway(Ellipsoid(half, Vec(r * 1.12f, Centre - 0.02f, 0.035f), Vec(0.035f, 0.055f, 0.035f)), 0.02f, Coat.Blush);
        }

        s.Stain(Ball(half, Vec(r * 0.6f, Centre - 0.12f, r * 0.86f), r * 0.21f), Coat.Blush, Skin);
    }

    private void AddEyes(ref Shape s, Vector3 half)
    {
        var r = Radius;
        var eye = Vec(r * 0.4f, Centre + 0.03f, r * 0.87f);
        // Only the height grows with fear, from 0.068 to 0.085.
        var wide = Mood == Mood.Afraid ? 1.25f : 1;
        s.Add(Ellipsoid(half, eye, Vec(0.05f, 0.068f * wide, 0.045f)), Eyes);
        // The slit reaches 0.050 forward from the centre of the eye, whose own surface ends at
        // 0.045, so it shows as a thin ridge of ink.
        if (Eyes != Coat.Ink)
            s.Add(Ellipsoid(half, eye + Vec(-0.006f, 0, 0.018f), Vec(0.015f, 0.055f, 0.032f)), Coat.Ink);
        // The glint is on the same side of both eyes.
        var side = s.Point.X < 0 ? -1 : 1;
        // Needs the unfolded point: with the usual Radius the glints lie at 0.138 and -0.174, both
        // moved the same way.
        s.Add(Ball(s.Point, Vec(side * eye.X - 0.018f, eye.Y + 0.028f, eye.Z + 0.034f), 0.017f), Coat.White);
        if (Gentle)
            s.Add(Capsule(half, Vec(eye.X + 0.02f, eye.Y + 0.062f, eye.Z + 0.02f), Vec(eye.X + 0.085f, eye.Y + 0.085f, eye.Z - 0.035f),
                0.017f, 0.01f), Coat.Ink);
    }

    /// <summary>Shut eyes: skin with a dark line of lashes below.</summary>
    private void AddLids(ref Shape s, Vector3 half)
    {
        var eye = Vec(Radius * 0.4f, Centre + 0.03f, Radius * 0.87f);
        // Slightly wider than the open eye, to fill the hollow with skin.
        s.Add(Ellipsoid(half, eye, Vec(0.06f, 0.066f, 0.046f)), Skin, 0.01f);
        s.Add(Capsule(half, eye + Vec(-0.045f, -0.03f, 0.03f), eye + Vec(0.055f, -0.026f, 0.012f), 0.016f, 0.014f), Coat.Ink);
    }

    private void AddBrows(ref Shape s, Vector3 half)
    {
        var r = Radius;
        var grim = GetGrim();
        // Positive values lower the inner end and raise the outer. Angry, at 1.2, gives 2.051 and
        // 2.164; Afraid turns the slant round.
        Vector3 inner = Vec(r * 0.19f, Centre + 0.135f - grim * 0.045f, r * 0.97f),
            outer = Vec(r * 0.66f, Centre + 0.14f + grim * 0.045f, r * 0.77f);
        // Raised and brought forward, so that the brow arches instead of sinking into the
        // forehead.
        var middle = (inner + outer) / 2 + Vec(0, 0.025f, 0.025f);
        s.Add(Capsule(half, inner, middle, BrowWidth, BrowWidth), Brows, 0.01f);
        s.Add(Capsule(half, middle, outer, BrowWidth, BrowWidth * 0.55f), Brows, 0.01f);
    }

    /// <summary>
    /// A strong mood replaces the hero's own Grim; the usual mood and blinking keep it.
    /// </summary>
    private float GetGrim() => Mood switch
    {
        Mood.Angry => 1.2f,
        Mood.Glad => -0.4f,
        Mood.Afraid => -1.3f,
        _ => Grim,
    };

    private void AddMouth(ref Shape s, Vector3 half)
    {
        var r = Radius;
        var corner = Mood switch { Mood.Glad => 0.05f, Mood.Angry => -0.035f, Mood.Afraid => -0.02f, _ => Gentle ? 0.035f : 0.015f };
        var y = Centre - 0.215f;
        // Comes before the test for Gentle, so every frightened face gets the same round, open
        // mouth.
        if (Mood == Mood.Afraid)
        {
            s.CutAway(Ellipsoid(s.Point, Vec(0, y - 0.01f, r * 0.95f), Vec(0.05f, 0.05f, 0.08f)), 0.015f, Coat.Ink);
            return;
        }

        if (Gentle)
        {
            // Lips are laid on instead of cut in, and their corners move by only 0.6 of the usual
            // amount.
            s.Add(Capsule(half, Vec(0, y - 0.012f, r * 0.965f), Vec(0.062f, y - 0.012f + corner * 0.6f, r * 0.935f), 0.026f, 0.014f),
                Coat.Lips, 0.01f);
            return;
        }

        // The middle moves against the corners to deepen the curve: Glad puts it at 1.74 and the
        // corners at 1.805.
        s.CutAway(Capsule(half, Vec(0, y - corner * 0.3f, r * 0.97f), Vec(0.1f, y + corner, r * 0.93f), 0.016f, 0.010f), 0.012f, Coat.Ink);
        s.Stain(Ellipsoid(s.Point, Vec(0, y - 0.03f, r * 0.94f), Vec(0.062f, 0.028f, 0.08f)), Coat.Lips, Skin);
    }
}
