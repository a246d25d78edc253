/*
 * Presses, types, scrolls and resizes at random in scene after scene and demands that the engine
 * logs no error. Names starts the engine once to learn which scenes there are, and the test then
 * starts it afresh for the scene it is given. Act does one thing by a weighted throw, and the loop
 * lets a few frames pass after it.
 */
using System.Numerics;
using Engine;

namespace Client.Tests;

/// <summary>A player who does everything at once: no scene may break under it. New scenes take part by themselves.</summary>
public sealed class RandomHandTests
{
    private const int Actions = 1500;

    /// <summary>
    /// Letters outside ASCII, a sign that takes two chars, unclosed markup, blanks alone and a
    /// script without spaces, to strain text fields and their drawing.
    /// </summary>
    private static readonly string[] Words = ["abc", "Łódź", "😀", "<b>x", "   ", "日本"];

    public static TheoryData<string> Names
    {
        get
        {
            EngineHost.StartHeadless();
            Composition.Compose();
            // The first scene and names that end in "..." are left out; three names with arguments
            // after the colon are added by hand below.
            var names = Scenes.Names.Where(name => name != Composition.FirstScene && !name.EndsWith("...")).ToArray();
            EngineHost.Reset();
            return [.. names, "cards:Alice", "board:Zovevu", "replay:Medusa,Sinbad,Sarpedon,1"];
        }
    }

    [Theory, MemberData(nameof(Names))]
    public void Nothing_breaks_whatever_is_pressed(string scene)
    {
        // The size has to agree with the range in which Act moves the pointer.
        EngineHost.StartHeadless(1280, 720);
        Composition.Compose();
        var load = Scenes.LoadAsync(scene);
        EngineHost.StepUntil(() => load.IsDone);
        // A fixed seed makes a failure come again with the same actions.
        var random = new Random(1);
        for (var i = 0; i < Actions && EngineHost.Errors == 0; i++)
        {
            Act(random);
            // Gives 0, 1 or 2 frames, so several actions can fall into the same frame.
            EngineHost.Step(random.Next(3));
        }

        // Copied before the reset, which in turn comes before the assertion so that a failure
        // leaves no running engine to the next scene.
        var errors = EngineHost.ErrorLines.ToArray();
        EngineHost.Reset();
        Assert.Empty(errors);
    }

    private static void Act(Random random)
    {
        // The limits add up: a throw of 57 lies between 50 and 60 and presses, which happens in
        // ten of a hundred cases.
        switch (random.Next(100))
        {
            case < 25:
                Hand.MoveTo(new Vector2(random.Next(1280), random.Next(720)));
                break;
            case < 50:
                // One click in eight draws its button from 0 to 2, so about one in twelve is not
                // made with button 0.
                Hand.Click(random.Next(8) == 0 ? random.Next(3) : 0);
                break;
            case < 60:
                Hand.Press();
                break;
            case < 70:
                Hand.Release();
                break;
            case < 78:
                Hand.Wheel(random.Next(-5, 6));
                break;
            case < 86:
                // Starts at 1, so the key with the value 0 is never pressed.
                Hand.Key((Key)random.Next(1, Enum.GetValues<Key>().Length));
                break;
            case < 94:
                Hand.Type(Words[random.Next(Words.Length)]);
                break;
            case < 97:
                Hand.Pad((PadButton)random.Next(Enum.GetValues<PadButton>().Length));
                break;
            case < 98:
                Hand.Focus(false);
                EngineHost.Step();
                Hand.Focus(true);
                break;
            default:
                Screen.Set(random.Next(600, 2000), random.Next(400, 1200), ScreenMode.Windowed);
                break;
        }
    }
}
