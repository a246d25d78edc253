namespace Client.Tests.Online;

/// <summary>The hands that work online windows: they wait for the server's answers between their clicks.</summary>
public abstract class OnlineWindowTest(params string[] settings) : OnlineTest(settings)
{
    protected static MainMenuNavigator Navigator => Objects.First<MainMenuNavigator>()!;
    protected static string Texts => SceneQuery.TextsOnScreen();

    protected void At<T>() => WaitFor(() => Window is T { } && Window.IsOn && !PopUpWindow.IsAnyPopupInstanceVisible());

    protected void Use(params string[] paths)
    {
        foreach (var path in paths)
        {
            WaitFor(() => SceneQuery.Find(path) is { } control && SceneQuery.CanClick(control), path);
            ScriptedInput.Click(Find(path));
            Settle();
            WaitFor(() => !LoadingPopUpWindow_core.IsShown);
        }
    }

    /// <summary>It is the only message, and no wait is left behind it.</summary>
    protected void Dismiss(string message)
    {
        WaitFor(() => Texts.Contains(message), message);
        Settle();
        Use("Buttons/Confirm");
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
    }
}
