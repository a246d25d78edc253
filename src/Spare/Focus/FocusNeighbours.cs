/*
 * Adds members to focus and gamepad types through extension blocks, so callers use them as if
 * declared there. They keep no state: they query or rewire a control's neighbours, search a
 * container, and expose values of an icon and a drop-down for reading.
 */
namespace Spare;

/// <summary>Where the focus could go and where it shall go, and what its signs show.</summary>
public static class FocusNeighbours
{
    extension(SelectableComponent selectable)
    {
        public bool CanEnter(NavigationDirection fromDirection)
        {
            var tested = 0;
            // The search needs the counter by reference; here only the result matters.
            return selectable.GetFirstActiveSelectable(fromDirection, ref tested) is not null;
        }

        public void SetSelectableInDirection(NavigationDirection direction, SelectableComponent? neighbour)
        {
            // A null neighbour clears the link; a direction outside these four changes nothing.
            switch (direction)
            {
                case NavigationDirection.UP: selectable.selectableUp = neighbour; break;
                case NavigationDirection.DOWN: selectable.selectableDown = neighbour; break;
                case NavigationDirection.LEFT: selectable.selectableLeft = neighbour; break;
                case NavigationDirection.RIGHT: selectable.selectableRight = neighbour; break;
            }
        }
    }

    extension(SelectableComponentContainer container)
    {
        // Leaves out the container itself, which the search may return. If nothing qualifies,
        // MinBy yields null; on a tie the first one found wins.
        public SelectableComponent? GetClosest(Vector3 worldPos)
        {
            var all = new List<SelectableComponent>();
            container.Object.GetAllInChildren(all);
            return all.Where(other => other != container && !other.IgnoreOnAutomaticTransitions)
                .MinBy(other => Vector3.Distance(other.Place.Position, worldPos));
        }
    }

    extension(GamepadButtonIcon_core icon)
    {
        public ActionType ButtonType => icon.buttonType;
        public bool AlwaysVisible => icon.alwaysVisible;
    }

    extension(SelectableDropdown dropdown)
    {
        public bool Active => dropdown.IsOpen;
    }
}
