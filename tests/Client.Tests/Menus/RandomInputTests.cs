/*
 * Plays random input against the main menu, with the draws taken from a fixed seed. Each round
 * mixes keys, pad, stick, wheel, typing and mouse with only 0 to 11 steps between them, so that
 * input also lands in the middle of a fade, and ends early once it has led out of the menu.
 * LeaveGame then brings the menu back if need be, and Escape must lead to the type of window the
 * test began with.
 */
namespace Client.Tests.Menus;

/// <summary>Hands that press anything at any moment, also while windows fade.</summary>
public sealed class RandomInputTests : MenuTest
{
    private const int Rounds = 12, InputsOfRound = 150;

    private static readonly Key[] Keys = [Key.Escape, Key.Return, Key.Tab, Key.Backspace];

    private static List<MainMenuWindowTemplate_core> OpenWindows => All<MainMenuWindowTemplate_core>();

    private static bool IsInMenu => Scenes.Current == MenuScene.Name && !SceneLoader_core.Instance.IsSceneLoading;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nothing_breaks_and_Escape_always_leads_home(int seed)
    {
        var random = new Random(seed);
        var home = Window!.GetType();
        ScriptedInput.ConnectPad();
        for (var round = 0; round < Rounds; round++)
        {
            // IsInMenu is asked again before each input, since a press can start a game or a scene
            // load.
            for (var input = 0; input < InputsOfRound && IsInMenu; input++)
            {
                Press(random);
                EngineHost.Step(random.Next(12));
            }

            Rest();
            LeaveGame();
            Assert.Single(OpenWindows);
            // Escape may first have to close a popup or step back through nested windows, so it
            // gets up to 30 tries. The loop ends without failing, and the assertion after it
            // decides.
            for (var tries = 0; tries < 30 && (Window?.GetType() != home || PopUpWindow.IsAnyPopupInstanceVisible()); tries++)
            {
                ScriptedInput.Key(Key.Escape);
                Rest();
            }

            Assert.IsType(home, Assert.Single(OpenWindows));
        }
    }

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        Objects.FindAll(found);
        return found;
    }

    private static void LeaveGame()
    {
        if (IsInMenu)
            return;
        // A load that is under way has to end before the next one is asked for.
        Until(() => !SceneLoader_core.Instance.IsSceneLoading, 60);
        SceneLoader_core.Instance.LoadMainMenu(makeAutoSave: true);
        Until(() => IsInMenu, 60);
        Rest();
    }

    private static void Press(Random random)
    {
        switch (random.Next(12))
        {
            case 0:
                ScriptedInput.Key(Keys[random.Next(Keys.Length)]);
                break;
            case 1 or 2:
                // The upper bound is exclusive, so Guide itself isn't pressed.
                ScriptedInput.Pad((PadButton)random.Next((int)PadButton.Guide));
                break;
            case 3:
                // Each axis is -1, 0 or 1, so the stick can also be pushed diagonally or not at
                // all.
                ScriptedInput.Stick((Side)random.Next(2), new Vector2(random.Next(-1, 2), random.Next(-1, 2)), 2);
                break;
            case 4:
                ScriptedInput.Drag(AnyPoint(), AnyPoint(), 3);
                ScriptedInput.Wheel(random.Next(-9, 10));
                break;
            case 5:
                // Markup, a letter beyond ASCII and a format placeholder in one text, for whatever
                // field has the focus.
                ScriptedInput.Type("<b>ż{0}");
                break;
            case 6:
                // Going on is what leads deepest.
                ScriptedInput.Pad(PadButton.X);
                break;
            default:
                var controls = All<Control>();
                // Only controls that can be clicked now are kept. With none left, the click goes
                // to a random point.
                controls.RemoveAll(control => !SceneQuery.CanClick(control.Object));
                ScriptedInput.MoveTo(controls.Count == 0 ? AnyPoint() : SceneQuery.PointOf(controls[random.Next(controls.Count)].Object));
                ScriptedInput.Click();
                break;
        }

        Vector2 AnyPoint() => new(random.Next(Screen.Width), random.Next(Screen.Height));
    }
}
