namespace Core;

public enum FeedbackType { INVALID, Feedback, BugReport, FeatureRequest, AccountDelete, ReportPlayer, AutoLog }

public enum SendLogStatus_core { NO_TYPE, SUCCESS, FAILED, CONNECTION_NOT_ALLOWED, ANOTHER_ONGOING_CONNECTION }

public delegate void OnLogSendOperationEndHandler(ILogsSender_core sender, SendLogStatus_core sendLogStatus, string serverResponseMessage);

public delegate void OnReportSendOperationEndHandler(SendLogStatus_core sendLogStatus, string serverResponseMessage);

/// <summary>Uploads what a player has to say, with the state of the program. Every request ends with one event.</summary>
public interface ILogsSender_core
{
    void SendLogToServer(string userMessage, FeedbackType feedbackType, bool sendLastSave, string userEmail = "");
}

/// <summary>Uploads a complaint about another player.</summary>
public interface IReportsSender_core
{
    event OnReportSendOperationEndHandler? OnReportSendOperationEnd;

    void SendReportToServer(ReportData_core? reportData);
}
