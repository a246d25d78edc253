using Engine;
using Workbench;

namespace Tools;

/// <summary>Opens a scene of the game in a window whose frames the tool steps itself.</summary>
internal static class SceneWindow
{
    private const float LongestLoad = 60;
    private const int Settling = 60;

    /// <exception cref="ArgumentsException">There is no such scene, or no screen to open a window on.</exception>
    public static void Open(string scene, Arguments args, bool headless = false, Action? prepare = null)
    {
        if (headless)
            StartHeadless(args);
        else
            StartWindow(args, new WindowOptions { DrawsOnlyPictures = true });
        Load(scene, prepare);
    }

    /// <summary>Draws every frame, not only those of which a picture is taken.</summary>
    public static void OpenDrawing(string scene, Arguments args)
    {
        StartWindow(args, new WindowOptions());
        Load(scene, prepare: null);
    }

    /// <summary>The same scene without a window, for the engine's own time.</summary>
    public static void OpenHeadless(string scene, Arguments args) => Open(scene, args, headless: true);

    /// <summary>A window without a scene, in the size and quality that were asked for, or else those of the options.</summary>
    public static void StartWindow(Arguments args, WindowOptions options)
    {
        if (!Screen.IsThere)
            throw new ArgumentsException("This needs a screen. On a machine without one, put xvfb-run -a before the command.");

        var (width, height) = args.Size("--size", options.Width, options.Height);
        var quality = Quality.High;
        var isChosen = args.Text("--quality") is not null;
        if (isChosen && !Enum.TryParse(args.Text("--quality"), true, out quality))
            throw new ArgumentsException("--quality takes low, medium or high.");
        EngineHost.StartWindow(options with
        {
            Title = "Skirmora",
            Width = width,
            Height = height,
            Uncapped = true,
            UsesOwnCanvas = args.Has("--canvas"),
        });
        if (isChosen)
            App.Quality = quality;
    }

    private static void StartHeadless(Arguments args)
    {
        var (width, height) = args.Size("--size", 1280, 720);
        EngineHost.StartHeadless(width, height);
    }

    private static void Load(string scene, Action? prepare)
    {
        EngineLog.PrintFaults();
        WorkbenchScenes.Compose();
        if (!Scenes.Has(scene))
        {
            var names = string.Join(", ", Scenes.Names);
            EngineHost.Reset();
            throw new ArgumentsException($"There is no scene \"{scene}\". There are: {names}.");
        }

        prepare?.Invoke();
        var load = Scenes.LoadAsync(scene);
        EngineHost.StepUntil(() => load.IsDone, LongestLoad);
        EngineHost.Step(Settling);
    }
}
