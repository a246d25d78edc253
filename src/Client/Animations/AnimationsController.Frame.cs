namespace Client;

// What animations do to the views around them: hint, buttons, hand and the fight window.
public sealed partial class AnimationsController
{
    private bool IsFightWindowOpen => _viewControllersManager is not null && FightWindow.State == ViewState.OPENED;

    /// <summary>Keeps a message on the screen, whoever else writes one, and takes it away afterwards.</summary>
    public Routine TutorialKeepTooltipOverwrittenWhile(string newMessage, int playerId, Func<bool> whileFunc)
    {
        var hint = Views.UpperTooltipsController;
        hint.SetupTooltip(newMessage, -1, true);
        while (whileFunc())
        {
            hint.SetupTooltip(newMessage, playerId, false);
            yield return Wait.EndOfFrame;
        }

        hint.Hide();
    }

    /// <summary>Keeps the hint of an action on the screen, whoever else writes one.</summary>
    private Routine KeepTooltipOverwrittenWhile(ExpectedActionData_core ead, Func<bool> whileFunc)
    {
        var hint = Views.UpperTooltipsController;
        hint.SetupTooltipUsingEAD(ead, true);
        for (var text = hint.GetText(); whileFunc();)
        {
            if (hint.GetText() != text)
                hint.SetupTooltipUsingEAD(ead, true);
            yield return Wait.EndOfFrame;
        }
    }

    /// <summary>While something is shown there is nothing to confirm or skip; in a replay the confirm button skips that.</summary>
    private void RefreshConfirmAndSkipButtonInteractability()
    {
        var buttons = _viewControllersManager?.PlayersPanelController.PlayersPanelButtonContent;
        buttons?.SetConfirmButtonInteractable(IsProceedingReplay?.Invoke() ?? false);
        buttons?.SetSkipButtonVisible(false, true);
    }

    private void RefreshUpperTooltipBasedOnGameModelState(bool specialAbilityIconVisible) =>
        RequestRefreshTooltipMessageBasedOnGameModelState?.Invoke(specialAbilityIconVisible);

    // Not while cards fly, or a scheme lies beside the board: a new fill would put them into the hand.
    private void RefreshHand()
    {
        if (_viewControllersManager?.PlayerCardsPanel is { IsAnimating: false } hand && LocalPlayerId != -1
            && (hand.PlayedCard is not { } played || played.CardView.CardID != GameModel.Instance?.CurrentSchemeInfo?.CardID))
            hand.RefreshForPlayer(LocalPlayerId, true);
    }

    private void StopHands()
    {
        foreach (var player in GameModel.Instance?.Players ?? [])
            RowOf(player.Id)?.StopAllAnimations();
    }

    private void HideSummary()
    {
        if (_viewControllersManager is not null && FightWindow.CombatSummaryView.IsVisible)
            FightWindow.CombatSummaryView.Hide(true);
    }

    private Routine OpenFightWindow()
    {
        if (!IsFightWindowOpen && FightHelper.IsDuringFight())
        {
            Views.MaximizeOtherWindow.Close();
            FightWindow.Open();
        }

        return WaitWhile(() => FightWindow.IsAnimating);
    }

    private Routine CloseFightWindow()
    {
        if (FightWindow.State != ViewState.CLOSED)
            FightWindow.Close();
        return WaitWhile(() => FightWindow.IsAnimating);
    }

    /// <summary>Makes room for cards to fly.</summary>
    private Routine SetFightWindowToHalfMinimizedState()
    {
        if (IsFightWindowOpen)
            FightWindow.SetToHalfMinimizedState(true);
        return WaitWhile(() => FightWindow.IsAnimating);
    }

    private static Routine Then(Routine first, Action next)
    {
        yield return Wait.Inner(first);
        next();
    }
}
