/*
 * Sets up a small world of models and a sprite before an orthographic camera, each with one helper
 * attached, and a second camera that follows the first. Build finishes the world and then posts
 * BuildCanvas, which looks up the token in the scene and so needs it to exist. The canvas shows
 * the global overlay texture as an inset, and a twin of the token scaled to match it.
 * DissolvesWithZoom ties one model's material to the zoom.
 */
namespace Workbench;

/// <summary>
/// Helpers for the world that the board does not use, before a flat camera. A second camera draws the inset at the right.
/// </summary>
public static class SpareWorldScene
{
    public const string Name = "spare-world";

    public static void Build()
    {
        var camera = SceneObject.New<OrthographicCameraController_core>("Camera", null, controller =>
        {
            // The pieces stand at z 0, so the camera looks at them from 20 away.
            controller.Place.Position = new Vector3(0, 0, -20);
            controller.boardSize = new Vector2(60);
        });
        var overlay = SceneObject.New<OverlayCamera_core>("Overlay", camera.Object, second =>
        {
            second.thisCamera = second.Object.Add<Camera>(view =>
            {
                view.Orthographic = true;
                view.Background = Theme.OptionGround;
            });
            // Uses the camera already on the controller's object, or adds one. Either way the
            // field is filled, which the posted call below relies on.
            second.cameraToFollow = camera.Object.Get<Camera>() ?? camera.Object.Add<Camera>();
        });

        Piece(null, "Tinted", -11).Object.Add<PerInstanceColorChanger>(tint => tint.PerInstanceColor = Theme.Rust);
        SceneObject.New<Clickable3DCollection>("Pair", null, pair =>
        {
            // One tint holds both renderers, and the events come from the collection, so pointing
            // at either piece is meant to colour the pair. Leaving sets white, not a remembered
            // colour.
            var tint = pair.Object.Add<ChangeMeshColor_core>();
            tint.Renderers = [Clickable(Piece(pair.Object, "Left", -7)), Clickable(Piece(pair.Object, "Right", -3))];
            pair.OnPointerEntered += _ => tint.SetMeshColor(Theme.Chosen);
            pair.OnPointerExited += _ => tint.SetMeshColor(Color.White);
        });
        Piece(null, "Turned", 2).Object.Add<CameraRotationController>();
        var leaning = Piece(null, "Leaning", 6);
        leaning.Place.Angles = new Vector3(60, 30, 0);
        leaning.Object.Add<RotateAccordingToCamera>().InjectCameraController(camera);
        Piece(null, "Dissolving", 10).Object.Add<DissolvesWithZoom>(follower => follower.cameraControllerBase = camera);
        SceneObject.New<SpriteView>("Token", null, token =>
        {
            token.Sprite = SpritesManager.Enlarged(SpritesManager.GetBeowulfSpecialAbilitySprite(3));
            token.Place.Position = new Vector3(-7, 6, 0);
            token.Place.LocalScale = new Vector3(3);
        });
        // Posted, not called, so that it runs after this method has returned and the whole world
        // stands.
        MainThread.Post(() => BuildCanvas(overlay.cameraToFollow!));
    }

    private static void BuildCanvas(Camera camera)
    {
        // The token is the one SpriteView made here. A second one would make this lookup
        // ambiguous.
        var token = Objects.First<SpriteView>()!;
        var canvas = Ui.GameCanvas("Spare World", 0, area =>
        {
            var overlay = MaterialValues.Global.Get<Texture>("_GlobalOverlayTex");
            // When no overlay texture is set, the inset is built with a null sprite.
            Ui.Picture(area, "Inset", overlay?.ToSprite()).Pin(right: 24, bottom: 24, width: 640, height: 360);
            Ui.Picture(area, "Twin", token.Sprite).Pin(left: 200, top: 100, width: 64, height: 64);
        });
        // Lays the canvas out at once, so that the twin has its real size when its scale is worked
        // out below.
        Layout.Now();
        var twin = SceneQuery.Find("Twin")!.Get<Image>()!;
        TransformHelper_core.AdjustScaleOfImageToMatchSpriteRenderer(twin, token, camera, canvas.Get<Canvas>()!);
    }

    private static MeshView Piece(SceneObject? parent, string name, float x) => SceneObject.New<MeshView>(name, parent, piece =>
    {
        piece.Mesh = Resources.Mesh("Prefabs/Models/Basic/KingArthur Model");
        // A local position, so the pieces of the pair line up with the others as long as their
        // parent stays at the origin.
        piece.Place.LocalPosition = new Vector3(x, -2, 0);
        piece.Place.LocalScale = new Vector3(1.8f);
    });

    private static MeshView Clickable(MeshView piece)
    {
        // Under the piece's scale of 1.8 the box is 3.6 wide, so the two at x -7 and -3 don't
        // overlap.
        piece.Object.Add<BoxCollider>(box => box.Size = new Vector3(2, 4, 1));
        piece.Object.Add<Clickable3D>();
        return piece;
    }

    private sealed class DissolvesWithZoom : ChangeMaterialBasedOnCamera_core
    {
        /// <summary>
        /// Needs a MeshView on the same object, so the component must be added to a finished piece.
        /// </summary>
        protected override void Created() => _material = Object.Get<MeshView>()!.Values;

        protected override void OnCameraDragged(CameraControllerBase_core camera) { }

        /// <summary>
        /// A zoom of 40 sets the amount to 1. The result isn't clamped here.
        /// </summary>
        protected override void OnCameraZoomChanged(CameraControllerBase_core camera) =>
            SetMaterialProperty("_DissolveAmount", camera.GetCameraZoom() / 40);
    }
}
