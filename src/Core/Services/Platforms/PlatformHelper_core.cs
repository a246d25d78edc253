namespace Core;

/// <summary>Holds the helper of the store or console that the game runs on.</summary>
public sealed class PlatformHelper_core : Component
{
    private static PlatformHelper_core? _instance;

    public static PlatformHelper_core Instance => SingleInstance.GetForWholeRun(ref _instance, "Platform Helper");

    /// <summary>Links to the maker's pages may be shown.</summary>
    public static bool WebReferersOn => true;

    public PlatformHelperBase_core CurrentPlatform { get; set; } = new DefaultPlatformHelper();

    protected override void EveryFrame() => CurrentPlatform.Update();

    protected override void Destroyed() => CurrentPlatform.OnDestroy();
}
