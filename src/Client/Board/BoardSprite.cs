namespace Client;

/// <summary>Makes the flat pictures of the board.</summary>
internal static class BoardSprite
{
    private static readonly Vector3 Flat = new(90, 0, 0);

    /// <summary>Lies on the ground, its upper edge away from the player.</summary>
    public static SpriteView Lying(SceneObject parent, string name, string sprite, int layer, Color? color = null) =>
        Make(parent, name, sprite, layer, color, false);

    /// <summary>Keeps leaning like the camera.</summary>
    public static SpriteView Standing(SceneObject parent, string name, string sprite, int layer, Color? color = null) =>
        Make(parent, name, sprite, layer, color, true);

    /// <summary>Without the clear margin around the disc, every pixel of which would be drawn for nothing.</summary>
    public static void Trim(SpriteView view, float share)
    {
        if (view.Sprite is not { } whole)
            return;
        var margin = whole.Size * (1 - share) / 2;
        view.Sprite = new Sprite(whole.Name, whole.Texture,
            new Box(whole.Region.X + margin.X, whole.Region.Y + margin.Y, whole.Size.X * share, whole.Size.Y * share))
        {
            PixelsPerUnit = whole.PixelsPerUnit,
        };
    }

    private static SpriteView Make(SceneObject parent, string name, string sprite, int layer, Color? color, bool standing) =>
        SceneObject.New<SpriteView>(name, parent, view =>
        {
            if (!standing)
                view.Place.LocalAngles = Flat;
            view.Sprite = Resources.Sprite("Board", sprite);
            view.Order = layer;
            view.Color = color ?? Color.White;
            view.FacesCamera = standing;
            view.Shines = layer is BoardLayers.SpaceStroke or BoardLayers.SpaceBorder or BoardLayers.Badge;
        });
}
