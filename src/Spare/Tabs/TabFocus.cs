/*
 * Links neighboring tabs for left and right movement and picks the tab that takes the focus. Both
 * ways of entering a strip consider only tabs active in the hierarchy, while the links run over
 * all tabs of the view. The members for list views click a tab later or change whether it can be
 * used.
 */
namespace Spare;

/// <summary>Leads the gamepad's focus to a strip of tabs, and opens or closes single tabs to it.</summary>
public static class TabFocus
{
    extension(TabsView view)
    {
        public void refreshTabsSelectables()
        {
            var all = view.tabs.Select(tab => tab.Object.Get<SelectableComponent>()).ToList();
            // Pairs each tab with the next one. A tab without a selectable breaks the chain: with
            // A, none, C, neither A nor C gets a link here.
            foreach (var (left, right) in all.Zip(all.Skip(1)).Where(pair => pair is (not null, not null)))
            {
                left!.selectableRight = right;
                right!.selectableLeft = left;
            }
        }

        public void SelectClosestTab(Vector3 pos)
        {
            view.refreshTabsSelectables();
            // Only the horizontal distance counts: for an X of 120, a tab at 100 wins over one at
            // 150. With no tab shown, nothing happens.
            Shown(view).MinBy(tab => Math.Abs(tab.Place.Position.X - pos.X))?.Object.Get<SelectableComponent>()
                ?.Enter(NavigationDirection.RIGHT);
        }

        // Skips shown tabs without a selectable, and gives false when none is left.
        public bool SelectDefaultSelectable() =>
            Shown(view).Select(tab => tab.Object.Get<SelectableComponent>()).FirstOrDefault(Objects.Exists)
                ?.Enter(NavigationDirection.RIGHT) ?? false;
    }

    extension(TabsListView view)
    {
        public Routine OneFrameDelayedClickOnTab(int tabId) =>
            AnimationHelper_core.InvokeDelayed(AnimationHelper_core.EndOfFrame, () => view.ClickOnTab(tabId));

        public void SetTabAvailable(int tabId, bool available)
        {
            view.tabs.ElementAtOrDefault(tabId)?.SetTabInteractable(available);
            // Closing the current tab also resets the current index to -1, which is no place in
            // the list.
            if (tabId == view.CurrentTabId && !available)
                view.CurrentTabId = -1;
        }
    }

    extension(TabElement tab)
    {
        public void SetTabInteractable(bool interactable) => tab.button?.Interactable = interactable;
    }

    private static IEnumerable<TabElement> Shown(TabsView view) => view.tabs.Where(tab => tab.Object.ActiveInHierarchy);
}
