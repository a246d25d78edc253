using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>A pose worked out once for all points of a figure: where the elbows are, and how parts are turned.</summary>
public sealed class Stance
{
    private const float Hips = 0.55f, Neck = 1.62f;

    private readonly Quaternion _head;

    public Stance(Pose pose)
    {
        Pose = pose;
        Left = new(pose.Left, -1);
        Right = new(pose.Right, 1);
        _head = Quaternion.Inverse(
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, pose.HeadTurn)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, pose.HeadNod)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -pose.HeadTilt));
    }

    public Pose Pose { get; }
    public Arm Left { get; }
    public Arm Right { get; }

    /// <summary>Bends are gradual, so distances are a little too long there.</summary>
    public float Slack => 1 / (1 + 0.5f * (MathF.Abs(Pose.Lean) + MathF.Abs(Pose.Sway)));

    /// <summary>From space to the upright body: the bend grows from the hips to the shoulders.</summary>
    public Vector3 Straighten(Vector3 p)
    {
        if (Pose.Lean == 0 && Pose.Sway == 0)
            return p;
        var share = Noise.Step(Hips, Neck, p.Y);
        var hips = Vec(0, Hips, 0);
        return TurnZ(TurnX(p - hips, -Pose.Lean * share), Pose.Sway * share) + hips;
    }

    /// <summary>From the body to the head that looks straight ahead.</summary>
    public Vector3 ToHead(Vector3 p) => Vector3.Transform(p - Vec(0, Neck, 0), _head) + Vec(0, Neck, 0);
}

/// <summary>An arm that reaches to its hand.</summary>
public sealed class Arm
{
    private const float Length = 0.40f;

    private readonly Vector3 _across, _along, _out;

    public Arm(Hand hand, int side)
    {
        Hand = hand;
        Side = side;
        Shoulder = Vec(side * 0.27f, 1.40f, 0);
        var way = hand.At - Shoulder;
        var half = way.Length() / 2;
        var bend = MathF.Sqrt(MathF.Max(0.004f, Length * Length - half * half));
        var outwards = Vec(side, -0.85f, -0.35f);
        outwards -= way * (Vector3.Dot(outwards, way) / way.LengthSquared());
        Elbow = Shoulder + way / 2 + Vector3.Normalize(outwards) * bend;

        _along = hand.Direction == default ? Vector3.UnitY : Vector3.Normalize(hand.Direction);
        var ahead = MathF.Abs(_along.Z) > 0.9f ? -Vector3.UnitY * MathF.Sign(_along.Z) : Vector3.UnitZ;
        _across = Vector3.Normalize(Vector3.Cross(_along, ahead));
        _out = Vector3.Cross(_across, _along);
    }

    public Hand Hand { get; }
    public int Side { get; }
    public Vector3 Shoulder { get; }
    public Vector3 Elbow { get; }

    /// <summary>From the body to the hand: the held thing points up, its flat side to the eye, and x away from the body.</summary>
    public Vector3 ToHand(Vector3 p)
    {
        p -= Hand.At;
        return new(Vector3.Dot(p, _across) * Side, Vector3.Dot(p, _along), Vector3.Dot(p, _out));
    }
}
