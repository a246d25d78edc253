namespace Core;

/// <summary>The one tooltip of all controls: a paper plate whose arrow points at them. It is made when it is first needed.</summary>
public sealed class TextTooltip : TextTooltipBase
{
    /// <summary>Between the plate and what it explains.</summary>
    private const float Distance = 18;

    private static TextTooltip? _instance;

    private Image? _arrow;

    public static TextTooltip Instance => SingleInstance.Get(ref _instance, () => BuildPlate<TextTooltip>(tooltip =>
        tooltip._arrow = Ui.Picture(tooltip.Object, "Arrow", "tip", Theme.Paper).Pin(width: 24, height: 15)));

    public static TextTooltip? Existing => SingleInstance.Find(_instance);

    /// <inheritdoc cref="TooltipBase.Show(Vector2, Vector2, Rectangle?, float)"/>
    public void Show(string text, Vector2 position, Vector2 transformPivot, Rectangle? parentObjectTransform, float delay = -1)
    {
        SetText(text);
        Layout.Now();
        // Without room above, it hangs below.
        var height = (Rect!.Size.Y + Distance) * Place.WorldScale.Y;
        if (transformPivot.Y == 0 && position.Y + height > Screen.Height && parentObjectTransform is { } parent)
        {
            position.Y = parent.WorldBox().Y;
            transformPivot.Y = 1;
        }

        var away = Vector2.One - 2 * transformPivot;
        Show(position + away * Distance * Place.WorldScale.Y, transformPivot, parentObjectTransform, delay);
        PointBack(away, position);
    }

    /// <summary>Says something above a component at once, and no longer than it takes to read it.</summary>
    /// <returns>For the component to stop, before it says something else.</returns>
    public static RoutineHandle Say(Component speaker, string text, float seconds)
    {
        return speaker.Start(ShowAndDismiss());

        Routine ShowAndDismiss()
        {
            var box = speaker.Rect!.WorldBox();
            Instance.Show(text, new Vector2(box.Centre.X, box.Top), new Vector2(0.5f, 0), speaker.Rect, delay: 0);
            yield return Wait.Seconds(seconds);
            if (Existing is { } tooltip && tooltip.ParentObjectTransform == speaker.Rect)
                tooltip.Dismiss();
        }
    }

    protected override void Destroyed() => SingleInstance.Release(ref _instance, this);

    private void PointBack(Vector2 away, Vector2 target)
    {
        if (_arrow?.Rect is not { } arrow)
            return;
        _arrow.Enabled = away != default;
        arrow.AnchorMin = arrow.AnchorMax = Rect!.Pivot;
        arrow.AnchoredPosition = -away * 6;
        arrow.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(away.X, -away.Y)));
        // The plate may have to give way to the edge of the screen.
        if (away.X == 0)
            this.AtEndOfFrame(() => arrow.Position = arrow.Position with { X = target.X });
    }
}
