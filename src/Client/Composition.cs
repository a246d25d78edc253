using Client.Board;
using Client.Cards;
using Client.Gallery;

namespace Client;

/// <summary>Puts the program together: its scenes, and every seam between its projects, in one place.</summary>
public static class Composition
{
    public const string FirstScene = BoardScenes.RandomGame;

    private static readonly string Version = typeof(Composition).Assembly.GetName().Version!.ToString(3);

    /// <summary>Called once at the start, and by tools and tests after each start of the engine.</summary>
    public static void Compose()
    {
        EngineLog.Written += (kind, text, trace) =>
        {
            if (kind != LogKind.Note)
                Console.Error.WriteLine(trace is null ? text : $"{text}\n{trace}");
        };
        GameModelBase_core.CleanInstance(); // tools and tests play one game after the other
        NewGameData_core.ClientAppVersion = Version;
        DevExtensions_Core.IsDestroyed = thing => !Objects.Exists(thing);
        SoundType_core.SoundsOfTheGame = typeof(SoundType);
        SavedGamesManager_core.Instance = new SavedGamesManager();
        MainThread.Post(ApplySettings); // preferences and content are not open yet
        GalleryScene.Register();
        BoardScenes.Register();
        CardsScene.Register();
    }

    private static void ApplySettings()
    {
        App.Version = Version;
        Scheduler.EndOfFrameIsNextFrame = TestHelper_core.testType == TestHelper_core.TestType.PlayMode;
        QualitySettings_core.SetSavedQualitySetting();
        if (!GlobalPrefs_core.Instance.Force60FPS)
            App.Sync = 2;

        var content = new ContentFolder(App.ContentFolder);
        TestSettings_core.Content = content;
        DebugLoggerSettingsSO.Load(content);
    }
}
