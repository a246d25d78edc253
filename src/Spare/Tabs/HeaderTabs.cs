namespace Spare;

/// <summary>The button of a header tab: unless it is the selected one, it grows and glows under the pointer.</summary>
public sealed class ButtonTab : ButtonWithGraphicsContent
{
    internal const float biggerSize = 1.1f, animationTime = 0.2f;

    private const float glowVisableAlpha = 0.5f;

    public AnimatedLayout? tabAnimatedLayout, glowAnimatedLayout;
    public bool expandOnHover = true, IsSelected;

    public override void OnPointerEnter(PointerArgs e) => Hover(true);

    public override void OnPointerExit(PointerArgs e) => Hover(false);

    private void Hover(bool isOver)
    {
        if (!Interactable || IsSelected)
            return;
        if (expandOnHover)
            tabAnimatedLayout.ScaleTo(isOver ? biggerSize : 1, animationTime);
        glowAnimatedLayout.FadeTo(isOver ? glowVisableAlpha : 0, animationTime);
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
            tabAnimatedLayout.ScaleTo(selected ? ButtonTab.biggerSize : 1, ButtonTab.animationTime);
        glowAnimatedLayout.FadeTo(selected ? 1 : 0, ButtonTab.animationTime);
    }

    protected override void Created() => button?.Clicked += () => OnTabClicked?.Invoke(this);
}

/// <summary>Keeps one header tab selected. A single tab is no choice and does nothing.</summary>
public sealed class HeaderWithMoreTabs : Component
{
    public List<HeaderTab> tabs = [];
    public HeaderTab? firstSelected;

    public HeaderTab? currentSelected { get; private set; }

    public void SetTabActiveByTabID(int id) => onTabClicked(tabs.ElementAtOrDefault(id));

    protected override void Created()
    {
        if (tabs.FindAll(tab => tab.Object.ActiveSelf) is [var only])
        {
            only.button?.Interactable = false;
            return;
        }

        tabs.ForEach(tab => tab.OnTabClicked += onTabClicked);
        onTabClicked(firstSelected);
    }

    private void onTabClicked(HeaderTab? tab)
    {
        if (tab is null)
            return;
        currentSelected?.SetSelected(false);
        currentSelected = tab;
        tab.SetSelected(true);
    }
}
