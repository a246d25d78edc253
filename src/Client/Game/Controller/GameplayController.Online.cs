namespace Client;

// What the room and the line tell during an online game. Whenever screen and server may differ, the scene is built anew.
public sealed partial class GameplayController
{
    private const string TimeIsRunningKey = "LKey_PushNotificationTimeIsRunningTitle", OneMinuteLeftKey = "LKey_You Have 1 Minute";

    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(3);

    /// <summary>None in a local game.</summary>
    private ISystemsProvider_core? _onlineSystemsProvider;
    private bool _waitsForLine, _hasGivenUpSeat;

    /// <summary>It is still known here when the player is out of it.</summary>
    private IRoomLabel_core? _room;

    /// <summary>Tells what the player had done in the last scene, and the game no longer allows.</summary>
    private string _wordOnLoss = "";

    public bool IsOnlineGame => gameModel.GameNetworkMode == GameNetworkMode.Online;

    /// <summary>Nothing moves on until a move arrives.</summary>
    public bool IsWaitingForOtherDevice =>
        IsOnlineGame && IsAtRest && !IsComputingAhead && currentState is AIOrNotLocalState { AIMoveRequested: false };

    public TimeLimit GetTimeLimitInCurrentRoom() => _onlineSystemsProvider?.RoomSystem.GetTimeLimitInRoom() ?? TimeLimit.NoLimit;

    private void AttachOnlineRelatedListenersIfNeeded()
    {
        if (_onlineSystemsProvider is not { RoomSystem: { GameplaySystem: var gameplay } room, RenewSessionSystem: var renewal })
            return;
        Views.ChatController.Window.SwitchToState(_onlineSystemsProvider.ChatSystem.OpenTab); // whoever writes goes on
        _room = room.GetRoomLabel();
        MoveInfoManager = new MoveInfoManager(LocalPlayerId, gameplay);
        MoveInfoManager.OnErrorOccured += OnErrorDuringMakingOnlineMovesOccurred;
        gameplay.OnOtherPlayerMadeMove += OnNotLocalPlayerMadeMove;
        gameplay.OnErrorDuringProceedingMoves += RequestSceneReload;
        gameplay.OnActorsKickedOutOfARoom += OnActorsKickedOutOfARoom;
        gameplay.OnTimeLimitWarningReceived += OnTimeLimitWarningReceived;
        room.OnMasterClientChanged += OnMasterClientChanged;
        room.OnOtherActorAbandoned += OnOtherActorAbandoned;
        room.OnOtherActorJoined += OnOtherPlayerJoinedOrLeft;
        room.OnOtherActorLeft += OnOtherPlayerJoinedOrLeft;
        renewal.OnDisconnected += OnDisconnected;
        renewal.OnRejoinedToRoom += OnRejoinedToRoom;
        renewal.OnRejoinedToRoomFailed += OnRejoinedToRoomFailed;
        renewal.OnConnectionReestablishFailed += OnLineLost;
        CatchUpOnLoadingTime(_onlineSystemsProvider);
        if (gameplay.IsInLastMinute && !IsLeaving)
            ShowLastMinute();
    }

    private void DetachOnlineRelatedListenersIfNeeded()
    {
        if (_onlineSystemsProvider is not { RoomSystem: { GameplaySystem: var gameplay } room, RenewSessionSystem: var renewal })
            return;
        gameplay.OnOtherPlayerMadeMove -= OnNotLocalPlayerMadeMove;
        gameplay.OnErrorDuringProceedingMoves -= RequestSceneReload;
        gameplay.OnActorsKickedOutOfARoom -= OnActorsKickedOutOfARoom;
        gameplay.OnTimeLimitWarningReceived -= OnTimeLimitWarningReceived;
        room.OnMasterClientChanged -= OnMasterClientChanged;
        room.OnOtherActorAbandoned -= OnOtherActorAbandoned;
        room.OnOtherActorJoined -= OnOtherPlayerJoinedOrLeft;
        room.OnOtherActorLeft -= OnOtherPlayerJoinedOrLeft;
        renewal.OnDisconnected -= OnDisconnected;
        renewal.OnRejoinedToRoom -= OnRejoinedToRoom;
        renewal.OnRejoinedToRoomFailed -= OnRejoinedToRoomFailed;
        renewal.OnConnectionReestablishFailed -= OnLineLost;
        if (_waitsForLine && LoadingPopUpWindow_core.IsAnyInstanceLive)
            LoadingPopUpWindow_core.Instance.Close();
        _waitsForLine = false;
    }

    /// <summary>Nobody has listened since the game was taken from the online systems.</summary>
    private void CatchUpOnLoadingTime(ISystemsProvider_core online)
    {
        var gameplay = online.RoomSystem.GameplaySystem;
        if (online.RenewSessionSystem.IsTryingToRenewSession && online.LobbySystem.IsInRoom)
            OnDisconnected();
        else if (!online.ClientStateSystem.IsConnectedAndInRoom)
            OnRejoinedToRoomFailed("");
        else if (!gameplayHelper.MultiplayerHelper.IsPlayerInRoom(LocalPlayerId))
            KickLocalPlayerFromRoomForInactivity();
        else if (gameplay.OnlineGameModelManager.GetOnlineGameModelCopy() is not { } game
            || StateText.HashOf(game) != StateText.HashOf(gameModel))
            RequestSceneReload("the online game has changed while the scene was loading");
        else
            gameplay.MakeAllCachedMoveInfosIfNeeded();
        if (!IsLeaving)
            TakeUpUnsentSteps(gameplay);
    }

    /// <summary>The last scene of this game may have ended before the server had all of the player's steps.</summary>
    private void TakeUpUnsentSteps(IGameplaySystem_core gameplay)
    {
        if (MoveInfoManager.AnyMovesToDoLeft())
        {
            // What has just arrived belongs before them.
            RequestSceneReload("moves have arrived while the scene was loading");
            return;
        }

        var steps = gameplay.TakeUnsentSteps(gameModel.RoomId ?? "", LocalPlayerId, out var isHopeless);
        if (steps.Count == 0)
            return;
        var rest = steps.Skip(MoveData.CountKnown(gameModel, steps[0].Place, [.. steps.Select(step => step.Answer)])).ToList();
        while (!isHopeless && !IsLeaving && rest is [var next, ..] && TakeUp(next))
            rest.RemoveAt(0);
        if (IsLeaving)
            KeepUnsentSteps(rest);
        else
            _wordOnLoss = DescribeLoss(rest.ConvertAll(step => step.Answer), IsManeuver(steps));
        Views.BoardController.Refresh(false);
    }

    /// <summary>Whether the steps end in a maneuver, which may have begun before them. Cards move fighters, too.</summary>
    private bool IsManeuver(IReadOnlyList<HeldStep> steps) =>
        gameModel.Timeline.DoneActions.Take(steps[0].Place).Select(step => step.PAD).Concat(steps.Select(step => step.Answer))
            .LastOrDefault(answer => answer is StartManeuverPAD or StartFightWithCardPAD or StartSchemeWithCardPAD) is StartManeuverPAD;

    /// <returns>Nothing where the player had only gone on.</returns>
    private string DescribeLoss(List<PerformedActionData_core> answers, bool isManeuver)
    {
        string[] names = [.. answers.Select(NameOf).Where(name => name != "").Distinct()];
        return names.Length > 0
            ? LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Lost Action", LocalizationHelper_core.JoinNames(names))
            : answers.Exists(ActionKinds.IsChoice) ? LanguageManager.GetLocalized("LKey_Lost Choice") : "";

        // Nothing for the small steps that belong to another.
        string NameOf(PerformedActionData_core answer) => answer switch
        {
            StartManeuverPAD => LanguageManager.GetLocalized("LKey_Maneuver Button"),
            MoveFighterPAD when isManeuver => LanguageManager.GetLocalized("LKey_Maneuver Button"),
            StartFightWithCardPAD fight => NameOfCard(fight.CardID),
            StartSchemeWithCardPAD scheme => NameOfCard(scheme.SchemeCard),
            SelectCardForDefencePAD defence => NameOfCard(defence.DefenceCard),
            _ => "",
        };
    }

    private string NameOfCard(CardID card) =>
        LocalizationHelper.GetLocalizedCardName(gameModel.CardManager.GetCardWithIdOrNULL(card), gameModel);

    private void TellOfLostSteps()
    {
        if (_wordOnLoss != "")
            PopUpWindowWithMessage.Instance.Show(_wordOnLoss, options: new() { MustBeRead = true });
    }

    private void KeepUnsentSteps(IEnumerable<HeldStep> steps) =>
        _onlineSystemsProvider?.RoomSystem.GameplaySystem.KeepUnsentSteps(gameModel.RoomId ?? "", LocalPlayerId, steps);

    private bool TakeUp(HeldStep step)
    {
        var isAutomatic = Duties.GetAutomaticAnswer(gameModel) is { } automatic && MoveData.AreEqual(automatic, step.Answer);
        if (PerformAction(MoveData.Bare(step.Answer), isAutomatic ? PerformType_Core.Automatically : step.How) != ActionStatus_core.Ok)
            return false;
        if (step.IsConfirmed)
            MoveInfoManager.Confirm();
        MoveInfoManager.AskAgain();
        return true;
    }

    private void SendIfOnline(PerformedActionData_core pad, int step, PerformType_Core how)
    {
        if (_onlineSystemsProvider is null)
            return;
        var holdsBack = gameplayHelper.MultiplayerHelper.GetDuties()
            .IsHeldBackBy(LocalPlayerId, gameModel, step, isLastChoiceOpen: canUndoLastAction(LocalPlayerId));
        MoveInfoManager.SendMoveIfNeeded(pad, step, how, holdsBack);
        // What is sent is final, and the notes on it would go with this scene: a player may attack and leave for days.
        if (!holdsBack && !IsLeaving)
            gameplayHelper.AchievementsHelper.CheckAndProceedAchievementsAndStatsUpdate();
    }

    private void OnErrorDuringMakingOnlineMovesOccurred() => RequestSceneReload("błąd podczas odtwarzania ruchów na modelu online'owym.");

    private void OnNotLocalPlayerMadeMove(int playerInGameId, MoveInfo_core move)
    {
        DebugLogger_core.LogInfo($"onNotLocalPlayerMadeMove. ProceedingReplay: {ProceedingReplay}, "
            + $"AIOrNotLocalPlayerProceedingItsTurn: {AIOrNotLocalPlayerProceedingItsTurn}");
        // The master client has answered for a player who was just coming back.
        if (MoveInfoManager.HasLocalPlayerAnyMoveToSent())
        {
            RequestSceneReload("a move has arrived while actions were held back");
            return;
        }

        move.MoveInfoType = MoveInfoType_core.NotLocal;
        MoveInfoManager.AddMoveToQueue(move);
        AnswerAhead();
        decideCurrentState();
    }

    private void OnMasterClientChanged(string masterClientId) => FollowRoom();

    private void OnOtherActorAbandoned(IActorData_core actor, AbandonReason_core reason) => FollowRoom();

    private void OnOtherPlayerJoinedOrLeft(IActorData_core actor) => FollowRoom();

    /// <summary>Who is there decides which device answers. A player who is asked the same as before is left alone.</summary>
    private void FollowRoom()
    {
        if (IsLeaving)
            return;
        CacheExpectedForLocalPlayer();
        Views.PlayersPanelController.Refresh();
        AnswerAhead();
        if (!ProceedingReplay && (IsWatchingOthers || ExpectedActionsForLocalPlayer.Count == 0))
            decideCurrentState();
    }

    private bool NamesLocalPlayer(IReadOnlyList<int> actorIds) =>
        _onlineSystemsProvider?.RoomSystem.ActorsSystem.GetLocalPlayerActorData() is { } actor && actorIds.Contains(actor.ActorID);

    private void OnTimeLimitWarningReceived(IReadOnlyList<int> actorIds, long timestamp)
    {
        if (NamesLocalPlayer(actorIds))
            ShowLastMinute();
    }

    /// <summary>Until a move has gone out: one that is held back does not stop the clock.</summary>
    private void ShowLastMinute() => Views.NotificationsPanel.RequestShowNotification(new()
    {
        Title = LanguageManager.GetLocalized(TimeIsRunningKey),
        Message = LanguageManager.GetLocalized(OneMinuteLeftKey),
        IsDone = () => _onlineSystemsProvider?.RoomSystem.GameplaySystem.IsInLastMinute != true,
        LongestTime = float.PositiveInfinity,
    });

    private void OnActorsKickedOutOfARoom(IReadOnlyList<int> actorIds)
    {
        DebugLogger_core.LogInfo("onActorsKickedOutOfARoom");
        if (!gameplayHelper.MultiplayerHelper.IsMasterClient && NamesLocalPlayer(actorIds))
            KickLocalPlayerFromRoomForInactivity();
    }

    private void KickLocalPlayerFromRoomForInactivity()
    {
        LeaveOnlineRoom(endScoringSeen: false);
        EndWithMessage();
        PopUpWindowWithMessage.Instance.Show(
            LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_PushNotificationTimeIsOverMessage",
                [_room?.GetRoomName() ?? gameModel.GameName]),
            options: new() { Title = LanguageManager.GetLocalized("LKey_PushNotificationTimeIsOverTitle") },
            closeHandler: () => ExitToMenuOrLobby());
    }

    /// <summary>The way back ends in a new scene in any case, so this game stands still from now on.</summary>
    private void OnDisconnected()
    {
        if (_waitsForLine)
            return;
        _waitsForLine = true;
        StopCoroutinesOnExit();
        LoadingPopUpWindow_core.Instance.Show(OnlineMessages.ReconnectingKey);
    }

    private void OnRejoinedToRoom()
    {
        EngineLog.Write(LogKind.Note, nameof(OnRejoinedToRoom));
        ReloadOnlineGame("rejoined to room");
    }

    /// <summary>Who has missed nothing goes on where he was, without a replay of what he has just seen.</summary>
    private void ReloadOnlineGame(string reason)
    {
        var online = _onlineSystemsProvider?.RoomSystem.GameplaySystem.OnlineGameModelManager.GetOnlineGameModelCopy();
        var hasMissedSteps = online?.Timeline.DoneActions.Count > gameModel.Timeline.DoneActions.Count;
        ReloadSceneIfNeeded(withError: false, reason, mayReplay: hasMissedSteps);
    }

    /// <summary>When the player comes back through the lobby, he finds all that he has done.</summary>
    private void OnLineLost(string error)
    {
        KeepUnsentSteps(MoveInfoManager.HeldSteps);
        OnRejoinedToRoomFailed(error);
    }

    private void OnRejoinedToRoomFailed(string error)
    {
        DebugLogger_core.LogInfo($"onRejoinedToRoomFailed {error}");
        if (_onlineSystemsProvider?.RenewSessionSystem.IsOutOfTime == true)
        {
            KickLocalPlayerFromRoomForInactivity();
            return;
        }

        EndWithMessage();
        // Where the game has started without him, he has given it up himself, on another device.
        var failure = _onlineSystemsProvider?.RenewSessionSystem.Failure;
        var isKept = !Duties.IsOver(gameModel) && failure is not (Refusal.GameStarted or Refusal.NoSuchRoom);
        var comfort = isKept ? LanguageManager.GetLocalized(GameIsKeptKey) : "";
        OnlineMessages.ShowLossOfConnection(
            OnlineMessages.FindWordOnAccount() ?? $"{error}\n{comfort}".Trim(),
            closed: () => LoadMenu(false, SceneLoader_core.MainMenuWindow));
    }

    /// <summary>The program ends: what has just been confirmed must not end with it.</summary>
    private void WaitForServer()
    {
        if (_onlineSystemsProvider is not { RoomSystem.GameplaySystem: var gameplay })
            return;
        DetachOnlineRelatedListenersIfNeeded();
        MainThread.WaitFor(gameplay.WaitForOwnMoves(), LongestGoodbye);
    }

    /// <summary>Nothing that happens online may take the last message from the player.</summary>
    private void EndWithMessage()
    {
        StopCoroutinesOnExit();
        DetachOnlineRelatedListenersIfNeeded();
        if (PauseMenuWindow.Instance is { IsVisbile: true } menu)
            menu.Close();
    }

    private void GiveUpSeat()
    {
        _hasGivenUpSeat = true;
        _onlineSystemsProvider?.LobbySystem.AbandonRoom(_onlineSystemsProvider.LobbySystem.CurrentRoomID, leavesAnyway: true);
    }

    /// <summary>The seat stays the player's, unless he has seen the game end or given it up.</summary>
    private void LeaveOnlineRoom(bool endScoringSeen)
    {
        if (_hasGivenUpSeat
            || _onlineSystemsProvider is not { LobbySystem: var lobby, RoomSystem.GameplaySystem.OnlineGameModelManager: var online })
            return;
        if (endScoringSeen && online.IsGameEndedInGameModel())
            lobby.AbandonRoom(lobby.CurrentRoomID, leavesAnyway: true);
        else
            lobby.LeaveRoom(lobby.CurrentRoomID);
    }
}
