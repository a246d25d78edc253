/*
 * Drives the "gallery" scene with scripted input and then reads its controls back. The constructor
 * opens the scene, and as xUnit builds a new instance for each case, no test sees what another one
 * did to it. The tests replay a script from a text file, measure garbage at rest, compare the
 * boxes of icons and letters, and send thousands of random inputs. Input only takes effect as the
 * engine steps, so the checks come after frames have run.
 */
namespace Workbench.Tests;

public sealed class GalleryTests : ClientFixture
{
    public GalleryTests()
    {
        Open("gallery");
    }

    [Fact]
    public void A_script_uses_every_control()
    {
        InputScript.Run(File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Gallery", "controls.txt")), TextWriter.Null);

        Assert.Equal("Ana of the Marsh", Find<InputField>("Values/Name").Text);
        Assert.Equal("secret", Find<InputField>("Values/Password").Text);
        Assert.Equal("••••••", Find<InputField>("Values/Password").Label!.Text);
        // Where the slider ends is only bounded, but the label must show that very value: 87 has
        // to read "87 %".
        var volume = Find<Slider>("Volume/Slider").Value;
        Assert.InRange(volume, 80, 100);
        Assert.Equal($"{volume} %", Find<Label>("Volume/Amount").Text);
        Assert.Equal((true, false, true),
            (Find<Toggle>("Choices/Hard").IsOn, Find<Toggle>("Choices/Medium").IsOn, Find<Toggle>("Choices/Hints").IsOn));
        Assert.True(Find<Toggle>("List/Viewport/Content/Saved game 10").IsOn);
        Assert.InRange(Find<ScrollView>("Live/List").Normalized.Y, 0.5f, 0.9f);
        Assert.Equal((3, true), (Find<Dropdown>("Values/Hero").Value, Find<Dropdown>("Values/Hero").IsOpen));
        Assert.True(SceneQuery.CanClick(SceneQuery.Find("Dropdown List/Viewport/Content/Item 3: Little Red")!));
    }

    [Fact]
    public void A_steady_gallery_allocates_nothing()
    {
        // These frames let the scene settle, so that what opening it allocates isn't counted
        // below.
        EngineHost.Step(200);
        AssertNoGarbage(() => EngineHost.Step(200));
    }

    [Fact]
    public void Pictures_in_texts_cover_no_letters()
    {
        var labels = new List<TextWithIcon_Core>();
        Objects.FindAll(labels);
        // An empty list would let the loop pass without checking anything.
        Assert.NotEmpty(labels);
        foreach (var label in labels)
        {
            var shown = ((Label)label).Text;
            foreach (var icon in label.GetIconTransforms())
            {
                // The icon is brought into the label's own space, where the letter boxes are, and
                // spans centre.X ± half. With centre 50 and width 20 it covers 40 to 60: a letter
                // from 55 to 65 fails, while one that starts at 60 only touches it and passes.
                var (centre, half) = (label.Rect!.ToLocal(icon.Position), icon.Size.X / 2);
                for (var i = 0; i < shown.Length; i++)
                {
                    var letter = label.Laid.CharBox(i);
                    // Only visible letters at the height of the icon's centre count, so other
                    // lines of the text are left out.
                    if (!char.IsWhiteSpace(shown[i]) && letter.Width > 0 && centre.Y > letter.Y && centre.Y < letter.Y + letter.Height)
                        Assert.False(letter.X < centre.X + half && letter.X + letter.Width > centre.X - half,
                            $"A picture lies over \"{shown[i]}\" in: {shown}");
                }
            }
        }
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Wild_hands_break_nothing(int seed)
    {
        var random = new Random(seed);
        var keys = Enum.GetValues<Key>();
        var at = Vector2.Zero;
        for (var i = 0; i < 4000; i++)
        {
            // Mostly small moves, so that there are drags as well as clicks.
            at = random.Next(8) == 0
                ? new(random.Next(1920), random.Next(1080))
                : at + new Vector2(random.Next(-12, 13), random.Next(-12, 13));
            ScriptedInput.MoveTo(at);
            // Of twelve numbers 0 to 2 press, 3 to 5 release, 6 to 8 turn the wheel, strike a key
            // or type, and 9 to 11 only move.
            switch (random.Next(12))
            {
                case < 3: ScriptedInput.Press(random.Next(3)); break;
                case < 6: ScriptedInput.Release(random.Next(3)); break;
                case 6: ScriptedInput.Wheel(random.Next(-3, 4)); break;
                case 7: ScriptedInput.Key(keys[random.Next(1, keys.Length)]); break;
                // Starts at 0 or 1, so the surrogate pair at the end is never split.
                case 8: ScriptedInput.Type("x漢👍"[random.Next(2)..]); break;
            }
            EngineHost.Step();
        }

        // With the buttons up and the pointer off the screen, no control has a reason left to look
        // pressed or highlighted.
        for (var button = 0; button < 3; button++)
            ScriptedInput.Release(button);
        ScriptedInput.MoveTo(new Vector2(-50));
        EngineHost.Step(200);
        Assert.Equal("", string.Join('\n', EngineHost.ErrorLines));
        var controls = new List<Control>();
        Objects.FindAll(controls);
        Assert.NotEmpty(controls);
        Assert.DoesNotContain(controls, c => c.State is SelectionState.Pressed or SelectionState.Highlighted);
    }

    private static T Find<T>(string path) where T : class =>
        SceneQuery.Find(path)?.Get<T>() ?? throw new InvalidOperationException($"no {path}");
}
