/*
 * Plays whole games by clicks and checks that the person's hero never falls by his own side's
 * doing unless the person has agreed in the warning window. Play opens a scene, puts a Witness
 * into it and lets ClickingPlayer play on. The Witness notes in the shared set which state raised
 * the question, closes most of the questions and looks through each finished step for an unagreed
 * fall. One test covers all heroes once, and the other tries seeds until each expected state has
 * asked.
 */
namespace Workbench.Tests;

/// <summary>The ends of close games, in which the person's own draws and effects can defeat his hero, played through the screen.</summary>
public sealed class OwnLossTests : ClientFixture
{
    private const int MostGamesOfEach = 40;

    /// <summary>Seeds beside each other begin alike.</summary>
    private const int Apart = 7919;

    /// <summary>What defeats the own hero, who can do it, and the state that has to ask.</summary>
    private static readonly (string Question, string Hero, Type State)[] Ways =
    [
        ("StartManeuver", "Sinbad", typeof(StartActionState)),
        ("ProceedScheme", "Sinbad", typeof(PlaySchemeState)),
        ("SelectFighterToDealDamage", "Dracula", typeof(SelectFighterToDealDamageState)),
        ("SelectOptionsFromList", "Beowulf", typeof(SelectOptionsFromListState)),
        ("ConfirmAttackerAndDefenderSelection", "KingArthur", typeof(StartFightState)),
        ("SelectCardForDefence", "Medusa", typeof(SelectCardForDefenseFightState)),
    ];

    [Fact]
    public void No_hero_falls_by_his_own_player_unasked()
    {
        // The set of states is thrown away here, as only a fault matters.
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
            Play("StartManeuver", TypedNames.NameOf(hero), seed: 1, []);
    }

    [Fact]
    public void Every_way_to_defeat_the_own_hero_asks_first()
    {
        foreach (var (question, hero, state) in Ways)
        {
            var asked = new HashSet<Type>();
            // Ends with the first game in which the state has asked. The seeds are 7919, 15838 and
            // so on, up to 40 × 7919 = 316760.
            for (var game = 1; game <= MostGamesOfEach && !asked.Contains(state); game++)
                Play(question, hero, seed: game * Apart, asked);
            Assert.True(asked.Contains(state), $"{state.Name} never asks {hero}.");
        }
    }

    private void Play(string question, string hero, int seed, HashSet<Type> asked)
    {
        // The opponent is SherlockHolmes, or Alice if he is the hero himself, so the two always
        // differ.
        var scene = $"own loss:{question},{hero},{(hero == "SherlockHolmes" ? "Alice" : "SherlockHolmes")},Sarpedon,1";
        Restart(1280, 720, step: 1 / 15f);
        Open(scene);
        var game = Objects.First<GameplayController>()!.gameModel;
        // Must come after Open, because it takes the controller from the scene, and before the
        // game is played on, or the first steps would go unseen.
        var witness = Witness.Build(asked);
        var result = ClickingPlayer.PlayOn(
            new ClickGame([.. game.Players.Select(player => player.PlayerCharacterType)], game.MapType, seed));
        Assert.True((result.Fault ?? witness.Fault) is null, $"{scene}, {seed}: {result.Fault}{witness.Fault}");
    }

    /// <summary>Sees each step of the game, and mostly takes back what the person is asked about, so that the game goes on.</summary>
    private sealed class Witness : Component
    {
        private const int GivesInOneIn = 5;

        private GameplayController _controller = null!;
        private readonly Random _chance = new(1);
        /// <summary>
        /// _seen is the index of the next step to check. _agreedAt is -1 until the person first
        /// agrees.
        /// </summary>
        private int _seen, _agreedAt = -1;
        private bool _refuses;

        public string? Fault { get; private set; }

        private HydeSuidiceWarningWindow Question => _controller.viewControllersManager.HydeSuidiceWarningWindow;
        private int Steps => _controller.gameModel.Timeline.DoneActions.Count;

        public static Witness Build(HashSet<Type> asked) => SceneObject.New<Witness>("Witness", null, witness =>
        {
            witness._controller = Objects.First<GameplayController>()!;
            witness.Question.OnStartedOpening += _ =>
            {
                asked.Add(witness._controller.currentState!.GetType());
                // Drawn anew at each opening: four of five numbers refuse, and 0 leaves the window
                // open for the player to answer.
                witness._refuses = witness._chance.Next(GivesInOneIn) != 0;
            };
            // The count of finished steps is also the index of the next one, which is where the
            // agreed action can begin.
            witness.Question.OnConfirm += () => witness._agreedAt = witness.Steps;
        });

        protected override void EveryFrame()
        {
            if (!Objects.Exists(_controller))
                return;
            // Waits until the window is fully open before it closes it.
            if (_refuses && Question is { State: ViewState.OPENED, IsAnimating: false })
                Question.Close();
            // Undoing shortens the timeline, so the index goes back with it: if 12 steps were seen
            // and 9 are left, checking resumes at 9.
            for (_seen = Math.Min(_seen, Steps); _seen < Steps; _seen++)
            {
                // Before any consent each start from 0 up is a fault. After consent at 12, a fall
                // whose action starts at 12 or earlier is accepted, and one that starts at 13 is
                // not.
                if (OwnFall.FindStartOfAction(_controller.gameModel, _seen, 0) > _agreedAt)
                    Fault = $"The person's hero falls unasked at step {_seen}.";
            }
        }
    }
}
