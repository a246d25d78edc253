namespace Client;

/// <summary>What the windows of a new online room hand on to each other.</summary>
public sealed class OnlineNewGameViewData : NewGameViewData
{
    public TimeLimit SelectedTimeLimitForMove { get; set; }
    public bool IsPasswordProtected { get; private set; }
    public string Password { get; private set; } = "";
    public string RoomName { get; private set; } = "";

    public void SetPasswordProtectedStatusAndPassword(bool isProtected, string? password)
    {
        IsPasswordProtected = isProtected;
        if (isProtected && !string.IsNullOrEmpty(password))
            Password = password;
    }

    public void SetRoomName(string? name)
    {
        if (!string.IsNullOrEmpty(name))
            RoomName = name;
    }
}
