namespace Client.Board;

/// <summary>Scenes that show the board alone: "board:Sarpedon" in the middle of a move, "replay:Sinbad,Medusa,Sarpedon,1" with a game that plays itself.</summary>
public static class BoardScenes
{
    public const string RandomGame = "random game";

    public static void Register()
    {
        BoardTemplates.Register();
        Scenes.RegisterFamily("board", map => StillBoard.Build(ReadMap(map)));
        Scenes.RegisterFamily("replay", ReplayScene.Build);
        Scenes.Register(RandomGame, ReplayScene.BuildRandom);
    }

    internal static MapType ReadMap(string name) => Enum.TryParse<MapType>(name, true, out var map) && map != MapType.Invalid
        ? map
        : throw new ArgumentException($"There is no board \"{name}\". There are: {string.Join(", ", Enum.GetValues<MapType>().Where(m => m != MapType.Invalid))}.");
}
