/*
 * Checks the windows that ask a player to choose during a game: selecting, minimising, closing and
 * asking again. Most tests call Ask, which opens a prepared scene, lets it settle and returns the
 * window's controller. They then click controls by their visible text, or by path where the text
 * is not at hand, and read the selection, the state and the events. The last test builds its
 * window by hand to control each animated part.
 */
namespace Client.Tests.Fight;

public sealed class ChoiceWindowTests : ClientFixture
{
    [Fact]
    public void An_option_is_chosen_by_a_click_and_a_question_that_comes_again_is_open_again()
    {
        var window = Ask<SelectOptionWindow>("choice scheme");
        var changes = 0;
        window.OnToggleValuesChanged += () => changes++;
        Assert.Empty(window.GetSelectedOptionsList());
        Click("Discard 1 card");
        Click("Let the other player draw 1 card");
        Assert.Equal([SelectOptionWindow.OptionType.RobinDrawsCard], window.GetSelectedOptionsList());
        // Two clicks make three changes: the first turns one option on, the second turns it off
        // and the other on.
        Assert.Equal(3, changes);

        window.Close(false);
        EngineHost.Step(2);
        // The window is the same object as before, so the earlier choice has to be dropped when a
        // new question is offered.
        window.Offer(PlayerCharacterType.BigfootPlayer, SelectOptionWindow.OptionType.SkipDrawing);
        window.SetOptionSelected(1);
        Assert.Empty(window.GetSelectedOptionsList());
    }

    [Fact]
    public void A_window_is_put_aside_by_whoever_listens_or_else_by_itself_and_keeps_its_choice()
    {
        var window = Ask<SelectPlayerWindow>("choice player");
        // -1 means that nobody is chosen yet, since 0 is already a player.
        Assert.Equal(-1, window.GetSelectedIndex());
        Click("Sherlock Holmes");
        var heard = 0;
        void Hear() => heard++;
        window.OnViewBattlefieldButtonClicked += Hear;
        Click("View board");
        // With a listener the window only reports the click and stays open; the listener decides
        // what happens.
        Assert.Equal((1, ViewState.OPENED), (heard, window.State));

        window.OnViewBattlefieldButtonClicked -= Hear;
        Click("View board");
        Until(() => !window.Object.ActiveSelf);
        // Without a listener the window minimises itself, and the player at index 1 is still
        // chosen.
        Assert.Equal((1, ViewState.MINIMISED), (window.GetSelectedIndex(), window.State));
    }

    [Fact]
    public void Without_a_free_fog_only_the_move_to_one_is_barred_not_the_discard()
    {
        var question = Ask<FightPhaseWindowController>("fight").ChooseOneEffectDecisionWindowView;
        question.SetupDecision(ChooseOneEffectDecisionWindowView.WhichOptions.MoveFogOrInvisibleMan);
        question.Object.SetActive(true);
        EngineHost.Step(2);
        Assert.False(SceneQuery.CanClick(ControlWith("Move to a fog token")));
        // With the other option barred, the remaining one counts as chosen without a click.
        Assert.Equal(MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption.MoveFog, question.GetSelectedOptionForMoveFogOrInvisibleMan());

        question.SetupDecision(ChooseOneEffectDecisionWindowView.WhichOptions.DiscardOrLetMoveFogs);
        EngineHost.Step(2);
        // The same view now asks something else. It has to start at Invalid, or the answer to the
        // last question would pass for one to this.
        Assert.Equal(MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption.Invalid, question.GetSelectedOptionForDiscardOrLetMoveFogs());
        Click("Discard 1 card");
        Assert.Equal(MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption.DiscardCard, question.GetSelectedOptionForDiscardOrLetMoveFogs());
    }

    [Theory]
    [InlineData("Cancel", 0)]
    [InlineData("Confirm", 1)]
    public void Hydes_warning_closes_either_way_and_only_confirm_goes_on(string button, int expected)
    {
        var window = Ask<HydeSuidiceWarningWindow>("choice warning");
        var confirmed = 0;
        window.OnConfirm += () => confirmed++;
        // The button is found by its path, where its name equals the row's first value.
        ScriptedInput.Click(window.Object.Find("Body/Panel/" + button)!);
        Assert.Equal((expected, ViewState.CLOSED), (confirmed, window.State));
    }

    [Fact]
    public void The_door_buttons_follow_the_camera_and_tell_which_one_is_pointed_at()
    {
        var window = Ask<CloseOrOpenDoorWindow>("choice door");
        var views = GameplayHelper.Instance!.Views!;
        var door = views.BoardController.DoorsController!.Doors[0].Place.Position;
        // The camera glides to the door, so the buttons are compared only after the frames that
        // follow.
        views.CameraController.LookAt(door, 14, true);
        EngineHost.Step(70);
        var buttons = window.Object.Find("Body/Buttons")!;
        Assert.Equal(views.CameraController.MainCamera.ToScreen(door).Y, buttons.Place.Position.Y, 1f);

        List<CloseOrOpenDoorWindow.PointerHoverState> states = [];
        var closed = 0;
        window.OnPointerHoverStateChanged += states.Add;
        window.OnCloseDoorButtonClicked += () => closed++;
        ScriptedInput.Click(buttons.Children[1]);
        // The click brings the pointer over the button first, so the hover state is reported as
        // well, and CloseButton has to be the first one.
        Assert.Equal((1, CloseOrOpenDoorWindow.PointerHoverState.CloseButton), (closed, states[0]));
    }

    [Fact]
    public void A_window_that_rearranges_itself_stays_on_the_screen_when_minimised()
    {
        var canvas = Ui.Canvas("Canvas", 0, _ => { });
        var view = (AnimatedMinimizationView)Ui.Window<HydeSuidiceWarningWindow, AnimatedMinimizationView>(canvas, (_, _) => { }).view!;
        // Makes a part of fixed size. The widths 10, 600 and 100 differ so that the result tells
        // which template was applied.
        AnimatedLayout Part(float width) => Ui.Area(view.Object, "Part").Pin(width: width, height: 50).Add<AnimatedLayout>();
        // The part and its two templates stand at the same index in their lists, which is how they
        // belong together.
        view.transformsToAnimate.Add(Part(10));
        view.normalTemplates.Add(Part(600));
        view.minimizedTemplates.Add(Part(100));
        view.normalCanvases.Add(Part(10));
        var closed = 0;
        view.OnViewClosed += _ => closed++;
        view.Open(false);
        // Opening without animation applies the normal template at once, with no frame in between.
        Assert.Equal(600, view.transformsToAnimate[0].Width);

        view.Minimise();
        Until(() => closed == 1);
        EngineHost.Step();
        // The view has reported itself closed, yet its object stays active: the part has shrunk to
        // 100 and only the normal canvas has faded out.
        Assert.Equal((100f, 0f, true), (view.transformsToAnimate[0].Width, view.normalCanvases[0].GroupAlpha, view.Object.ActiveSelf));
    }

    /// <summary>
    /// Leaves 45 frames for the opening, so that the controls can be clicked when the caller gets
    /// the window.
    /// </summary>
    private static T Ask<T>(string scene) where T : ViewController
    {
        Open(scene);
        EngineHost.Step(45);
        return GameplayHelper.Instance!.Views!.GetControllerOfType<T>()!;
    }

    private static SceneObject ControlWith(string text)
    {
        List<Label> labels = [];
        Objects.FindAll(labels);
        // Keeps labels that are visible and lie inside a control; OfType drops those for which no
        // control was found. First throws if none is left, so a misspelt text fails here.
        return labels.Where(label => label.Text == text && SceneQuery.IsVisible(label.Object))
            .Select(label => label.Object.GetInParents<Control>()).OfType<Control>().First().Object;
    }

    private static void Click(string text) => ScriptedInput.Click(ControlWith(text));
}
