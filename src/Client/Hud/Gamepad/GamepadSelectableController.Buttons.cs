namespace Client;

// What the buttons do.
public sealed partial class GamepadSelectableController
{
    /// <summary>Seconds within which a button must come up again to count as tapped.</summary>
    private const double TapTime = 0.18;

    /// <summary>The same where something is chosen and only waits for "Confirm": nobody loses that by a press that is a bit long.</summary>
    private const double ConfirmTime = 0.5;

    /// <summary>What holding the main button does: what was on offer when it went down. Nothing once that is done.</summary>
    private Holding _holding;
    private (double Time, int Frame) _downAt;

    /// <summary>That press wasn't the second one of a hurried thumb, which counts only when it is held to the end.</summary>
    private bool _isMeant;

    private enum Holding { Nothing, EndsTurn, Skips }

    /// <summary>Ending the turn can't be taken back, so it takes more than a tap, and its state shows the ring.</summary>
    private bool NeedsHold => _confirmRing is { Object.ActiveSelf: true };

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.Next)
            _holding = Holding.Nothing;
        if (IsCovered)
            return;
        switch (buttonType)
        {
            case ActionType.NavigationLeft:
                _currentHeroButton.Submit();
                break;
            case ActionType.NavigationRight when OnlineManager_core.Instance?.ClientStateSystem.IsConnected == true:
                focusOnArea(SelectableArea.Chat);
                break;
            case ActionType.NavigationUp:
                GoTo(SelectableArea.UpperPanel);
                break;
            case ActionType.NavigationDown:
                GoTo(SelectableArea.Cards);
                break;
            case ActionType.PrevTab:
                GameplayHelper.Instance?.Controller?.RunningTutorial?.UndoInGameplay();
                break;
            case ActionType.Settings:
                _pauseButton.Submit();
                break;
            case ActionType.Next when !IsGamepadUsed || !(NeedsHold || _buttons.IsSkipOffered):
                _confirmButton.SubmitIfMeant();
                break;
            case ActionType.Next:
                _holding = NeedsHold ? Holding.EndsTurn : Holding.Skips;
                _downAt = (Time.Real, Time.Frame);
                _isMeant = PressJudge.IsMeantFor(_confirmButton!) && PressJudge.Answers(_confirmButton!);
                break;
            case ActionType.SpecialAction02 when _maneuverButton.Object.ActiveInHierarchy:
                _maneuverButton.SubmitIfMeant();
                break;
            case ActionType.RightStickPressed when IsAnyWindowOpen() || IsWindowAside:
                break; // the window and its bar hear it, except while they move
            case ActionType.RightStickPressed when IsFocusedOnMap():
                SelectDefaultSelectable();
                break;
            case ActionType.RightStickPressed:
                FocusAtMap(false, ActionOnMap, false);
                break;
        }
    }

    protected override void OnControllerButtonPressed(ActionType buttonType)
    {
        if (buttonType != ActionType.Next || _holding == Holding.Nothing)
            return;
        if (!PressJudge.IsOfThisQuestion || IsCovered || !IsGamepadUsed)
            StopHolding();
        else if (_holding == Holding.EndsTurn ? NeedsHold && ProcessConfirmTurn() : _buttons.IsSkipOffered && ProcessSkipTurn())
            _holding = Holding.Nothing;
    }

    protected override void OnControllerButtonUp(ActionType buttonType)
    {
        if (buttonType != ActionType.Next || _holding == Holding.Nothing)
            return;
        var holding = _holding;
        StopHolding();
        if (!_isMeant || !PressJudge.IsOfThisQuestion || IsCovered)
            return;
        var canConfirm = _buttons.ConfirmButton.CustomInteractable;
        // However long a frame takes, what was held for one only is a tap.
        var isTap = Time.Real - _downAt.Time <= (canConfirm ? ConfirmTime : TapTime) || Time.Frame == _downAt.Frame + 1;
        if (holding == Holding.EndsTurn)
            _confirmRing!.AskToHold();
        // Who has chosen something is not told how to skip it.
        else if (isTap ? !AnswerTap() : !canConfirm)
            _skipRing!.AskToHold();
    }

    /// <summary>Asking for it a second time leads back to where the game wants the focus, be it a window.</summary>
    private void GoTo(SelectableArea area)
    {
        if (area == CurrentSelectableArea)
            ComeBack();
        else
            focusOnArea(area);
    }

    private void StopHolding()
    {
        _holding = Holding.Nothing;
        ResetTimer();
    }

    /// <summary>Does what the lit button says. With nothing to confirm, an attacked player lays the card in focus.</summary>
    /// <returns>False when there is neither.</returns>
    private bool AnswerTap()
    {
        if (_buttons.ConfirmButton.CustomInteractable)
        {
            _confirmButton.SubmitIfMeant();
            return true;
        }

        if (GameplayHelper.Instance?.Expects<SelectCardForDefenceEAD>() != true
            || _views.PlayerCardsPanel.CardsScroll?.PlayFocusedCard() != true)
            return false;
        // Now a tap would confirm that card.
        _confirmButton!.Renew();
        return true;
    }
}
