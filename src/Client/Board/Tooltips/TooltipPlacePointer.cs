namespace Client;

/// <summary>Lies over the space under the hand, as large as a piece there looks, and opens the tooltip of that space.</summary>
public sealed class TooltipPlacePointer : Component, IPlacePointer
{
    /// <summary>
    /// What pieces cover at the distance at which the pointer has its own size, in units of the canvas: above and below the middle of their
    /// space.
    /// </summary>
    private const float Width = 210, HeroHeight = 290, TokenHeight = 140, Foot = 60;

    private readonly BoardUIElement boardUIElement = new();
    private BoardFieldTooltipTrigger tooltipTrigger = null!;
    private BoardController boardController = null!;
    private CameraControllerBase_core? cameraController;

    public int PlaceIndex { get; private set; } = -1;
    public bool IsTooltipEnabled { get; private set; }
    internal BoardFieldTooltip Tooltip { get; private set; } = null!;

    internal static TooltipPlacePointer Build(SceneObject canvas)
    {
        var pointer = SceneObject.New("Place Pointer", canvas).Add<TooltipPlacePointer>();
        pointer.Tooltip = BoardFieldTooltip.Build(canvas, pointer.Rect!);
        pointer.tooltipTrigger = pointer.Object.Add<BoardFieldTooltipTrigger>(t => t.Build(pointer.Tooltip));
        pointer.Object.SetActive(false);
        return pointer;
    }

    public void Setup(BoardController board, CameraControllerBase_core? camera)
    {
        Forget();
        (boardController, cameraController) = (board, camera);
        if (camera is not null)
            camera.OnCameraDimensionChanged += onCameraDimensionChanged;
        board.PlacePointer = this;
    }

    public void Enable(bool animated) => Object.SetActive(true);

    public void Disable(bool animated) => Object.SetActive(false);

    public void SetPlace(int spaceId)
    {
        tooltipTrigger.fieldId = PlaceIndex = spaceId;
        Reposition();
        if (spaceId < 0)
            DisableTooltip();
        else
            EnableTooltip();
    }

    public void EnableTooltip()
    {
        IsTooltipEnabled = true;
        tooltipTrigger.ShowTooltip();
    }

    public void DisableTooltip()
    {
        IsTooltipEnabled = false;
        tooltipTrigger.HideTooltip();
    }

    protected override void Destroyed() => Forget();

    private void Forget()
    {
        if (cameraController is not null)
            cameraController.OnCameraDimensionChanged -= onCameraDimensionChanged;
    }

    private void onCameraDimensionChanged(CameraControllerBase_core camera, Vector3 position, float zoom) => Reposition();

    private void Reposition()
    {
        if (!Objects.Exists(cameraController) || boardController.GetSpaceControllerWithId(PlaceIndex) is not { } space)
        {
            Object.SetActive(false);
            return;
        }

        var height = Foot + (boardController.GetFighterControllerOnSpace(space) is HeroController ? HeroHeight : TokenHeight);
        Rect!.SizeDelta = new Vector2(Width, height);
        Rect.Pivot = new Vector2(0.5f, Foot / height);
        boardUIElement.UpdatePosition(space.Place.Position, cameraController.MainCamera, Place, Place);
    }
}
