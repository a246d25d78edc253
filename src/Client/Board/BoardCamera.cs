namespace Client;

/// <summary>The camera of the game over its board.</summary>
public static class BoardCamera
{
    public static PerspectiveCameraController Build(BoardController board)
    {
        OrvaneInputManager.CreateInputManagerSingletonIfNotExist();
        PerspectiveCameraController camera = null!;
        SceneObject.New("Camera", null, o => camera = o.Add<PerspectiveCameraController>(c => c.Surroundings = board));
        return camera;
    }
}
