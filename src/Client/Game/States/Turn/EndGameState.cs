namespace Client;

/// <summary>
/// The game is over: the final screen tells it from the local player's side and stays until he leaves. A fight that has decided the game
/// shows its result first, like every other.
/// </summary>
public sealed class EndGameState : FightState
{
    /// <summary>A blow without a fight is seen for so long.</summary>
    private const float Breath = 1;

    private bool _showsFight;

    private FinalScreenWindow FinalScreen => Window<FinalScreenWindow>();
    private CombatSummaryView Summary => FightWindow.CombatSummaryView;

    public override ViewController? WhichViewControllerShouldBeActiveNow() => _showsFight ? FightWindow : null;

    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() => When(_showsFight);

    public override bool ShouldUpperHintBeRefreshedNow() => false;

    public override void OnConfirmButtonClicked()
    {
        if (!TakesInput || !_showsFight)
            return;
        Summary.SetCloseButtonVisible(false);
        SceneMusic.FadeOut();
        ShowFinalScreen();
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        Listen<Action>(handler => FinalScreen.OnExitToMenuClicked += handler, handler => FinalScreen.OnExitToMenuClicked -= handler,
            () => Parent.ExitToMenuOrLobby(endScoringSeen: true));
        Listen<Action>(handler => Summary.OnCloseButtonClicked += handler, handler => Summary.OnCloseButtonClicked -= handler,
            OnConfirmButtonClicked);
        Hand.ReturnCurrentSelectedCardBackToHand(false, null);
        Hand.HideCards();
        if (Parent.IsOnlineGame)
            GameplayHelper.AchievementsHelper.CountEndOfOnlineGame();
        // Who falls to an effect before the cards are compared has left no result.
        if (GameModel.CurrentFightInfo is { WinnerID: not -1 } fight)
            ShowResultOf(fight);
        else
            StartCoroutineOnParent(ShowFinalScreenAfterBreath());
    }

    protected override void OnExit()
    {
        Hide(FinalScreen);
        Hand.ShowCards();
    }

    private void ShowResultOf(FightData fight)
    {
        _showsFight = true;
        ShowRevealedFight();
        Summary.ShowWinnerOf(fight, animateAll: true);
        Summary.SetCloseButtonVisible(true);
        ViewControllersManager.AnimationsController.SetColorsForAllEffectsAsUsedEffects();
        FightWindow.WaitAndSelect();
    }

    private Routine ShowFinalScreenAfterBreath()
    {
        SceneMusic.FadeOut();
        yield return Wait.Seconds(Breath);
        ShowFinalScreen();
    }

    private void ShowFinalScreen()
    {
        _showsFight = false;
        // The final screen comes over the fight. No panel returns for the moment until it has covered all.
        Hide(Bar);
        Hide(FightWindow);
        ViewControllersManager.FightVignette.Close();
        HintBar.ForceHideAndRestart();
        if (!Expects<EndGameEAD>(out var end))
            return;
        var result = end.EndGameData;
        var hasLost = result.looserTeam == GameModel.GetTeamIDForPlayer(LocalPlayerId);
        ViewControllersManager.NotificationsPanel.LeaveTheMiddle();
        Show(FinalScreen);
        FinalScreen.SetupFinalScreen(
            [.. (hasLost ? result.loosersIDs : result.winnersIDs).Select(GameModel.GetPlayerCharacterTypeByPlayerID)],
            hasLost ? FinalScreenWindow.GameResult.Defeat : FinalScreenWindow.GameResult.Victory,
            Parent.IsOnlineGame, GameModel.WasGameSetupAsTutorial);
    }
}
