namespace Core;

/// <summary>Knows who has the buttons: what lies on top, by the order in which the screen is painted.</summary>
public sealed partial class OrvaneInputManager
{
    /// <summary>In the order in which they came.</summary>
    private readonly List<HubListener> _listeners = [];

    /// <summary>The uppermost of all that cover something; of several on the same canvas, the one that came last.</summary>
    public HubListener? Cover => FindUppermost(static listener => listener.IsCover);

    /// <summary>The canvas on which the uppermost cover lies.</summary>
    public int CoverOrder => Cover is { } cover ? Canvas.OrderOf(cover.Object) : int.MinValue;

    /// <summary>A page of the menus or a pop-up is open, also one that lies under the chat.</summary>
    public bool IsMenuOpen => _listeners.Exists(
        static listener => listener is { IsOn: true, IsCover: true } and (MainMenuWindowTemplate_core or PopUpWindow));

    /// <summary>What has the focus to itself.</summary>
    internal HubListener? FocusCover => FindUppermost(static listener => listener.KeepsFocus);

    /// <summary>
    /// The one question for whoever hears buttons, sticks or keys: does something lie over it? What stands on no canvas, such as the board,
    /// lies below everything.
    /// </summary>
    public bool IsCovered(SceneObject o) => Covers(Cover, o);

    /// <summary>
    /// The same for what holds the focus or is to get it. What fades leaves it to pages and chat, but not to the game: a second press would
    /// answer its question.
    /// </summary>
    public bool IsFocusCovered(SceneObject o) => Covers(Canvas.OrderOf(o) < CanvasOrder.Menus ? Cover : FocusCover, o);

    internal void Add(HubListener listener) => _listeners.Add(listener);

    internal void Remove(HubListener listener) => _listeners.Remove(listener);

    private static bool Covers(HubListener? cover, SceneObject o) =>
        cover is not null && !o.IsWithin(cover.Object) && Canvas.OrderOf(o) <= Canvas.OrderOf(cover.Object);

    // One that goes is still in the list while it tells others so.
    private HubListener? FindUppermost(Predicate<HubListener> isCover)
    {
        HubListener? uppermost = null;
        foreach (var listener in _listeners)
        {
            if (listener.IsOn && isCover(listener)
                && (uppermost is null || Canvas.OrderOf(listener.Object) >= Canvas.OrderOf(uppermost.Object)))
                uppermost = listener;
        }

        return uppermost;
    }
}
