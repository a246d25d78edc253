/*
 * Steers a BubbleTooltipView that sits on the same object. Build makes the bubble, lets it catch
 * the pointer and hands this component its fighter and camera. Activate fills, shows and places
 * the bubble, and AfterUpdates places it anew while figure or camera move.
 */
namespace Client;

/// <summary>A speech bubble that follows a figure, on its side towards the middle of the screen.</summary>
public sealed class FighterTooltipView : Component, IPointerDown
{
    private static readonly Vector3 HeroWorldSpaceOffset = new(1.3f, 3.1f, 0), SidekickWorldSpaceOffset = new(1, 2, 0);

    private BubbleTooltipView _bubble = null!;
    private Camera _camera = null!;

    public event Action<FighterTooltipView>? OnTooltipClicked;

    public FighterController FighterController { get; private set; } = null!;

    public static FighterTooltipView Build(SceneObject parent, FighterController fighter, Camera camera)
    {
        var bubble = BubbleTooltipView.Build(parent, $"Fighter Tooltip - {fighter.FighterCharacterType}: {fighter.FighterType}");
        bubble.CatchPointer();
        return bubble.Object.Add<FighterTooltipView>(view =>
        {
            view._bubble = bubble;
            view._camera = camera;
            view.FighterController = fighter;
        });
    }

    /// <param name="text">None keeps the last one.</param>
    public void Activate(string? text = null)
    {
        if (text is not null)
            _bubble.Setup(text);
        _bubble.Show(true, Theme.QuickFade);
        // PlaceBeside reads the size of the bubble, which depends on its text, so the layout comes
        // before the placing.
        Layout.Now(Rect);
        Follow();
    }

    public void OnPointerDown(PointerArgs e) => OnTooltipClicked?.Invoke(this);

    protected override void AfterUpdates() => Follow();

    private void Follow()
    {
        if (!FighterController.Object.ActiveInHierarchy)
        {
            // Without animation the object is deactivated at once.
            _bubble.Hide(false);
            return;
        }

        var foot = FighterController.Place.Position;
        var isOnTheRight = _camera.ToScreen(foot).X > _camera.PixelWidth / 2;
        var offset = FighterController.FighterType == FighterType.Sidekick ? SidekickWorldSpaceOffset : HeroWorldSpaceOffset;
        // On the right half the offset is mirrored: a hero's (1.3, 3.1, 0) becomes (-1.3, 3.1, 0),
        // and the bubble then stands to the left of that point.
        var point = _camera.ToScreen(foot + (isOnTheRight ? offset with { X = -offset.X } : offset));
        // A box without a size makes the tail point at the spot itself.
        _bubble.PlaceBeside(new Box(point.X, point.Y, 0, 0), isOnTheRight ? Pivot.Left : Pivot.Right);
    }
}
