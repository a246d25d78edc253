namespace Client;

/// <summary>
/// Stands upright to the eye wherever it is on the screen. Seen from above, trees at the sides would seem to fall outwards.
/// </summary>
internal sealed class StandsUpright : Component
{
    private Vector3? _seenFrom;

    protected override void AfterUpdates()
    {
        if (Objects.MainCamera is not { } camera || camera.Place.Position == _seenFrom)
            return;
        _seenFrom = camera.Place.Position;
        var way = Place.Position - camera.Place.Position;
        var (sin, cos) = MathF.SinCos(camera.Place.Angles.X * MathF.PI / 180);
        var depth = way.Z * cos - way.Y * sin;
        Place.LocalAngles = new Vector3(0, 0, MathF.Atan2(way.X * sin, depth) * 180 / MathF.PI);
    }
}
