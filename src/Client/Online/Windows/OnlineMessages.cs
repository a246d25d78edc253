namespace Client;

/// <summary>The message pop-ups that the online windows share.</summary>
public static class OnlineMessages
{
    public const string ReconnectingKey = "LKey_Reconnecting";

    public static bool IsShown =>
        PopUpWindowWithMessage_core.IsAnyInstanceLive && PopUpWindowWithMessage_core.Instance is { IsVisbile: true, IsClosing: false };

    public static void ShowWhyUnavailable(OnlineMultiplayerState state)
    {
        if (state is OnlineMultiplayerState.UpdateInProgress or OnlineMultiplayerState.Breakdown)
            PopUpWindowWithMessage_core.ShowOnlineBreakdownPopUp();
        else if (state == OnlineMultiplayerState.UpdateRequired)
            PopUpWindowWithMessage_core.ShowOnliePlayNotAvailablePopUp();
    }

    /// <summary>With the reason where one is known: another version and another device need other cures than a dead line.</summary>
    public static void ShowLossOfConnection(string reason = "", Action? closed = null) =>
        Show("", $"{LanguageManager.GetLocalized(PopUpWindowWithMessage_core.UserDisconnectedLocalizationKey)}\n{reason}".TrimEnd(),
            closed: closed);

    /// <summary>Why the way back has failed, if it is no matter of the line: the account was deleted, or its password changed.</summary>
    public static string? FindWordOnAccount() =>
        OnlineManager_core.Instance?.RenewSessionSystem.Failure == Refusal.WrongSignIn
            ? LanguageManager.GetLocalized("LKey_Account Is Closed")
            : null;

    /// <param name="reason">A finished text, as the failure events of the online systems carry it.</param>
    public static void ShowFailure(string reason, Action<bool>? answered = null, Action? closed = null) =>
        Show(PopUpWindowWithMessage_core.OperationFailedLocalizationKey,
            $"{LanguageManager.GetLocalized("LKey_Message from server:")} {reason}", answered, closed);

    /// <summary>A finished text under the title of a key, with one button.</summary>
    public static void Show(string titleKey, string text, Action<bool>? answered = null, Action? closed = null) =>
        PopUpWindowWithMessage_core.Instance.Show(text, answered,
            new() { Title = titleKey == "" ? "" : LanguageManager.GetLocalized(titleKey), CanCancel = false }, closed);
}
