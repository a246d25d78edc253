/*
 * Keeps an arrow over one space of the board, or over the top of a figure that stands on it. Setup
 * hands over the board and the camera, SetPlace names the space, and AfterUpdates turns the point
 * in the world into a position in the window. While the space or the camera is missing, the update
 * switches the whole object off.
 */
namespace Client;

/// <summary>The arrow over a space, or over the head of whoever stands there.</summary>
public sealed class TutorialPlacePointer : ATutorialVisualElement_core
{
    private readonly BoardUIElement _boardUIElement = new() { scaleContent = false };
    private BoardController? _boardController;
    private CameraControllerBase_core? _cameraController;
    private int _placeIndex = -1;

    public SpaceController? Space => _boardController?.GetSpaceControllerWithId(_placeIndex);

    /// <summary>In pixels of the window.</summary>
    public Box ArrowBox => ScreenBoxes.Beside(new Box(Place.Position.X, Place.Position.Y, 0, 0), Pivot.Up, Place.WorldScale.Y);

    public static TutorialPlacePointer Build(SceneObject parent) => SceneObject.New<TutorialPlacePointer>("Place Pointer", parent,
        pointer => TutorialArrow.Build(pointer.Pin(width: 0, height: 0).Hidden().Object));

    public void Setup(BoardController board, CameraControllerBase_core? camera)
    {
        _boardController = board;
        _cameraController = camera;
    }

    /// <summary>-1 hides it.</summary>
    public void SetPlace(int spaceIndex)
    {
        // Moves or hides the arrow at once; switching the object back on after a hidden spell is
        // left to Enable.
        _placeIndex = spaceIndex;
        AfterUpdates();
    }

    public override void Enable(bool animated)
    {
        // Goes before the update, which may switch the object off again when no space is set yet.
        Object.SetActive(true);
        AfterUpdates();
    }

    public override void Disable(bool animated) => Object.SetActive(false);

    protected override void AfterUpdates()
    {
        if (Space is not { } space || !Objects.Exists(_cameraController))
        {
            Disable(false);
            return;
        }

        var point = _boardController!.GetFighterControllerOnSpace(space) is { } figure ? ScreenBoxes.TopOf(figure) : space.Place.Position;
        _boardUIElement.UpdatePosition(point, _cameraController.MainCamera, Place, Place);
    }
}
