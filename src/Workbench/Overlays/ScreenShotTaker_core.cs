namespace Workbench;

/// <summary>
/// Saves a picture of the window at F12 or Print Screen, named after the language and the run. One lives across all scenes.
/// </summary>
public sealed class ScreenShotTaker_core : Component
{
    private const string NameFormat = "{0}_{1}_{2}_{3}.png";

    private static ScreenShotTaker_core? _instance;

    private int _id, _screenshotCount;

    /// <summary>The picture is this many times as large as the window.</summary>
    [Configured] public int superSize { get; set; } = 1;

    [Configured] public string screenshotName { get; set; } = "";
    [Configured] public bool gamepadIconsAlwaysVisible { get; set; }
    [Configured] public PlatformVerifier.PlatformType forcedPlatformTypeForGamepadIcons { get; set; }

    /// <summary>Relative to the folder in which the program was started.</summary>
    public string NextFile => string.Format(null, NameFormat, screenshotName, GlobalPrefs_core.Instance.Language, _id, _screenshotCount);

    public void takeScreenShot()
    {
        Screen.Capture(NextFile, superSize);
        _screenshotCount++;
    }

    protected override void Created()
    {
        if (!SingleInstance.Claim(ref _instance, this))
            return;
        Objects.KeepAcrossScenes(Object);
        _id = new Random(Time.Frame).Next(1000);
    }

    protected override void FirstFrame()
    {
        var input = OrvaneInputManager.Instance;
        input.SetGamepadIconsAlwaysVisible(gamepadIconsAlwaysVisible);
        input.SetForcedPlatformTypeForGamepadIcons(forcedPlatformTypeForGamepadIcons);
    }

    protected override void EveryFrame()
    {
        if (Input.Down(Key.F12) || Input.Down(Key.PrintScreen))
            takeScreenShot();
    }

    protected override void Destroyed() => SingleInstance.Release(ref _instance, this);
}
