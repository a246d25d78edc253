namespace Client;

// What states do with windows, the fight window above all.
public abstract partial class GameplayControllerState
{
    private readonly List<ViewController> _askingWindows = [];

    protected bool IsDuringFight => GameplayHelper.FightHelper.IsDuringFight();
    protected FightPhaseWindowController FightWindow => ViewControllersManager.FightPhaseWindowController;

    /// <summary>Stands in for a window that is put aside.</summary>
    protected MaximizeOtherWindow Bar => ViewControllersManager.MaximizeOtherWindow;
    protected OverviewAndSelectCardsWindow CardsWindow => Window<OverviewAndSelectCardsWindow>();
    protected HeroesPanelController HeroesPanel => ViewControllersManager.HeroesPanelController;
    protected UpperTooltipsController HintBar => ViewControllersManager.UpperTooltipsController;
    protected PlayersPanelRightButtonsContent Buttons => ViewControllersManager.PlayersPanelController.PlayersPanelButtonContent;

    /// <summary>Opens the window in place of the one that is open.</summary>
    /// <returns>False when it is open already.</returns>
    public bool OnViewControllerOpenRequested(ViewController window, out bool previousClosed)
    {
        var previous = ViewControllersManager.CurrentActiveViewController;
        previousClosed = previous != window && previous is { State: ViewState.OPENED };
        if (previous == window && window.State == ViewState.OPENED)
            return false;
        if (previousClosed)
            previous!.Close();
        window.RequestOpening();
        return true;
    }

    /// <summary>The window that the question needs stays put aside; after any other the question is shown anew.</summary>
    public void OnViewControllerCloseRequested(ViewController window)
    {
        var isNeeded = window == WhichViewControllerShouldBeActiveNow();
        window.Close();
        if (!isNeeded)
            DecideNextState();
    }

    protected static void Show(ViewController window)
    {
        if (window.State != ViewState.OPENED)
            window.RequestOpening();
    }

    protected static void Hide(ViewController window)
    {
        if (window.State != ViewState.CLOSED)
            window.Close();
    }

    protected T Window<T>() where T : ViewController => ViewControllersManager.GetControllerOfType<T>()!;

    protected void RefreshMainButtons() => Parent.RefreshMainButtons();

    /// <summary>Asks for the next decision when the window has come to rest.</summary>
    protected void WaitForViewControllerAndProceed(ViewController window)
    {
        DecideAfter(UntilAtRest());

        Routine UntilAtRest()
        {
            // A window begins to move at the end of the frame in which it is told to.
            yield return Wait.NextFrame;
            yield return Wait.While(() => window.IsAnimating);
        }
    }

    /// <summary>Refreshes the main buttons whenever the player picks something in a view.</summary>
    protected void RefreshButtonsOn(Action<Action> add, Action<Action> remove) => Listen(add, remove, RefreshMainButtons);

    /// <summary>Lets the window's view-board button exchange it for the bar. The window closes when the question is over.</summary>
    protected void AllowPuttingAside(AskingWindow window, string caption)
    {
        _askingWindows.Add(window);
        Listen<Action>(handler => window.OnViewBattlefieldButtonClicked += handler,
            handler => window.OnViewBattlefieldButtonClicked -= handler,
            () => PutAside(window, caption));
        OnBarClicked(() =>
        {
            if (WhichViewControllerShouldBeActiveNow() == window)
                BringBack(window);
        });
    }

    protected void AllowPuttingFightAside()
    {
        Listen<Action>(handler => FightWindow.OnViewBattlefieldButtonClicked += handler,
            handler => FightWindow.OnViewBattlefieldButtonClicked -= handler, PutFightAside);
        OnBarClicked(() => BringBack(FightWindow));
    }

    /// <summary>The cards window opens without asking the manager.</summary>
    protected void MakeRoomForCardsWindow()
    {
        Hide(Bar);
        Hide(FightWindow);
    }

    protected void AskForValue(ChooseValueForCardEffectWindow window, IReadOnlyList<int> values,
        ChooseValueForCardEffectWindow.ToggleDescriptionType description)
    {
        window.Object.SetActive(true);
        window.SetupWindow(values, description);
        FocusOn(window);
    }

    protected bool FocusOn(DecisionPanel panel) => Gamepad.FocusOn(panel);

    protected bool FocusOn(CheckboxContent? options) => Gamepad.FocusOn(options);

    /// <summary>For a question about the board in the middle of a fight: the fight window waits behind its bar.</summary>
    protected void ShowBoardInFight()
    {
        if (!IsDuringFight)
            return;
        AllowPuttingFightAside();
        RefreshFightViewsAfterCardsRevealed();
        PutFightAside();
        ViewControllersManager.FightVignette.Open();
    }

    protected void CenterCameraOnFighters(bool animated) =>
        GameplayHelper.FightHelper.CenterCameraOnFightersAndRotateFighters(ViewControllersManager, GameModel, animated);

    /// <summary>Fills the fight window as it is after the reveal, whether or not this screen has seen that.</summary>
    protected void RefreshFightViewsAfterCardsRevealed(bool animated = false)
    {
        if (GameModel.CurrentFightInfo is not { Attacker: { } attacker } fight || GameplayHelper.FightHelper.IsBeforeRevealCardsAction())
            return;
        GameplayHelper.FightHelper.RefreshCardViewsBasedOnFightData(GameplayHelper, FightWindow, animated);
        FightWindow.SetAsRevealed();
        GameplayHelper.FightHelper.RefreshOrderInCardsDescriptions(ViewControllersManager);
        GameplayHelper.FightHelper.RefreshCardDescriptionHighlights(ViewControllersManager);

        var summary = FightWindow.CombatSummaryView;
        summary.SetCloseButtonVisible(false);
        if (fight.WinnerID == -1)
            summary.Hide(false, null);
        else if (fight.WinnerID == attacker.FighterID.PlayerID)
            summary.SetupAsAttackerWins();
        else
            summary.SetupAsDefenderWins();
    }

    /// <summary>The letters of the effects follow the pointer only when nothing is left to happen.</summary>
    protected void RefreshCardEffectsHoverAvailability() =>
        ViewControllersManager.CardEffectLabelsController.SetHoverAvailable(GameModel.GetFirstExpected() is FinishFightEAD);

    /// <summary>Takes away whatever a fight has left on the screen.</summary>
    protected void PutFightAway()
    {
        if (FightWindow.State != ViewState.CLOSED)
        {
            FightWindow.Close();
            FightWindow.ClearCheckboxes();
        }

        FightWindow.PredictionAnimationControllerLeft.HideModule();
        FightWindow.PredictionAnimationControllerRight.HideModule();
        ViewControllersManager.FightVignette.Close();
        if (!HeroesPanel.IsVisible)
            HeroesPanel.Show(true);
    }

    private void CloseAskingWindows()
    {
        _askingWindows.ForEach(Hide);
        Hide(Bar);
    }

    private void OnBarClicked(Action clicked) =>
        Listen(handler => Bar.OnMazimizeButtonClicked += handler, handler => Bar.OnMazimizeButtonClicked -= handler, clicked);

    private void BringBack(ViewController window)
    {
        Hide(Bar);
        Show(window);
    }

    private void PutFightAside() => PutAside(FightWindow, LanguageManager.GetLocalized("LKey_Combat"));

    private void PutAside(ViewController window, string caption)
    {
        Hide(window);
        Bar.SetLocalizedMessage(caption);
        Show(Bar);
        HeroesPanel.Show(true);
    }
}
