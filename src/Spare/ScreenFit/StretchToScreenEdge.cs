/*
 * Sets the offsets of its rectangle so that the chosen sides lie borderWidth pixels beyond the
 * screen, wherever the parent ends. Activation, a new safe area size and a change of its own
 * rectangle all lead to Refresh, which starts a routine that measures at the end of the frame.
 * OnStretched follows once the sides are set.
 */
namespace Spare;

/// <summary>Lets something that spans its parent reach on to the edges of the screen.</summary>
public sealed class StretchToScreenEdge : Component
{
    public SafeAreaHelper? safeAreaHelper;
    public StretchAligment stretchAligment;

    /// <summary>Pixels beyond the edge.</summary>
    public float borderWidth;

    public event Action<StretchToScreenEdge>? OnStretched;

    public enum StretchAligment { LEFT = 0, RIGHT = 1, TOP = 2, BOTTOM = 3, ALL_FOUR_SIDES = 4 }

    /// <summary>Takes effect at the end of the frame.</summary>
    public void Refresh()
    {
        // A request made while inactive is dropped; BecameActive makes a new one.
        if (Object.ActiveInHierarchy)
            Start(UpdatePosition());
    }

    /// <summary>
    /// A helper that is already assigned wins over one found in the parents.
    /// </summary>
    protected override void Created() => safeAreaHelper ??= Object.GetInParents<SafeAreaHelper>();

    protected override void BecameActive()
    {
        safeAreaHelper?.OnSizeChanged += RefreshFor;
        Refresh();
    }

    protected override void BecameInactive() => safeAreaHelper?.OnSizeChanged -= RefreshFor;

    protected override void RectangleChanged() => Refresh();

    private void RefreshFor(Rectangle? safeArea) => Refresh();

    private Routine UpdatePosition()
    {
        yield return Wait.EndOfFrame;
        if (Object.Parent?.Rect is not { } parent || Rect is not { } rect)
            yield break;
        var inside = parent.WorldBox();
        // The gaps below are in pixels, and dividing by the canvas scale turns them into canvas
        // units.
        var scale = safeAreaHelper?.GetCanvasScale() ?? Vector3.One;
        // With a 2400 wide screen, a parent ending at 2300, no border and a scale of 2, the right
        // offset is -50.
        if (Reaches(StretchAligment.RIGHT))
            rect.SetRight(-(borderWidth + Screen.Width - inside.Right) / scale.X);
        if (Reaches(StretchAligment.TOP))
            rect.SetTop(-(borderWidth + Screen.Height - inside.Top) / scale.Y);
        if (Reaches(StretchAligment.LEFT))
            rect.SetLeft((-inside.X - borderWidth) / scale.X);
        if (Reaches(StretchAligment.BOTTOM))
            rect.SetBottom((-inside.Y - borderWidth) / scale.Y);
        OnStretched?.Invoke(this);
    }

    private bool Reaches(StretchAligment edge) => stretchAligment == edge || stretchAligment == StretchAligment.ALL_FOUR_SIDES;
}
