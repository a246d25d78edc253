using static Client.ChangeCardValueDecisionWindowView;

namespace Client;

/// <summary>Whether the opponent's card counts with its boost in place of its printed value. The lower of the two is proposed.</summary>
internal sealed class SwapValuesChoice(FightChoice.Stage stage, int playerId) : PanelChoice<ChangeCardValueDecisionWindowView>(
    stage, playerId, stage.Views.FightPhaseWindowController.ChangeCardValueDecisionWindowView)
{
    public override PerformedActionData_core Answer =>
        new MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD(PlayerId, Panel.GetSelectedOption());

    private Card? OpponentsCard =>
        Game.CardManager.GetCardWithIdOrNULL(Game.GetFightSideAgainst(PlayerId)?.SelectedCardID ?? CardID.Invalid);
    private int Printed => Math.Max(0, OpponentsCard?.PrintedValue ?? 0);
    private int Boost => Math.Max(0, OpponentsCard?.PrintedBoostValue ?? 0);

    protected override void Setup()
    {
        Panel.SetupDecision(Printed, Boost);
        Panel.SetDefaultSelectedOption(Printed > Boost
            ? ChangeCardValueDecisionType.ChangeToValue
            : ChangeCardValueDecisionType.KeepAtValue);
    }
}
