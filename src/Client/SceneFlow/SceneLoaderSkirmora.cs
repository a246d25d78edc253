namespace Client;

/// <summary>The game's scene loader, on the canvas of the loading screen.</summary>
public sealed class SceneLoaderSkirmora : SceneLoader_core
{
    public static void Register()
    {
        Templates.Register(prefabPath, Build);
        Scenes.Register(PlatformSceneManager_core.DefaultMultiplayerToMultiplayerIntermediarySceneName, () => { });
    }

    private static SceneObject Build() => Ui.Canvas("Scene Loader Canvas", CanvasOrder.LoadingScreen, canvas =>
        canvas.Add<SceneLoaderSkirmora>(loader => loader._loadingSceneView = LoadingSceneView_core.Build(canvas)));
}
