namespace Spare;

/// <summary>Sends neither title, log nor settings.</summary>
public sealed class LogsSender : LogsSender_core
{
    protected override FeedbackRequestData_core createNewFeedbackRequestData(FeedbackRequestData_core plain) =>
        plain with { UserTitle = "" };
}
