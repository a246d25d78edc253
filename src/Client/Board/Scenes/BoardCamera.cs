namespace Client.Board;

/// <summary>The long lens over the board, which keeps the spaces round.</summary>
internal static class BoardCamera
{
    private const float Height = 28, Tilt = 60, FieldOfView = 35;

    public static SceneObject Build() => SceneObject.New("Camera", null, o =>
    {
        o.Place.LocalPosition = new Vector3(0, Height, -1.2f - Height / MathF.Tan(Tilt * MathF.PI / 180));
        o.Place.LocalAngles = new Vector3(Tilt, 0, 0);
        o.Add<Camera>(c => (c.FieldOfView, c.Background) = (FieldOfView, Color.Hex("0E0E16")));
    });
}
