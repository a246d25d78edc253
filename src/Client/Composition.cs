using Client.Board;
using Client.Cards;
using Client.Gallery;

namespace Client;

/// <summary>Puts the program together: its scenes, and every seam between its projects, in one place.</summary>
public static class Composition
{
    public const string FirstScene = BoardScenes.RandomGame;

    /// <summary>Called once at the start, and by tools and tests after each start of the engine.</summary>
    public static void Compose()
    {
        EngineLog.Written += (kind, text, trace) =>
        {
            if (kind != LogKind.Note)
                Console.Error.WriteLine(trace is null ? text : $"{text}\n{trace}");
        };
        GameModelBase_core.CleanInstance(); // tools and tests play one game after the other
        SoundType_core.SoundsOfTheGame = typeof(SoundType);
        SavedGamesManager_core.Instance = new SavedGamesManager();
        MainThread.Post(ApplySettings); // the preferences are not open yet
        GalleryScene.Register();
        BoardScenes.Register();
        CardsScene.Register();
    }

    private static void ApplySettings()
    {
        QualitySettings_core.SetSavedQualitySetting();
        if (!GlobalPrefs_core.Instance.Force60FPS)
            App.Sync = 2;
    }
}
