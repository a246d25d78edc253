namespace Core;

/// <summary>The framework's share of putting a client together, and of taking it apart again.</summary>
public static class CoreComposition
{
    /// <summary>From here on there is one log: what rules and client write goes into the engine's.</summary>
    public static void Compose()
    {
        DebugLogger_core.Print = (level, text) => EngineLog.Write(KindOf(level), text);
        DevExtensions_Core.IsDestroyed = thing => !Objects.Exists(thing);
        EventSystem.HoldsBack = static o => OrvaneInputManager.Instance.HoldsBack(o);
        Templates.Register(PopUpWindow.CanvasPath, () => Ui.GameCanvas("Pop Up Canvas", CanvasOrder.PopUps, _ => { }));
        Templates.Register(PopUpWindowWithMessage_core.TemplatePath, () => PopUpWindowWithMessage.Build().Object);
        Templates.Register(InputPopUpWindow_core.TemplatePath, () => InputPopUpWindow_core.Build().Object);
        Templates.Register(LoadingPopUpWindow_core.TemplatePath, () => LoadingPopUpWindow.Build().Object);
    }

    /// <summary>Forgets every instance that the framework and the core of the rules keep.</summary>
    public static void Reset()
    {
        DebugLogger_core.Reset();
        GameModelBase_core.CleanInstance();
        NewGameData_core.CleanInstance();
        RoomTesterState_core.CleanInstance();
        PopUpWindow.Reset();
        MusicLooper_Core.Reset();
        ChosenServer.Reset();
        QualityMeter.Reset();
        LocalizationTable.Refresh();
        AnalyticsHelper_core.Reset();
        WebServices.Reset();
        SafeAreaHelper.Sim = SafeAreaHelper.SimDevice.None;
        PlatformVerifier.CurrentPlatformType = PlatformVerifier.PlatformType.GOG;
    }

    private static LogKind KindOf(LogLevel level) => level switch
    {
        LogLevel.Error => LogKind.Error,
        LogLevel.Warning => LogKind.Warning,
        _ => LogKind.Note,
    };
}
