/*
 * Animates a row of entries through one number per entry, its share of being wide. The row hands
 * its two widths to the entries and listens to their pointer events. Entering one entry animates
 * all of them, and leaving narrows just the one left. Each animation ends in Show, which derives
 * width, mask and highlight from the share.
 */
namespace Spare;

/// <summary>A row in which the entry under the pointer widens while the others narrow.</summary>
public sealed class TabHorizontalListWithExpandingButtons_core : Component
{
    public float normalWidth, highlightedWidth;
    public TabHorizontalListWithExpandingButtonsToggle_core[] toggles = [];

    protected override void Created()
    {
        foreach (var entry in toggles)
        {
            entry.NormalWidth = normalWidth;
            entry.HighlightedWidth = highlightedWidth;
            // One pass sends the entered entry towards 1 and the others towards 0, so an entry
            // that is still widening turns back.
            entry.OnTogglePointerEnter += entered => Array.ForEach(toggles, other => other.Animate(other == entered));
            entry.OnTogglePointerExit += left => left.PointerExitAnimate();
        }
    }
}

/// <summary>An entry of such a row; wide, it shows what its mask hides otherwise.</summary>
public sealed class TabHorizontalListWithExpandingButtonsToggle_core : Component, IPointerEnter, IPointerExit
{
    private const float HighlightAnimationDuration = 0.133f;

    public LayoutElement? layoutElement;
    public RectMask? maskForHiddenContent;
    public OpacityGroup? highlightCanvasGroup;

    /// <summary>
    /// Runs from 0 for narrow to 1 for wide; FirstFrame sets it to 0.
    /// </summary>
    private float _share = 1;

    public event Action<TabHorizontalListWithExpandingButtonsToggle_core>? OnTogglePointerEnter, OnTogglePointerExit;

    public float NormalWidth { get; set; }
    public float HighlightedWidth { get; set; }

    public void OnPointerEnter(PointerArgs e) => OnTogglePointerEnter?.Invoke(this);

    public void OnPointerExit(PointerArgs e) => OnTogglePointerExit?.Invoke(this);

    public void PointerEnterAnimate() => Animate(true);

    public void PointerExitAnimate() => Animate(false);

    internal void Animate(bool wide)
    {
        // Earlier tweens of this entry must stop first, or two would write the share at once. The
        // new one starts from the current share, so a turn halfway does not jump.
        Tweens.KillAll(this);
        Tweens.To(() => _share, Show, wide ? 1 : 0, HighlightAnimationDuration, this);
    }

    protected override void FirstFrame() => Show(0);

    private void Show(float share)
    {
        _share = share;
        layoutElement?.PreferredWidth = float.Lerp(NormalWidth, HighlightedWidth, share);
        // The padding shrinks as the entry widens: with a highlighted width of 200, a share of
        // 0.25 leaves 150, and 1 leaves none.
        maskForHiddenContent?.Padding = new Vector4(0, HighlightedWidth * (1 - share), 0, 0);
        highlightCanvasGroup?.Alpha = share;
    }
}
