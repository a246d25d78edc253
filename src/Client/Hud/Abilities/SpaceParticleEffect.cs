namespace Client;

/// <summary>Spins its object without end.</summary>
public sealed class SpaceParticleEffect : Component
{
    private Vector3 _angles;

    /// <summary>Degrees a second about each axis.</summary>
    public Vector3 speed { get; set; }

    protected override void EveryFrame()
    {
        _angles += speed * Time.Delta;
        _angles = new Vector3(_angles.X % 360, _angles.Y % 360, _angles.Z % 360);
        Place.LocalAngles = _angles;
    }
}
