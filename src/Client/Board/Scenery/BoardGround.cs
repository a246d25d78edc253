/*
 * Lays out the flat parts of a board around its centre: table, map, front edge and a collider for
 * the pointer. The map lies at height 0 and the table 0.8 below it, with the edge closing the gap
 * towards the player. Build returns the button that carries the collider; the other parts are just
 * added to the board.
 */
namespace Client;

/// <summary>
/// The table, and on it the printed map glued to a panel. Discs, paths and the shadows of the scenery are part of the print.
/// </summary>
internal static class BoardGround
{
    private const float TableWidth = 140, TableDepth = 70, TableTile = 4, Thickness = 0.8f;

    public static BoardButton Build(SceneObject board, MapType map)
    {
        const float width = BoardFile.Width, depth = BoardFile.Depth, w = width / 2, d = depth / 2, side = TableWidth / 2,
            far = TableDepth / 2;
        // Strips behind and in front run the full width, those at the sides only the depth of the
        // board, so the corners don't overlap. All four share the same covered area, which lets
        // the pattern run on from one to the next.
        var table = Resources.Texture("Prefabs/Boards/Table");
        // Nothing is drawn twice: the table only around the board.
        foreach (var part in (ReadOnlySpan<Box>)[Box.Between(-side, d, side, far), Box.Between(-side, -far, side, -d),
            Box.Between(-side, -d, -w, d), Box.Between(w, -d, side, d)])
            Lay("Table", -Thickness, table, new Box(-side, -far, TableWidth, TableDepth), part, BoardLayers.Table);
        // The last four characters are cut off unchecked, so the path has to end in an extension
        // of that length.
        Lay("Map", 0, Resources.Texture(BoardFile.GetGroundPath(map)[..^".jpg".Length]), new Box(-w, -d, width, depth),
            new Box(-w, -d, width, depth), BoardLayers.Ground);
        SceneObject.New("Front Edge", board, o =>
        {
            // Centred at -0.4 and 0.8 high, it reaches from the map down to the table.
            o.Place.LocalPosition = new Vector3(0, -Thickness / 2, -d);
            o.Place.LocalScale = new Vector3(width, Thickness, 1);
            o.Add<SpriteView>(v =>
            {
                v.Sprite = Plain();
                v.Order = BoardLayers.Table;
                v.Color = Color.Hex("4A3324");
            });
        });

        return SceneObject.New<BoardButton>("Ground", board, ground => ground.Object.Add<BoxCollider>(box =>
        {
            // Half of the height of 0.1 lies above the centre, so the top is at 0, level with the
            // map.
            box.Centre = new Vector3(0, -0.05f, 0);
            box.Size = new Vector3(width, 0.1f, depth);
        }));

        // The texture is laid over covers, but just the part in drawn is shown.
        void Lay(string name, float height, Texture? texture, Box covers, Box drawn, int layer) => SceneObject.New(name, board, o =>
        {
            o.Place.LocalPosition = new Vector3(0, height, 0);
            o.Add<GroundView>(g =>
            {
                g.Texture = texture;
                g.Covers = covers;
                g.Drawn = drawn;
                g.Order = layer;
                if (layer == BoardLayers.Table)
                    g.Tile = TableTile;
            });
        });
    }

    private static Sprite Plain()
    {
        var pixels = new byte[4 * 4 * 4];
        Array.Fill(pixels, (byte)255);
        // The inner 2 by 2 pixels at 2 per unit make a sprite of exactly one unit, so the scale of
        // the front edge is its size. White pixels let the colour of the view come through
        // unchanged.
        return new Sprite("plain", Texture.FromPixels(4, 4, pixels), new Box(1, 1, 2, 2)) { PixelsPerUnit = 2 };
    }
}
