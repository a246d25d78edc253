/*
 * Plays a game for each hero through the screen and checks that a button without a warning sign
 * can be taken back. ClickingPlayer does the clicking, while a Witness in the scene listens to the
 * three buttons and looks at them after each frame. A click on an unsigned button is kept until
 * the person is asked again; if the game has moved on and Back is grey by then, that is a fault.
 * The Witness must be built before the playing starts, and after the controller has its first
 * state.
 */
namespace Workbench.Tests;

/// <summary>Games of all heroes through the screen. Each click on confirm, skip and maneuver is held against the back button.</summary>
public sealed class FinalStepTests : ClientFixture
{
    [Fact]
    public void A_button_bears_the_sign_when_the_back_button_is_grey_after_it()
    {
        // Shared by all games: the names of the buttons that were clicked while they bore the
        // sign. The last assertion needs all three, so the test can't pass without having met the
        // sign on each.
        var signs = new SortedSet<string>();
        var heroes = EnumsLogic.GetAllPlayerCharacterTypes();
        for (var seed = 0; seed < heroes.Count; seed++)
        {
            Restart(1280, 720, step: 1 / 15f);
            // The opponent sits five places further on, round the end of the list: with 12 heroes,
            // hero 7 meets hero 0. So each hero plays once on either side.
            Open($"game:{TypedNames.NameOf(heroes[seed])},{TypedNames.NameOf(heroes[(seed + 5) % heroes.Count])},Sarpedon,{seed}");
            Until(() => Objects.First<GameplayController>()?.currentState is not null);
            var witness = Witness.Build(signs);
            var game = Objects.First<GameplayController>()!.gameModel;
            var result = ClickingPlayer.PlayOn(
                new ClickGame([.. game.Players.Select(player => player.PlayerCharacterType)], game.MapType, seed));
            Assert.True((result.Fault ?? witness.Fault) is null, $"{heroes[seed]}, {seed}: {result.Fault}{witness.Fault}");
        }

        Assert.Equal(["Confirm", "Maneuver", "Skip"], signs);
    }

    /// <summary>Remembers a pressed button that bore no sign, until the person is asked again.</summary>
    private sealed class Witness : Component
    {
        /// <summary>
        /// Buttons whose sign was showing at the end of the last frame.
        /// </summary>
        private readonly HashSet<SceneObject> _signed = [];
        private GameplayController _controller = null!;
        private Button[] _buttons = [];
        private int _steps;
        private string _moment = "";

        /// <summary>Who skips a replay or closes the result of a fight chooses nothing.</summary>
        private bool _isChoosing;
        /// <summary>
        /// The click that waits for its verdict, with the number of actions done before it.
        /// </summary>
        private (int Steps, string Name)? _unsigned;

        public string? Fault { get; private set; }

        private CustomInteractabilityButton_core Back =>
            _controller.viewControllersManager.PlayersPanelController.PlayersPanelLeftContent.BackButton;

        public static Witness Build(SortedSet<string> signs) => SceneObject.New<Witness>("Witness", null, witness =>
        {
            witness._controller = Objects.First<GameplayController>()!;
            var content = witness._controller.viewControllersManager.PlayersPanelController.PlayersPanelButtonContent;
            witness._buttons = [content.ConfirmButton, content.SkipButton, content.ManeuverButton];
            // Whoever goes back has shown that the click could be undone.
            witness.Back.Clicked += () => witness._unsigned = null;
            foreach (var button in witness._buttons)
                button.Clicked += () =>
                {
                    // The game has heard the click already, so what counts is the frame before.
                    var isSigned = witness._signed.Contains(button.Object);
                    if (isSigned)
                        signs.Add(button.Object.Name);
                    // A signed click clears an older one too, as its loss was announced.
                    witness._unsigned = isSigned || !witness._isChoosing
                        ? null
                        : (witness._steps, $"{button.Object.Name} in {witness._moment}");
                };
        });

        protected override void AfterUpdates()
        {
            // The controller is gone once the game is left.
            if (!Objects.Exists(_controller))
                return;
            _signed.Clear();
            _signed.UnionWith(_buttons.Select(button => button.Object).Where(o => o.Child("Warning")!.ActiveSelf));
            _steps = _controller.gameModel.Timeline.DoneActions.Count;
            var asked = _controller.gameModel.GetFirstExpected();
            // When the result of a fight is merely to be closed, a click decides nothing.
            _isChoosing = _controller.IsWaitingForPlayer && asked is not FinishFightEAD;
            _moment = $"{_controller.currentState?.GetType().Name} {asked?.GetType().Name}";
            // While the game is still carrying out the click, Back may be grey for that reason
            // alone, so the verdict waits.
            if (_unsigned is not { } click || !_controller.IsWaitingForPlayer)
                return;
            _unsigned = null;
            // Clicked at 10 actions and asked again at 12 with Back grey is a fault; still at 10,
            // nothing was done that would need taking back. The first fault is kept.
            if (_steps > click.Steps && !Back.CustomInteractable)
                Fault ??= $"{click.Name} bore no sign, and can't be taken back in {_moment}.";
        }
    }
}
