namespace Client.Tests.Hud;

/// <summary>A press of the gamepad's main button gives one answer at most, and the one that was shown when it began.</summary>
public sealed class OnePressTests : HudTest
{
    private const float Tap = 0.05f;

    private static readonly string[] Common =
    [
        "SelectStartPosition", "StartManeuver", "SelectFighterToStartMove", "MoveFighter", "ConfirmCardToBoostManeuver",
        "SelectFighterAsAttacker", "SelectCardForDefence", "FinishFight", "SelectCardToDiscard", "ConfirmEndTurn",
    ];

    private static GameplayController Controller => GameplayHelper.Instance!.Controller!;

    /// <summary>What the player himself has answered, without what follows from it.</summary>
    private static List<PerformedActionData_core> OwnAnswers =>
    [
        .. Game.Timeline.DoneActions.Where(step => step.WasDoneManually && step.EAD.OwnerPlayerId == 0).Select(step => step.PAD!),
    ];

    public static IEnumerable<object[]> Questions() =>
        Common.Select(kind => (object[])[kind, HudScenes.Two])
            .Concat(QuestionScene.OfHeroes.Select(row => (object[])[row.Kind, $"{row.Game},1"]));

    [Theory, MemberData(nameof(Questions))]
    public void It_answers_only_the_question_in_which_it_began(string kind, string game)
    {
        var moment = QuestionScene.Find(kind, game);
        Scenes.Register("moment", () => StillGame.PlayOnFrom(moment));
        Open("turn");
        ScriptedInput.Pad(PadButton.LeftStick);
        foreach (var seconds in (ReadOnlySpan<float>)[Tap, 0.3f, 1.2f, 2.5f])
        {
            ScriptedInput.Press(PadButton.X);
            EngineHost.Step(2);
            Open("moment");
            Until(() => Controller.IsWaitingForPlayer);
            var (state, steps, before) = (Controller.currentState, Game.Timeline.DoneActions.Count, OwnAnswers.Count);
            Pass(seconds);
            ScriptedInput.Release(PadButton.X);
            Pass(1);
            Assert.Equal((state, steps), (Controller.currentState, Game.Timeline.DoneActions.Count));

            var canSkip = Buttons.SkipButton.Object.ActiveInHierarchy;
            var canConfirm = Buttons.ConfirmButton.CustomInteractable;
            var needsHold = state is ConfirmEndTurnState;
            ScriptedInput.Pad(PadButton.X, (int)(seconds * 60));
            Pass(1);
            var answers = OwnAnswers.Skip(before).ToList();
            if (canSkip && seconds > 1)
                Assert.IsType<SkipPAD_Core>(Assert.Single(answers));
            else if (canConfirm && (needsHold ? seconds > 1 : !canSkip || seconds == Tap))
                Assert.True(answers.Count < 2 && Game.Timeline.DoneActions.Count > steps, $"{seconds}: {string.Join(", ", answers)}");
            else
                Assert.Equal(steps, Game.Timeline.DoneActions.Count);
        }
    }
}
