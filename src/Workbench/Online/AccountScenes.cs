namespace Workbench;

/// <summary>The windows of the account.</summary>
public static class AccountScenes
{
    public static void Register()
    {
        OnlineScenes.At<SettingsWindow>("online-server", then: _ => ServerQuestion.Ask(() => { }));
    }
}
