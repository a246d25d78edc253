namespace Core;

/// <summary>
/// The container of a whole window: it finds neighbours as the eye does, keeping to rows and columns, so that windows need no links.
/// Entered from outside, it gives the focus to its first control.
/// </summary>
public sealed class FocusArea : SelectableComponentContainer
{
    /// <summary>How much worse a step sideways is than one ahead.</summary>
    private const float Sideways = 4;

    public override bool Enter(NavigationDirection fromDirection, bool animating = true) =>
        (Holds(Hub.CurrentSelectedComponent) && Hub.CurrentSelectedComponent!.IsActive() ? Hub.CurrentSelectedComponent : First())
        ?.Enter(fromDirection) ?? false;

    public SelectableComponent? First() => Usable().FirstOrDefault();

    /// <summary>Where a direction leads from one of its selectables that has no link there.</summary>
    public SelectableComponent? NeighbourOf(SelectableComponent selectable, NavigationDirection direction) => Choose(selectable, direction);

    /// <summary>The one that was built after this one, or before it.</summary>
    public SelectableComponent? After(SelectableComponent selectable, bool isBackwards = false) =>
        (isBackwards ? Usable().Reverse() : Usable()).SkipWhile(other => other != selectable).Skip(1).FirstOrDefault();

    protected override bool Steers(SelectableComponent current, NavigationDirection direction) =>
        current == Hub.FocusBeforeDirection && current.TakesDirections && !current.Keeps(direction)
        && current.Object.GetInParents<SelectableComponentContainer>() == this;

    protected override SelectableComponent? Choose(SelectableComponent? current, NavigationDirection direction)
    {
        if (current?.Rect is null)
            return First();
        var (from, way) = (BoxOf(current), Way(direction));
        // Within a list that scrolls, what is out of sight comes before what lies beyond the list.
        var list = current.Object.GetInParents<ScrollView>();
        return Usable().Where(other => other != current && Cost(from, BoxOf(other), way) < float.MaxValue)
            .Where(other => other.Object.GetInParents<ScrollView>() is not { } its || its == list || IsSeenIn(its, other))
            .MinBy(other => (list is not null && other.Object.GetInParents<ScrollView>() != list, Cost(from, BoxOf(other), way)));
    }

    private static bool IsSeenIn(ScrollView list, SelectableComponent entry) =>
        !(list.Viewport ?? list.Rect!).WorldBox().Intersect(BoxOf(entry)).IsEmpty;

    private static Box BoxOf(SelectableComponent selectable) =>
        (selectable.Object.Get<FocusCorners>()?.Around ?? selectable.Rect!).WorldBox();

    private static float Cost(Box from, Box to, Vector2 way)
    {
        var offset = to.Centre - from.Centre;
        var (along, across) = (Vector2.Abs(way), Vector2.One - Vector2.Abs(way));
        var gap = Vector2.Abs(offset) - (from.Size + to.Size) / 2;
        // What overlaps by more than half stands beside it, not ahead.
        if (Vector2.Dot(offset, way) <= 0 || Vector2.Dot(gap + Vector2.Min(from.Size, to.Size) / 2, along) < 0)
            return float.MaxValue;
        var beside = Vector2.Dot(gap, across);
        // What reaches into the row or column with its edge alone isn't part of it.
        var isInLine = -beside > Vector2.Dot(Vector2.Min(from.Size, to.Size), across) / 4;
        var outOfLine = isInLine ? 0 : Screen.Height / 4f + Math.Max(0, beside) * Sideways;
        return Math.Max(0, Vector2.Dot(gap, along)) + outOfLine + Vector2.Dot(Vector2.Abs(offset), across) / 20;
    }

    private IEnumerable<SelectableComponent> Usable() =>
        Candidates().Where(other => other.Rect is not null && other.IsActive() && other is not SelectableDropdownListElement);
}
