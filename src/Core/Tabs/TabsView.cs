namespace Core;

/// <summary>A strip of tabs of which one is unfolded.</summary>
public class TabsView : Component
{
    private const int MostEqualTabs = 3;
    private const float UnfoldedWidth = 220;

    public List<TabElement> tabs = [];

    /// <summary>Whether the gamepad leafs through it.</summary>
    public bool Active { get; set; } = true;

    private IEnumerable<TabElement> Shown => tabs.Where(tab => tab.Object.ActiveInHierarchy);

    public virtual void onControllerButtonDown(ActionType action)
    {
        if (!Active || action is not (ActionType.NextTab or ActionType.PrevTab))
            return;
        var step = action == ActionType.NextTab ? 1 : tabs.Count - 1;
        var open = tabs.FindIndex(tab => !tab.Folded);
        var first = open < 0 ? 0 : open + step;
        Enumerable.Range(0, tabs.Count).Select(i => tabs[(first + i * step) % tabs.Count])
            .FirstOrDefault(tab => tab.Object.ActiveInHierarchy && tab.button is not { Interactable: false })?.Click();
    }

    public void refreshTabsSelectables()
    {
        var all = tabs.Select(tab => tab.Object.Get<SelectableComponent>()).ToList();
        foreach (var (left, right) in all.Zip(all.Skip(1)).Where(pair => pair is (not null, not null)))
        {
            left!.selectableRight = right;
            right!.selectableLeft = left;
        }
    }

    public void SelectClosestTab(Vector3 pos)
    {
        refreshTabsSelectables();
        Shown.MinBy(tab => Math.Abs(tab.Place.Position.X - pos.X))?.Object.Get<SelectableComponent>()?.Enter(NavigationDirection.RIGHT);
    }

    public bool SelectDefaultSelectable() =>
        Shown.Select(tab => tab.Object.Get<SelectableComponent>()).FirstOrDefault(Objects.Exists)?.Enter(NavigationDirection.RIGHT)
            ?? false;

    protected override void Created() => tabs.ForEach(tab => tab.OnTabClicked += onTabClicked);

    protected virtual void onTabClicked(TabElement clickedTab)
    {
        var equalDivision = tabs.Count(tab => tab.Object.ActiveSelf) <= MostEqualTabs;
        foreach (var tab in tabs)
        {
            if (tab == clickedTab)
                tab.Unfold(equalDivision, UnfoldedWidth);
            else
                tab.Fold(equalDivision);
        }

        proceedOnTabClicked(clickedTab);
    }

    protected virtual void proceedOnTabClicked(TabElement tab) { }
}
