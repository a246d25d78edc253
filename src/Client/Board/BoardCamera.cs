namespace Client;

/// <summary>The camera of the game over its board.</summary>
public static class BoardCamera
{
    /// <param name="views">The views that rest around the board, if there are any.</param>
    public static PerspectiveCameraController Build(BoardController board, ViewControllersManager? views = null)
    {
        OrvaneInputManager.CreateInputManagerSingletonIfNotExist();
        var freeArea = FreeArea.Build();
        freeArea.Views = views;
        return SceneObject.New<PerspectiveCameraController>("Camera", null, camera =>
        {
            camera.Surroundings = board;
            camera.ClearView = freeArea.Rect;
        });
    }
}
