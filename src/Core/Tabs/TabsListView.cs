namespace Core;

/// <summary>A strip of tabs that knows the number of the open one.</summary>
public class TabsListView : TabsView
{
    public event Action<int>? OnTabChaged;

    public int CurrentTabId { get; set; } = -1;

    public int GetTabId(TabElement tab) => tabs.IndexOf(tab);

    public void ClickOnTab(int tabId)
    {
        if (tabs.ElementAtOrDefault(tabId) is { } tab)
            OnTabClicked(tab);
    }

    protected override void ProceedOnTabClicked(TabElement tab)
    {
        CurrentTabId = GetTabId(tab);
        OnTabChaged?.Invoke(CurrentTabId);
    }
}
