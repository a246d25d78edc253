namespace Client;

/// <summary>Where things of the board and arrows are seen, in pixels of the window.</summary>
internal static class ScreenBoxes
{
    /// <summary>In units of the board.</summary>
    private const float SpaceRadius = 1.45f;

    public static Box OfSpace(Vector3 middle, Camera camera)
    {
        var centre = camera.ToScreen(middle);
        var half = new Vector2(camera.ToScreen(middle + SpaceRadius * Vector3.UnitX).X - centre.X,
            camera.ToScreen(middle + SpaceRadius * Vector3.UnitZ).Y - centre.Y);
        return new Box(centre.X - half.X, centre.Y - half.Y, 2 * half.X, 2 * half.Y);
    }

    public static Box OfFigure(FighterController figure, Camera camera)
    {
        var foot = OfSpace(figure.Place.Position, camera);
        return Box.Between(foot.X, foot.Y, foot.Right, Math.Max(foot.Top, camera.ToScreen(TopOf(figure)).Y));
    }

    /// <summary>The crown of a figure's head, in the world.</summary>
    public static Vector3 TopOf(FighterController figure) =>
        figure.Object.GetInChildren<DiscCollider>(inactive: true) is { } body
            ? body.Place.ToWorld(body.Height * Vector3.UnitY)
            : figure.Place.Position;

    public static Vector2 MiddleOfSide(Box box, Pivot side) => box.Centre + Outwards(side) * box.Size / 2;

    /// <summary>What an arrow covers that points at a box from one side.</summary>
    public static Box Beside(Box box, Pivot side, float scale)
    {
        var outwards = Outwards(side);
        var size = scale * (outwards.X == 0 ? new Vector2(TutorialArrow.Width, TutorialArrow.Length)
            : new Vector2(TutorialArrow.Length, TutorialArrow.Width));
        var corner = MiddleOfSide(box, side) + (outwards - Vector2.One) * size / 2;
        return new Box(corner.X, corner.Y, size.X, size.Y);
    }

    private static Vector2 Outwards(Pivot side) => side switch
    {
        Pivot.Up => Vector2.UnitY,
        Pivot.Right => Vector2.UnitX,
        Pivot.Bottom => -Vector2.UnitY,
        _ => -Vector2.UnitX,
    };
}
