namespace Workbench.Testers;

/// <summary>A running game of the main server, and how its copy has fared.</summary>
public sealed record LastActiveRoom_core(string UserID, string OryginalRoomID)
{
    public string CopiedRoomID { get; set; } = "";
    public List<string> Messages { get; } = [];
    public bool ErrorDuringTesting { get; set; }
}

/// <summary>The rooms of one search and the one under test. It outlives the visits to the game's scene.</summary>
public sealed class RoomsToTestData_core
{
    public List<LastActiveRoom_core> RoomsToTest { get; } = [];
    public int CurrentRoomId { get; set; } = -1;

    public LastActiveRoom_core? CurrentRoom => RoomsToTest.ElementAtOrDefault(CurrentRoomId);

    public void Clear()
    {
        RoomsToTest.Clear();
        CurrentRoomId = 0;
    }

    public void AddMessageToCurrentRoom(string message) => CurrentRoom?.Messages.Add(message);

    public void AddMessagesToCurrentRoom(IEnumerable<string> messages) => CurrentRoom?.Messages.AddRange(messages);

    public void SetErrorOccuredToCurrentRoom(bool errorOccurred) => CurrentRoom?.ErrorDuringTesting = errorOccurred;

    /// <summary>A line for each room.</summary>
    public string GetReport() => string.Join('\n', RoomsToTest.Select(room =>
        $"{room.OryginalRoomID}: {(room.ErrorDuringTesting ? "FAILED " : "")}{string.Join("; ", room.Messages)}"));
}
