namespace Client;

/// <summary>Somebody speaks; the next button, a click anywhere, Space or the gamepad's right bumper reads on.</summary>
public sealed class TutorialDialogState : TutorialState<TutorialDialogEAD>
{
    private TutorialCharacterDialog? _dialog;

    public override bool TakesAnyPress => true;

    private string Key => Step.PlatformSpecific ? TutorialCharacterDialog.KeyForPlatform(Step.MessageKey) : Step.MessageKey;

    // After a window has closed the focus would fall to the hand, and raise a card.
    public override bool FocusOnToggles()
    {
        Gamepad.SelectNothing();
        return true;
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        ListenToHub<Action<ActionType>>((hub, handler) => hub.OnButtonDown += handler,
            (hub, handler) => hub.OnButtonDown -= handler, OnButton);
        Listen<Action<CardContainer?>>(handler => Hand.OnTutorialBackgroundClick += handler,
            handler => Hand.OnTutorialBackgroundClick -= handler, _ => OnClick());
        Listen<PlayerCardsPanel.RequestPlayCardHandler>(handler => Hand.RequestPlayCard += handler,
            handler => Hand.RequestPlayCard -= handler, OnCardClicked);
        OnDeviceChanged(() => _dialog?.SetText(LanguageManager.GetLocalized(Key)));
        _dialog = TutorialCharacterDialog.Prepare(Tutorial, Step.DialogElementID, Key);
        Listen<Action>(handler => _dialog?.Clicked += handler, handler => _dialog?.Clicked -= handler, OnClick);
        _dialog?.EnableWithFightersInView(ViewControllersManager, Step.Animated);
    }

    protected override void OnExit() => _dialog?.Disable(false);

    protected override void OnTap() => OnClick();

    private void OnClick()
    {
        if (!Tutorial.GoesBackAgain())
            ReadOn();
    }

    private void OnButton(ActionType button)
    {
        var readsOn = button == ActionType.NextTab || button == ActionType.Next && Device == ControllType.KEYBOARD;
        if (readsOn && !Gamepad.IsCovered)
            ReadOn();
    }

    // The mouse's hint says "click anywhere"; the other devices have a button for it. A card that was dragged out goes back.
    private bool OnCardClicked(CardContainer slot, out bool setAsPlayed)
    {
        setAsPlayed = false;
        if (Device != ControllType.MOUSE_OR_TOUCH || slot == Hand.CardsScroll?.DraggedCard)
            return false;
        OnClick();
        return true;
    }

    private void ReadOn()
    {
        // A click while the camera is on its way or the plate unfolds must not pass over words that nobody has seen.
        if (_dialog is { Speaks: false } || !TryAnswer(new TutorialDialogPAD(TheGame), PerformType_Core.Manually))
            return;
        SoundType.Play(SoundType.Click);
    }
}
