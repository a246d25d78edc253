/*
 * Opens each scene in turn and sends it up to 1500 random actions from mouse, keyboard, gamepad
 * and window. Names builds the list of scenes when xUnit gathers the cases, and Act picks one
 * action by weight. The seed is fixed, so a scene gets the same choices in each run.
 */
namespace Workbench.Tests;

/// <summary>A player who does everything at once: no scene may break under it. New scenes take part by themselves.</summary>
public sealed class RandomInputTests() : ClientFixture(1280, 720)
{
    private const int Actions = 1500;

    private static readonly string[] Words = ["abc", "Łódź", "😀", "<b>x", "   ", "日本"];

    public static TheoryData<string> Names
    {
        // Composing the scenes needs a running engine, so one is started for the list and reset
        // afterwards. Names that end in "..." are left out, and some complete names are added by
        // hand.
        get
        {
            EngineHost.StartHeadless();
            WorkbenchScenes.Compose();
            var names = Scenes.Names.Where(name => name != BoardScenes.RandomGame && !name.EndsWith("...")).ToArray();
            EngineHost.Reset();
            return [.. names, "cards:Alice", "board:Zovevu", "replay:Medusa,Sinbad,Sarpedon,1"];
        }
    }

    [Theory, MemberData(nameof(Names))]
    public void Nothing_breaks_whatever_is_pressed(string scene)
    {
        Open(scene);
        var random = new Random(1);
        // Stops at the first fault, so that what follows from it doesn't bury it.
        for (var i = 0; i < Actions && EngineLog.Faults.Count == 0; i++)
        {
            Act(random);
            // Runs 0, 1 or 2 frames. With 0 the next action falls into the same frame.
            EngineHost.Step(random.Next(3));
        }
    }

    private static void Act(Random random)
    {
        // The bounds add up to 100, so each band's width is its chance in percent: 25 for a move,
        // 1 for the loss of focus, 2 for a new window size.
        switch (random.Next(100))
        {
            case < 25:
                ScriptedInput.MoveTo(new Vector2(random.Next(1280), random.Next(720)));
                break;
            case < 50:
                // One click in eight draws its button from all three, and the others use button 0.
                ScriptedInput.Click(random.Next(8) == 0 ? random.Next(3) : 0);
                break;
            case < 60:
                ScriptedInput.Press();
                break;
            case < 70:
                ScriptedInput.Release();
                break;
            case < 78:
                ScriptedInput.Wheel(random.Next(-5, 6));
                break;
            case < 86:
                ScriptedInput.Key((Key)random.Next(1, Enum.GetValues<Key>().Length));
                break;
            case < 94:
                ScriptedInput.Type(Words[random.Next(Words.Length)]);
                break;
            case < 97:
                ScriptedInput.Pad((PadButton)random.Next(Enum.GetValues<PadButton>().Length));
                break;
            case < 98:
                ScriptedInput.Focus(false);
                EngineHost.Step();
                ScriptedInput.Focus(true);
                break;
            default:
                Screen.Set(random.Next(600, 2000), random.Next(400, 1200), ScreenMode.Windowed);
                break;
        }
    }
}
