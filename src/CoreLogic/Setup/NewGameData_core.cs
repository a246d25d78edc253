namespace Orvane.Logic;

/// <summary>What a new game is made from: where it is played, its name, and its players in the order of their seats.</summary>
public class NewGameData_core : IDescribed
{
    private static NewGameData_core? _instance;

    /// <summary>The version of the running program; whoever starts the program sets it.</summary>
    public static string ClientAppVersion { get; set; } = "";

    /// <summary>The game that the menus are setting up.</summary>
    public static NewGameData_core Instance
    {
        get => _instance ??= new NewGameData_core();
        set => _instance = value;
    }

    public static bool IsIstanceActive => _instance is not null;

    public GameNetworkMode GameNetworkMode { get; set; } = GameNetworkMode.Local;
    public List<NewPlayerData_core> PlayersData { get; set; } = [];
    public string GameName { get; set; } = "";
    public string GameAppVersion { get; set; } = ClientAppVersion;

    /// <summary>Present in tutorials only.</summary>
    public TutorialData_core? TutorialData { get; set; }

    public static void CleanInstance() => _instance = null;

    public int GetPlayerTypeCount(PlayerType playerType) => PlayersData.Count(player => player.PlayerType == playerType);

    public virtual NewGameData_core GetCopy()
    {
        var copy = (NewGameData_core)MemberwiseClone();
        copy.PlayersData = PlayersData.ConvertAll(player => player.GetCopy());
        copy.TutorialData = TutorialData?.GetCopy();
        return copy;
    }

    public virtual void Describe(StateFields f)
    {
        GameNetworkMode = f.Value(nameof(GameNetworkMode), GameNetworkMode);
        PlayersData = f.Editable(nameof(PlayersData), PlayersData);
        GameName = f.Value(nameof(GameName), GameName);
        GameAppVersion = f.Value(nameof(GameAppVersion), GameAppVersion);
        TutorialData = f.Object(nameof(TutorialData), TutorialData);
    }
}
