/*
 * Shows one shared tooltip at the screen position of a thing in the world and moves it along. A
 * trigger turns collider events into the pointer handling of its base class, which leads to Show
 * with the text. Show remembers the place to follow, UpdatePosition reads it again, and Dismiss
 * forgets it.
 */
namespace Spare;

/// <summary>The one text tooltip for things in the world. It sticks to their place on the screen.</summary>
public sealed class TextTooltipCollider2D_core : TextTooltipBase
{
    private static TextTooltipCollider2D_core? _instance;

    private Place? _followTransform;

    /// <summary>
    /// Builds the tooltip when there is none, whereas Existing only looks for one.
    /// </summary>
    public static TextTooltipCollider2D_core Instance =>
        SingleInstance.Get(ref _instance, () => BuildPlate<TextTooltipCollider2D_core>());

    public static TextTooltipCollider2D_core? Existing => SingleInstance.Find(_instance);

    /// <summary>
    /// A negative delay is the default and is handed on as it is.
    /// </summary>
    public void Show(string text, Place follow, Vector2 transformPivot, float delay = -1)
    {
        SetText(text);
        Show(follow, transformPivot, delay);
    }

    /// <summary>Shows the text that it has.</summary>
    public void Show(Place follow, Vector2 transformPivot, float delay = -1)
    {
        _followTransform = follow;
        Show(OnScreen(follow), transformPivot, null, delay);
    }

    public override void Dismiss()
    {
        _followTransform = null;
        base.Dismiss();
    }

    protected override void Destroyed() => SingleInstance.Release(ref _instance, this);

    protected override void UpdatePosition()
    {
        // The followed thing may be destroyed while the tooltip is open; the tooltip then stays
        // where it was last.
        if (!Objects.Exists(_followTransform))
            return;
        Place.Position = new Vector3(OnScreen(_followTransform), 0);
        // Must follow the new position, which may reach over the edge.
        KeepInBounds();
    }

    /// <summary>
    /// The position of a Rectangle is used directly, as is any position when there is no main
    /// camera; others are converted by the camera.
    /// </summary>
    private static Vector2 OnScreen(Place place) =>
        (place is Rectangle || Objects.MainCamera is not { } camera ? place.Position : camera.ToScreen(place.Position)).AsVector2();
}

/// <summary>Explains a thing in the world while the pointer is over its collider.</summary>
public sealed class TextTooltipTriggerCollider2D_core : TextTooltipTrigger, IColliderPointer
{
    public Vector2 pivotPoint = new(0.5f);
    public Place? showPoint;

    public void OnColliderEnter() => OnPointerEnter(new PointerArgs());

    public void OnColliderExit() => Dissmiss();

    public void OnColliderDown() => _pointerDown = true;

    public void OnColliderUp() => _pointerDown = false;

    public override void Dissmiss()
    {
        // Goes through Existing, so that hiding does not build a tooltip just to dismiss it.
        if (!TooltipsStay)
            TextTooltipCollider2D_core.Existing?.Dismiss();
    }

    /// <summary>
    /// Without a showPoint the tooltip follows the trigger's own place.
    /// </summary>
    protected override void Show(string text) => TextTooltipCollider2D_core.Instance.Show(text, showPoint ?? Place, pivotPoint);
}
