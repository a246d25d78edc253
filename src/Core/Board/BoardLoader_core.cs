namespace Core;

/// <summary>Puts the board of a map into the scene, below its own object, in place of the one that is there.</summary>
public abstract class BoardLoader_core<TController> : Component where TController : Component
{
    private SceneObject? _board;

    /// <summary>What the board is played with; none without a board.</summary>
    public TController? LoadedBoardController { get; private set; }

    /// <summary>The folder of the boards' templates.</summary>
    protected abstract string BoardsPath { get; }

    /// <summary>The template's name; {0} is the map.</summary>
    protected abstract string BoardNameFormat { get; }

    public void LoadBoard<TMap>(TMap mapType) where TMap : struct, Enum => LoadBoard(mapType.ToString());

    /// <summary>A map without a template is reported, and the present board stays.</summary>
    public void LoadBoard(string mapName)
    {
        if (string.IsNullOrEmpty(mapName))
            return;
        if (Resources.Template(BoardsPath + string.Format(BoardNameFormat, mapName)) is not { } template)
        {
            EngineLog.Write(LogKind.Error, $"Brak prefabu plaszny dla wskazanego typu mapy ({mapName}).");
            return;
        }

        Objects.Destroy(_board);
        _board = Objects.Instantiate(template, Object, o => o.Place.LocalPosition = Vector3.Zero);
        LoadedBoardController = _board.Get<TController>();
    }
}
