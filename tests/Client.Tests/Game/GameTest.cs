namespace Client.Tests.Game;

/// <summary>The game screen at a chosen moment of a game, and the hands of the person who plays the first hero.</summary>
public abstract class GameTest : ClientFixture
{
    protected const int Person = 0;

    protected static GameplayController Controller => GameplayHelper.Instance!.Controller!;
    protected static GameModel Model => Controller.gameModel;
    protected static ViewControllersManager Views => Controller.viewControllersManager;
    protected static PlayersPanelRightButtonsContent Buttons => Views.PlayersPanelController.PlayersPanelButtonContent;
    protected static PlayerCardsPanel Hand => Views.PlayerCardsPanel;

    protected static bool Asks<T>(GameModel game, Func<T, bool>? where = null) =>
        game.GenerateExpectedActionsList(Person).OfType<T>().Any(where ?? (_ => true));

    /// <summary>Continues a game at the first moment that fits; its replay has just begun.</summary>
    /// <returns>The state in which the game was left.</returns>
    protected static string Continue(string game, Func<GameModel, bool> isThere)
    {
        var moment = GameMoment.Find(game, (model, _) => isThere(model));
        var state = StateText.Of(moment.PlayUpTo(moment.Answers.Count).Game);
        Open(GameplayScene.Name);
        Until(() => Controller.currentState is not null);
        return state;
    }

    /// <summary>The same, with the replay skipped and the question on the screen.</summary>
    protected static void StartAt(string game, Func<GameModel, bool> isThere)
    {
        Continue(game, isThere);
        if (Controller.ProceedingReplay)
            Confirm();
        Settle();
    }

    /// <summary>The computer makes the answers that lead to a moment, from the start of its action.</summary>
    protected static void Watch(GameMoment moment)
    {
        moment.PlayUpTo(moment.ActionStart);
        Open(GameplayScene.Name);
        Until(() => Controller.currentState is not null);
        Controller.MoveInfoManager.AddMoveToQueue(new MoveInfo_core
        {
            PlayerID = 1,
            MoveInfoType = MoveInfoType_core.AI,
            Actions = [.. moment.Answers.Skip(moment.ActionStart).Select(answer => answer.Action)],
        });
        if (Controller.ProceedingReplay)
            ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => !Controller.ProceedingReplay);
    }

    /// <summary>At whatever moment. The new screen has just come up.</summary>
    protected static void ChangeLanguage(Language language)
    {
        var before = Controller;
        ConfirmLanguage(language);
        Until(() => GameplayHelper.Instance?.Controller is { currentState: not null } next && next != before);
    }

    /// <summary>By the buttons of the menu and its windows, up to the one that confirms the choice.</summary>
    protected static void ConfirmLanguage(Language language)
    {
        var menus = Views.MenuWindowsGameplayNavigator;
        Press(Views.UpperMenuPanel.MenuButton.Object);
        Press(PauseMenuWindow.Instance!.settingsButton.Object);
        Press(Named(GlobalPrefs_core.Instance.Language));
        Press(Named(language));
        ScriptedInput.Click(menus.selectLanguageWindow!.confirmButton!.Object);

        static SceneObject Named(Language language) => SceneQuery.WithText(LanguageManager.GetLanguageNativeName(language))!.Parent!;

        static void Press(SceneObject target)
        {
            ScriptedInput.Click(target);
            EngineHost.Step(60);
        }
    }

    protected static void Settle()
    {
        EngineHost.Step(2);
        Until(() => Controller.IsWaitingForPlayer && !Hand.IsAnimating && !Views.BoardController.IsBoardAnimating(), 120);
        EngineHost.Step(60);
    }

    protected static void Confirm() => Click(Buttons.ConfirmButton.Object);

    protected static void Back() => Click(Views.PlayersPanelController.PlayersPanelLeftContent.BackButton.Object);

    protected static void PressInPauseMenu(string button)
    {
        ScriptedInput.Key(Key.Escape);
        MenuWay.Press(button);
    }

    protected static void Click(SceneObject target)
    {
        ScriptedInput.Click(target);
        Settle();
    }

    protected static void ClickSpace(int space)
    {
        var place = Views.BoardController.GetSpaceControllerWithId(space)!.Place.Position;
        ScriptedInput.MoveTo(Views.CameraController.MainCamera.ToScreen(place).AsVector2());
        ScriptedInput.Click();
        Settle();
    }

    protected static void ClickCard(CardID card)
    {
        PressCard(card);
        Settle();
    }

    /// <summary>Does not wait for what follows.</summary>
    protected static void PressCard(CardID card)
    {
        var slot = Hand.CardsScroll!.GetCardContainer(card)!;
        Span<Vector3> corners = stackalloc Vector3[4];
        slot.CardTransform.Corners(corners);
        ScriptedInput.MoveTo(Vector3.Lerp(corners[1], corners[3], 0.15f).AsVector2());
        ScriptedInput.Click();
        ScriptedInput.MoveTo(new Vector2(100, 540));
    }
}
