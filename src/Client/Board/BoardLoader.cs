namespace Client;

/// <summary>Puts the board of the game's map into the scene.</summary>
public sealed class BoardLoader : BoardLoader_core<BoardController>
{
    protected override string boardsPath => "Prefabs/Boards/";

    protected override string boardNameFormat => "Board {0}";
}
