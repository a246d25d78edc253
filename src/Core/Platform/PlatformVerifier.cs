namespace Core;

/// <summary>Which store this build is for, and on what kind of device it runs.</summary>
public static class PlatformVerifier
{
    public enum PlatformType
    {
        Unknown = 0, iOS = 1, GooglePlay = 2, Amazon = 3, WindowsStore = 4, Steam = 5, MacAppStore = 6, SamsungApps = 7,
        NintendoSwitch = 8, Xbox = 9, PlayTable = 10, GOG = 11,
    }

    /// <summary>The build for the desktop. Everything below follows from it; tests may set another one.</summary>
    public static PlatformType CurrentPlatformType { get; set; } = PlatformType.GOG;

    public static string PlatformName => CurrentPlatformType.ToString();

    public static bool IsCurrentPlatformAnyAndroidPlatform =>
        CurrentPlatformType is PlatformType.GooglePlay or PlatformType.Amazon or PlatformType.SamsungApps;

    /// <summary>Whether settings offer the resolution of the window.</summary>
    public static bool CanResolutionBeChangedOnCurrentPlatform =>
        CurrentPlatformType is PlatformType.WindowsStore or PlatformType.Steam or PlatformType.MacAppStore or PlatformType.GOG;

    public static bool ExternalLinksAllowed => true;

    public static bool IsMobilePlatform => App.Device is DeviceKind.Phone or DeviceKind.Tablet;
    public static bool IsStandalonePlatform => App.Device is DeviceKind.Desktop;
    public static bool IsCurrentPlatformAnyConsolePlatform => App.Device is DeviceKind.Console;

    public static bool IsCurrentPlatform(PlatformType type) => type == CurrentPlatformType;

    /// <summary>Tells a page which build the visitor comes from.</summary>
    public static string GetUTMLinkContent() =>
        $"utm_source=Crosspromo&utm_medium=app&utm_campaign={PlatformName}&utm_content={PlatformLinks.Known.CampaignContent}";

    /// <summary>The maker's home page; empty while it has none.</summary>
    public static string GetOrvaneHomeURL() => PlatformLinks.Known.Home is not "" and var home ? $"{home}?{GetUTMLinkContent()}" : "";
}
