namespace Client;

/// <summary>A question that is answered in the cards window.</summary>
public abstract class CardsWindowState : GameplayControllerState
{
    public override ViewController? WhichViewControllerShouldBeActiveNow() => CardsWindow;

    public override void OnAnswered()
    {
        base.OnAnswered();
        CloseCardsWindow();
    }

    /// <summary>How many actions of this kind are expected one after the other.</summary>
    protected int CountExpected<T>() => GameModel.Timeline.ExpectedActions.TakeWhile(step => step.EAD is T).Count();

    protected override void OnEnter()
    {
        Listen<Action<CardContainer>>(handler => CardsWindow.OnCardClicked += handler, handler => CardsWindow.OnCardClicked -= handler,
            _ => RefreshMainButtons());
        Listen<Action<ViewController>>(handler => CardsWindow.OnOpened += handler, handler => CardsWindow.OnOpened -= handler,
            _ => OnCardsWindowOpened());
    }

    protected override void OnExit() => CloseCardsWindow();

    protected virtual void OnCardsWindowOpened() { }

    /// <summary>Cards go back on the draw pile so that the first in the window ends outermost.</summary>
    protected IReadOnlyList<GivenAnswer> InShownOrder(Func<CardID, PerformedActionData_core> putBack) =>
        GivenAnswer.ByOneClick(Enumerable.Reverse(CardsWindow.GetCardIDsFromChangeableOrderScroll()).Select(putBack));

    protected void PutBackInShownOrder()
    {
        AnswerInOneGo(ConfirmedSteps);
        CloseCardsWindow();
        RefreshHand();
        WaitForViewControllerAndProceed(CardsWindow);
    }

    private void CloseCardsWindow()
    {
        Hide(CardsWindow);
        Hand.ShowCards();
    }
}
