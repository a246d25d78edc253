namespace Client;

/// <summary>Waits for the one input that a step of the tutorial asks for. It lives for that step alone.</summary>
/// <typeparam name="TStep">What the rules expect at such a step.</typeparam>
public abstract class TutorialState<TStep> : GameplayControllerState where TStep : ExpectedActionData_core
{
    protected const int TheGame = LogicConsts_core.ControllerActionPlayerID;

    private const double MaxClickTime = 0.17;
    private const float SteadyPixels = 10;

    private double? _clickTime;
    private Vector2 _pressedAt;

    protected TStep Step { get; private set; } = null!;
    protected TutorialController Tutorial => Parent.TutorialController!;
    protected static ControllType Device => OrvaneInputManager.Instance.CurrentControllType;

    /// <summary>Only a long press that moves drags the camera. A slow hand, or a slow machine, still clicks.</summary>
    private bool IsTap =>
        _clickTime is { } since && (Time.Real - since < MaxClickTime || Vector2.Distance(Input.Mouse, _pressedAt) < SteadyPixels);

    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() => Tutorial.ConfirmButtonInteractableResult;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => Tutorial.ConfirmButtonType;

    public override void OnUpdate()
    {
        if (Device != ControllType.MOUSE_OR_TOUCH)
            return;
        if (Input.Down(MouseButton.Left))
        {
            _clickTime = IsPointerBesideControls() ? Time.Real : null;
            _pressedAt = Input.Mouse;
        }

        if (Input.Up(MouseButton.Left) && IsTap && IsPointerBesideControls())
            OnTap();
    }

    protected static void Switch(string guideId, bool on)
    {
        if (on)
            TutorialController_core.GetVisualTutorialElement(guideId)?.Enable(true);
        else
            TutorialController_core.GetVisualTutorialElement(guideId)?.Disable(true);
    }

    protected override void OnEnter()
    {
        Step = (TStep)GameModel.GetFirstExpected()!;
        OnDeviceChanged(() => Parent.refreshTooltipBasedOnGameModelState(specialAbilityIconVisible: true)); // its words name the device
        // A card with the gamepad's focus is raised, and would hide what is spoken of. Steps that need the hand take it again.
        if (Gamepad.CurrentSelectableArea == GamepadSelectableController.SelectableArea.Cards && !Gamepad.IsCovered)
            Gamepad.SelectNothing();
    }

    /// <summary>A click beside all controls.</summary>
    protected virtual void OnTap()
    {
    }

    /// <summary>Goes on when the rules take the answer; any other changes nothing.</summary>
    /// <param name="pad">What the player's input stands for.</param>
    /// <param name="performType">Going back stops only at manual answers.</param>
    protected bool TryAnswer(PerformedActionData_core pad, PerformType_Core performType = PerformType_Core.Automatically)
    {
        if (!TakesInput || !PerformAction(pad, performType))
            return false;
        DecideNextState();
        return true;
    }

    /// <summary>Leads a gamepad to the card that is asked for; a raised neighbor would hide it.</summary>
    protected void FocusOnCard(CardID card)
    {
        Gamepad.SelectCards();
        if (Device == ControllType.CONTROLLER && !Gamepad.IsCovered)
            Hand.CardsScroll?.GetCardContainer(card)?.Selectable?.Enter(NavigationDirection.DOWN);
    }

    protected TutorialCharacterDialog? OpenDialog(string id, string key, bool animated) =>
        TutorialCharacterDialog.OpenDialog(Tutorial, id, key, animated);

    protected void OnDeviceChanged(Action changed) => ListenToHub<Action<ControllType>>(
        (hub, handler) => hub.OnControllTypeChanged += handler, (hub, handler) => hub.OnControllTypeChanged -= handler, _ => changed());

    /// <summary>The banners and the result of a fight fill half the screen, and the arrows point at them: they count as beside.</summary>
    private static bool IsPointerBesideControls()
    {
        if (!CameraControllerBase_core.IsPointerOverGUI())
            return true;
        List<UiHit> hits = [];
        EventSystem.Hits(Input.Mouse, hits);
        return hits is [{ Object: var top }, ..] && top.GetInParents<FightPhaseWindowController>() is not null
            && top.GetInParents<Control>() is null;
    }
}
