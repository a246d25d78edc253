namespace Client;

/// <summary>Puts the program together: its scenes, and every seam between its projects, in one place.</summary>
public static class Composition
{
    public const string FirstScene = MenuScene.Name;

    private static readonly string Version = typeof(Composition).Assembly.GetName().Version!.ToString(3);

    /// <summary>Called once at the start, and by tools and tests after each start of the engine.</summary>
    public static void Compose()
    {
        Reset();
        CoreComposition.Compose();
        NewGameData_core.ClientAppVersion = Version;
        SoundType_core.SoundsOfTheGame = typeof(SoundType);
        SavedGamesManager_core.Instance = new SavedGamesManager();
        App.MayClose = ClosingQuestion.MayClose;
        MainThread.Post(ApplySettings); // preferences and content are not open yet
        SceneLoaderSkirmora.Register();
        BoardTemplates.Register();
        Templates.Register(SearchPlayerPopupWindow_core.TemplatePath, () => SearchPlayerPopupWindow_core.Build().Object);
        MenuScene.Register();
        GameplayScene.Register();
    }

    /// <summary>Forgets every instance that the client keeps above the engine: tools and tests run one client after the other.</summary>
    public static void Reset()
    {
        OnlineManager_core.Reset();
        CoreComposition.Reset();
        GlobalPrefsExtensions.Reset();
        GameplayHelper.Reset();
        TutorialID_core.Clear();
        MenuChance.Reset();
        MenuScene.AsksAtFirstStart = false;
        GameplayController.Reset();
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
        ChosenServer.Load(content);
        OnlineManager_core.Start(new SkirmoraOnlineGame(), content, MainThread.Post);
    }
}
