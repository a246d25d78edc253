/*
 * Lets a player pick causes, confirm two declarations and send a report. Build lays out the
 * controls, so it has to come before OpenWindow, which stores the sender and the reported player,
 * clears the previous input and shows the window. Each toggle change passes IsComplete on to the
 * confirm button. Confirming sends a ReportData_core and waits for the sender's end event, which
 * closes the window on success only and shows a message either way.
 */
namespace Core;

/// <summary>
/// The form in which a player reports another. It needs a cause and both declarations, and stays open when sending fails.
/// </summary>
public sealed class ReportWindow_core : PopUpWindow
{
    private const int LongestMessage = 400;

    /// <summary>
    /// The order is that of the toggles on screen, and the first entry gets the default focus.
    /// Invalid is left out because it stands for no cause checked.
    /// </summary>
    private static readonly AbusiveBehaviour[] Causes =
    [
        AbusiveBehaviour.Harrasment, AbusiveBehaviour.HateSpeech, AbusiveBehaviour.OffensiveLanguage,
        AbusiveBehaviour.OffensiveOrInappropriateName, AbusiveBehaviour.Other,
    ];

    private readonly Dictionary<AbusiveBehaviour, Toggle> _causes = [];
    private readonly List<Toggle> _agreements = [];
    private InputField _message = null!;
    private Label _prompt = null!;
    private IReportsSender_core? _sender;
    private string _nickname = "", _playerId = "";

    /// <summary>
    /// Joins the checked causes bit by bit, starting from Invalid (0): Harrasment (2) and
    /// HateSpeech (4) give 6, and nothing checked leaves 0.
    /// </summary>
    private AbusiveBehaviour CheckedCauses =>
        Causes.Where(cause => _causes[cause].IsOn).Aggregate(AbusiveBehaviour.Invalid, (a, b) => a | b);

    /// <summary>
    /// TrueForAll is also true for an empty list, so the rule about the declarations rests on Build
    /// having added them.
    /// </summary>
    private bool IsComplete => _sender is not null && _nickname != "" && _playerId != "" && CheckedCauses != AbusiveBehaviour.Invalid
        && _agreements.TrueForAll(agreement => agreement.IsOn);

    public static ReportWindow_core Build() => Ui.PopUp<ReportWindow_core>(null, "LKey_Report Player", (window, body) =>
    {
        window.InterpretBackgroundClickAsCancel = false;
        window._prompt = Ui.Text(body, "", TextStyle.Message);
        // The prompt will contain another player's nickname, which is to appear as plain text.
        window._prompt.Rich = false;
        Ui.Row(body, row =>
        {
            Ui.Column(row, column =>
            {
                foreach (var cause in Causes)
                    window._causes[cause] = Ui.Toggle(column, $"LKey_Report {cause}", changed: _ => window.RefreshReportButton());
            }, gap: 6).Size(440);
            window._message = Ui.TextArea(row, "LKey_Report Hint", 264, LongestMessage).Size(540);
        });
        Ui.Column(body, column =>
        {
            foreach (var key in (string[])["LKey_Report Personal Data", "LKey_Report Good Faith"])
                window._agreements.Add(Ui.Toggle(column, key, changed: _ => window.RefreshReportButton()));
        }, gap: 6);
        Ui.PopUpButtons(body, window, "LKey_Send");
    }, width: 1100, gap: 24);

    public void OpenWindow(IReportsSender_core? reportsSender, string reportedPlayerNickname, string reportedPlayerId)
    {
        // The sender and both names must be set before the button is refreshed, because IsComplete
        // reads them.
        _sender = reportsSender;
        _nickname = reportedPlayerNickname;
        _playerId = reportedPlayerId;
        foreach (var toggle in _causes.Values.Concat(_agreements))
            toggle.SetQuietly(false);
        _message.Text = "";
        _prompt.SayAsItIs(LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_You Will Report A Player",
            Named.Player(_nickname)));
        RefreshReportButton();
        ShowWindow();
    }

    public override void SelectDefaultSelectable() => _causes[Causes[0]].Focus().Enter(NavigationDirection.RIGHT);

    public override void OnConfirmButtonClicked()
    {
        // The local copy keeps Ended tied to the sender it subscribed to, even if OpenWindow
        // replaces the field before the answer comes.
        if (!IsComplete || _sender is not { } sender)
            return;
        var account = WebServices.Account();
        // Subscribed before sending, so that an end raised during the call itself is not missed.
        sender.OnReportSendOperationEnd += Ended;
        LoadingPopUpWindow_core.Instance.Show();
        sender.SendReportToServer(new(account.Email, account.UserId, _nickname, _playerId, CheckedCauses, _message.Text));

        void Ended(SendLogStatus_core status, string message)
        {
            // Without this, the next report through the same sender would call this handler again.
            sender.OnReportSendOperationEnd -= Ended;
            LoadingPopUpWindow_core.Instance.Close();
            var hasArrived = status == SendLogStatus_core.SUCCESS;
            // The window may be gone by the time the answer arrives; the message is shown all the
            // same.
            if (hasArrived && Objects.Exists(this))
                Close();
            Tell(hasArrived);
        }
    }

    private static void Tell(bool hasArrived) => PopUpWindowWithMessage_core.Instance.Show(
        LanguageManager.GetLocalized(hasArrived
            ? "LKey_Core_ThankYouForYourReport"
            : PopUpWindowWithMessage_core.CouldNotConnectLocalizationKey),
        options: new()
        {
            Title = hasArrived ? "" : LanguageManager.GetLocalized(PopUpWindowWithMessage_core.OperationFailedLocalizationKey),
            CanCancel = false,
        });

    /// <summary>
    /// Does nothing when the confirm button is null or is no ICustomInteractable.
    /// </summary>
    private void RefreshReportButton() => (ConfirmButton as ICustomInteractable)?.CustomInteractable = IsComplete;
}
