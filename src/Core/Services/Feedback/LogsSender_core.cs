/*
 * Builds feedback requests and posts them through the connection manager it derives from.
 * SendLogToServer goes through SendLog, which adds the game's mode and the data of the run, while
 * SendReportToServer fills its request itself; both meet in Send. Send either refuses at once or
 * stores the request and its callback and starts the connection routine. WWWRequest and
 * OnConnectionNotAllowed then finish in End, which clears both fields and tells the caller. The
 * shared fields hold one upload, so a second is refused while a connection runs.
 */
using System.Globalization;

namespace Core;

/// <summary>Uploads feedback, automatic logs and reports of players, one at a time. The service answers with the upload's number.</summary>
public class LogsSender_core : OrvaneServerConnectionManager_core, ILogsSender_core, IReportsSender_core
{
    /// <summary>
    /// Fills the text fields for which a report on a player has no content.
    /// </summary>
    private const string Nothing = "-";

    /// <summary>
    /// Set together in Send and cleared together in End; null while no upload is under way.
    /// </summary>
    private FeedbackRequestData_core? _pending;
    private Action<SendLogStatus_core, string>? _ended;

    public event OnLogSendOperationEndHandler? OnLogSendOperationEnd;
    public event OnReportSendOperationEndHandler? OnReportSendOperationEnd;

    public void SendLogToServer(string userMessage, FeedbackType feedbackType, bool sendLastSave, string userEmail = "")
    {
        var saves = SavedGamesManager_core.Instance;
        // A running game comes before the last saved one.
        var game = GameModelBase_core.Instance ?? saves.GetLastLocalOrMultiSavedGameModel();
        // BugReport gives the title "[BugReport]".
        var title = feedbackType == FeedbackType.INVALID ? "" : $"[{feedbackType}]";
        // Without a game, or when the save isn't wanted, the log is empty; a game that was found
        // still supplies the network mode.
        SendLog(new(userMessage, title, userEmail, feedbackType), game,
            game is not null && sendLastSave ? saves.GetStringFromGameModel(game) : "");
    }

    public void SendReportToServer(ReportData_core? reportData)
    {
        if (reportData is not { } report)
        {
            // Even a missing report is answered with an event, so a caller waiting for the end
            // isn't left hanging.
            OnReportSendOperationEnd?.Invoke(SendLogStatus_core.FAILED, "");
            return;
        }

        // Goes straight to Send, past CreateNewFeedbackRequestData, which would replace the
        // console log and additional info set here.
        Send(new(report.UserMessage, Nothing, report.UserEmail, FeedbackType.ReportPlayer)
        {
            NetworkMode = "Zgłoszenie gracza",
            UserID = report.UserId,
            RoomID = Nothing,
            GameLog = Nothing,
            ConsoleLog = Nothing,
            AdditionalInfo = GetAbusiveBehaviourInfo(report.AbusiveBehaviour) + GetReportedPlayerData(report),
        }, backgroundCall: true, (status, message) => OnReportSendOperationEnd?.Invoke(status, message));
    }

    /// <summary>Adds what this kind of sender knows about the run.</summary>
    protected virtual FeedbackRequestData_core CreateNewFeedbackRequestData(FeedbackRequestData_core plain) => plain with
    {
        ConsoleLog = AnalyticsHelper_core.Instance.GetLogsForFeedback(),
        AdditionalInfo = AnalyticsHelper_core.Instance.GetInfoForFeedback(),
    };

    protected override Routine WWWRequest()
    {
        // End clears the request, so a run without one has nothing to post and raises no event.
        if (_pending is null)
            yield break;
        var request = Web.Post(WebServices.Feedback, _pending.ToForm());
        yield return Wait.For(request);

        // Anything but a number is not the service's answer: a network's sign-in page, for one.
        var hasArrived = !HasFailed(request, "Feedback send error: ") && int.TryParse(request.Text, CultureInfo.InvariantCulture, out _);
        // The answer "1234" counts as success, while "<html>" or an empty text fails even if the
        // request itself went through.
        var status = hasArrived ? SendLogStatus_core.SUCCESS : SendLogStatus_core.FAILED;
        // The error text comes first; without one the listener gets the whole answer, also when it
        // failed for not being a number. Only the log line is cut to 200 characters.
        var message = request.Error ?? request.Text;
        EngineLog.Write(LogKind.Note, $"Feedback server response: {message[..Math.Min(message.Length, 200)]} Status: {status}");
        End(status, message);
    }

    protected override void OnConnectionNotAllowed(OnlineFeaturePermissionState state)
    {
        // No request was made, but End must still run, or the stored request and callback would
        // remain and the caller would hear nothing.
        EngineLog.Write(LogKind.Error, "Cannot connect due to permissions.");
        End(SendLogStatus_core.CONNECTION_NOT_ALLOWED, "");
    }

    /// <summary>
    /// Each value that shares a bit with the causes adds its name and " | ", so the text ends with
    /// a bar, or is empty when no bit is set. A value of zero can't match.
    /// </summary>
    private static string GetAbusiveBehaviourInfo(AbusiveBehaviour causes) =>
        string.Concat(Enum.GetValues<AbusiveBehaviour>().Where(cause => (causes & cause) != 0).Select(cause => $"{cause} | "));

    private static string GetReportedPlayerData(ReportData_core report) =>
        $"\nID Zgłoszonego gracza: {report.ReportedPlayerId}\nNickname: {report.ReportedPlayerNickname}";

    internal void SendLog(FeedbackRequestData_core request, GameModelBase_core? game, string gameLog)
    {
        var isAutomatic = request.FeedbackType == FeedbackType.AutoLog;
        // Automatic logs need the accepted privacy policy. The check comes before any logs are
        // gathered, and the refusal is told through the usual event.
        if (isAutomatic && !GlobalPrefs_core.Instance.PrivacyPolicy)
        {
            Ended(SendLogStatus_core.CONNECTION_NOT_ALLOWED, "");
            return;
        }

        var mode = game?.GameNetworkMode ?? GameNetworkMode.Invalid;
        Send(CreateNewFeedbackRequestData(request with { NetworkMode = mode.ToString(), GameLog = gameLog }), isAutomatic, Ended);

        // Serves both the immediate refusal above and the later end of an upload, so listeners get
        // the same event with this sender either way.
        void Ended(SendLogStatus_core status, string message) => OnLogSendOperationEnd?.Invoke(this, status, message);
    }

    private void Send(FeedbackRequestData_core request, bool backgroundCall, Action<SendLogStatus_core, string> ended)
    {
        // The refusals call the given callback directly and leave the fields alone, since those
        // may belong to the upload that is still running.
        if (InConnection)
        {
            ended(SendLogStatus_core.ANOTHER_ONGOING_CONNECTION, "");
        }
        else if (WebServices.Feedback == "")
        {
            ended(SendLogStatus_core.FAILED, "");
        }
        else
        {
            // Both fields must be set before the routine starts, because WWWRequest and End read
            // them.
            _pending = request;
            _ended = ended;
            EngineLog.Write(LogKind.Note, "Starting sending a feedback to the server:");
            // It goes on when the window that holds this sender closes.
            Scheduler.Run(SendRequestToServer(backgroundCall));
        }
    }

    private void End(SendLogStatus_core status, string message)
    {
        // The fields are emptied before the callback runs. If the callback sends again, Send may
        // fill them anew, and clearing them afterwards would wipe the new request. A second End
        // finds no callback and tells nobody.
        var ended = _ended;
        _pending = null;
        _ended = null;
        ended?.Invoke(status, message);
    }
}

/// <summary>Also tells who is signed in, and in which room.</summary>
public sealed class NakamaLogsSender_core : LogsSender_core
{
    protected override FeedbackRequestData_core CreateNewFeedbackRequestData(FeedbackRequestData_core plain)
    {
        // Read once, so that the ID, room and address come from the same answer. An address typed
        // by the player wins over the account's. Reports on players don't pass through here and
        // carry no room.
        var account = WebServices.Account();
        return base.CreateNewFeedbackRequestData(plain) with
        {
            UserID = account.UserId,
            RoomID = account.RoomId,
            UserEmail = plain.UserEmail == "" ? account.Email : plain.UserEmail,
        };
    }
}
