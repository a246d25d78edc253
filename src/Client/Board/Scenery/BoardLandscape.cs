/*
 * Builds the scenery for the current quality and builds it again whenever that quality changes.
 * Build just stores the data; the first EveryFrame finds nothing shown yet and does the work. For
 * each piece, Show then chooses between a mesh, a painted mesh and a ready picture. The landmarks
 * have to come first in the list of pieces, as their count alone tells them apart.
 */
using System.Globalization;

namespace Client;

/// <summary>
/// Trees, rocks and landmarks on the board: real meshes on graphics cards, pictures of them elsewhere. Landmarks have straight walls, which
/// betray a wrong view, so their pictures are painted anew when the camera moves. It follows a change of the quality at once.
/// </summary>
internal sealed class BoardLandscape : Component
{
    private const float Contour = 0.02f;

    private BoardScenery _scenery = null!;
    private int _landmarks;
    private Quality? _shownFor;
    private SceneObject? _shown;

    public static void Build(SceneObject board, BoardScenery scenery, int landmarks) => SceneObject.New("Landscape", board, o =>
    {
        var landscape = o.Add<BoardLandscape>();
        landscape._scenery = scenery;
        landscape._landmarks = landmarks;
    });

    protected override void EveryFrame()
    {
        // The field starts as null, which equals no quality, so the first frame gets past this
        // check.
        if (_shownFor == App.Quality)
            return;
        _shownFor = App.Quality;
        Objects.Destroy(_shown);
        _shown = SceneObject.New($"{App.Quality}", Object, parent =>
        {
            for (var i = 0; i < _scenery.Pieces.Count; i++)
                Show(parent, _scenery.Pieces[i], i < _landmarks);
        });
    }

    private static void Show(SceneObject parent, LandmarkRecord piece, bool isLandmark) => SceneObject.New(piece.Model, parent, o =>
    {
        o.Place.LocalPosition = new Vector3(piece.X, 0, piece.Z);
        o.Place.LocalScale = new Vector3(piece.Scale);
        // High quality shows every piece as a mesh, medium only the landmarks, anything else none.
        // So a tree at medium is a picture, while a palace among the landmarks is a mesh.
        var asMesh = App.Quality == Quality.High || isLandmark && App.Quality == Quality.Medium;
        if (!asMesh)
        {
            // The turn is part of the picture's name, so no angle is set for it. The invariant
            // culture writes the number alike on every machine; otherwise the name might not be
            // found.
            var name = string.Create(CultureInfo.InvariantCulture, $"{piece.Model}-{piece.Turn}");
            o.Add<SpriteView>(v =>
            {
                v.Sprite = Resources.Sprite("Scenery", name);
                v.Order = BoardLayers.Standing;
                v.FacesCamera = true;
            });
            return;
        }

        var mesh = SceneObject.New<MeshView>("Mesh", o, view =>
        {
            // The turn belongs to the mesh alone, and its parent stays unturned.
            view.Place.LocalAngles = new Vector3(0, piece.Turn, 0);
            view.Mesh = FindModel(piece.Model);
            view.Texture = Resources.Texture("Materials/knife-cuts");
            view.ContourWidth = Contour;
        });
        // Other pieces get this far only at high quality.
        if (!isLandmark)
            o.Add<StandsUpright>();
        // Reached only by landmarks at medium quality, which are painted from the mesh made above.
        if (App.Quality != Quality.High)
            o.Add<PaintedView>(v =>
            {
                v.Source = mesh;
                v.Order = BoardLayers.Standing;
            });
    });

    private static Mesh? FindModel(string name)
    {
        // Asking for the path of "{0}" yields a pattern into which the name of the model can be
        // put; the extension is cut off.
        var format = BoardScenery.GetModelPath("{0}")[..^".mesh".Length];
        var models = FigureModels.FindBoth(format, name, (path, _) => Resources.Mesh(path));
        return App.Quality == Quality.High ? models?.Near : models?.Far;
    }
}
