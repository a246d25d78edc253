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
    private bool _wasCovered;

    public enum SelectableArea { Invalid, Cards, UpperPanel, Chat, PauseMenu, Window, Map, TogglesInCard, Nothing }

    public SelectableArea CurrentSelectableArea { get; set; } = SelectableArea.Cards;

    /// <summary>The game goes on behind what lies over it, but must not take the focus from there.</summary>
    internal bool IsCovered => Hub.IsCovered(Object);

    private static OrvaneInputManager Hub => OrvaneInputManager.Instance;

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

    public void SelectCards() => focusOnArea(SelectableArea.Cards);

    public void SelectWindow() => focusOnArea(SelectableArea.Window);

    public void SelectTogglesInCard() => focusOnArea(SelectableArea.TogglesInCard);

    public void SelectNothing() => focusOnArea(SelectableArea.Nothing);

    /// <summary>A window was put aside for it.</summary>
    public void LookAtBoard()
    {
        if (IsGamepadUsed && !IsCovered && CurrentSelectableArea != SelectableArea.Map)
            EnterMap();
    }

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
            yield return Wait.While(() => Hub.IsCovered(IsAnyWindowOpen() ? _views.CurrentActiveViewController!.Object : Object));
            if (IsGamepadUsed && IsWindowAside)
                LookAtBoard();
            else if (IsGamepadUsed && GameplayHelper.Instance?.Controller?.currentState?.FocusOnToggles() != true)
                FocusOnQuestion();
        }
    }

    public override void SelectDefaultSelectable()
    {
        if (IsCovered)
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
        // Also without a gamepad or beneath a hero's window: the player may take the one or close the other in the middle of the choice.
        ActionOnMap = actionOnMap;
        if (CurrentSelectableArea == SelectableArea.Window && !allowWindowArea && IsAnyWindowOpen())
            return;
        if (!IsGamepadUsed || IsCovered || CurrentSelectableArea == SelectableArea.Map)
            return;
        if (saveLastState)
        {
            _lastSelectableComponent = Hub.CurrentSelectedComponent;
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
            Hub.SetCurrentSelected(_lastSelectableComponent);
    }

    /// <summary>The hand a second time leads to what the game asks there or on the board.</summary>
    public void focusOnArea(SelectableArea area)
    {
        switch (area)
        {
            case var _ when IsCovered:
                CurrentSelectableArea = area;
                break;
            case SelectableArea.Cards when area == CurrentSelectableArea:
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
                Hub.SetCurrentSelected(null);
                CurrentSelectableArea = area;
                break;
            default:
                CurrentSelectableArea = area;
                break;
        }

        RefreshSigns();
    }

    protected override void FirstFrame() => RefreshSigns();

    protected override void AfterUpdates()
    {
        PlaceHandSign();
        // A question that came beneath something couldn't take the focus then.
        if (_wasCovered && !IsCovered && Hub.CurrentSelectedComponent is null && CurrentSelectableArea != SelectableArea.Map)
            ComeBack();
        _wasCovered = IsCovered;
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
        else if (Hub.CurrentSelectedComponent is { IsLedByKeys: false })
            Hub.SetCurrentSelected(null);
    }

    /// <summary>A bar stands in for it.</summary>
    private bool IsWindowAside => _views.MaximizeOtherWindow.State == ViewState.OPENED || _views.OverviewAndSelectCardsWindow.IsBarShown;

    private bool IsAnyWindowOpen() => _views.CurrentActiveViewController?.State == ViewState.OPENED;

    private void FocusOnQuestion()
    {
        if (!IsAnyWindowOpen())
        {
            SelectDefaultSelectable();
            return;
        }

        SelectWindow();
        FocusOn(_views.CurrentActiveViewController!);
    }

    private static void FocusOn(ViewController window)
    {
        if (window is FightPhaseWindowController fight)
            fight.WaitAndSelect();
        else if (Hub.CurrentSelectedComponent is not { Object.ActiveInHierarchy: true } focus || !focus.Object.IsWithin(window.Object))
            window.SelectDefaultSelectable();
    }

    private void EnterCards()
    {
        CurrentSelectableArea = SelectableArea.Cards;
        _views.PlayerCardsPanel.GamepadFocusCards();
    }

    private void EnterMap()
    {
        Hub.SetCurrentSelected(null);
        Hub.GamepadMapCursorController?.ResetCursorPosition();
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
