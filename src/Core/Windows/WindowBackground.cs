/*
 * Decides whether the shade's image shows by comparing the height left free around the window with
 * a minimum share of the screen. While active it recalculates when the shared view constants or
 * the window's dimensions change; clicks are passed on as an event.
 */
namespace Core;

/// <summary>The shade behind a window. It reports clicks, and can stay away behind a window that leaves much of the screen free.</summary>
public class WindowBackground : Component
{
    public bool interactable = true;

    /// <summary>Without it the shade always shows.</summary>
    public RectTransformHelper? window;
    public StretchToScreenEdge? stretchToScreenEdge;

    /// <summary>
    /// Holds the instance subscribed to, so that BecameInactive detaches from that same one even if
    /// ViewConsts.Instance has changed since.
    /// </summary>
    private ViewConsts? _consts;

    public event Action<WindowBackground>? OnBackgroundClicked;

    public float DefaultAlpha { get; private set; }

    public void Refresh()
    {
        if (window is not null && ViewConsts.IsInstanceActive && ViewConsts.Instance is { } consts && Object.Get<Image>() is { } image)
        {
            // Dividing by the canvas factor brings the screen height into the units of the panel
            // and window sizes.
            var screen = Screen.Height / (Object.GetInParents<Canvas>(inactive: true)?.Factor ?? 1);
            var free = screen - (consts.UpperPanel?.Size.Y ?? 0) - (consts.BottomPanel?.Size.Y ?? 0);
            // With a screen of 1000, panels of 100 each and a window of 600, 200 stay free: the
            // share is 0.2, and the shade shows if the minimum is larger.
            image.Enabled = (free - window.RectTransform.Size.Y) / screen < ViewConsts.MinimalPercentageScreenHeight;
        }

        stretchToScreenEdge?.Refresh();
    }

    protected override void Created()
    {
        DefaultAlpha = Object.Get<Image>()?.Color.A ?? 0;
        Object.Get<Button>()?.Clicked += () =>
        {
            if (interactable)
                OnBackgroundClicked?.Invoke(this);
        };
    }

    protected override void BecameActive()
    {
        _consts = ViewConsts.IsInstanceActive ? ViewConsts.Instance : null;
        _consts?.OnVariablesChanged += RefreshFor;
        window?.OnDimensionsChanged += RefreshFor;
    }

    protected override void BecameInactive()
    {
        _consts?.OnVariablesChanged -= RefreshFor;
        window?.OnDimensionsChanged -= RefreshFor;
    }

    private void RefreshFor(object cause) => Refresh();
}
