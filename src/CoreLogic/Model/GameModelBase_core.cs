namespace Orvane.Logic;

/// <summary>Root of every game: its name, where it is played and the version it was set up with.</summary>
public abstract class GameModelBase_core : IDescribed
{
    protected GameModelBase_core(NewGameData_core newGameData)
    {
        GameNetworkMode = newGameData.GameNetworkMode;
        GameName = newGameData.GameName.RemoveIllegalCharactersFromString(out _);
        GameAppVersion = newGameData.GameAppVersion;
    }

    /// <summary>The game that this program is showing. No rule reads it.</summary>
    public static GameModelBase_core? Instance { get; set; }

    public string GameName { get; private set; }
    public GameNetworkMode GameNetworkMode { get; private set; }

    /// <summary>The online room of the game.</summary>
    public string? RoomId { get; set; }
    public string GameAppVersion { get; private set; }

    public static void CleanInstance() => Instance = null;

    public void SetThisInstanceAsCurrent() => Instance = this;

    public abstract GameModelBase_core GetCopy();

    public virtual void Describe(StateFields f)
    {
        GameName = f.Value(nameof(GameName), GameName);
        GameNetworkMode = f.Value(nameof(GameNetworkMode), GameNetworkMode);
        RoomId = f.Value(nameof(RoomId), RoomId);
        GameAppVersion = f.Value(nameof(GameAppVersion), GameAppVersion);
    }
}
