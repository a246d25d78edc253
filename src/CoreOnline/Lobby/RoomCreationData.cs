namespace CoreOnline;

/// <summary>What a player has chosen for a new room.</summary>
public sealed class RoomCreationData
{
    public string DisplayName { get; set; } = "";
    public bool PasswordProtected { get; set; }
    public string Password { get; set; } = "";
    public TimeLimit TimeLimit { get; set; }

    /// <summary>For the windows only: the count of places that is sent follows from the room's rules.</summary>
    public int MaxPlayers { get; set; }
}
