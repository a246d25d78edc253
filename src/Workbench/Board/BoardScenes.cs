namespace Workbench;

/// <summary>
/// Scenes that show the board alone: "board:Sarpedon" (or with heroes, "board:Sarpedon,Alice,InvisibleMan") in the middle of a move,
/// "replay:Sinbad,Medusa,Sarpedon,1" with a game that plays itself.
/// </summary>
public static class BoardScenes
{
    public const string RandomGame = "random game";

    public static void Register()
    {
        Scenes.RegisterFamily("board", StillBoard.Build);
        Scenes.RegisterFamily("replay", ReplayScene.Build);
        Scenes.Register(RandomGame, ReplayScene.BuildRandom);
        Scenes.Register("color-blind", () =>
        {
            GlobalPrefs_core.Instance.ColorblindModeOn = true;
            StillBoard.Build("Sarpedon");
        });
    }
}
