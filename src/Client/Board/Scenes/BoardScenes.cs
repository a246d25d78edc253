namespace Client.Board;

/// <summary>Scenes that show the board alone: "board:Sarpedon" in the middle of a move, "replay:Sinbad,Medusa,Sarpedon,1" with a game that plays itself.</summary>
public static class BoardScenes
{
    public const string RandomGame = "random game";

    public static void Register()
    {
        BoardTemplates.Register();
        Scenes.RegisterFamily("board", map => StillBoard.Build(TypedNames.ReadMap(map)));
        Scenes.RegisterFamily("replay", ReplayScene.Build);
        Scenes.Register(RandomGame, ReplayScene.BuildRandom);
    }
}
