/*
 * Sets up a camera and a table with figures, trees, a name and particles, as a sample of what the
 * world can draw. Build puts all of it under the table; Figure and Paint make the meshes from the
 * outlines in TurnedPieces, Piece places a mesh, and Painted adds a view that takes the piece as
 * its source.
 */
using Client.Board;

namespace Client.Gallery;

/// <summary>A turned table with carved pieces, in the middle of the gallery: light, contours, a dissolving piece, pictures and texts in the world.</summary>
internal static class SmallWorld
{
    public static void Build()
    {
        SceneObject.New("Camera", null, o =>
        {
            // The camera is moved sideways but not turned towards the table, which therefore
            // stands off the middle of the view.
            o.Place.LocalPosition = new Vector3(-9.9f, 17.3f, -35.5f);
            o.Place.LocalAngles = new Vector3(34.2f, 0, 0);
            o.Add<Camera>(c => (c.FieldOfView, c.Background) = (30, Color.Hex("14222C")));
        });
        SceneObject.New("Table", null, table =>
        {
            table.Place.LocalPosition = new Vector3(0, 0, 0);
            Piece(table, "Plate", Vector3.Zero, 1, TurnedWood.Turn("table", Paint(), false, TurnedPieces.Table));
            // The heroes are shown as pictures of their meshes: smooth edges at hardly any cost.
            Painted(Piece(table, "Wizard", new Vector3(-2.6f, 0, -1.4f), 1, Figure("F67A37", "3E8F8E", TurnedPieces.PointedHat)));
            Painted(Piece(table, "King", new Vector3(0, 0, -2), 1.1f, Figure("C82C33", "9A3B38", TurnedPieces.Crown)));
            Painted(Piece(table, "Sailor", new Vector3(2.6f, 0, -1.4f), 1, Figure("71A92D", "E8E0D0", TurnedPieces.Turban)));
            // Not passed through Painted: the dissolve is set on the mesh view itself.
            Piece(table, "Ghost", new Vector3(1.5f, 0, 1.2f), 1, Figure("87558C", "4A6FA8", TurnedPieces.PointedHat)).Dissolve = 0.45f;
            // One mesh serves all the trees; only place and scale differ.
            var tree = TurnedWood.Turn("tree", Paint(), false, TurnedPieces.Tree);
            for (var i = 0; i < 7; i++)
            {
                // The angles run from 0.35 to 2.81, less than half a turn, so each sine is
                // positive and the trees stand in an arc behind the figures, away from the camera.
                var (sine, cosine) = MathF.SinCos(0.35f + i * 0.41f);
                // The scale goes round in threes: 0.75, 0.87, 0.99.
                Piece(table, "Tree " + i, new Vector3(cosine * 4.2f, 0, sine * 3.6f), 0.75f + i % 3 * 0.12f, tree);
            }

            SceneObject.New("Name", table, o =>
            {
                o.Place.LocalPosition = new Vector3(0, 0.5f, -4.75f);
                o.Add<WorldText>(t => (t.Text, t.Font, t.Size, t.Color, t.FacesCamera) = ("King Arthur", Resources.Font("Title"), 0.55f, Theme.Cream, true));
            });
            SceneObject.New("Chips", table, o =>
            {
                // The same spot as the sailor's, a little above the table.
                o.Place.LocalPosition = new Vector3(2.6f, 0.4f, -1.4f);
                o.Add<Particles>(p => (p.Rate, p.Loop, p.Speed, p.Size, p.Colours) = (12, true, 1.6f, 0.14f, new Gradient(Color.Hex("F5CB7C"), Color.Hex("F5CB7C00"))));
            });
        });
    }

    /// <summary>
    /// Gives colours to the names in capitals that the outlines use. The hat takes the robe's
    /// colour. Tree and Table contain no such names, so the defaults do not show there.
    /// </summary>
    private static Dictionary<string, string> Paint(string ring = "7F7A6D", string robe = "7F7A6D") =>
        new() { ["RING"] = ring, ["ROBE"] = robe, ["HAT"] = robe, ["BELT"] = "F6E8CA" };

    /// <summary>
    /// The outlines carry their own heights, so they stack from base to hat without being moved.
    /// </summary>
    private static Mesh Figure(string ring, string robe, Ring[] hat) =>
        TurnedWood.Turn("figure", Paint(ring, robe), true, TurnedPieces.Base, TurnedPieces.Robe, TurnedPieces.Head, hat);

    private static void Painted(MeshView view) => view.Object.Add<PaintedView>(p => p.Source = view);

    private static MeshView Piece(SceneObject table, string name, Vector3 place, float scale, Mesh mesh)
    {
        // Filled inside the callback, which has to run before New returns, because callers use the
        // view at once.
        MeshView view = null!;
        SceneObject.New(name, table, o =>
        {
            (o.Place.LocalPosition, o.Place.LocalScale) = (place, new Vector3(scale));
            view = o.Add<MeshView>(m => (m.Mesh, m.ContourWidth, m.Texture) = (mesh, 0.03f, Resources.Texture("Materials/knife-cuts")));
        });
        return view;
    }
}
