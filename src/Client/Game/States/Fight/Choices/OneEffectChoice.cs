using static Client.ChooseOneEffectDecisionWindowView;

namespace Client;

/// <summary>One of the two effects of a card of the Invisible Man, chosen by him or by his opponent.</summary>
internal sealed class OneEffectChoice(FightChoice.Stage stage, ExpectedActionData_core action)
    : PanelChoice<ChooseOneEffectDecisionWindowView>(
    stage, action.OwnerPlayerId, stage.Views.FightPhaseWindowController.ChooseOneEffectDecisionWindowView)
{
    public override PerformedActionData_core Answer => action is MakeChoiceMoveFogOrInvisibleManEAD
        ? new MakeChoiceMoveFogOrInvisibleManPAD(Panel.GetSelectedOptionForMoveFogOrInvisibleMan(), PlayerId)
        : new MakeChoiceDiscardOrLetMoveFogsPAD(Panel.GetSelectedOptionForDiscardOrLetMoveFogs(), PlayerId);

    protected override void Setup() =>
        Panel.SetupDecision(action is MakeChoiceMoveFogOrInvisibleManEAD
            ? WhichOptions.MoveFogOrInvisibleMan
            : WhichOptions.DiscardOrLetMoveFogs);
}
