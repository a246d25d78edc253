namespace Engine;

/// <summary>What remains of a placement on the flat screen: turned and scaled pictures, also seen from behind, but without depth.</summary>
internal readonly struct FlatMatrix(in Matrix4x4 m)
{
    public readonly float XX = m.M11, XY = m.M12, YX = m.M21, YY = m.M22, X = m.M41, Y = m.M42;

    /// <summary>Neither turned nor mirrored, and scaled evenly: glyphs can lie on whole pixels.</summary>
    public bool IsUpright => XY == 0 && YX == 0 && XX > 0 && MathF.Abs(XX - YY) < 0.0001f * XX;

    public Vector2 To(float x, float y) => new(x * XX + y * YX + X, x * XY + y * YY + Y);

    public Vector2 To(Vector2 p) => To(p.X, p.Y);

    /// <summary>False when the place is seen from its edge or scaled to nothing.</summary>
    public bool Back(Vector2 world, out Vector2 local)
    {
        var area = XX * YY - XY * YX;
        var (x, y) = (world.X - X, world.Y - Y);
        local = new Vector2(x * YY - y * YX, y * XX - x * XY) / area;
        return MathF.Abs(area) > 1e-9f;
    }
}
