namespace Client;

/// <summary>The game is over: the final screen tells it from the local player's side and stays until he leaves.</summary>
public sealed class EndGameState : GameplayControllerState
{
    private FinalScreenWindow FinalScreen => Window<FinalScreenWindow>();

    public override ButtonInteractableResult ShouldBackButtonBeInteractable() => ButtonInteractableResult.FALSE;

    public override bool ShouldUpperHintBeRefreshedNow() => false;

    protected override void onEnter()
    {
        Listen<Action>(handler => FinalScreen.OnExitToMenuClicked += handler, handler => FinalScreen.OnExitToMenuClicked -= handler,
            () => parent.ExitToMenuOrLobby(endScoringSeen: true));
        PutFightAway();
        HintBar.FightTooltipController.Hide(true, null);
        HintBar.Hide();
        Hand.ReturnCurrentSelectedCardBackToHand(false, null);
        Hand.HideCards();
        if (parent.IsOnlineGame)
            gameplayHelper.AchievementsHelper.CountEndOfOnlineGame();
        if (Expects<EndGameEAD>(out var end))
            showFinalScoring(end.EndGameData);
    }

    protected override void onExit()
    {
        Hide(FinalScreen);
        Hand.ShowCards();
    }

    private void showFinalScoring(EndGameData result)
    {
        var hasLost = result.looserTeam == GameModel.GetTeamIDForPlayer(localPlayerId);
        Show(FinalScreen);
        FinalScreen.SetupFinalScreen(
            [.. (hasLost ? result.loosersIDs : result.winnersIDs).Select(gameModel.GetPlayerCharacterTypeByPlayerID)],
            hasLost ? FinalScreenWindow.GameResult.Defeat : FinalScreenWindow.GameResult.Victory,
            parent.IsOnlineGame, gameModel.WasGameSetupAsTutorial);
    }
}
