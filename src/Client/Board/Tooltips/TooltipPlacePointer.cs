/*
 * Follows one space of the board on the canvas and shows its tooltip. Build makes the pointer
 * switched off, together with its bubble and trigger; Setup then ties it to a board and a camera.
 * SetPlace stores the space, moves the pointer there and opens or closes the tooltip, and each
 * camera change moves it again. Only Enable switches the object on, while Reposition switches it
 * off when there is no camera or space.
 */
namespace Client;

/// <summary>Lies over the space under the hand, as large as a piece there looks, and opens the tooltip of that space.</summary>
public sealed class TooltipPlacePointer : Component, IPlacePointer
{
    /// <summary>
    /// What pieces cover at the distance at which the pointer has its own size, in units of the canvas: above and below the middle of their
    /// space.
    /// </summary>
    private const float Width = 210, HeroHeight = 290, TokenHeight = 140, Foot = 60;

    private readonly BoardUIElement _boardUIElement = new();
    private BoardFieldTooltipTrigger _tooltipTrigger = null!;
    private BoardController _boardController = null!;
    private CameraControllerBase_core? _cameraController;

    public int PlaceIndex { get; private set; } = -1;
    public bool IsTooltipEnabled { get; private set; }
    internal BoardFieldTooltip Tooltip { get; private set; } = null!;

    internal static TooltipPlacePointer Build(SceneObject canvas)
    {
        var pointer = SceneObject.New("Place Pointer", canvas).Add<TooltipPlacePointer>();
        pointer.Tooltip = BoardFieldTooltip.Build(canvas, pointer.Rect!);
        pointer._tooltipTrigger = pointer.Object.Add<BoardFieldTooltipTrigger>(t => t.Build(pointer.Tooltip));
        pointer.Object.SetActive(false);
        return pointer;
    }

    public void Setup(BoardController board, CameraControllerBase_core? camera)
    {
        // The handler must leave the old camera before the field is overwritten, or that camera
        // would go on moving this pointer.
        Forget();
        (_boardController, _cameraController) = (board, camera);
        if (camera is not null)
            camera.OnCameraDimensionChanged += OnCameraDimensionChanged;
        board.PlacePointer = this;
    }

    public void Enable(bool animated) => Object.SetActive(true);

    public void Disable(bool animated) => Object.SetActive(false);

    public void SetPlace(int spaceId)
    {
        // Both ids are set first, because Reposition reads the one and ShowTooltip the other. A
        // negative id closes the tooltip.
        _tooltipTrigger.fieldId = PlaceIndex = spaceId;
        Reposition();
        if (spaceId < 0)
            DisableTooltip();
        else
            EnableTooltip();
    }

    public void EnableTooltip()
    {
        IsTooltipEnabled = true;
        _tooltipTrigger.ShowTooltip();
    }

    public void DisableTooltip()
    {
        IsTooltipEnabled = false;
        _tooltipTrigger.HideTooltip();
    }

    protected override void Destroyed() => Forget();

    private void Forget()
    {
        if (_cameraController is not null)
            _cameraController.OnCameraDimensionChanged -= OnCameraDimensionChanged;
    }

    private void OnCameraDimensionChanged(CameraControllerBase_core camera, Vector3 position, float zoom) => Reposition();

    private void Reposition()
    {
        if (!Objects.Exists(_cameraController) || _boardController.GetSpaceControllerWithId(PlaceIndex) is not { } space)
        {
            Object.SetActive(false);
            return;
        }

        // An empty space counts as a token. A hero gives 60 + 290 = 350 with a pivot at 60 / 350,
        // about 0.17; a token gives 200 and 0.3. The pivot thus stays 60 units above the lower
        // edge, at the middle of the space.
        var height = Foot + (_boardController.GetFighterControllerOnSpace(space) is HeroController ? HeroHeight : TokenHeight);
        Rect!.SizeDelta = new Vector2(Width, height);
        Rect.Pivot = new Vector2(0.5f, Foot / height);
        _boardUIElement.UpdatePosition(space.Place.Position, _cameraController.MainCamera, Place, Place);
    }
}
