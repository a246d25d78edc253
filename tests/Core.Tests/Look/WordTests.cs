/*
 * Checks the short forms for building an interface: panels that size themselves, calls that place
 * a thing, texts that are cut and icons inside texts. Each test builds on the canvas from the
 * constructor and lets frames pass where the layout has to be done before sizes are read. Expected
 * boxes are measured from the bottom left corner of a canvas of 1920 by 1080.
 */
namespace Core.Tests;

public sealed class WordTests : CoreTest
{
    private readonly SceneObject _canvas;

    public WordTests() => _canvas = Ui.Canvas("Canvas", 0, _ => { });

    [Fact]
    public void The_obvious_dialog_is_as_large_as_its_content_and_can_be_clicked()
    {
        var clicks = 0;
        var panel = Ui.Panel(_canvas, body =>
        {
            Ui.Text(body, "LKey_ExitGameConfirm", TextStyle.Message);
            Ui.Row(body, row =>
            {
                Ui.Button(row, "LKey_Cancel").Size(width: 400);
                Ui.Button(row, "LKey_Confirm", clicked: () => clicks++);
            });
        });
        EngineHost.Step(30);
        // Nobody named the buttons; they are found by their key without the prefix LKey_.
        var confirm = SceneQuery.Find("Confirm")!;
        ScriptedInput.Click(confirm);
        Assert.Equal(1, clicks);
        Assert.Equal(new Vector2(400, 56), SceneQuery.Find("Cancel")!.Rect!.Size);
        // A margin of 24 on both sides and a gap of 24 between the two buttons. The row decides
        // the width, so the message must not need more.
        Assert.Equal(24 + 400 + 24 + confirm.Rect!.Size.X + 24, panel.Rect!.Size.X);
    }

    [Fact]
    public void Things_stand_where_the_words_say()
    {
        (SceneObject Thing, Box Place)[] cases =
        [
            (Thing().Pin(left: 16, top: 14, width: 56, height: 50), new(16, 1016, 56, 50)),
            (Thing().Pin(right: 196, bottom: 114).Size(220, 76), new(1504, 114, 220, 76)),
            (Thing().Pin(left: 440, right: 400, bottom: 0, height: 200), new(440, 0, 1080, 200)),
            (Thing().Box(64, 990, 220, 60), new(64, 30, 220, 60)),
            (Thing().At(960, 64, 280, 60), new(820, 986, 280, 60)),
            (Thing().Middle(640, 280), new(640, 460, 640, 280)),
        ];
        // Distances from the top are turned round: 1080 - 14 - 50 gives 1016. Left and right
        // together stretch: 1920 - 440 - 400 gives 1080. At takes the centre: 960 - 140 gives 820.
        // Middle stands 60 above the true middle: (1080 - 280) / 2 + 60 gives 460.
        EngineHost.Step();
        Assert.All(cases, one => Assert.Equal(one.Place, one.Thing.Rect!.WorldBox()));

        SceneObject Thing() => Ui.Button(_canvas, "A text").Object;
    }

    [Fact]
    public void A_name_that_is_too_long_ends_in_dots_and_is_never_taken_for_a_key()
    {
        var name = TextWrapper_Core.Build(_canvas, TextStyle.Body).Size(150, 40);
        // A player's name may look like a key or contain markup. The start of it has to stay as
        // typed, not become the translation of LKey_Cancel.
        name.SetText("LKey_Cancel and more <b>than fits");
        Assert.Matches(@"^LKey_Cancel.*\.\.\.$", name.wrappedText.Text);
        Assert.InRange(name.wrappedText.Laid.Size.X, 130, 150);
    }

    /// <summary>
    /// The tag becomes three spaces, a hair space and three spaces, which keep room for the icon.
    /// Default spacing adds one more space in front but none before the full stop. A tag in
    /// capitals is not recognised and stays as text.
    /// </summary>
    [Theory]
    [InlineData("a <icon=ic_melee> b", false, "a    \u200A    b")]
    [InlineData("a <icon=ic_melee>.", true, "a     \u200A   .")]
    [InlineData("a <ICON=ic_melee>", false, "a <ICON=ic_melee>")]
    public void An_icon_is_as_high_as_the_type_and_stands_between_spaces(string text, bool spaced, string shown)
    {
        var label = Ui.IconText(_canvas, "", TextStyle.Body);
        label.DefaultSpacing = spaced;
        label.Say(text);
        EngineHost.Step();
        Assert.Equal(shown, ((Label)label).Text);
        // This also passes for a text without icons, as there is nothing to compare then.
        Assert.All(label.GetIconTransforms(), icon => Assert.Equal(24, icon.Size.Y));
    }
}
