namespace Workbench.Testers;

/// <summary>The screens that developers open to try servers and stored games.</summary>
public static class TesterScenes
{
    public static void Register()
    {
        RoomsTester_core.Register(TesterSettings.FromEnvironment());
        Scenes.Register("tester-older", RoomTester_core.Build<RoomTester_core>);
        Scenes.Register("tester-keys", OnlineTest.Build);
        Scenes.Register("tester-pawn", Pawn.Build);
    }
}
