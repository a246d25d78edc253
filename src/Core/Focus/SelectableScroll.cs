namespace Core;

/// <summary>Lets the right stick move the list on its object, while the focus is in the list's window.</summary>
[Cloneable]
public class SelectableScroll : Component
{
    /// <summary>Units a second, with the stick pushed all the way.</summary>
    private const float ScrollSpeed = 2000;

    /// <summary>The list doesn't follow the focus to this one.</summary>
    [Configured] public SelectableComponent? selectableToIgnore;
    [Configured] public bool allowScrollOnlyWhenSelectedComponentInside;

    /// <summary>The stick has moved the list.</summary>
    public event Action? OnScrollPositionChanged;

    protected override void EveryFrame()
    {
        var hub = OrvaneInputManager.Instance;
        if (hub.RightStick == default || Object.Get<ScrollView>() is not { Content: { } content } list
            || !Follows(hub.CurrentSelectedComponent, content) || hub.IsCovered(Object))
            return;
        var axes = new Vector2(list.Horizontal ? 1 : 0, list.Vertical ? 1 : 0);
        var step = hub.RightStick * axes * ScrollSpeed * Time.Delta / Vector2.Max(Vector2.One, content.Size);
        var position = Vector2.Clamp(list.Normalized + step, Vector2.Zero, Vector2.One);
        if (position == list.Normalized)
            return;
        list.Stop();
        list.Normalized = position;
        OnScrollPositionChanged?.Invoke();
    }

    protected virtual bool Follows(SelectableComponent? focus, Rectangle content)
    {
        if (allowScrollOnlyWhenSelectedComponentInside)
            return focus?.Object.IsWithin(content.Object) == true;
        return focus is null || Object.GetInParents<FocusArea>() is not { } window || focus.Object.IsWithin(window.Object);
    }
}
