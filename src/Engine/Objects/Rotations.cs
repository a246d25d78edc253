namespace Engine;

/// <summary>Rotations from angles and back: degrees, turned about z first, then x, then y.</summary>
public static class Rotations
{
    private const float Degrees = 180 / MathF.PI;

    public static Quaternion FromAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y / Degrees, degrees.X / Degrees, degrees.Z / Degrees);

    /// <summary>Each angle lies in [0, 360).</summary>
    public static Vector3 ToAngles(Quaternion q)
    {
        var sine = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sine) > 0.999999f) // looking straight up or down: all turning is about y
            return new Vector3(Wrap(MathF.CopySign(90, sine)), Wrap(2 * MathF.Atan2(q.Y, q.W) * Degrees), 0);
        var x = MathF.Asin(sine);
        var y = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
        var z = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        return new Vector3(Wrap(x * Degrees), Wrap(y * Degrees), Wrap(z * Degrees));
    }

    public static float Wrap(float degrees)
    {
        var rest = degrees % 360;
        if (rest < 0)
            rest += 360;
        return rest >= 360 ? 0 : rest;
    }
}
