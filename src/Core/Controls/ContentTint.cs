namespace Core;

/// <summary>Tints all that a control shows by its state, not only its target graphic.</summary>
public static class ContentTint
{
    public static List<Graphic> AllGraphics(this SceneObject o)
    {
        var graphics = new List<Graphic>();
        o.GetAllInChildren(graphics, inactive: true);
        return graphics;
    }

    /// <summary>The content of a selected control keeps its own colors.</summary>
    public static Color ForContent(this ColorBlock colors, SelectionState state) =>
        state == SelectionState.Selected ? Color.White * colors.Multiplier : colors.Of(state);

    public static void CrossFade(this IEnumerable<Graphic> graphics, Color tint, float seconds)
    {
        foreach (var graphic in graphics.Where(Objects.Exists))
            graphic.CrossFade(tint, seconds);
    }

    public static void TintContent(this Control control, IEnumerable<Graphic> graphics, SelectionState state, bool instant)
    {
        if (control is { Transition: Transition.Tint, TargetGraphic: not null, Object.ActiveInHierarchy: true })
            graphics.CrossFade(control.Colors.ForContent(state), instant ? 0 : control.Colors.FadeDuration);
    }
}
