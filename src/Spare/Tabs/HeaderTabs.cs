/*
 * Runs a header in which clicking a tab selects it and deselects the one before. A click travels
 * from the button through the tab's OnTabClicked to the header, which calls SetSelected on the old
 * and the new tab. SetSelected also marks the button, so hover effects and the selected look do
 * not compete for the same layouts.
 */
namespace Spare;

/// <summary>The button of a header tab: unless it is the selected one, it grows and glows under the pointer.</summary>
public sealed class ButtonTab : ButtonWithGraphicsContent
{
    internal const float BiggerSize = 1.1f, AnimationTime = 0.2f;

    private const float GlowVisibleAlpha = 0.5f;

    public AnimatedLayout? tabAnimatedLayout, glowAnimatedLayout;
    public bool expandOnHover = true, IsSelected;

    public override void OnPointerEnter(PointerArgs e) => Hover(true);

    public override void OnPointerExit(PointerArgs e) => Hover(false);

    private void Hover(bool isOver)
    {
        // A selected tab keeps its full glow when the pointer leaves, because the hover effect
        // stops here.
        if (!Interactable || IsSelected)
            return;
        if (expandOnHover)
            tabAnimatedLayout.ScaleTo(isOver ? BiggerSize : 1, AnimationTime);
        // Hovering glows at half strength; full strength is left to the selected tab.
        glowAnimatedLayout.FadeTo(isOver ? GlowVisibleAlpha : 0, AnimationTime);
    }
}

/// <summary>A tab of a header: larger and glowing while it is selected.</summary>
public sealed class HeaderTab : Component
{
    public ButtonTab? button;
    public AnimatedLayout? tabAnimatedLayout, glowAnimatedLayout;
    public bool expandWhenSelected = true;

    public event Action<HeaderTab>? OnTabClicked;

    public bool IsSelected { get; private set; }

    public void SetSelected(bool selected)
    {
        IsSelected = selected;
        button?.IsSelected = selected;
        if (expandWhenSelected)
            tabAnimatedLayout.ScaleTo(selected ? ButtonTab.BiggerSize : 1, ButtonTab.AnimationTime);
        glowAnimatedLayout.FadeTo(selected ? 1 : 0, ButtonTab.AnimationTime);
    }

    protected override void Created() => button?.Clicked += () => OnTabClicked?.Invoke(this);
}

/// <summary>Keeps one header tab selected. A single tab is no choice and does nothing.</summary>
public sealed class HeaderWithMoreTabs : Component
{
    public List<HeaderTab> tabs = [];
    public HeaderTab? firstSelected;

    public HeaderTab? currentSelected { get; private set; }

    /// <summary>
    /// An index outside the list gives null, which OnTabClicked passes over, so the selection
    /// stays.
    /// </summary>
    public void SetTabActiveByTabID(int id) => OnTabClicked(tabs.ElementAtOrDefault(id));

    protected override void Created()
    {
        // Counts active tabs only. With exactly one, its button is switched off, no clicks are
        // listened to and firstSelected is not applied.
        if (tabs.FindAll(tab => tab.Object.ActiveSelf) is [var only])
        {
            only.button?.Interactable = false;
            return;
        }

        tabs.ForEach(tab => tab.OnTabClicked += OnTabClicked);
        // Without a firstSelected no tab is selected until the first click.
        OnTabClicked(firstSelected);
    }

    private void OnTabClicked(HeaderTab? tab)
    {
        if (tab is null)
            return;
        // Deselecting comes first, so that a click on the tab already selected still ends with it
        // selected.
        currentSelected?.SetSelected(false);
        currentSelected = tab;
        tab.SetSelected(true);
    }
}
