using System.Globalization;

namespace Client;

/// <summary>The form in which a player writes to the server's operator. What was typed stays until it has arrived.</summary>
public sealed class FeedbackWindow : MainMenuWindowTemplate_core
{
    private const int LongestMessage = 1000;

    private static readonly FeedbackType[] DefaultAvailableFeedbackTypes =
        [FeedbackType.Feedback, FeedbackType.BugReport, FeedbackType.FeatureRequest, FeedbackType.AccountDelete];

    private FeedbackType[] _types = [];
    private InputField _description = null!, _email = null!;
    private Dropdown _type = null!;
    private Toggle _sendLastSavedGame = null!;
    private Label _information = null!;
    private LogsSender_core _sender = null!;
    private string _offeredEmail = "";

    /// <summary>For the buttons that open it.</summary>
    public static string Tooltip => $"{LanguageManager.GetLocalized("LKey_Feedback")}/{LanguageManager.GetLocalized("LKey_Bug Report")}";

    protected override InputField BeginsIn => _description;

    private static bool HasServer => WebServices.Feedback != "";

    private static FeedbackLetter Unsent
    {
        get => OnlineManager_core.Instance!.AccountManagementSystem.UnsentFeedback;
        set => OnlineManager_core.Instance!.AccountManagementSystem.UnsentFeedback = value;
    }

    /// <summary>Nobody can answer a blank letter; the wish to delete an account needs no words.</summary>
    private bool IsWritten => _types[_type.Value] == FeedbackType.AccountDelete || !string.IsNullOrWhiteSpace(_description.Text);

    public static FeedbackWindow Build(SceneObject parent) => Build(parent, DefaultAvailableFeedbackTypes);

    public static FeedbackWindow Build(SceneObject parent, FeedbackType[] types) =>
        Ui.MenuWindow<FeedbackWindow>(parent, "LKey_Feedback", (window, page) => BuildForm(window, page, types));

    public override void OnConfirmButtonClicked()
    {
        if (!IsWritten)
            return;
        if (!HasServer)
            Tell(LanguageManager.GetLocalized("LKey_Feedback No Server"), PopUpWindowWithMessage_core.OperationFailedLocalizationKey);
        else if (!string.IsNullOrWhiteSpace(_email.Text))
            Send(confirmed: true);
        else if (_types[_type.Value] == FeedbackType.AccountDelete)
            Tell(LanguageManager.GetLocalized("LKey_Core_Feedback_DeleteAccountEmailRequired"), "LKey_Core_Email");
        else
            PopUpWindowWithMessage.Instance.Show("LKey_Core_Feedback_NoEmailConfirmation", Send, new()
            {
                AlreadyLocalized = false,
                Title = "LKey_Core_Email",
                ConfirmKey = "LKey_Core_Feedback_SendAnyway",
                SwitchButtons = true,
            });
    }

    protected override void BecameActive()
    {
        _offeredEmail = WebServices.Account().Email;
        _description.Text = Unsent.Message;
        _type.Value = Array.IndexOf(_types, Unsent.Type);
        _email.Text = string.IsNullOrWhiteSpace(Unsent.Email) ? _offeredEmail : Unsent.Email;
        _sendLastSavedGame.IsOn = Unsent.HasSavedGame;
        // Nobody should write a letter first and learn afterwards that it can't be sent.
        _information.Say(HasServer ? "LKey_Feedback Information" : "LKey_Feedback No Server");
        _information.Color = HasServer ? Theme.Quiet : Theme.Gold;
        RefreshSendButton();
        base.BecameActive();
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        Unsent = new(_description.Text, _types[_type.Value], _email.Text == _offeredEmail ? "" : _email.Text, _sendLastSavedGame.IsOn);
    }

    private static void BuildForm(FeedbackWindow window, SceneObject page, FeedbackType[] types)
    {
        window._types = types;
        Forms.Host(page, PlayerCharacterType.AlicePlayer);
        Forms.Wide(page,
            left => window._description =
                Forms.Labelled(left, "LKey_Feedback Message", o => Ui.TextArea(o, "LKey_Feedback Hint", 684, LongestMessage)),
            right =>
            {
                window._type = Forms.Labelled(right, "LKey_Feedback Kind", o => Ui.Dropdown(o, "Kind",
                    [.. types.Select(type => LanguageManager.GetLocalized($"LKey_Core_FeedbackType_{type}"))]));
                window._email = Forms.Labelled(right, "LKey_Core_Email", o => Ui.Field(o, "LKey_Feedback Email Hint", ContentType.Email));
                Ui.Space(right, 12);
                window._sendLastSavedGame = Ui.FormToggle(right, "save", "LKey_Feedback Attach Game", on: true);
                Ui.Space(right, 12);
                window._information = Ui.Text(right, "", TextStyle.Fact);
            });
        Ui.MainButton(page, window, "LKey_Send", "envelope");
        window._description.Changed += _ => window.RefreshSendButton();
        window._type.Changed += _ => window.RefreshSendButton();
        window._sender = window.Object.Add<NakamaLogsSender_core>();
        window._sender.OnLogSendOperationEnd += window.OnLogSendOperationEnd;
    }

    private static void Tell(string message, string titleKey) => PopUpWindowWithMessage.Instance.Show(message,
        options: new() { Title = LanguageManager.GetLocalized(titleKey), CanCancel = false });

    private void RefreshSendButton() => confirmButton!.CustomInteractable = IsWritten;

    private void Send(bool confirmed)
    {
        if (!confirmed)
            return;
        LoadingPopUpWindow_core.Instance.Show();
        Scheduler.CallLater(0.5f,
            () => _sender.SendLogToServer(_description.Text, _types[_type.Value], _sendLastSavedGame.IsOn, _email.Text),
            real: true);
    }

    private void OnLogSendOperationEnd(ILogsSender_core sender, SendLogStatus_core status, string reply)
    {
        LoadingPopUpWindow_core.Instance.Close();
        if (status == SendLogStatus_core.SUCCESS && int.TryParse(reply, CultureInfo.InvariantCulture, out var number))
        {
            Tell(LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Core_FeedbackReceivedMsgTxt", $"{number}"),
                "LKey_Core_FeedbackReceived");
            _description.Text = "";
            Unsent = Unsent with { Message = "" }; // the scene may be another one by now
        }
        else if (status != SendLogStatus_core.CONNECTION_NOT_ALLOWED)
        {
            PopUpWindowWithMessage_core.ShowCloudNotConnectToServerPopUp();
            EngineLog.Write(LogKind.Error, $"Send Feedback error. Server Response Message: {reply[..Math.Min(reply.Length, 200)]}");
        }
    }
}
