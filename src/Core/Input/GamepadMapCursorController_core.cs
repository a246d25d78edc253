namespace Core;

/// <summary>Stands in for the mouse on the board: the left stick moves it, and confirm clicks what lies under it.</summary>
public sealed class GamepadMapCursorController_core : Component
{
    /// <summary>Pixels a second at full deflection, in a window 1080 high.</summary>
    private const float cursorSpeed = 900;
    private const float Reach = 0.5f, fadeTime = 0.15f, Size = 96, NearScale = 1.5f;

    private static readonly Color regularCursorColor = Color.Bytes(245, 234, 204), onHoverCursorColor = Theme.Reachable;

    private readonly Collider[] overlapedColliders = new Collider[8];
    private PerspectiveCameraController_core _camera = null!;
    private GamepadSelectableController_core gamepadSelectableController = null!;
    private SceneObject cursor = null!;
    private Image cursorMainImage = null!, cursorButtonImage = null!;
    private Vector2 tagPosition;

    /// <summary>What a click would hit.</summary>
    public Clickable3D? Hovered { get; private set; }

    private bool IsWanted =>
        OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER && gamepadSelectableController.IsFocusedOnMap();

    public static GamepadMapCursorController_core Build(SceneObject canvas, GamepadSelectableController_core focus,
        PerspectiveCameraController_core camera) => SceneObject.New<GamepadMapCursorController_core>("Map Cursor", canvas, view =>
    {
        view.gamepadSelectableController = focus;
        view._camera = camera;
        view.cursor = SceneObject.New("Cursor", view.Object, cursor =>
        {
            cursor.Rect!.SizeDelta = new Vector2(Size);
            // A bare ring would pass for one more space.
            Ui.Picture(cursor, "Glass", "disc-large", Theme.Ink.WithAlpha(0.4f));
            Ui.Picture(cursor, "Edge", "ring-large", Theme.Ink).Stretch(-3);
            Ui.Picture(cursor, "Inner Edge", "ring-large", Theme.Ink).Stretch(3);
            view.cursorMainImage = Ui.Picture(cursor, "Ring", "ring-large", regularCursorColor);
            Ui.Picture(cursor, "Dot Edge", "disc", Theme.Ink).Stretch(Size / 2 - 8);
            Ui.Picture(cursor, "Dot", "disc", regularCursorColor).Stretch(Size / 2 - 5);
            view.cursorButtonImage = Ui.Picture(cursor, "Button", "disc", Color.White.WithAlpha(0));
            view.cursorButtonImage.Place(new(1, 0), default, new(36)).Sprite =
                SpritesManager_core.GetSpriteForGamepadButtonIcon("ic_xbox_a");
            cursor.SetActive(false);
        });
    });

    public Vector2 GetCursorScreenPosition() => tagPosition;

    public Vector3 GetCursorWorldPosition() => _camera.GetPointerPositionOnPlane(tagPosition);

    public void ResetCursorPosition()
    {
        tagPosition = new Vector2(Screen.Width / 2, Screen.Height / 2);
        UpdatePosition();
    }

    /// <summary>The cursor grows with the spaces as the camera comes down.</summary>
    public void UpdatePosition()
    {
        var (low, high) = (CameraControllerBase_core.MinCameraSizeOrHeight, CameraControllerBase_core.MaxCameraSizeOrHeight);
        cursor.Place.Position = new Vector3(tagPosition, 0);
        cursor.Place.LocalScale = new Vector3(float.Lerp(NearScale, 1, (_camera.GetCameraZoom() - low) / (high - low)));
    }

    protected override void BecameActive()
    {
        OrvaneInputManager.Instance.OnButtonDown += onClick;
        OrvaneInputManager.Instance.GamepadMapCursorController = this;
    }

    protected override void BecameInactive()
    {
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            OrvaneInputManager.Instance.OnButtonDown -= onClick;
    }

    protected override void AfterUpdates()
    {
        cursor.SetActive(IsWanted);
        if (!cursor.ActiveSelf)
        {
            Hover(null);
            return;
        }

        // The cube leaves most of the stick's way to fine aim.
        var stick = OrvaneInputManager.Instance.LeftStick;
        if (stick != default)
            tagPosition += Vector2.Normalize(stick) * MathF.Pow(Math.Min(stick.Length(), 1), 3) * cursorSpeed * Screen.Height
                / 1080 * Time.Delta;
        tagPosition = Vector2.Clamp(tagPosition, default, new Vector2(Screen.Width, Screen.Height));
        UpdatePosition();
        Hover(FindUnderCursor());
    }

    private void onClick(ActionType buttonType)
    {
        if (buttonType == ActionType.Confirm && IsWanted && Objects.Exists(Hovered))
            Hovered.PerformClick();
    }

    private Clickable3D? FindUnderCursor()
    {
        var count = World.Overlap(GetCursorWorldPosition(), Reach, overlapedColliders);
        for (var i = 0; i < count; i++)
        {
            if (overlapedColliders[i].Object.GetInParents<Clickable3D>() is { Interactable: true } clickable)
                return clickable;
        }

        return null;
    }

    private void Hover(Clickable3D? found)
    {
        if (found == Hovered)
            return;
        if (Objects.Exists(Hovered))
            Hovered.OnGamepadCursorExit();
        found?.OnGamepadCursorEnter();
        Hovered = found;
        Tweens.KillAll(cursorMainImage);
        Tweens.KillAll(cursorButtonImage);
        Tweens.Tint(cursorMainImage, found is null ? regularCursorColor : onHoverCursorColor, fadeTime);
        Tweens.Alpha(cursorButtonImage, found is null ? 0 : 1, fadeTime);
    }
}
