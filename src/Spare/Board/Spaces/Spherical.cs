namespace Spare;

/// <summary>A direction and length by angles.</summary>
/// <param name="R">The length.</param>
/// <param name="Theta">In the plane of the board, from +x towards +z, in radians.</param>
/// <param name="Phi">From the upright axis, in radians.</param>
public readonly record struct Spherical(float R, float Theta, float Phi)
{
    public Spherical(Vector3 v) : this(v.Length(), MathF.Atan2(v.Z, v.X), v == Vector3.Zero ? 0 : MathF.Acos(v.Y / v.Length())) { }

    public Vector3 ToCartesian() => R * new Vector3(MathF.Sin(Phi) * MathF.Cos(Theta), MathF.Cos(Phi), MathF.Sin(Phi) * MathF.Sin(Theta));
}
