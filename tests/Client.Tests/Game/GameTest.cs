using System.Runtime.CompilerServices;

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

    /// <summary>A question that leaves nothing to choose passes by itself, and isn't asked.</summary>
    protected static bool Asks<T>(GameModel game, Func<T, bool>? where = null) where T : ExpectedActionData_core =>
        game.GenerateExpectedActionsList(Person).OfType<T>()
            .Any(question => where?.Invoke(question) != false && AutomaticAnswers.For(game, [question], Person) is null);

    /// <summary>With more cards in hand the person would have to discard some first.</summary>
    protected static bool CanEndTurn(GameModel game) =>
        Asks<ConfirmEndTurnEAD>(game) && game.Players[Person].cardInHand.Count <= LogicConst.MaxCards;

    /// <summary>The others have asked nothing of the person since he ended his turn.</summary>
    protected static bool IsLeftAlone(GameModel game) =>
        game.Timeline.DoneActions.LastOrDefault(step => step.PAD?.OwnerPlayerId == Person)?.PAD is ConfirmEndTurnPAD;

    /// <summary>Continues a game at the first moment that fits; its replay has just begun.</summary>
    /// <returns>The state in which the game was left.</returns>
    protected static string Continue(string game, Func<GameModel, bool> isThere,
        [CallerArgumentExpression(nameof(isThere))] string sought = "")
    {
        var moment = GameMoment.Find(game, (model, _) => isThere(model), sought);
        var state = StateText.Of(moment.PlayUpTo(moment.Answers.Count).Game);
        OpenGame();
        return state;
    }

    /// <summary>The same, with the replay skipped and the question on the screen.</summary>
    protected static void StartAt(string game, Func<GameModel, bool> isThere,
        [CallerArgumentExpression(nameof(isThere))] string sought = "")
    {
        Continue(game, isThere, sought);
        SkipReplay();
    }

    /// <summary>The computer makes the answers that lead to a moment, from the start of its action.</summary>
    protected static void Watch(GameMoment moment)
    {
        // On a new screen a computer player takes back whatever it can, and begins there.
        var start = moment.ActionStart;
        while (CanComputerTakeBack(moment.PlayUpTo(start).Game))
            start--;
        Open(GameplayScene.Name);
        // Before it thinks of a move of its own.
        LetComputerGive(moment.Answers.Skip(start));
        Until(() => Controller.currentState is not null);
        if (Controller.ProceedingReplay)
            ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => !Controller.ProceedingReplay);

        // What the rules have passed by themselves is no answer.
        static bool CanComputerTakeBack(GameModel game) =>
            game.Timeline.DoneActions.Last(step => step.PAD is not (ConditionNotFullfilledPAD_Core or CancelPAD_Core)) is var last
            && last.EAD.OwnerPlayerId != Person && game.CanActionBeUndo(last) == ActionStatus_core.Ok;
    }

    /// <summary>The person may end his last turn before a moment. Once he does, the others give the answers that lead there.</summary>
    protected static void StartAtEndOfTurn(GameMoment moment)
    {
        var end = moment.Answers.ToList().FindLastIndex(answer => answer.Action is ConfirmEndTurnPAD { OwnerPlayerId: Person });
        moment.PlayUpTo(end);
        OpenGame();
        SkipReplay();
        Buttons.OnConfirmButtonClicked += GoOn;

        void GoOn()
        {
            Buttons.OnConfirmButtonClicked -= GoOn;
            LetComputerGive(moment.Answers.Skip(end + 1));
        }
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

    private static void OpenGame()
    {
        Open(GameplayScene.Name);
        Until(() => Controller.currentState is not null);
    }

    private static void SkipReplay()
    {
        if (Controller.ProceedingReplay)
            Confirm();
        Settle();
    }

    private static void LetComputerGive(IEnumerable<GivenAnswer> answers) => Controller.MoveInfoManager.AddMoveToQueue(new MoveInfo_core
    {
        PlayerID = 1,
        MoveInfoType = MoveInfoType_core.AI,
        Actions = [.. answers.Select(answer => answer.Action)],
    });
}
