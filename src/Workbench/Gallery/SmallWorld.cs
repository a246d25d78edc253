/*
 * Build places one camera and a round table, and hangs the pieces, the text and the particles
 * under the table as children. For a hero, Hero loads a stand and a figure, Join makes one mesh of
 * them, and Piece puts that mesh into a MeshView. Hero and Piece return the view because Painted
 * then adds a PaintedView to the same object, with that view as its source.
 */
namespace Workbench;

/// <summary>
/// A turned table with carved heroes, in a corner of the gallery: light, contours, a dissolving piece, pictures and texts in the world.
/// </summary>
internal static class SmallWorld
{
    /// <summary>
    /// The profile runs outwards at height -0.5, up the rim at 5.5 and back inwards at 0, so pieces
    /// placed with y = 0 stand on the top.
    /// </summary>
    private static readonly Ring[] Plate =
    [
        new(0.01f, -0.5f, "3A2418"), new(5.3f, -0.5f, "3A2418"), new(5.5f, -0.4f, "6B4226"), new(5.5f, -0.1f, "8A5B36"),
        new(5.36f, 0, "F6E8CA"), new(5.16f, 0, "B4542A"), new(5.08f, 0, "F6E8CA"), new(4.95f, 0, "7A9E48"),
        new(3.4f, 0, "6C8F3F"), new(3.3f, 0, "DCCBA2"), new(0.01f, 0, "DCCBA2"),
    ];

    public static void Build()
    {
        SceneObject.New("Camera", null, o =>
        {
            // The line of sight meets height 0 near z = -10 (17.3 / tan 34.2° is about 25.5 ahead)
            // and is not turned sideways, so the table at the origin lies off centre.
            o.Place.LocalPosition = new Vector3(-9.9f, 17.3f, -35.5f);
            o.Place.LocalAngles = new Vector3(34.2f, 0, 0);
            o.Add<Camera>(c =>
            {
                c.FieldOfView = 30;
                c.Background = Color.Hex("14222C");
            });
        });
        SceneObject.New("Table", null, table =>
        {
            Piece(table, "Plate", Vector3.Zero, 1, TurnedWood.Turn("plate", new Dictionary<string, string>(), Plate));
            Painted(Hero(table, "Sinbad", new Vector3(-2.6f, 0, -1.3f), 25, "F67A37"));
            Painted(Hero(table, "KingArthur", new Vector3(0, 0, -2), 0, "C82C33"));
            Painted(Hero(table, "Medusa", new Vector3(2.6f, 0, -1.3f), -25, "71A92D"));
            var fallen = Hero(table, "Dracula", new Vector3(2.15f, 0, 1.3f), 0, "87558C");
            fallen.Dissolve = 0.4f;
            Painted(fallen);
            var tree = Resources.Mesh("Models/Scenery/conifer")!;
            for (var i = 0; i < 7; i++)
            {
                // Angles run from 0.35 to 2.81 radians (0.35 + 6 * 0.41), where the sine is
                // positive, so the trees keep to the half away from the camera.
                var (sine, cosine) = MathF.SinCos(0.35f + i * 0.41f);
                Painted(Piece(table, "Tree " + i, new Vector3(cosine * 4.2f, 0, sine * 3.6f), 0.8f + i % 3 * 0.12f, tree));
            }

            SceneObject.New("Name", table, o =>
            {
                o.Place.LocalPosition = new Vector3(0, 0.5f, -4.75f);
                o.Add<WorldText>(t =>
                {
                    t.Text = "King Arthur";
                    t.Font = Resources.Font("Title");
                    t.Size = 0.55f;
                    t.Color = Theme.Cream;
                    t.FacesCamera = true;
                });
            });
            SceneObject.New("Chips", table, o =>
            {
                o.Place.LocalPosition = new Vector3(2.6f, 0.4f, -1.3f);
                o.Add<Particles>(p =>
                {
                    p.Rate = 12;
                    p.Loop = true;
                    p.Speed = 1.6f;
                    p.Size = 0.14f;
                    p.Colors = new Gradient(Color.Hex("F5CB7C"), Color.Hex("F5CB7C00"));
                });
            });
        });
    }

    // Shown as a picture of its mesh: smooth edges at hardly any cost.
    private static void Painted(MeshView view) => view.Object.Add<PaintedView>(p => p.Source = view);

    /// <summary>
    /// Only the figure is scaled and turned, by degrees made into radians here; the stand stays as
    /// it is. A name without a model fails in Join.
    /// </summary>
    private static MeshView Hero(SceneObject table, string name, Vector3 place, float turn, string ring)
    {
        var stand = FigureModels.GetBase(Color.Hex(ring), notched: false);
        var figure = Resources.Mesh($"Prefabs/Models/Basic/{name} Model")!;
        return Piece(table, name, place, 1,
            Join(stand, figure, Matrix4x4.CreateScale(1.15f) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180)));
    }

    /// <summary>
    /// The second mesh's indices move past the first one's vertices: after 100 vertices, index 0
    /// becomes 100. Normals are normalised again because the scale lengthens them; this way of
    /// turning them holds only for a scale equal on all axes.
    /// </summary>
    private static Mesh Join(Mesh first, Mesh second, Matrix4x4 place) => new(
        [.. first.Vertices,
            .. second.Vertices.Select(v => v with { Position = Vector3.Transform(v.Position, place),
                Normal = Vector3.Normalize(Vector3.TransformNormal(v.Normal, place)) })],
        [.. first.Indices, .. second.Indices.Select(i => i + first.Vertices.Length)]);

    private static MeshView Piece(SceneObject table, string name, Vector3 place, float scale, Mesh? mesh) =>
        SceneObject.New<MeshView>(name, table, m =>
    {
        m.Place.LocalPosition = place;
        m.Place.LocalScale = new Vector3(scale);
        m.Mesh = mesh;
        m.ContourWidth = 0.02f;
        m.Texture = Resources.Texture("Materials/knife-cuts");
    });
}
