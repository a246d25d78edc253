namespace Core;

/// <summary>Moves the focus among the selectables below it by where they stand. It never holds the focus itself.</summary>
public class SelectableComponentContainer : SelectableComponent
{
    public bool offsetCenterByWidthAndHeigth = true;
    public bool internalAutomaticLeftEnabled = true, internalAutomaticRightEnabled = true;
    public bool internalAutomaticDownEnabled = true, internalAutomaticUpEnabled = true;

    /// <summary>How far a candidate may lie along the direction, and how far across it.</summary>
    public Vector2 maxDistance = new(float.MaxValue), directionThreshold = new(float.MaxValue);

    public override bool IsActive() => false;

    public override bool Enter(NavigationDirection fromDirection, bool animating = true) =>
        Choose(Hub.CurrentSelectedComponent, fromDirection)?.Enter(fromDirection) ?? PassOn(fromDirection);

    public override void Exit(bool animating = true) => Exited();

    public override void OnDirectionSelected(NavigationDirection navigationDirection)
    {
        if (Hub.CurrentSelectedComponent is not { IgnoreOnAutomaticTransitions: false } current || current is SelectableDropdownListElement
            || current.GetSelectableInDirection(navigationDirection) is not null || !Steers(current, navigationDirection))
            return;
        if (!IsAutomatic(navigationDirection))
            PassOn(navigationDirection);
        else if (Choose(current, navigationDirection) is { } next)
            next.Enter(navigationDirection);
        else
            PassOn(navigationDirection);
    }

    /// <summary>One step in a direction; none for an invalid one.</summary>
    protected static Vector2 Way(NavigationDirection direction) => direction switch
    {
        NavigationDirection.UP => Vector2.UnitY,
        NavigationDirection.DOWN => -Vector2.UnitY,
        NavigationDirection.LEFT => -Vector2.UnitX,
        NavigationDirection.RIGHT => Vector2.UnitX,
        _ => default,
    };

    protected IEnumerable<SelectableComponent> Candidates()
    {
        var all = new List<SelectableComponent>();
        Object.GetAllInChildren(all);
        return all.Where(other => other != this && !other.IgnoreOnAutomaticTransitions);
    }

    protected bool Holds(Component? other)
    {
        var o = other?.Object;
        while (o is not null && o != Object)
            o = o.Parent;
        return o is not null;
    }

    protected virtual bool Steers(SelectableComponent current, NavigationDirection direction) => Holds(current);

    protected virtual SelectableComponent? Choose(SelectableComponent? current, NavigationDirection direction)
    {
        var way = Way(direction);
        var from = current is null ? default : Edge(current, offsetCenterByWidthAndHeigth ? way : default);
        var reach = way.X != 0 ? new Vector2(maxDistance.X, directionThreshold.Y) : new Vector2(directionThreshold.X, maxDistance.Y);
        return Candidates()
            .Where(other => other != current && (direction == NavigationDirection.INVALID || LiesAhead(Edge(other, default) - from)))
            .MinBy(other => Vector2.Distance(Edge(other, -way), from));

        bool LiesAhead(Vector2 offset) => Vector2.Dot(offset, way) > 0 && Math.Abs(offset.X) < reach.X && Math.Abs(offset.Y) < reach.Y;
    }

    protected override void Created() { }

    protected override void OnConfirmClicked(bool autoClick) { }

    private static Vector2 Edge(SelectableComponent selectable, Vector2 way) =>
        selectable.Rect?.WorldBox() is { } box ? box.Centre + way * box.Size / 2 : selectable.Place.Position.AsVector2();

    private bool PassOn(NavigationDirection direction) => GetSelectableInDirection(direction)?.Enter(direction) ?? false;

    private bool IsAutomatic(NavigationDirection direction) => direction switch
    {
        NavigationDirection.UP => internalAutomaticUpEnabled,
        NavigationDirection.DOWN => internalAutomaticDownEnabled,
        NavigationDirection.LEFT => internalAutomaticLeftEnabled,
        _ => internalAutomaticRightEnabled,
    };
}
