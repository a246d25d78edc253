namespace Client;

/// <summary>Holds an arrow at something on the screen, wherever that goes.</summary>
public sealed class TutorialMark : Component
{
    private static readonly Box Whole = new(0, 0, 1, 1);

    private Func<Component?> _findTarget = null!;
    private SceneObject _arrow = null!;
    private Pivot _side;
    private Box _part;

    /// <summary>None while the thing is not on the screen.</summary>
    public Component? Target => _findTarget() is { Object.ActiveInHierarchy: true } target ? target : null;

    /// <summary>What it points at, in pixels of the window.</summary>
    public Box TargetBox { get; private set; }
    public Box ArrowBox => ScreenBoxes.Beside(TargetBox, _side, Place.WorldScale.Y);

    /// <param name="parent">As large as the screen.</param>
    /// <param name="findTarget">Asked in every frame.</param>
    /// <param name="side">Where the arrow stands.</param>
    /// <param name="part">The part of the target that is meant, in shares of its size from the lower left corner.</param>
    public static TutorialMark Build(SceneObject parent, Func<Component?> findTarget, Pivot side, Box? part = null) =>
        SceneObject.New<TutorialMark>("Mark", parent, mark =>
        {
            mark.Pin(width: 0, height: 0).Hidden().Object.Add<AnimatedLayout>();
            mark._findTarget = findTarget;
            mark._side = side;
            mark._part = part ?? Whole;
            mark._arrow = TutorialArrow.Build(mark.Object).Object;
            mark.Place.Turn(-90 * (int)side);
        });

    protected override void BecameActive() => AfterUpdates();

    protected override void AfterUpdates()
    {
        var target = Target;
        _arrow.SetActive(target is not null);
        if (target is null)
            return;
        var box = target is CardContainer slot ? SeenPartOf(slot) : target.Rect!.WorldBox();
        TargetBox = new Box(box.X + _part.X * box.Width, box.Y + _part.Y * box.Height, _part.Width * box.Width, _part.Height * box.Height);
        Place.Position = new Vector3(ScreenBoxes.MiddleOfSide(TargetBox, _side), 0);
    }

    // In a full hand the next card lies over it.
    private static Box SeenPartOf(CardContainer slot)
    {
        var box = slot.CardTransform.WorldBox();
        if (slot.IsSlideOut || !slot.IsInRow)
            return box;
        var right = box.Right;
        foreach (var sibling in slot.Object.Parent!.Children)
        {
            if (sibling.ActiveSelf && sibling.Get<CardContainer>() is { IsInRow: true, IsSlideOut: false } other
                && other.CardTransform.WorldBox().X is var left && left > box.X)
                right = Math.Min(right, left);
        }

        return box with { Width = right - box.X };
    }
}
