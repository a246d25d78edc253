/*
 * Republishes the callbacks of its component as events. Each event carries the rectangle, so one
 * handler can serve several objects and still tell them apart.
 */
namespace Core;

/// <summary>Tells others what happens to its rectangle.</summary>
public class RectTransformHelper : Component, IPointerClick, IPointerEnter, IPointerExit
{
    public event Action<Rectangle>? OnDimensionsChanged;
    public event Action<Rectangle, bool>? OnRectTransformActivityChanged;
    public event Action<PointerArgs, Rectangle>? OnRectTransformClicked, OnRectTransformPointerEnter, OnRectTransformPointerExit;

    /// <summary>
    /// Needs an object with a rectangle; the mark only quiets the compiler and checks nothing.
    /// </summary>
    public Rectangle RectTransform => Rect!;

    /// <summary>
    /// An override that leaves out the base call silences the event; the same holds for the other
    /// virtual methods here.
    /// </summary>
    public virtual void OnPointerClick(PointerArgs e) => OnRectTransformClicked?.Invoke(e, RectTransform);

    public virtual void OnPointerEnter(PointerArgs e) => OnRectTransformPointerEnter?.Invoke(e, RectTransform);

    public virtual void OnPointerExit(PointerArgs e) => OnRectTransformPointerExit?.Invoke(e, RectTransform);

    protected virtual void InvokeOnDimensionsChanged() => OnDimensionsChanged?.Invoke(RectTransform);

    /// <summary>
    /// Listeners get true here and false from BecameInactive.
    /// </summary>
    protected override void BecameActive() => OnRectTransformActivityChanged?.Invoke(RectTransform, true);

    protected override void BecameInactive() => OnRectTransformActivityChanged?.Invoke(RectTransform, false);

    protected override void RectangleChanged() => InvokeOnDimensionsChanged();
}
