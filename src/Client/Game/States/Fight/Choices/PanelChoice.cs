namespace Client;

/// <summary>One of two answers, picked in a panel between the cards of the fight.</summary>
internal abstract class PanelChoice<TPanel>(FightChoice.Stage stage, int playerId, TPanel panel) : FightChoice(stage, playerId)
    where TPanel : DecisionPanel
{
    protected TPanel Panel => panel;

    public override void Open()
    {
        panel.OnToggleValuesChanged += Changed;
        panel.Object.SetActive(true);
        Setup();
    }

    public override void Close()
    {
        panel.OnToggleValuesChanged -= Changed;
        panel.Object.SetActive(false);
    }

    public override bool Focus() => Views.GamepadSelectableController.FocusOn(panel);

    protected abstract void Setup();
}
