namespace Client;

/// <summary>Holds what stands in a lower corner of the screen, and makes it smaller where the hand needs the room.</summary>
internal sealed class LowerCorner : Component
{
    private const float CrampedScale = 0.8f, CrampedWidth = 1300;

    /// <param name="screen">As large as the screen.</param>
    public static float ScaleOn(Rectangle screen) => screen.Size.X < CrampedWidth ? CrampedScale : 1;

    /// <param name="screen">As large as the screen.</param>
    /// <param name="name">Of the new object.</param>
    /// <param name="corner">Its anchor.</param>
    public static SceneObject Build(SceneObject screen, string name, Vector2 corner) =>
        SceneObject.New<LowerCorner>(name, screen, group => group.PinTo(corner, 0, 0, 0)).Object;

    protected override void EveryFrame() => Place.LocalScale = new Vector3(ScaleOn(Object.Parent!.Rect!));
}
