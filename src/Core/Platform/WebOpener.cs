namespace Core;

/// <summary>Opens links in the system's browser.</summary>
public static class WebOpener
{
    /// <summary>Only pages: a link may come from a downloaded list.</summary>
    public static void OpenURL(string url)
    {
        if (!App.OpenAddress(url))
            EngineLog.Write(LogKind.Warning, $"This is no page that can be opened: {url}");
    }
}
