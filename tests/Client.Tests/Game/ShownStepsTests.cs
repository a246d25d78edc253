/*
 * Checks that the model doesn't go on while a figure is still travelling on the board. For each
 * kind of travel a game is sought in which the opponent has just made such a step. The step is
 * then watched twice, first in the replay and then as part of a queued move of the opponent, and
 * AwaitTravel judges both.
 */
namespace Client.Tests.Game;

/// <summary>Whatever sends a figure to another space is waited for, wherever it is shown.</summary>
public sealed class ShownStepsTests : GameTest
{
    public static TheoryData<Type, string> Kinds => new()
    {
        { typeof(MoveFighterPAD), "Sinbad,Medusa,Sarpedon,1" },
        { typeof(SwapFightersPAD), "Medusa,Beowulf,Zovevu,1" },
        { typeof(MasterOfDisguiseCardPAD), "Dracula,SherlockHolmes,BaskervilleManor,1" },
        { typeof(TeleportToFogPAD), "Alice,InvisibleMan,Soho,1" },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_replay_and_an_opponents_turn_go_on_when_the_figures_stand(Type kind, string game)
    {
        var moment = GameMoment.Find(game, (model, _) => Asks<StartYourTurnEAD>(model) && FindTravel(model, kind) is not null);
        // FindTravel looks back only as far as the person's last turn start, and passes over a
        // teleport that ends where it began, since no figure would move.
        var travel = FindTravel(moment.PlayUpTo(moment.Answers.Count).Game, kind)!;
        Open(GameplayScene.Name);
        Until(() => Controller.currentState is ReplayState);
        AwaitTravel(travel);

        // The opponent's answers from the person's last one on.
        var answers = moment.Answers.Select(answer => answer.Action).ToList();
        // Searches backwards from the travel for the person's last answer. If that is number 41
        // and the travel number 44, first is 42. If there is none, -1 becomes 0 and everything is
        // queued.
        var first = 1 + answers.FindLastIndex(answers.IndexOf(travel), answer => answer.OwnerPlayerId == Person);
        moment.PlayUpTo(first);
        Open(GameplayScene.Name);
        Until(() => Controller.currentState is not null);
        Controller.MoveInfoManager.AddMoveToQueue(new MoveInfo_core
        {
            PlayerID = 1,
            MoveInfoType = MoveInfoType_core.AI,
            Actions = answers[first..],
        });
        // Opening the game may start a replay again. It is skipped so that the queued move is what
        // gets watched.
        if (Controller.ProceedingReplay)
            ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => Controller.currentState is AIOrNotLocalState);
        AwaitTravel(travel);
    }

    /// <summary>The opponent's last step of this kind that a replay would show.</summary>
    private static PerformedActionData_core? FindTravel(GameModel game, Type kind) => game.Timeline.DoneActions.Reverse()
        .TakeWhile(step => step.EAD is not StartYourTurnEAD { OwnerPlayerId: Person })
        .Select(step => step.PAD)
        .FirstOrDefault(pad => pad?.GetType() == kind && pad.OwnerPlayerId == 1
            && !(pad is TeleportToFogPAD jump && jump.StartingField == jump.TargetField));

    private static void AwaitTravel(PerformedActionData_core travel)
    {
        // Compared by its text, so the step is recognised even if the model holds another object
        // for it.
        var told = StateText.Of(travel);
        Until(() => Model.Timeline.GetLastPerformedAction() is { } last && StateText.Of(last) == told, 240);
        Assert.True(Views.BoardController.IsBoardAnimating());

        // The version marks the model's next change, and stood keeps what the board did in the
        // last frame before it. The version is looked at first, so the frame of the change doesn't
        // overwrite stood. A board that moves up to that frame leaves it false.
        var (version, stood) = (Controller.ModelVersion, false);
        Until(() =>
        {
            if (Controller.ModelVersion != version)
                return true;
            stood = !Views.BoardController.IsBoardAnimating();
            return false;
        });
        Assert.True(stood, "The game goes on while a figure travels.");
    }
}
