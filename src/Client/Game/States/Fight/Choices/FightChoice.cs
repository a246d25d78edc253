namespace Client;

/// <summary>A choice that a card puts to the player in a fight: where it is shown, and what the picks made so far would answer.</summary>
internal abstract class FightChoice(FightChoice.Stage stage, int playerId)
{
    /// <summary>None while the player has not picked enough.</summary>
    public abstract PerformedActionData_core? Answer { get; }

    /// <summary>None for a choice within the fight window.</summary>
    public virtual ViewController? Window => null;

    protected int PlayerId => playerId;
    protected GameplayHelper Helper => stage.Helper;
    protected GameModel Game => stage.Helper.GameModel;
    protected ViewControllersManager Views => stage.Views;
    protected FightPhaseWindowController FightWindow => stage.Views.FightPhaseWindowController;

    /// <summary>None for an action that is no such choice.</summary>
    public static FightChoice? For(ExpectedActionData_core action, Stage stage) => action switch
    {
        SelectOptionsFromListEAD list when BeowulfCardsSubstates.CostsRage(list) => new BeowulfCardsSubstates(stage, list),
        SelectOptionsFromListEAD list when CardChoice.TakesCardBack(list) => CardChoice.ToTakeBack(stage, list),
        SelectOptionsFromListEAD list => new OptionsOnCardChoice(stage, list),
        SelectNewAttackCardForOpponentEAD cards => CardChoice.ForNewAttack(stage, cards),
        MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD => new SwapValuesChoice(stage, action.OwnerPlayerId),
        MakeChoiceMoveFogOrInvisibleManEAD or MakeChoiceDiscardOrLetMoveFogsEAD => new OneEffectChoice(stage, action),
        _ => null,
    };

    public abstract void Open();

    public abstract void Close();

    /// <summary>Gives the gamepad's focus to the options beside the card.</summary>
    /// <returns>False when there are none.</returns>
    public virtual bool Focus() => false;

    protected void Changed() => stage.Changed();

    /// <param name="Helper">Knows the game.</param>
    /// <param name="Views">Where the choice is shown.</param>
    /// <param name="Changed">Is told of every pick.</param>
    public sealed record Stage(GameplayHelper Helper, ViewControllersManager Views, Action Changed);
}
