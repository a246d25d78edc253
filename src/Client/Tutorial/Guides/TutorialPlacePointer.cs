namespace Client;

/// <summary>The arrow over a space, or over the head of whoever stands there.</summary>
public sealed class TutorialPlacePointer : ATutorialVisualElement_core
{
    private readonly BoardUIElement boardUIElement = new() { scaleContent = false };
    private BoardController? boardController;
    private CameraControllerBase_core? cameraController;
    private int placeIndex = -1;

    public SpaceController? Space => boardController?.GetSpaceControllerWithId(placeIndex);

    /// <summary>In pixels of the window.</summary>
    public Box ArrowBox => ScreenBoxes.Beside(new Box(Place.Position.X, Place.Position.Y, 0, 0), Pivot.Up, Place.WorldScale.Y);

    public static TutorialPlacePointer Build(SceneObject parent) => SceneObject.New<TutorialPlacePointer>("Place Pointer", parent,
        pointer => TutorialArrow.Build(pointer.Pin(width: 0, height: 0).Hidden().Object));

    public void Setup(BoardController board, CameraControllerBase_core? camera)
    {
        boardController = board;
        cameraController = camera;
    }

    /// <summary>-1 hides it.</summary>
    public void SetPlace(int spaceIndex)
    {
        placeIndex = spaceIndex;
        AfterUpdates();
    }

    public override void Enable(bool animated)
    {
        Object.SetActive(true);
        AfterUpdates();
    }

    public override void Disable(bool animated) => Object.SetActive(false);

    protected override void AfterUpdates()
    {
        if (Space is not { } space || !Objects.Exists(cameraController))
        {
            Disable(false);
            return;
        }

        var point = boardController!.GetFighterControllerOnSpace(space) is { } figure ? ScreenBoxes.TopOf(figure) : space.Place.Position;
        boardUIElement.UpdatePosition(point, cameraController.MainCamera, Place, Place);
    }
}
