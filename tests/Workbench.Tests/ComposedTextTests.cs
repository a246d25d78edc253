/*
 * Plays the events of an input method into a real window and checks which field gets the text.
 * SendText and SendKey put raw events in, and EngineHost.Step runs the frames that take them up.
 * What matters is the order: the key or click that leaves a field comes first, the finished
 * syllable after it, and the syllable must still land in the field that was left.
 */
using System.Runtime.InteropServices;
using System.Text;
using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.ChatAndNotifications;

namespace Workbench.Tests;

/// <summary>
/// An input method may send what it has composed only after the key that finished it. Here the window's library is handed such events, in
/// the order in which those for Korean send them.
/// </summary>
public sealed class ComposedTextTests : RealWindowTest
{
    /// <summary>
    /// Composed text is still open and can be replaced by the next event; Written text is final.
    /// </summary>
    private const uint KeyDown = 0x300, Composed = 0x302, Written = 0x303;

    [RealWindowFact]
    public void A_syllable_stays_in_the_field_that_Tab_or_a_click_leaves() => Play("online-register", () =>
    {
        var window = WaitForForm();
        var (name, password) = (window.displayNameInput, window.passwordInputField);
        ScriptedInput.Click(name.Object);
        SendText(Written, "𠮷");
        SendText(Composed, "민");
        EngineHost.Step();
        // The label shows the open syllable already, while Text holds just what is final. The
        // first character takes two chars in a string, so this also covers surrogate pairs.
        Assert.Equal(("𠮷민", "𠮷"), (name.Label!.Text, name.Text));
        SendKey(scancode: 43, sign: '\t');
        EngineHost.Step();
        // Tab has had its frame by now, yet the syllable belongs to the name and must not show up
        // in the password or twice in the name.
        SendText(Written, "민");
        SendText(Composed, "");
        EngineHost.Step();
        Device.Type("secret");
        EngineHost.Step(3);
        Assert.Equal(("𠮷민", "secret"), (name.Text, password.Text));

        // Nobody sees what is composed in a password, unless he has it shown.
        SendText(Composed, "키");
        EngineHost.Step();
        // Six dots for "secret": the open syllable isn't even counted.
        Assert.Equal("••••••", password.Label!.Text);
        ScriptedInput.Click(password.Object.Find("Show Password")!);
        SendText(Composed, "키");
        EngineHost.Step();
        ScriptedInput.Click(name.Object);
        SendText(Written, "키"); // some send it only now
        EngineHost.Step(3);
        Assert.Equal(("𠮷민", "secret키"), (name.Text, password.Text));
    });

    [RealWindowFact]
    public void In_one_long_frame_letters_clicks_and_the_pointer_keep_their_places() => Play("online-register", () =>
    {
        var window = WaitForForm();
        var (user, name) = (window.usernameInput, window.displayNameInput);
        ScriptedInput.Click(user.Object);
        Device.Type("ann");
        // No frame passes between here and the Step below, so the letters before and after each
        // click wait together and must be shared out by their order.
        Click(name);
        Device.Type("Ann");
        Click(user);
        Device.Type("a");
        // The clicks must count where they were made, not where the pointer ends.
        Device.MoveTo(0, 0);
        EngineHost.Step(12);
        // Three letters and one make 4. The length leaves open where in the text the last one
        // went.
        Assert.Equal(("Ann", 4, true), (name.Text, user.Text.Length, user.IsEditing));
    });

    [RealWindowFact]
    public void Return_sends_the_last_syllable_too() => Play("online-chat", () =>
    {
        Until(() => Objects.First<ChatAndNotificationsWindow_core>() is { IsVisible: true });
        var field = Objects.First<ChatAndNotificationsWindow_core>()!.inputField;
        var submitted = new List<string>();
        field.Submitted += submitted.Add;
        SendText(Written, "안녕하세");
        SendText(Composed, "요");
        EngineHost.Step();
        SendKey(scancode: 40, sign: '\r');
        EngineHost.Step();
        SendText(Written, "요");
        SendText(Composed, "");
        EngineHost.Step();
        // Return came before the last syllable was final. The text must be submitted once and
        // whole, not first without its end.
        Assert.Equal(["안녕하세요"], submitted);
    });

    private static RegistrationWindowSkirmora WaitForForm()
    {
        Until(() => Objects.First<RegistrationWindowSkirmora>() is not null);
        // Lets the window settle before its fields are clicked; it is then looked up afresh.
        EngineHost.Step(60);
        return Objects.First<RegistrationWindowSkirmora>()!;
    }

    /// <summary>At once, without a frame.</summary>
    private static void Click(InputField field)
    {
        // The world counts upwards from the bottom and the pointer downwards from the top, so y is
        // turned round: with a height of 720, 100 becomes 620. The window's corner is added
        // because the device works in coordinates of the whole screen.
        var point = field.Rect!.WorldCentre;
        Device.MoveTo(Screen.Corner.X + (int)point.X, Screen.Corner.Y + Screen.Height - (int)point.Y);
        Device.Press();
        Device.Release();
    }

    private static void SendText(uint kind, string text) => Send(kind, Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// The data are three ints in the machine's byte order, 12 bytes in all.
    /// </summary>
    private static void SendKey(int scancode, int sign) => Send(KeyDown, MemoryMarshal.AsBytes<int>([0, scancode, sign]));
}
