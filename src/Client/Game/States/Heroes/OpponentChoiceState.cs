namespace Client;

/// <summary>A card that begins with the choice of an opponent. Two stand in the players window; a single one needs no window.</summary>
public abstract class OpponentChoiceState : GameplayControllerState
{
    /// <summary>None once the opponent is chosen.</summary>
    protected abstract IReadOnlyList<int>? Opponents { get; }

    protected override PerformedActionData_core? ConfirmedAnswer => Opponents switch
    {
        null => null,
        { Count: < 2 } few => Choose(few.Count == 1 ? few[0] : LogicConsts_core.InvalidId),
        var two => Players.GetSelectedIndex() is >= 0 and var index ? Choose(two[index]) : null,
    };

    private SelectPlayerWindow Players => Window<SelectPlayerWindow>();

    public override ViewController? WhichViewControllerShouldBeActiveNow() => Opponents?.Count > 1 ? Players : null;

    protected abstract PerformedActionData_core Choose(int opponent);

    /// <summary>Shows what the card asks after the opponent is chosen.</summary>
    protected virtual void RefreshNextStep() { }

    protected override void OnEnter()
    {
        RefreshButtonsOn(handler => Players.OnToggleValueChanged += handler, handler => Players.OnToggleValueChanged -= handler);
        AllowPuttingAside(Players, LanguageManager.GetLocalized("LKey_Choose One"));
    }

    protected override void RefreshState()
    {
        if (!IsNewQuestion)
            return;
        if (OnlyStep is { } step)
        {
            AnswerAutomatically(step);
            return;
        }

        if (Opponents is [var left, var right])
        {
            Players.Setup(GameModel.Players[left], GameModel.Players[right]);
            Show(Players);
            return;
        }

        Hide(Players);
        if (Opponents is null)
            RefreshNextStep();
    }
}
