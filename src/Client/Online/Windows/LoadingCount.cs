namespace Client;

/// <summary>One owner's share of the loading pop-up. It gives back only what it has taken, so it never ends another's wait.</summary>
public sealed class LoadingCount
{
    private int _count;

    public bool IsWaiting => _count > 0;

    public void Show(string note = "")
    {
        _count++;
        LoadingPopUpWindow_core.Instance.Show(note);
    }

    public void Close()
    {
        if (_count == 0)
            return;
        _count--;
        if (LoadingPopUpWindow_core.IsAnyInstanceLive)
            LoadingPopUpWindow_core.Instance.Close();
    }

    public void CloseAll()
    {
        while (IsWaiting)
            Close();
    }
}
