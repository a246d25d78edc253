namespace OnlineProtocol;

/// <summary>Where a server offers the web services of the game.</summary>
public static class WebPaths
{
    public const string Version = "/assets/Common/VersionSupport/version.php";
    public const string Texts = "/web/Localization.csv";
    public const string PacksVersion = "/web/dlc-version";
    public const string Packs = "/web/dlc";
    public const string Promotions = "/assets/Common/Crosspromo/promo.php";
    public const string Feedback = "/feedback/ci/index.php/report/send";
}
