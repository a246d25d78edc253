namespace Client.Tests;

/// <summary>The slips that would otherwise pass unseen.</summary>
public sealed class FixtureTests
{
    private static readonly Dictionary<string, Action> Slips = new()
    {
        ["pannel"] = () => Theme.Sprite("pannel"),
        ["Titel"] = () => SceneObject.New("Canvas", null, canvas =>
        {
            canvas.Add<Canvas>();
            var label = SceneObject.New<Label>("Label", canvas);
            label.Font = Resources.Font("Titel");
            label.Text = "Text";
        }),
        ["LKey_Contineu"] = () => LanguageManager.GetLocalized("Contineu"),
        ["SOUND_NONE"] = () => FxSingleton_core.Instance.PlayFx("SOUND_NONE"),
        ["by the rules"] = () => DebugLogger_core.LogError("Logged by the rules"),
    };

    public static TheoryData<string> Names => [.. Slips.Keys];

    [Theory, MemberData(nameof(Names))]
    public void A_slip_fails_the_test_that_makes_it(string name)
    {
        var test = new AnyTest();
        Slips[name]();
        EngineHost.Step(2);
        Assert.Contains(name, Assert.ThrowsAny<Exception>(test.Dispose).Message);
    }

    [Fact]
    public void Nothing_of_one_client_is_left_for_the_next()
    {
        using (new AnyTest())
            NewGameData_core.Instance.GameName = "Left over";
        Assert.False(NewGameData_core.IsIstanceActive);
    }

    private sealed class AnyTest : ClientFixture;
}
