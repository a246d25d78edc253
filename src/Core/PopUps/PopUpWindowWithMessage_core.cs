using System.Globalization;

namespace Core;

/// <summary>The pop-up that tells or asks something, and the messages that many parts of the client share.</summary>
public abstract class PopUpWindowWithMessage_core : PopUpWindow
{
    public const string TemplatePath = pathToPopUpPrefabs + "PopUp Window With Message";

    public const string OperationFailedLocalizationKey = "LKey_Operation Failed";
    public const string FeatureNotImplementedMessageLocalizationKey = "LKey_Not Implemented";
    public const string CouldNotConnectLocalizationKey = "LKey_CouldNotConnectKey";
    public const string UserDisconnectedLocalizationKey = "LKey_YouWereDisconnected";
    public const string ExitGameConfirm = "LKey_ExitGameConfirm";
    public const string AreYouSureWantToExitLiveGameKey = "LKey_Forfeit the game", AbandonKey = "LKey_AbandonKey";
    public const string UnkownErrorlocalizationKey = "LKey_UnkownError";

    private static PopUpWindowWithMessage_core? _instance;

    public static PopUpWindowWithMessage_core Instance => SingleInstance.Get(ref _instance, TemplatePath)!;
    public static bool IsAnyInstanceLive => Objects.Exists(_instance);

    /// <summary>Before a seat is given up in a game that goes on. A live game can only be left so.</summary>
    public static void ShowAreYouSureWantToExitLiveGamePopup(Action<bool> answered) =>
        ShowByKeys(AreYouSureWantToExitLiveGameKey, AbandonKey, AbandonKey, answered, switchButtons: true, confirmsLoss: true);

    /// <summary>Before a seat is given up in a room where no game is running.</summary>
    public static void ShowLeaveRoomPopUp(Action<bool> answered) =>
        ShowByKeys("LKey_ConfirmLeaveRoomKey", AbandonKey, AbandonKey, answered);

    public static void ShowNotFeatureImpelementedPopUp() => ShowByKeys(FeatureNotImplementedMessageLocalizationKey);

    public static void ShowCloudNotConnectToServerPopUp(Action? closed = null) =>
        ShowByKeys(CouldNotConnectLocalizationKey, closed: closed);

    public static void ShowUserDisconnectedPopup(Action? closed = null) => ShowByKeys(UserDisconnectedLocalizationKey, closed: closed);

    public static void ShowSavedGameTrouble(SavedGameTrouble trouble) => Tell(trouble.Finding switch
    {
        FileFinding.Damaged => "LKey_SavedGameDamaged",
        FileFinding.OtherVersion => "LKey_SavedGameOtherVersion",
        _ => "LKey_SavedGameLocked",
    }, trouble.File);

    /// <summary>For what is told only once: it stays until its own button is pressed.</summary>
    /// <param name="key">Of the message.</param>
    /// <param name="part">Stands in it for {0}.</param>
    public static void Tell(string key, string part = "") =>
        Instance.Show(string.Format(CultureInfo.InvariantCulture, LanguageManager.GetLocalized(key), part),
            options: new() { MustBeRead = true });

    public static void ShowUnkownErrorPopUp() => ShowByKeys(UnkownErrorlocalizationKey);

    /// <param name="note">A finished text on what becomes of the running game.</param>
    /// <param name="isLoss">The player loses by it what the note names.</param>
    public static void ShowExitGameConfirmPopUp(Action<bool> answered, string note = "", bool isLoss = false) =>
        Instance.Show(note, answered, new()
        {
            Title = LanguageManager.GetLocalized(ExitGameConfirm),
            ConfirmKey = "LKey_Exit",
            ConfirmsLoss = isLoss,
        });

    public static void ShowOnliePlayNotAvailablePopUp() => ShowByKeys("LKey_UpdateRequiredDesc", "LKey_Update Required", "LKey_Confirm");

    public static void ShowOnlineBreakdownPopUp() => ShowByKeys("LKey_UpdatingTheGameDesc", "LKey_Maintenance Break", "LKey_Confirm");

    /// <summary>Without a confirm handler there is one button only. A message waits until the one before it is gone.</summary>
    public abstract void Show(string message, Action<bool>? confirmHandler = null, MessageOptions? options = null,
        Action? closeHandler = null);

    protected static void ShowByKeys(string message, string title = "", string confirm = DefaultConfirmLocalizationKey,
        Action<bool>? answered = null, Action? closed = null, bool switchButtons = false, bool confirmsLoss = false) =>
        Instance.Show(message, answered, new()
        {
            AlreadyLocalized = false,
            Title = title,
            ConfirmKey = confirm,
            SwitchButtons = switchButtons,
            ConfirmsLoss = confirmsLoss,
        }, closed);

    protected override void OnInstanceAwake() => SingleInstance.Claim(ref _instance, this);

    protected override void OnInstanceDestroy() => SingleInstance.Release(ref _instance, this);
}
