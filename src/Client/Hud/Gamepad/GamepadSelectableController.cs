namespace Client;

/// <summary>Knows which area of the game screen the gamepad is in, moves it between them, and gives it the main buttons.</summary>
public sealed partial class GamepadSelectableController : GamepadSelectableController_core
{
    private const float HandSignGap = 28, HandSignHeight = 164;

    private ViewControllersManager _views = null!;
    private Button _currentHeroButton = null!, _maneuverButton = null!;
    private PlayersPanelRightButtonsContent _buttons = null!;
    private SceneObject _cardsGamepadIcon = null!, _upperPanelGamepadIcon = null!;
    private SelectableArea _lastSelectableArea;
    private SelectableComponent? _focusAboveGame;

    public enum SelectableArea { Invalid, Cards, UpperPanel, Chat, PauseMenu, Window, Map, TogglesInCard, Nothing }

    public SelectableArea CurrentSelectableArea { get; set; } = SelectableArea.Cards;

    /// <summary>
    /// The game goes on behind what the player has opened, but must not take the focus from it, nor from the question before a defeat.
    /// </summary>
    internal bool IsLookingElsewhere => AreWindowsCovered || WindowWithTabIsVisible();

    /// <summary>For listeners that also stand in scenes without a whole game.</summary>
    internal static bool IsGameCovered => GameplayHelper.Instance?.Views?.GamepadSelectableController.IsCovered == true;

    public override bool AreWindowsCovered => IsCovered || _views.HydeSuidiceWarningWindow.IsOn;

    /// <summary>A pop-up, the chat or a window of the menus has the buttons to itself.</summary>
    internal bool IsCovered =>
        PopUpWindow.IsAnyPopupInstanceVisible() || IsChatVisable() || _views.MenuWindowsGameplayNavigator.IsAnyWindowVisible();

    /// <param name="canvas">Takes the cursor of the board, and the sign that leads to the hand.</param>
    /// <param name="views">Its panels and its upper menu must be built.</param>
    public static GamepadSelectableController Build(SceneObject canvas, ViewControllersManager views) =>
        SceneObject.New<GamepadSelectableController>("Gamepad", canvas, focus =>
        {
            var buttons = views.PlayersPanelController.PlayersPanelButtonContent;
            focus.Rect!.Stretch();
            focus._views = views;
            focus._pauseButton = views.UpperMenuPanel.MenuButton;
            focus._upperPanelSelectableComponent = views.UpperMenuPanel.FirstSelectable;
            focus._upperPanelGamepadIcon = views.UpperMenuPanel.GamepadSign;
            focus._currentHeroButton = views.HeroesPanelController.CurrentHeroPanel.HeroPanelBarController.PanelButton;
            focus._maneuverButton = buttons.ManeuverButton;
            focus._buttons = buttons;
            focus._confirmButton = buttons.ConfirmButton;
            focus._skipButton = buttons.SkipButton;
            focus._confirmRing = buttons.ConfirmRing;
            focus._skipRing = buttons.SkipRing;
            focus._cardsGamepadIcon = HudUi.Glyph(focus.Object, ActionType.NavigationDown, HudUi.BottomLeft, 0, HandSignHeight);
            GamepadMapCursorController_core.Build(focus.Object, focus, views.CameraController);
        });

    public override bool IsFocusedOnMap() => CurrentSelectableArea == SelectableArea.Map && !IsCovered;

    public bool IsChatVisable() => OrvaneInputManager.Instance.IsUnderChat;

    public bool WindowWithTabIsVisible() => _views.InfoAboutHeroWindow.Object.ActiveInHierarchy;

    public void SelectCards() => focusOnArea(SelectableArea.Cards);

    public void SelectWindow() => focusOnArea(SelectableArea.Window);

    public void SelectTogglesInCard() => focusOnArea(SelectableArea.TogglesInCard);

    public void SelectNothing() => focusOnArea(SelectableArea.Nothing);

    /// <summary>The fight is to be seen, and no lifted card: it would cover the values and the winner.</summary>
    public void LookAtFight()
    {
        _views.PlayerCardsPanel.CardsScroll?.LayAllBack();
        if (CurrentSelectableArea == SelectableArea.Cards)
            SelectNothing();
    }

    /// <summary>Something that lay over the game has gone: the focus returns to where the game asks.</summary>
    public void ComeBack()
    {
        if (IsOn)
            Start(WhenUncovered());

        // The press that closed it must not count here too.
        Routine WhenUncovered()
        {
            yield return Wait.While(() => IsLookingElsewhere);
            if (IsGamepadUsed && GameplayHelper.Instance?.Controller?.currentState?.FocusOnToggles() != true)
                FocusOnQuestion();
            else if (!IsGamepadUsed && IsAnyWindowOpen()
                && OrvaneInputManager.Instance.CurrentSelectedComponent is { Object.ActiveInHierarchy: false })
                _views.CurrentActiveViewController!.SelectDefaultSelectable(); // the arrow keys go on from there
        }
    }

    public override void SelectDefaultSelectable()
    {
        if (IsLookingElsewhere)
            return;
        if (!ActionOnMap)
        {
            EnterCards();
            RefreshSigns();
        }
        else if (IsGamepadUsed && CurrentSelectableArea != SelectableArea.Map)
        {
            EnterMap();
        }
    }

    public override void FocusAtMap(bool saveLastState, bool actionOnMap, bool allowWindowArea)
    {
        if (CurrentSelectableArea == SelectableArea.Window && !allowWindowArea && IsAnyWindowOpen())
            return;
        // Also without a gamepad: the player may take one in the middle of the choice.
        ActionOnMap = actionOnMap;
        if (!IsGamepadUsed || IsLookingElsewhere || CurrentSelectableArea == SelectableArea.Map)
            return;
        if (saveLastState)
        {
            _lastSelectableComponent = OrvaneInputManager.Instance.CurrentSelectedComponent;
            _lastSelectableArea = CurrentSelectableArea;
        }

        EnterMap();
    }

    public override void ResetSelection(bool loadLastState, bool actionOnMap)
    {
        ActionOnMap &= !actionOnMap;
        if (CurrentSelectableArea != SelectableArea.Map)
            return;
        focusOnArea(loadLastState ? _lastSelectableArea : SelectableArea.Nothing);
        if (loadLastState)
            OrvaneInputManager.Instance.SetCurrentSelected(_lastSelectableComponent);
    }

    /// <summary>Asking for the hand or the upper menu a second time leads back to where the game wants the focus.</summary>
    public void focusOnArea(SelectableArea area)
    {
        switch (area)
        {
            case var _ when IsLookingElsewhere:
                CurrentSelectableArea = area;
                break;
            case SelectableArea.Cards or SelectableArea.UpperPanel when area == CurrentSelectableArea:
                SelectDefaultSelectable();
                break;
            case SelectableArea.Cards:
                EnterCards();
                break;
            case SelectableArea.UpperPanel:
                _upperPanelSelectableComponent!.Enter(NavigationDirection.DOWN);
                CurrentSelectableArea = area;
                break;
            case SelectableArea.Nothing:
                OrvaneInputManager.Instance.SetCurrentSelected(null);
                CurrentSelectableArea = area;
                break;
            default:
                CurrentSelectableArea = area;
                break;
        }

        RefreshSigns();
    }

    protected override void FirstFrame() => RefreshSigns();

    /// <summary>Windows of the game take the focus when they open. What the player has opened over them gets it back at once.</summary>
    protected override void AfterUpdates()
    {
        base.AfterUpdates();
        PlaceHandSign();
        var focus = OrvaneInputManager.Instance.CurrentSelectedComponent;
        if (!IsLookingElsewhere)
            _focusAboveGame = null;
        else if (LiesAboveGame(focus))
            _focusAboveGame = focus;
        else if (LiesAboveGame(_focusAboveGame) && _focusAboveGame.IsActive())
            _focusAboveGame.Enter(NavigationDirection.DOWN);
        else if (focus is not null)
            FocusOnCover();
    }

    protected override void OnDirectionSelected(NavigationDirection navigationDirection)
    {
        if (navigationDirection == NavigationDirection.UP && CurrentSelectableArea == SelectableArea.Cards && ActionOnMap && !IsCovered)
            FocusAtMap(false, true, false);
    }

    protected override void OnControlTypeChanged(ControllType newControlType)
    {
        if (newControlType == ControllType.CONTROLLER)
            ComeBack();
        else if (OrvaneInputManager.Instance.CurrentSelectedComponent is { IsLedByKeys: false })
            OrvaneInputManager.Instance.SetCurrentSelected(null);
    }

    /// <summary>The final screen and the windows about a hero do, until something covers them in turn.</summary>
    private bool LiesAboveGame([NotNullWhen(true)] SelectableComponent? focus)
    {
        var lowest = IsCovered ? CanvasOrder.Menus : CanvasOrder.Details;
        for (var o = Objects.Exists(focus) ? focus.Object : null; o is not null; o = o.Parent)
            if (o.Get<Canvas>()?.Order >= lowest)
                return true;
        return false;
    }

    private bool IsAnyWindowOpen() => _views.CurrentActiveViewController?.State == ViewState.OPENED;

    /// <summary>It has opened in the same frame as something of the game.</summary>
    private void FocusOnCover()
    {
        if (PopUpWindow.GetFirstActivePopupInstance() is { } popUp)
            popUp.SelectDefaultSelectable();
        else if (_views.MenuWindowsGameplayNavigator.IsAnyWindowVisible())
            _views.MenuWindowsGameplayNavigator.currentlyOpenedWindow?.SelectDefaultSelectable();
        else if (WindowWithTabIsVisible())
            _views.InfoAboutHeroWindow.SelectDefaultSelectable();
        else if (_views.HydeSuidiceWarningWindow.IsOn)
            _views.HydeSuidiceWarningWindow.SelectDefaultSelectable();
    }

    private void FocusOnQuestion()
    {
        var window = IsAnyWindowOpen() && !ActionOnMap ? _views.CurrentActiveViewController : null;
        if (window is FightPhaseWindowController fight)
        {
            fight.WaitAndSelect();
        }
        else if (window is null or MaximizeOtherWindow)
        {
            SelectDefaultSelectable();
        }
        else
        {
            SelectWindow();
            window.SelectDefaultSelectable();
        }
    }

    private void EnterCards()
    {
        CurrentSelectableArea = SelectableArea.Cards;
        _views.PlayerCardsPanel.GamepadFocusCards();
    }

    private void EnterMap()
    {
        OrvaneInputManager.Instance.SetCurrentSelected(null);
        OrvaneInputManager.Instance.GamepadMapCursorController?.ResetCursorPosition();
        focusOnArea(SelectableArea.Map);
    }

    /// <summary>The sign stands before the first card, where it covers no text, and only while there is a card to go to.</summary>
    private void PlaceHandSign()
    {
        var first = CurrentSelectableArea == SelectableArea.Cards ? null : _views.PlayerCardsPanel.CardsScroll?.FirstInRow;
        _cardsGamepadIcon.SetActive(first is not null);
        if (first is null)
            return;
        var left = Place.ToLocal(new Vector3(first.Rect!.WorldBox().Corner, 0)).X + Rect!.Size.X / 2;
        _cardsGamepadIcon.Rect!.AnchoredPosition = new Vector2(left - HandSignGap, HandSignHeight);
    }

    private void RefreshSigns() => _upperPanelGamepadIcon.SetActive(CurrentSelectableArea != SelectableArea.UpperPanel);
}
