namespace Client;

/// <summary>Holds what stands in a lower corner of the screen, and makes it smaller on a small screen.</summary>
internal sealed class LowerCorner : Component
{
    private const float SmallScreenScale = 0.8f;

    /// <param name="screen">As large as the screen.</param>
    /// <param name="name">Of the new object.</param>
    /// <param name="corner">Its anchor.</param>
    public static SceneObject Build(SceneObject screen, string name, Vector2 corner) =>
        SceneObject.New<LowerCorner>(name, screen, group => group.PinTo(corner, 0, 0, 0)).Object;

    protected override void EveryFrame() => Place.LocalScale = new Vector3(HudUi.IsSmall(Object.Parent!.Rect!) ? SmallScreenScale : 1);
}
