/*
 * Keeps one tab unfolded by listening to the clicks of its tabs. A gamepad button goes the same
 * way as a pointer: it picks the next usable tab and clicks it, which folds the others and then
 * calls ProceedOnTabClicked for derived strips. The tabs must be in the list before Created, where
 * the listening begins.
 */
namespace Core;

/// <summary>A strip of tabs of which one is unfolded.</summary>
public class TabsView : Component
{
    private const int MostEqualTabs = 3;
    private const float UnfoldedWidth = 220;

    public List<TabElement> tabs = [];

    /// <summary>Whether the gamepad leafs through it.</summary>
    public bool Active { get; set; } = true;

    public virtual void onControllerButtonDown(ActionType action)
    {
        if (!Active || action is not (ActionType.NextTab or ActionType.PrevTab))
            return;
        // One step back is Count - 1 steps forward, so the remainder is not negative. With 4 tabs,
        // tab 1 open and PrevTab, the order tried is 0, 3, 2, 1.
        var step = action == ActionType.NextTab ? 1 : tabs.Count - 1;
        var open = tabs.FindIndex(tab => !tab.Folded);
        var first = open < 0 ? 0 : open + step;
        var next = Enumerable.Range(0, tabs.Count).Select(i => tabs[(first + i * step) % tabs.Count])
            .FirstOrDefault(tab => tab.Object.ActiveInHierarchy && tab.button is not { Interactable: false });
        if (next is null)
            return;
        next.Click();
        // A focus that stands on the strip goes along with the open tab.
        if (OrvaneInputManager.Instance.CurrentSelectedComponent?.Object.Get<TabElement>() is { } focused && tabs.Contains(focused))
            next.Object.Get<SelectableComponent>()?.Enter(NavigationDirection.INVALID);
    }

    protected override void Created() => tabs.ForEach(tab => tab.OnTabClicked += OnTabClicked);

    protected virtual void OnTabClicked(TabElement clickedTab)
    {
        var equalDivision = tabs.Count(tab => tab.Object.ActiveSelf) <= MostEqualTabs;
        foreach (var tab in tabs)
        {
            if (tab == clickedTab)
                tab.Unfold(equalDivision, UnfoldedWidth);
            else
                tab.Fold(equalDivision);
        }

        // Comes after the folding, so a derived strip already finds the new tab open.
        ProceedOnTabClicked(clickedTab);
    }

    protected virtual void ProceedOnTabClicked(TabElement tab) { }
}
