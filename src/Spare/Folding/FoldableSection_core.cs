/*
 * Lays out elements in a column and moves the section's own height between 0 and that of its
 * content. A child's HeightChanged runs the layout again and writes the result to ThisElement,
 * whose own event tells an enclosing section. Fold and Unfold go through Resize, which keeps State
 * and the single tween in step. Subscriptions are made in Created and removed in Destroyed by
 * walking elements, so the list should stay the same in between.
 */
namespace Spare;

/// <summary>Stacks its elements and folds to no height. Sections nest: each change of height passes up.</summary>
public class FoldableSection_core : Component
{
    public List<FoldableLayoutElement_core> elements = [];
    public CustomInteractabilityButton_core? triggerButton;
    public bool foldOnStart = true;

    /// <summary>Stacks upwards from the bottom.</summary>
    public bool isSetUpAsDrawer;
    public float topPadding, bottomPadding, elementSpacing, heightChangeAfterCalculation;

    private Tween? _tween;

    public enum FoldState { Invalid = 0, Folding = 1, Folded = 2, Unfolding = 3, Unfolded = 4 }

    public FoldState State { get; private set; }

    private FoldableLayoutElement_core? ThisElement => field ??= Object.Get<FoldableLayoutElement_core>();

    public virtual void Fold(bool animate)
    {
        Resize(0, animate ? AnimationsConsts_core.FoldableSectionCollapseTime : 0, FoldState.Folding, FoldState.Folded);
        ThisElement?.Hide(animate);
    }

    public virtual void Unfold(bool animate)
    {
        Resize(calculateTotalContentHeightAndSetChildrenPosition(), animate ? AnimationsConsts_core.FoldableSectionExpandTime : 0,
            FoldState.Unfolding, FoldState.Unfolded);
        ThisElement?.Show(animate);
    }

    /// <summary>
    /// A section still folding unfolds again, and one still unfolding folds. Before the first Fold
    /// or Unfold the state is Invalid and nothing happens.
    /// </summary>
    public void ToggleFolding()
    {
        if (triggerButton is { CustomInteractable: false })
            return;
        if (State is FoldState.Folding or FoldState.Folded)
            Unfold(animate: true);
        else if (State != FoldState.Invalid)
            Fold(animate: true);
    }

    public void OnAnyChildHeightChanged()
    {
        var height = calculateTotalContentHeightAndSetChildrenPosition();
        // A folded section still repositions its elements but keeps its height, or a change in a
        // child would open it.
        if (State is not (FoldState.Folding or FoldState.Folded))
            ThisElement?.Height = height;
    }

    /// <summary>
    /// Elements of no height add no spacing, and the spacing after the last one is taken off at the
    /// end. With paddings of 10 and 5, spacing 4 and heights 20, 0 and 30, distance goes 10, 34,
    /// 34, 68, and the result is 68 - 4 + 5 = 69.
    /// </summary>
    public float calculateTotalContentHeightAndSetChildrenPosition()
    {
        var distance = isSetUpAsDrawer ? bottomPadding : topPadding;
        foreach (var element in elements)
        {
            // Y grows upwards, so normal stacking goes negative from the top and a drawer goes
            // positive from the bottom.
            element.Rect!.AnchoredPosition = element.Rect.AnchoredPosition with { Y = isSetUpAsDrawer ? distance : -distance };
            distance += element.Height + (element.Height > 0 ? elementSpacing : 0);
        }

        return distance - elementSpacing + (isSetUpAsDrawer ? topPadding : bottomPadding) + heightChangeAfterCalculation;
    }

    protected override void Created()
    {
        if (ThisElement is null)
            DebugLogger_core.LogError($"{Object.Name} nie posiada obiektu typu FoldableLayoutElement_core");
        triggerButton?.Clicked += ToggleFolding;
        elements.ForEach(element => element.HeightChanged += OnAnyChildHeightChanged);
    }

    protected override void FirstFrame()
    {
        if (foldOnStart)
            Fold(animate: false);
    }

    protected override void Destroyed()
    {
        triggerButton?.Clicked -= ToggleFolding;
        elements.ForEach(element => element.HeightChanged -= OnAnyChildHeightChanged);
    }

    private void Resize(float height, float seconds, FoldState meanwhile, FoldState end)
    {
        // An older tween must stop first, or both would write the height.
        _tween?.Kill();
        State = seconds > 0 ? meanwhile : end;
        // The tween writes through the Height setter, so enclosing sections are laid out again at
        // each step.
        if (seconds > 0 && ThisElement is { } element)
            _tween = Tweens.To(() => element.Height, value => element.Height = value, height, seconds, this).OnComplete(() => State = end);
        else
            ThisElement?.Height = height;
    }
}
