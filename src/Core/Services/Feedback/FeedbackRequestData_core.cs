/*
 * Holds the fields of one upload and turns them into form pairs. LogsSender_core fills a record,
 * adds to it by copying with "with", and posts the result of ToForm.
 */
namespace Core;

/// <summary>The content of one upload to the feedback service.</summary>
public sealed record FeedbackRequestData_core(string UserMessage, string UserTitle, string UserEmail, FeedbackType FeedbackType)
{
    /// <summary>
    /// Stands when no game is known; SendLog replaces it with the game's mode.
    /// </summary>
    public string NetworkMode { get; init; } = nameof(GameNetworkMode.Invalid);
    public string UserID { get; init; } = "";
    public string RoomID { get; init; } = "";
    public string GameLog { get; init; } = "";

    /// <summary>None leaves the field out of the form, as for the next one.</summary>
    public string? ConsoleLog { get; init; }
    public string? AdditionalInfo { get; init; }

    /// <summary>
    /// A readable summary without the logs, the additional info or the user's ID.
    /// </summary>
    public override string ToString() =>
        $"Platfrom: {App.SystemName},\n Version: {App.Version},\n Device Model: {App.DeviceModel},\n"
        + $" Network Mode: {NetworkMode},\n Title: {UserTitle},\n Message: {UserMessage},\n Email: {UserEmail},\n Room ID: {RoomID},\n"
        + " Auto: False";

    /// <summary>
    /// The feedback type goes out as its number, BugReport as 2, so reordering the enum changes
    /// what the service receives.
    /// </summary>
    internal List<(string, string)> ToForm()
    {
        (string Name, string? Value)[] fields =
        [
            ("desc", UserMessage), ("log", GameLog), ("game", OrvaneServerConnectionManager_core.GamePostParameterValue),
            ("title", UserTitle), ("platform", App.SystemName), ("clientVersion", App.Version), ("device", App.DeviceModel),
            ("networkMode", NetworkMode), ("userID", UserID), ("userEmail", UserEmail), ("roomID", RoomID), ("consoleLogs", ConsoleLog),
            ("additionalInfo", AdditionalInfo), ("feedbackType", $"{(int)FeedbackType}"),
        ];
        // Only null drops a field; an empty text is still sent as an empty field.
        return [.. fields.Where(field => field.Value is not null).Select(field => (field.Name, field.Value ?? ""))];
    }
}
