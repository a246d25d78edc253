namespace CoreOnline;

/// <summary>Holds the online systems of the running client.</summary>
public static class OnlineManager_core
{
    /// <summary>None before the program is put together. Without a server the systems are there, and never connected.</summary>
    public static ISystemsProvider_core? Instance { get; set; }

    public static void Reset()
    {
        (Instance as IDisposable)?.Dispose();
        Instance = null;
    }
}
