namespace Spare;

/// <summary>The helper of a store build. Its keys come from a file that is never shipped with the sources.</summary>
public sealed class GOGHelper_core : DefaultPlatformHelper
{
    private const string KeysPath = "Configuration Data/GOGKeys";

    public GOGHelper_core()
    {
        if (WebServices.ReadAsset(KeysPath) is { } text && (StoreKeys = WebJson.Parse<Keys>(text)) is null)
            EngineLog.Write(LogKind.Error, $"Prawodopodbnie zly format pliku {KeysPath}. ");
    }

    public Keys? StoreKeys { get; }

    /// <summary>No record, whose text would show the secret.</summary>
    public sealed class Keys
    {
        public string ClientID { get; init; } = "";
        public string ClientSecret { get; init; } = "";
    }
}
