namespace Client;

/// <summary>Puts the board of the game's map into the scene.</summary>
public sealed class BoardLoader : BoardLoader_core<BoardController>
{
    protected override string BoardsPath => "Prefabs/Boards/";

    protected override string BoardNameFormat => "Board {0}";
}
