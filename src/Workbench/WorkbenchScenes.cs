namespace Workbench;

/// <summary>The game with a scene for every view beside it. Each feature registers its own, a line each.</summary>
public static class WorkbenchScenes
{
    public static void Compose()
    {
        Composition.Compose();
        GalleryScene.Register();
        ToolkitScenes.Register();
        MenuScenes.Register();
        OnlineScenes.Register();
        BoardScenes.Register();
        GameScenes.Register();
        QuestionScene.Register();
        OwnLossScenes.Register();
        FightScenes.Register();
        CardsScene.Register();
        HudScenes.Register();
        HandScenes.Register();
        TutorialScenes.Register();
        OverlaysScene.Register();
        IntegrationTest.Register();
        Testers.TesterScenes.Register();
    }
}
