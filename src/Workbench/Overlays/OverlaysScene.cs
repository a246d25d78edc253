namespace Workbench;

/// <summary>The scene "overlays": the game from its main menu on, under the log viewer, the frame counter and the screenshot key.</summary>
public static class OverlaysScene
{
    public const string Name = "overlays";

    public static void Register() => Scenes.Register(Name, () =>
    {
        Objects.KeepAcrossScenes(DevLogger_core.CreateDevLogger().Object);
        Objects.KeepAcrossScenes(Ui.Canvas("Frame Counter", short.MaxValue, canvas => canvas.Add<FPSCounter_core>(counter =>
            counter.text = Ui.Text(canvas, "", TextStyle.Body with { Outline = 2 }).Pin(left: 12, bottom: 8, width: 200, height: 32))));
        SceneObject.New<ScreenShotTaker_core>("Screenshot Key", null, taker => taker.screenshotName = "Skirmora");
        MainThread.Post(() => Scenes.LoadAsync(MenuScene.Name));
    });
}
