namespace Core;

/// <summary>The one set of white corners. It glides from control to control, and shows while gamepad or keys lead the focus.</summary>
internal sealed class FocusFrame : Component
{
    private const float Outside = 14;

    private static FocusFrame? _instance;

    private FocusCorners? _target;
    private Image? _corners;
    private Box _from, _shown;
    private float _share;

    public static void Prepare() => SingleInstance.Get(ref _instance, Build);

    protected override void AfterUpdates()
    {
        var target = FindTarget();
        _corners!.Object.SetActive(target is not null);
        if (target != _target)
        {
            _from = _shown;
            _share = _target is null ? 1 : 0;
            _target = target;
        }

        if ((target?.Around ?? target?.Rect) is { } rect)
            GlideTo(rect);
    }

    private static FocusFrame Build()
    {
        var canvas = SceneObject.New<Canvas>("Focus", null, canvas =>
        {
            canvas.Order = CanvasOrder.Focus;
            canvas.Object.Add<FocusFrame>(frame => frame._corners = Ui.Picture(canvas.Object, "Corners", null).Pin().Hidden());
        });
        Objects.KeepAcrossScenes(canvas.Object);
        return canvas.Object.Get<FocusFrame>()!;
    }

    private static FocusCorners? FindTarget()
    {
        if (!OrvaneInputManager.IsInputManagerInstanceActive
            || OrvaneInputManager.Instance is not { ShouldShowSelection: true, CurrentSelectedComponent: { Selected: true } focus } hub
            || hub.IsFocusCovered(focus.Object))
            return null;
        return focus.Object.ActiveInHierarchy && focus.Object.Get<Control>()?.IsInteractable() != false
            ? focus.selectableComponentGraphics as FocusCorners
            : null;
    }

    private void GlideTo(Rectangle target)
    {
        _corners!.Sprite ??= Theme.Sprite("focus");
        _corners.Kind = ImageKind.Sliced;
        _share = Math.Min(1, _share + Time.Delta / Theme.QuickFade);
        var (wanted, way) = (target.WorldBox(), Ease.OutQuad.At(_share));
        var (corner, size) = (Vector2.Lerp(_from.Corner, wanted.Corner, way), Vector2.Lerp(_from.Size, wanted.Size, way));
        _shown = new Box(corner.X, corner.Y, size.X, size.Y);
        var scale = Math.Min(Screen.Width / Page.Size.X, Screen.Height / Page.Size.Y);
        var rect = _corners.Rect!;
        rect.LocalScale = new Vector3(scale);
        rect.SizeDelta = size / scale + new Vector2(2 * Outside);
        rect.Position = new Vector3(_shown.Centre, 0);
    }
}
