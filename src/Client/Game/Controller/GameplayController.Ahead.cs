namespace Client;

// Nobody waits for a replay at somebody else's screen: what falls to this device meanwhile is answered on the server's game, and played
// here when its time has come.
public sealed partial class GameplayController
{
    /// <summary>The others see the result of a fight for so long before it ends by itself.</summary>
    private const float SecondsForResult = 8;

    private RoutineHandle _endOfFightAhead;

    /// <summary>A computer player's move is being computed for a moment that the screen has not reached.</summary>
    public bool IsComputingAhead { get; private set; }

    private bool MayAnswerAhead => (ProceedingReplay || MoveInfoManager.IsBehind) && !IsLeaving && !AiHelper.AiThreadRunning
        && !MoveInfoManager.HasLocalPlayerAnyMoveToSent();

    private void AnswerAhead()
    {
        if (!MayAnswerAhead || _endOfFightAhead.IsRunning || FindOnlineGame() is not { } game)
            return;
        var steps = TakeAutomaticSteps(game);
        if ((steps.Count > 0 && !SendAhead(LocalPlayerId, steps)) || !IsLeftToThisDevice(game))
            return;
        var asked = game.GetFirstExpectedOwnerId();
        if (game.GetFirstExpected() is FinishFightEAD)
        {
            _endOfFightAhead = Start(EndFightAhead(new FinishFightPAD(asked)));
        }
        else if (game.GetPlayerType(asked).IsAI())
        {
            IsComputingAhead = true;
            AiHelper.RequestMoveInfoForPlayer(asked, game);
        }
    }

    private GameModel? FindOnlineGame() =>
        _onlineSystemsProvider?.RoomSystem.GameplaySystem.OnlineGameModelManager.GetOnlineGameModelCopy() as GameModel;

    private bool IsLeftToThisDevice(GameModel game) =>
        gameplayHelper.MultiplayerHelper.GetDuties().IsAnsweredUnseenBy(LocalPlayerId, game);

    private List<PerformedActionData_core> TakeAutomaticSteps(GameModel game)
    {
        var steps = new List<PerformedActionData_core>();
        while (steps.Count < MoveData.MostActions && IsLeftToThisDevice(game) && game.GetFirstExpected() is not FinishFightEAD
            && Duties.GetAutomaticAnswer(game) is { } step
            && game.PerformAction(step.GetCopy(), PerformType_Core.Automatically) == ActionStatus_core.Ok)
            steps.Add(step);
        return steps;
    }

    private bool SendAhead(int playerId, List<PerformedActionData_core> actions) =>
        MoveInfoManager.SendAhead(new MoveInfo_core { PlayerID = playerId, MoveInfoType = MoveInfoType_core.AI, Actions = actions });

    private Routine EndFightAhead(FinishFightPAD end)
    {
        yield return Wait.Seconds(SecondsForResult);
        if (MayAnswerAhead && FindOnlineGame() is { } game && game.GetFirstExpected() is FinishFightEAD && IsLeftToThisDevice(game))
            SendAhead(LocalPlayerId, [end]);
        _endOfFightAhead = default;
        AnswerAhead();
        decideCurrentState();
    }

    /// <summary>The computer has given up instead of answering; it may be asked again.</summary>
    private void ForgetComputation()
    {
        IsComputingAhead = false;
        (currentState as AIOrNotLocalState)?.ResetVariables();
    }

    private void OnMoveComputedAhead(object sender, int playerId, MoveInfo_core? move)
    {
        if (!IsComputingAhead)
            return;
        IsComputingAhead = false;
        if (move is { Actions.Count: > 0 } && SendAhead(playerId, move.Actions))
            AnswerAhead();
        decideCurrentState();
    }
}
