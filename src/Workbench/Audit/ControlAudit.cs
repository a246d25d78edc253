/*
 * Judges one control at a time and returns the first fault as a phrase, or null when there is none
 * to tell. FaultOf first drops controls that nobody is meant to use now, then compares the
 * control's place with the window, then asks the canvas what lies at its point, and tests the
 * gamepad's reach last. The order matters, since a later check relies on the earlier ones having
 * returned. For the gamepad, a control in a FocusArea must be found by a walk from the area's
 * first element, while one outside any area needs a single direct way in.
 */
namespace Workbench;

/// <summary>Finds a control that is covered, outside the window, or out of a gamepad's reach, and a button without an effect.</summary>
internal static class ControlAudit
{
    private static readonly NavigationDirection[] Directions =
        [NavigationDirection.UP, NavigationDirection.DOWN, NavigationDirection.LEFT, NavigationDirection.RIGHT];

    public static string? FaultOf(Control control)
    {
        var o = control.Object;
        if (control is Scrollbar || !control.IsInteractable() || control.Rect is not { } rect || FillsWindow(rect) || IsFadedOut(o)
            || IsNotification(o))
            return null;
        // Lists scroll, the hand hangs over the edge, and panels of the game screen leave by sliding out.
        var mayLieOutside = o.GetInParents<ScrollView>() is not null || o.GetInParents<CardContainer>() is not null;
        // The hits are read from front to back. Everything before the first object that belongs to
        // this control counts as lying above it.
        var hits = new List<UiHit>();
        var point = SceneQuery.PointOf(o);
        Canvas.Hits(point, hits);
        // A control wholly outside is a fault only on a Page and outside lists and hands. In the
        // other cases the checks below are skipped too, as there is nothing on the screen to point
        // at.
        if (rect.WorldBox().Intersect(new Box(0, 0, Screen.Width, Screen.Height)).IsEmpty)
            return mayLieOutside || o.GetInParents<Page>() is null ? null : "lies outside the window";
        var above = hits.Select(hit => hit.Object).TakeWhile(other => other.GetInParents<Control>() != control).ToList();
        if (above.Exists(other => IsInFrontByDesign(other, o)))
            return null;
        if (!mayLieOutside && ScreenAudit.ReachesOutOfWindow(rect.WorldBox()))
            return "reaches out of the window";
        // TakeWhile ran to the end, so no hit belongs to the control. An empty list of hits ends
        // here as well, 0 being equal to 0, and so above[0] below is read only when something is
        // there.
        if (!mayLieOutside && above.Count == hits.Count)
            return "does not catch the pointer";
        if (!mayLieOutside && above.Count > 0)
            return $"is covered by {SceneQuery.PathOf(above[0])}";
        if (!IsInGamepadReach(control))
            return "is out of a gamepad's reach";
        return control is Button { IsHeard: false } ? "does nothing when it is pressed" : null;
    }

    private static bool FillsWindow(Rectangle rect) =>
        rect.WorldBox() is var box && box.Width * box.Height > 0.9f * Screen.Width * Screen.Height;

    /// <summary>
    /// Climbs to the root, so one faded, click-through or disabled ancestor is enough to exempt the
    /// control.
    /// </summary>
    private static bool IsFadedOut(SceneObject? o) =>
        o is not null && (o.Get<OpacityGroup>() is { Alpha: < 0.05f } or { BlocksPointer: false } || o.Get<Canvas>() is { Enabled: false }
            || IsFadedOut(o.Parent));

    /// <summary>It passes by itself, and what a click on it opens has another way.</summary>
    private static bool IsNotification(SceneObject o) => o.Get<PopUpNotificationView_core>() is not null;

    private static bool IsInChat(SceneObject o) => o.GetInParents<ChatAndNotificationsController>() is not null;

    /// <summary>A shade, or a window that is open over it.</summary>
    public static bool IsInFrontByDesign(SceneObject cover, SceneObject o) =>
        FillsWindow(cover.Rect!) || cover.GetInParents<PopUpNotificationView_core>() is not null || IsInChat(cover) && !IsInChat(o)
        || cover.GetInParents<ViewController>() is { } window && window != o.GetInParents<ViewController>();

    private static bool IsInGamepadReach(Control control)
    {
        var o = control.Object;
        // The icon counts even while it is inactive.
        if (o.GetInChildren<GamepadButtonIcon_core>(inactive: true) is not null || o.GetInParents<TabKeys>() is not null
            || o.Get<CloseOrMinimizeButton>() is not null)
            return true;
        if (o.GetInParents<SelectableComponent>() is not { } focus || focus is SelectableComponentContainer)
            return false;
        // The game screen leads the focus among its panels itself, and what asks to be passed over has another way.
        if (o.GetInParents<FocusArea>() is not { } area)
            return Objects.First<GamepadSelectableController>() is not null || ScreenAudit.All<SelectableComponent>().Exists(LeadsThere);
        return focus.IgnoreOnAutomaticTransitions || Reached(area).Contains(focus);

        // The control itself counts only if it is selected now; any other element counts if one of
        // its four directions ends at the control.
        bool LeadsThere(SelectableComponent other) =>
            other == focus ? other.Selected : Directions.Any(direction => other.GetSelectableInDirection(direction) == focus);
    }

    private static HashSet<SelectableComponent> Reached(FocusArea area)
    {
        var reached = new HashSet<SelectableComponent>();
        Visit(area.First());
        return reached;

        void Visit(SelectableComponent? from)
        {
            // A null ends the branch, and an element met before ends it too, which keeps loops of
            // links from recursing forever.
            if (from is null || !reached.Add(from))
                return;
            foreach (var direction in Directions.Where(direction => !from.Keeps(direction)))
            {
                // A link set for the direction wins, even if no active element is found behind it;
                // the area's neighbour is asked only where there is no link. The counter starts at
                // 0 for each direction.
                var tested = 0;
                Visit(from.GetSelectableInDirection(direction) is { } linked
                    ? linked.GetFirstActiveSelectable(direction, ref tested)
                    : area.NeighbourOf(from, direction));
            }
        }
    }
}
