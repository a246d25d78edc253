namespace Core;

public enum ClientVersionState { Unkown, LatestVersion, OldVersion, UnpublishedVersion, UpdateRequired }

public enum OnlineMultiplayerState { Unkown, Available, UpdateInProgress, Breakdown, UpdateRequired }

/// <summary>What the service says about this client's version and about online play.</summary>
public sealed record VersionData(
    string CurrentVersion = "0.0.0", string ClientVersion = "0.0.0", string LastCompatibleVersion = "0.0.0",
    ClientVersionState ClientVersionState = ClientVersionState.Unkown,
    OnlineMultiplayerState OnlineMultiplayerState = OnlineMultiplayerState.Unkown, string UpdateDescription = "")
{
    public bool IsOnlinePlayAvailable => IsOnlinePlayAvailableForState(OnlineMultiplayerState);

    public static bool IsOnlinePlayAvailableForState(OnlineMultiplayerState state) => state < OnlineMultiplayerState.UpdateInProgress;

    public static string GetOnlineMultiplayerMessageTitleLocalizationKeyForState(OnlineMultiplayerState state) => KeysOf(state).Title;

    public static string GetOnlineMultiplayerMessageMainBodyLocalizationKeyForState(OnlineMultiplayerState state) => KeysOf(state).Body;

    private static (string Title, string Body) KeysOf(OnlineMultiplayerState state) => state switch
    {
        OnlineMultiplayerState.UpdateInProgress => ("LKey_Maintenance Break", "LKey_UpdatingTheGameDesc"),
        OnlineMultiplayerState.Breakdown => ("LKey_Maintenance Break", "LKey_OnlineIssueDesc"),
        OnlineMultiplayerState.UpdateRequired => ("LKey_Update Required", "LKey_UpdateRequiredDesc"),
        _ => ("", ""),
    };
}
