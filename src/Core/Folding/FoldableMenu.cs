namespace Core;

/// <summary>A header button whose entries spread out below it, or gather behind it.</summary>
public class FoldableMenu : Component
{
    private const float AnimationDuration = 0.35f;

    public Rectangle? contentRectTransform, header;
    public List<FoldableMenuElement> contentList = [];
    public Button? button;
    public float defaultSpacing = 1, defaultTopSpacing, defaultBottomSpacing;
    public bool forceUpdate, foldOnStart = true, updateUnfoldOnStart;

    /// <summary>Above the first entry, between entries, and below the last one.</summary>
    private Vector3 _gaps;

    public event Action<FoldableMenu, FoldableMenuState>? OnFoldableMenuClicked, OnFoldableMenuChangedState;

    public enum FoldableMenuState { INVALID = 0, FOLDED = 1, UNFOLDED = 2 }

    public FoldableMenuState CurrentState { get; private set; } = FoldableMenuState.FOLDED;
    public bool Animating { get; private set; }

    public bool CustomInteracibility
    {
        get => button is not (null or ICustomInteractable { CustomInteractable: false });
        set => (button as ICustomInteractable)?.CustomInteractable = value;
    }

    private Vector3 OpenGaps => new(defaultTopSpacing, defaultSpacing, defaultBottomSpacing);

    private Vector3 FoldedGaps => contentList.FirstOrDefault()?.Rect?.Size.Y is { } first
        ? new Vector3(header is null ? 0 : header.Size.Y - first, -first, 0)
        : default;

    public void Add(FoldableMenuElement element) => contentList.Add(element);

    public void Unfold() => Become(FoldableMenuState.UNFOLDED, OpenGaps, Ease.InOutBack);

    public void Fold() => Become(FoldableMenuState.FOLDED, FoldedGaps, Ease.InBack);

    public void OnButtonClicked()
    {
        if (CustomInteracibility && CurrentState == FoldableMenuState.UNFOLDED)
            Fold();
        else if (CustomInteracibility)
            Unfold();
        OnFoldableMenuClicked?.Invoke(this, CurrentState);
    }

    /// <summary>A folded menu stays together, whatever its spacings are.</summary>
    public void updateValues() => _gaps = foldOnStart && CurrentState == FoldableMenuState.FOLDED ? FoldedGaps : OpenGaps;

    public void updateElementsPosition()
    {
        float? end = null;
        foreach (var element in contentList)
        {
            if (!Objects.Exists(element) || element.Rect is not { Size.Y: > 0 } rect)
                continue;
            var top = end + _gaps.Y ?? _gaps.X;
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = -top };
            end = top + rect.Size.Y;
        }

        if (end is { } height)
            contentRectTransform?.Object.Size(height: Math.Max(0, height + _gaps.Z));
    }

    protected override void Created() => button?.Clicked += OnButtonClicked;

    protected override void BecameActive()
    {
        if (foldOnStart)
        {
            ValueTween.StopType(Object, "value");
            CurrentState = FoldableMenuState.FOLDED;
            contentList.ForEach(element => element.Hide(animating: false));
            DisableGameObjectsIfFolded();
        }
        else if (updateUnfoldOnStart)
        {
            Unfold();
        }

        updateValues();
        updateElementsPosition();
    }

    protected override void EveryFrame()
    {
        if (forceUpdate)
            updateElementsPosition();
    }

    protected override void RectangleChanged() => updateElementsPosition();

    private void Become(FoldableMenuState state, Vector3 gaps, Ease ease)
    {
        var changes = state != CurrentState;
        CurrentState = state;
        Animating = true;
        ValueTween.StopType(Object, "value");
        ValueTween.Value(Object, _gaps, gaps, AnimationDuration, value =>
        {
            _gaps = value;
            updateElementsPosition();
        }, DisableGameObjectsIfFolded, ease: ease);
        foreach (var element in contentList)
        {
            if (state == FoldableMenuState.UNFOLDED)
                element.Show(animating: true);
            else
                element.Hide(animating: true);
        }

        if (changes)
            OnFoldableMenuChangedState?.Invoke(this, state);
    }

    private void DisableGameObjectsIfFolded()
    {
        Animating = false;
        contentList.ForEach(element => element.Object.SetActive(CurrentState == FoldableMenuState.UNFOLDED));
    }
}
