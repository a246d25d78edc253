using CoreOnline;
using OnlineProtocol;
using Orvane.Managers;
using Tools;

namespace Client.Tests.Online;

/// <summary>A player who is signed in, and what he sees of the lobby.</summary>
public abstract class LobbyTest : OnlineWindowTest
{
    protected static readonly TimeSpan NextReading = TimeSpan.FromSeconds(20);

    protected LobbyTest(params string[] settings) : base(settings) => SignUp();

    protected static LobbyWindow_core Lobby => (LobbyWindow_core)Navigator.lobbyWindow!;

    protected static List<T> Shown<T>() where T : Component
    {
        var all = new List<T>();
        Window!.Object.GetAllInChildren(all);
        return all;
    }

    protected static string TextOf(string key) => LanguageManager.GetLocalized(key);

    protected void Dismiss(Refusal reason) => Dismiss(TextOf(Reply.KeyOf(reason)));

    protected void OpenLobby()
    {
        Navigator.SwitchFromDefaultScreenToWindow(Lobby);
        At<LobbyWindow_core>();
        Settle();
    }

    protected void ReadAgain()
    {
        Pass(NextReading);
        Settle();
    }

    protected void Press(params PadButton[] buttons)
    {
        foreach (var button in buttons)
        {
            ScriptedInput.Pad(button);
            Settle();
            WaitFor(() => !LoadingPopUpWindow_core.IsShown);
        }
    }

    protected void Tap(Component thing)
    {
        Assert.True(SceneQuery.CanClick(thing.Object));
        ScriptedInput.Click(thing.Object);
        Settle();
    }

    protected void TypeAndSend(string text)
    {
        ScriptedInput.Type(text);
        ScriptedInput.Key(Key.Return);
        Settle();
    }

    /// <summary>The owner sits in it, and stays there.</summary>
    protected string RoomOf(Device owner, string name, string password = "")
    {
        var roomId =
            Await(() => owner.OpenRoom(new RoomCreationData { DisplayName = name, PasswordProtected = true, Password = password }));
        Await(() => owner.Enter(roomId, password));
        Await(() => owner.SitDown(0));
        ReadAgain();
        return roomId;
    }
}
