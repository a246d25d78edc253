namespace CoreOnline;

/// <summary>Reads off the line where the client stands.</summary>
internal sealed class ClientStateSystem_core(ServerLine line) : IClientStateSystem_core
{
    public bool IsConnected => line.IsConnected;
    public bool IsConnectedAndInRoom => line.IsConnectedAndInRoom;
    public bool IsConnectedAndInLobby => line.IsConnected && line.RoomId == "";

    public void SetBackgroundService(bool on)
    {
    }
}
