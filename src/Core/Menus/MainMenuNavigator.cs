/*
 * Turns a window number or a window into a transition of the base class. Numbers are first mapped
 * to the window fields; online windows then take a detour that may put the sign-in window in their
 * place, while others go straight on. Both paths end in Open, which picks the base method by
 * whether a source was given.
 */
namespace Core;

/// <summary>A menu window of online play.</summary>
public interface IOnlineWindow
{
    bool isAvailableWhenDisconected { get; }
}

/// <summary>The window that stands before those that need a connection, and goes on to them.</summary>
public interface ISignInWindow
{
    MainMenuWindowTemplate_core? TargetWindowAfterLogin { get; set; }
}

/// <summary>The game's navigator: it knows windows by their numbers, and leads through signing in where that is needed.</summary>
public class MainMenuNavigator : MainMenuNavigator_core
{
    public MainMenuWindowTemplate_core? rulebookWindow, onlineRoomWindow;

    /// <summary>
    /// A number without a case, such as 0 for MainMenu or 5 for Achievements, gives null, and Open
    /// then does nothing.
    /// </summary>
    public override void SwitchToWindow(int window, MainMenuWindowTemplate_core? source = null, WindowParameters? parameters = null) =>
        switchToWindow((WindowToLoad)window switch
        {
            WindowToLoad.Settings => settingsWindow,
            WindowToLoad.Help => helpWindow,
            WindowToLoad.Lobby => lobbyWindow,
            WindowToLoad.Feedback => feedbackWindow,
            WindowToLoad.AccountSettings => accountSettingsWindow,
            WindowToLoad.OnlineRoomWindow => onlineRoomWindow,
            WindowToLoad.Credits => creditsWindow,
            WindowToLoad.Rulebook => rulebookWindow,
            WindowToLoad.Promotion => promotionWindow,
            _ => null,
        }, source, parameters);

    public override void switchToWindow(MainMenuWindowTemplate_core? target, MainMenuWindowTemplate_core? source,
        WindowParameters? parameters = null)
    {
        if (target is IOnlineWindow)
            SwitchToMultiplayerWindow(target, source, parameters);
        else
            Open(target, source, parameters);
    }

    protected virtual void SwitchToMultiplayerWindow(MainMenuWindowTemplate_core target, MainMenuWindowTemplate_core? source,
        WindowParameters? parameters)
    {
        var needsSignIn = target is IOnlineWindow { isAvailableWhenDisconected: false };
        // The sign-in window learns the target before it opens in its place, so that it can lead
        // on to it. An online window whose flag is true is opened directly.
        if (needsSignIn && signInWindow is ISignInWindow signIn)
            signIn.TargetWindowAfterLogin = target;
        Open(needsSignIn ? signInWindow : target, source, parameters);
    }

    private void Open(MainMenuWindowTemplate_core? target, MainMenuWindowTemplate_core? source, WindowParameters? parameters)
    {
        if (target is null)
            return;
        // Without a source the window counts as reached from the main menu and gets no previous
        // window; with one, the source becomes its way back.
        if (source is null)
            SwitchFromDefaultScreenToWindow(target, parameters);
        else
            SwitchFromWindowToWindow(source, target, parameters);
    }
}
