namespace Client;

/// <summary>
/// Turns and leans a carved figure a little towards the player. Seen from above, a piece in a corner of the board would show its side and
/// the top of its head, and would seem to fall outwards.
/// </summary>
internal sealed class MeetsTheEye : Component
{
    /// <summary>Of what it would take to look the same everywhere; more, and a piece no longer stands on its foot and its shadow.</summary>
    private const float TurnShare = 0.6f, UprightShare = 0.5f, LeanShare = 0.6f;

    private (Vector3 Eye, Vector3 Place, float Standing, float Turn) _shownFor;

    /// <summary>Turns when the piece looks at something. Then the player gets less of its attention.</summary>
    public Place Model { get; set; } = null!;

    /// <summary>Inside the model.</summary>
    public Place Carving { get; set; } = null!;

    /// <summary>How far every piece leans back, in degrees.</summary>
    public float Lean { get; set; }

    /// <summary>1: it stands, 0: it lies.</summary>
    public float Standing { get; set; } = 1;

    protected override void AfterUpdates()
    {
        var turn = MathF.Abs(Model.LocalAngles.Y - FighterController.defaultYRotation);
        if (Objects.MainCamera is not { Place: var eye } || _shownFor == (eye.Position, Place.Position, Standing, turn))
            return;
        _shownFor = (eye.Position, Place.Position, Standing, turn);
        var way = Place.Position - eye.Position;
        var (sin, cos) = MathF.SinCos(eye.Angles.X * MathF.PI / 180);
        var outwards = Degrees(way.X * sin, way.Z * cos - way.Y * sin);
        var steeper = Math.Max(0, Degrees(-way.Y, way.Z) - eye.Angles.X);
        Place.LocalAngles = new Vector3(Lean + LeanShare * steeper * Standing, 0, UprightShare * outwards * Standing);
        var attention = TurnShare * Math.Max(0, 1 - turn / FighterController.MostTurned);
        Carving.LocalAngles = new Vector3(0, FighterController.defaultYRotation + attention * Degrees(way.X, way.Z), 0);
    }

    private static float Degrees(float y, float x) => MathF.Atan2(y, x) * 180 / MathF.PI;
}
