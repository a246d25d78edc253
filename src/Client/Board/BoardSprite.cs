namespace Client.Board;

/// <summary>Makes the flat pictures of the board.</summary>
internal static class BoardSprite
{
    private static readonly Vector3 flat = new(90, 0, 0);

    /// <summary>Lies on the ground, its upper edge away from the player.</summary>
    public static SpriteView Lying(SceneObject parent, string name, string sprite, int layer, Color? color = null) =>
        Make(parent, name, sprite, layer, color, false);

    /// <summary>Keeps leaning like the camera.</summary>
    public static SpriteView Standing(SceneObject parent, string name, string sprite, int layer, Color? color = null) =>
        Make(parent, name, sprite, layer, color, true);

    private static SpriteView Make(SceneObject parent, string name, string sprite, int layer, Color? color, bool standing)
    {
        SpriteView view = null!;
        SceneObject.New(name, parent, o =>
        {
            if (!standing)
                o.Place.LocalAngles = flat;
            view = o.Add<SpriteView>(v => (v.Sprite, v.Order, v.Color, v.FacesCamera) =
                (Resources.Sprite("Board", sprite), layer, color ?? Color.White, standing));
        });
        return view;
    }
}
