/*
 * Holds the gamepad's X button while one question gives way to another, and checks that the hold
 * answers no question that came up meanwhile. Both tests run inside Play, register a scene that
 * puts a game at a chosen question, and open it. UntilAsked waits until the controller wants an
 * answer with no replay running, and TakeGamepad connects the pad and moves its stick so that the
 * game turns to it.
 */
using Client;

namespace Workbench.Tests;

/// <summary>The main button of a gamepad in the window's library is held too long. What comes next is not its business.</summary>
public sealed class RealPressTests : RealWindowTest
{
    private const string Two = "Sinbad,Medusa,Sarpedon,1";

    private static GameplayController Controller => GameplayHelper.Instance!.Controller!;

    [RealWindowTheory]
    [InlineData(Two, "FinishCurrentFighterMove", typeof(ConfirmEndTurnState))]
    [InlineData(Two, "FinishFight", typeof(ConfirmEndTurnState))]
    [InlineData("KingArthur,Medusa,Sarpedon,1", "ConfirmAttackerAndDefenderSelection", typeof(BoostCardInFightForKingArhturState))]
    public void An_answer_is_not_followed_by_the_next_one(string game, string question, Type next) => Play("turn", () =>
    {
        // A moment without an attacker passes the third condition; where there is one, it has to
        // be found by its id and be a hero.
        var moment = GameMoment.Find(game, (model, _) => model.TurnOwnerPlayerId == 0 && Expects(model, question)
            && model.Players[0].cardInHand.Count > 1
            && (model.CurrentFightInfo?.Attacker is not { } attacker || model.GetFighterOfId(attacker.FighterID)?.Type == FighterType.Hero)
            && model.Timeline.GetExpectedTimelineElementOfExpectedType<StartActionEAD>(0).Count == 0);
        Scenes.Register("moment", () => StillGame.PlayOnFrom(moment));
        Open("moment");
        UntilAsked();
        TakeGamepad();
        // Counted only once the question stands, so that Skip leaves just what the long press
        // adds.
        var before = OwnAnswers.Count;
        ScriptedInput.Pad(PadButton.X, 240);
        UntilAsked();
        Assert.Single(OwnAnswers.Skip(before));
        Assert.IsType(next, Controller.currentState);
    });

    [RealWindowTheory, InlineData(false), InlineData(true)]
    public void Nor_does_it_go_without_a_defence_that_is_asked_for_meanwhile(bool skipsReplay) => Play("turn", () =>
    {
        var moment = QuestionScene.Find("SelectCardForDefence", Two);
        Scenes.Register("moment", () =>
        {
            var game = moment.PlayUpTo(moment.Answers.Count).Game;
            GameplayController.Build(game, GameplayScene.BuildViews(game)!, skipsReplay);
        });
        TakeGamepad();
        // Without skipping, the button is down before the scene opens; otherwise it goes down
        // during the replay and has to end it. Either way it stays down until the release below.
        if (!skipsReplay)
            ScriptedInput.Press(PadButton.X);
        Open("moment");
        Until(() => Controller.currentState is not null);
        if (skipsReplay)
        {
            TakeGamepad();
            EngineHost.Step(30);
            Assert.True(Controller.ProceedingReplay);
            ScriptedInput.Press(PadButton.X);
            Until(() => !Controller.ProceedingReplay, 0.5f);
        }

        UntilAsked();
        EngineHost.Step(180);
        Assert.Equal(ControllType.CONTROLLER, OrvaneInputManager.Instance.CurrentControllType);
        ScriptedInput.Release(PadButton.X);
        EngineHost.Step(30);
        // Checked after the release as well, since neither holding nor letting go may answer the
        // question.
        Assert.True(Expects(Controller.gameModel, "SelectCardForDefence"));
    });

    /// <summary>
    /// Compares the exact type name, so FinishFight matches FinishFightEAD but no type derived from
    /// it.
    /// </summary>
    private static bool Expects(GameModel game, string kind) =>
        game.GenerateExpectedActionsList(0).Exists(action => action.GetType().Name == kind + "EAD");

    private static void TakeGamepad()
    {
        ScriptedInput.ConnectPad();
        EngineHost.Step(5);
        ScriptedInput.Pad(PadButton.LeftStick, 3);
        EngineHost.Step(3);
    }

    private static void UntilAsked()
    {
        Until(() => Controller is { IsWaitingForPlayer: true, ProceedingReplay: false }, 60);
        EngineHost.Step(60);
    }
}
