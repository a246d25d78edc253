namespace Client;

/// <summary>
/// What the movements of fighters and of fog tokens have in common: pieces are chosen and moved until the player confirms.
/// </summary>
public abstract class PieceMovementState : GameplayControllerState
{
    private bool _wasWarned;

    /// <summary>Ends the move of the chosen piece; none while no piece is chosen.</summary>
    protected abstract PerformedActionData_core? FinishOfPiece { get; }

    protected PerformedActionData_core FinishOfMovement => new FinishCurrentMovementPAD(CurrentPlayerId);

    /// <summary>Whether any piece has left its space in this movement.</summary>
    protected abstract bool HasAnyMoved { get; }

    protected internal override IReadOnlyList<GivenAnswer> ConfirmedSteps =>
        GivenAnswer.ByOneClick(new[] { FinishOfPiece, FinishOfMovement }.OfType<PerformedActionData_core>());

    /// <summary>The fight window waits behind its bar meanwhile.</summary>
    protected virtual bool IsPartOfFight => IsDuringFight;

    public override ViewController? WhichViewControllerShouldBeActiveNow() => IsPartOfFight ? Bar : null;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Maneuver;

    public override void OnConfirmButtonClicked()
    {
        // These schemes begin with the click on their card, while others wait for this button: it is soon pressed out of habit.
        if (!_wasWarned && !HasAnyMoved && OwnSchemeCard is not null && Hand.PlayedCard is not null)
        {
            _wasWarned = true;
            Hand.SetAndShowWarningTooltipForSelectedCard(LanguageManager.GetLocalized("LKey_Nothing Moved Warning"));
            return;
        }

        AnswerInOneGo(ConfirmedSteps);
        OnAnswered();
        Hide(Bar);
        DecideAfter(MoveFigures());
    }

    protected override void OnEnter()
    {
        if (IsPartOfFight)
            ShowBoardInFight();
        else if (IsDuringFight)
            StartCoroutineOnParent(ClearBoard());
        ListenToSpaces(space =>
        {
            ViewControllersManager.FighterTooltipController.ClearAllTooltips();
            if (_wasWarned)
                Hand.HideWariningTooltipForSelectedCard();
            OnSpaceClicked(space);
        });
    }

    protected override void OnExit() => Board.SetCanMoveNumberBeVisible(true);

    // The announcement of the move has done this already, but not for a player who comes back from the fight's result.
    private Routine ClearBoard()
    {
        HeroesPanel.Show(true);
        return ViewControllersManager.AnimationsController.MakeRoomForMove();
    }

    protected abstract void OnSpaceClicked(int space);

    /// <summary>Makes room for another piece: the chosen one keeps its move, or is taken back when only one of the two can count.</summary>
    /// <typeparam name="TChoice">The choice of a piece.</typeparam>
    protected bool LeaveChosenPiece<TChoice>(bool keepsItsMove) where TChoice : ExpectedActionData_core =>
        FinishOfPiece is not { } finish || (keepsItsMove ? PerformAction(finish) : UndoUntilStartAction<TChoice>());

    protected void RefreshInvisibleManSpecialAbilityIcon(int playerId)
    {
        if (GameModel.GetPlayerCharacterTypeByPlayerID(playerId) != PlayerCharacterType.InvisibleManPlayer)
            return;
        HeroesPanel.GetHeroPanelOfPlayer(playerId)?.HeroPanelBarController.ForceSetPlayerAbilityIconWithAnimation(
            SpritesManager.GetInvisibleManAbilitySprite(GameplayHelper.GetIsOnTheFog(playerId)), PlayerCharacterType.InvisibleManPlayer);
    }
}
