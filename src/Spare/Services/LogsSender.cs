namespace Spare;

/// <summary>Sends neither title, log nor settings.</summary>
public sealed class LogsSender : LogsSender_core
{
    protected override FeedbackRequestData_core CreateNewFeedbackRequestData(FeedbackRequestData_core plain) =>
        plain with { UserTitle = "" };
}

/// <summary>Sends the log of any saved game, not only of the last one.</summary>
public static class SavedGameLogs
{
    extension(LogsSender_core sender)
    {
        public void SendLogToServer(string userMessage, FeedbackType feedbackType, int specificSlotId, string userEmail = "")
        {
            var saves = SavedGamesManager_core.Instance;
            var text = saves.GetLocalSavedGameModelStringFromFile(specificSlotId);
            sender.SendLog(new(userMessage, "", userEmail, feedbackType), saves.GetGameModelFromString(text), text);
        }
    }
}
