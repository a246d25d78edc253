namespace Core;

/// <summary>Stands in for the mouse on the board: the left stick moves it, and confirm clicks what lies under it.</summary>
public sealed class GamepadMapCursorController_core : Component
{
    /// <summary>Pixels a second at full deflection, in a window 1080 high.</summary>
    private const float CursorSpeed = 900;
    private const float Reach = 0.5f, FadeTime = 0.15f, Size = 96, NearScale = 1.5f;

    private static readonly Color RegularCursorColor = Color.Bytes(245, 234, 204), OnHoverCursorColor = Theme.Reachable;

    private readonly Collider[] _overlappedColliders = new Collider[8];
    private PerspectiveCameraController_core _camera = null!;
    private GamepadSelectableController_core _gamepadSelectableController = null!;
    private SceneObject _cursor = null!;
    private Image _cursorMainImage = null!, _cursorButtonImage = null!;
    private Vector2 _tagPosition;

    /// <summary>What a click would hit.</summary>
    public Clickable3D? Hovered { get; private set; }

    private bool IsWanted =>
        OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER && _gamepadSelectableController.IsFocusedOnMap();

    public static GamepadMapCursorController_core Build(SceneObject canvas, GamepadSelectableController_core focus,
        PerspectiveCameraController_core camera) => SceneObject.New<GamepadMapCursorController_core>("Map Cursor", canvas, view =>
    {
        view._gamepadSelectableController = focus;
        view._camera = camera;
        view._cursor = SceneObject.New("Cursor", view.Object, cursor =>
        {
            cursor.Rect!.SizeDelta = new Vector2(Size);
            // A bare ring would pass for one more space.
            Ui.Picture(cursor, "Glass", "disc-large", Theme.Ink.WithAlpha(0.4f));
            Ui.Picture(cursor, "Edge", "ring-large", Theme.Ink).Stretch(-3);
            Ui.Picture(cursor, "Inner Edge", "ring-large", Theme.Ink).Stretch(3);
            view._cursorMainImage = Ui.Picture(cursor, "Ring", "ring-large", RegularCursorColor);
            Ui.Picture(cursor, "Dot Edge", "disc", Theme.Ink).Stretch(Size / 2 - 8);
            Ui.Picture(cursor, "Dot", "disc", RegularCursorColor).Stretch(Size / 2 - 5);
            view._cursorButtonImage = Ui.Picture(cursor, "Button", "disc", Color.White.WithAlpha(0));
            view._cursorButtonImage.Place(new(1, 0), default, new(36)).Sprite =
                SpritesManager_core.GetSpriteForGamepadButtonIcon("ic_xbox_a");
            cursor.SetActive(false);
        });
    });

    public Vector2 GetCursorScreenPosition() => _tagPosition;

    public Vector3 GetCursorWorldPosition() => _camera.GetPointerPositionOnPlane(_tagPosition);

    public void ResetCursorPosition()
    {
        _tagPosition = new Vector2(Screen.Width / 2, Screen.Height / 2);
        UpdatePosition();
    }

    /// <summary>The cursor grows with the spaces as the camera comes down.</summary>
    public void UpdatePosition()
    {
        var (low, high) = (CameraControllerBase_core.MinCameraSizeOrHeight, CameraControllerBase_core.MaxCameraSizeOrHeight);
        _cursor.Place.Position = new Vector3(_tagPosition, 0);
        _cursor.Place.LocalScale = new Vector3(float.Lerp(NearScale, 1, (_camera.GetCameraZoom() - low) / (high - low)));
    }

    protected override void BecameActive()
    {
        OrvaneInputManager.Instance.OnButtonDown += OnClick;
        OrvaneInputManager.Instance.GamepadMapCursorController = this;
    }

    protected override void BecameInactive()
    {
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            OrvaneInputManager.Instance.OnButtonDown -= OnClick;
    }

    protected override void AfterUpdates()
    {
        _cursor.SetActive(IsWanted);
        if (!_cursor.ActiveSelf)
        {
            Hover(null);
            return;
        }

        // The cube leaves most of the stick's way to fine aim.
        var stick = OrvaneInputManager.Instance.LeftStick;
        if (stick != default)
            _tagPosition += Vector2.Normalize(stick) * MathF.Pow(Math.Min(stick.Length(), 1), 3) * CursorSpeed * Screen.Height
                / 1080 * Time.Delta;
        _tagPosition = Vector2.Clamp(_tagPosition, default, new Vector2(Screen.Width, Screen.Height));
        UpdatePosition();
        Hover(FindUnderCursor());
    }

    private void OnClick(ActionType buttonType)
    {
        if (buttonType == ActionType.Confirm && IsWanted && Objects.Exists(Hovered))
            Hovered.PerformClick();
    }

    private Clickable3D? FindUnderCursor()
    {
        var count = World.Overlap(GetCursorWorldPosition(), Reach, _overlappedColliders);
        for (var i = 0; i < count; i++)
        {
            if (_overlappedColliders[i].Object.GetInParents<Clickable3D>() is { Interactable: true } clickable)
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
        Tweens.KillAll(_cursorMainImage);
        Tweens.KillAll(_cursorButtonImage);
        Tweens.Tint(_cursorMainImage, found is null ? RegularCursorColor : OnHoverCursorColor, FadeTime);
        Tweens.Alpha(_cursorButtonImage, found is null ? 0 : 1, FadeTime);
    }
}
