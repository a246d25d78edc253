using Orvane.Logic;
using Orvane.Logic.Enums;

namespace Client.Board;

/// <summary>
/// What lies and stands on the table during a game apart from the pieces: the printed map on its panel, and its scenery. Graphics cards get
/// meshes; other machines get pictures of them, except for landmarks, whose straight walls are painted anew as the camera moves.
/// </summary>
public static class BoardLand
{
    public const float ContourWidth = 0.018f;

    /// <summary>What the picture of the table covers.</summary>
    private const float TableWidth = 70;

    public static SceneObject Build(SceneObject? parent, ContentFolder content, MapType map) => SceneObject.New("Land", parent, land =>
    {
        Lay(land, "Table", "Prefabs/Boards/Table", TableWidth, height: -0.82f);
        SceneObject.New("Panel", land, o => AddMesh(o, "Models/Board Panel"));
        Lay(land, "Ground", Path.ChangeExtension(BoardFile.GetGroundPath(map), null), BoardFile.Width, height: 0);

        var landmarks = new BoardLoader(content).Load(map).File.Land.Landmarks.Count;
        var pieces = content.ReadJson<BoardScenery>(BoardScenery.GetPath(map)).Pieces;
        for (var i = 0; i < pieces.Count; i++)
        {
            if (App.Quality != Quality.High && i >= landmarks)
            {
                ShowPicture(land, pieces[i]);
                continue;
            }

            var mesh = Stand(land, pieces[i]);
            if (App.Quality != Quality.High)
                mesh.Object.Add<PaintedView>(picture => picture.Source = mesh);
        }
    });

    /// <summary>A picture that lies flat, as wide as told.</summary>
    private static void Lay(SceneObject land, string name, string picture, float width, float height) => SceneObject.New(name, land, o =>
    {
        o.Place.LocalPosition = new Vector3(0, height, 0);
        o.Place.LocalAngles = new Vector3(90, 0, 0);
        var sprite = Resources.Texture(picture)?.ToSprite();
        if (sprite is not null)
            o.Place.LocalScale = new Vector3(width * sprite.PixelsPerUnit / sprite.Size.X);
        o.Add<SpriteView>(view => (view.Sprite, view.Order) = (sprite, -10));
    });

    private static MeshView Stand(SceneObject land, LandmarkRecord piece)
    {
        MeshView mesh = null!;
        SceneObject.New(piece.Model, land, o =>
        {
            Place(o, piece);
            o.Place.LocalAngles = new Vector3(0, piece.Turn, 0);
            mesh = AddMesh(o, Path.ChangeExtension(BoardScenery.GetModelPath(piece.Model), null));
            mesh.ContourWidth = ContourWidth;
        });
        return mesh;
    }

    private static MeshView AddMesh(SceneObject o, string path) =>
        o.Add<MeshView>(view => (view.Mesh, view.Texture) = (Resources.Mesh(path), Resources.Texture("Materials/knife-cuts")));

    private static void ShowPicture(SceneObject land, LandmarkRecord piece) => SceneObject.New(piece.Model, land, o =>
    {
        Place(o, piece);
        o.Add<SpriteView>(view => (view.Sprite, view.FacesCamera) = (Resources.Sprite("Scenery", FormattableString.Invariant($"{piece.Model}-{piece.Turn}")), true));
    });

    private static void Place(SceneObject o, LandmarkRecord piece)
    {
        o.Place.LocalPosition = new Vector3(piece.X, 0, piece.Z);
        o.Place.LocalScale = new Vector3(piece.Scale);
    }
}
