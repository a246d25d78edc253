namespace CoreOnline;

/// <summary>Tells where the client stands with the server.</summary>
public interface IClientStateSystem_core
{
    bool IsConnected { get; }
    bool IsConnectedAndInRoom { get; }
    bool IsConnectedAndInLobby { get; }

    /// <summary>A desktop keeps its connections in the background anyway.</summary>
    void SetBackgroundService(bool on);
}
