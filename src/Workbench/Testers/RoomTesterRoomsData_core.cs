/*
 * Keeps a list of rooms with their test states and a list of users, and moves both to and from a
 * JSON file. A tester finds its next room by state, changes the immutable record with a copy and
 * puts it back through one of the Set methods. Nothing reaches the file until SaveDataToFile is
 * called.
 */
using System.Text.Json;

namespace Workbench.Testers;

/// <summary>Where the test of a room stands.</summary>
public enum TestState_core { NotTested, InProgress, Tested_OK, Tested_ERROR, CantJoin }

/// <summary>A room in the older tester's file.</summary>
public sealed record RoomInfo_core
{
    public string UserID { get; init; } = "";
    public string RoomID { get; init; } = "";
    public long LastMadeMoveTime { get; init; }
    public TestState_core TestState { get; init; }
    public IReadOnlyList<string> Messages { get; init; } = [];
    public int JoinAttempts { get; init; }

    /// <summary>
    /// The record itself stays unchanged, so the caller must store the copy that is returned.
    /// </summary>
    public RoomInfo_core WithMessage(string? message) =>
        string.IsNullOrEmpty(message) ? this : this with { Messages = [.. Messages, message] };
}

/// <summary>The older tester's rooms and users, which it keeps in a file between runs.</summary>
public sealed class RoomTesterRoomsData_core
{
    public const string fileName = "roomTesterRoomData.json";

    /// <summary>
    /// Makes a null in place of either list a JsonException, so such a file counts as damaged.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new() { RespectNullableAnnotations = true };

    public List<RoomInfo_core> LastActiveRooms { get; set; } = [];
    public List<string> LastActiveUsers { get; set; } = [];

    /// <summary>None for a file that is missing, empty or damaged.</summary>
    public static RoomTesterRoomsData_core? LoadSavedDataIfExisting()
    {
        var json = SaveDataHandler_core.LoadStringFromFile(SaveDataHandler_core.GetPathForFile(fileName));
        try
        {
            var data = json == "" ? null : JsonSerializer.Deserialize<RoomTesterRoomsData_core>(json, Options);
            // The null check of the options doesn't reach the elements of a list, so null rooms
            // are taken out here, before the other methods read their fields.
            data?.LastActiveRooms.RemoveAll(room => room is null);
            return data;
        }
        catch (JsonException fault)
        {
            DebugLogger_core.LogError($"{fileName} can't be read: {fault.Message}");
            return null;
        }
    }

    public void SaveDataToFile() =>
        SaveDataHandler_core.SaveStringToFile(JsonSerializer.Serialize(this, Options), SaveDataHandler_core.GetPathForFile(fileName));

    /// <summary>The latest move first.</summary>
    public void SortRooms() => LastActiveRooms = [.. LastActiveRooms.OrderByDescending(room => room.LastMadeMoveTime)];

    /// <summary>
    /// Keeps the first room of each id; after SortRooms that is the one with the latest move.
    /// </summary>
    public void DeleteDuplicates() => LastActiveRooms = [.. LastActiveRooms.DistinctBy(room => room.RoomID)];

    /// <summary>
    /// A count below 1 means no limit, not an empty list.
    /// </summary>
    public void Trim(int count) => LastActiveRooms = count < 1 ? LastActiveRooms : [.. LastActiveRooms.Take(count)];

    /// <summary>Like the next, -1 for none.</summary>
    public int GetFirstNotTestedRoomId() => FindFirst(TestState_core.NotTested);

    public int GetInProgressRoomId() => FindFirst(TestState_core.InProgress);

    /// <summary>Like the next, an empty record for none.</summary>
    public RoomInfo_core GetFirstNotTestedRoomInfo() => LastActiveRooms.ElementAtOrDefault(GetFirstNotTestedRoomId()) ?? new();

    public RoomInfo_core GetInProgressRoomInfo() => LastActiveRooms.ElementAtOrDefault(GetInProgressRoomId()) ?? new();

    /// <summary>
    /// Looks the place up again at the time of the call. With states OK, NotTested, NotTested it
    /// overwrites index 1; if the new record is InProgress, the next search for NotTested gives 2.
    /// </summary>
    public void SetFirstNotTestedRoomInfo(RoomInfo_core room) => Replace(GetFirstNotTestedRoomId(), room);

    public void SetInProgressRoomInfo(RoomInfo_core room) => Replace(GetInProgressRoomId(), room);

    /// <summary>
    /// Gives an index into the list, not a RoomID, so it is out of date once the list is sorted,
    /// trimmed or thinned.
    /// </summary>
    private int FindFirst(TestState_core state) => LastActiveRooms.FindIndex(room => room.TestState == state);

    private void Replace(int index, RoomInfo_core room)
    {
        // With no room in the wanted state the index is -1, and the record is dropped without a
        // word.
        if (index >= 0)
            LastActiveRooms[index] = room;
    }
}
