namespace Orvane.Logic;

/// <summary>A choice between the options of a card, each of which is a list of actions.</summary>
public class SelectOptionsFromListEAD(
    int ownerId, IReadOnlyList<IReadOnlyList<ExpectedActionData_core>>? actionsToChooseFrom,
    int minToActionsToChoose, int maxActionsToChoose)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped)
{
    public IReadOnlyList<IReadOnlyList<ExpectedActionData_core>>? ActionsToChooseFrom { get; private set; } = actionsToChooseFrom;
    public int MinToActionsToChoose { get; private set; } = minToActionsToChoose;
    public int MaxActionsToChoose { get; private set; } = maxActionsToChoose;

    /// <summary>
    /// The options that are open now: the first action of each has to be possible, and something has to come of it. Whoever must
    /// take several may also take one that brings nothing. Answers count their positions here.
    /// </summary>
    public IReadOnlyList<IReadOnlyList<ExpectedActionData_core>>? GetActionsToChooseFrom(GameModel gameModel) =>
        ActionsToChooseFrom?.Where(option => option[0].AllConditionFullfield(gameModel)
            && (MinToActionsToChoose > 1 || option.Any(action => gameModel.BringsSomething(action, OwnerPlayerId)))).ToList();

    public override ExpectedActionData_core GetCopy()
    {
        var copy = (SelectOptionsFromListEAD)base.GetCopy();
        copy.ActionsToChooseFrom = ActionsToChooseFrom?
            .Select(option => (IReadOnlyList<ExpectedActionData_core>)[.. option.Select(action => action.GetCopy())])
            .ToList();
        return copy;
    }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ActionsToChooseFrom = f.Lists(nameof(ActionsToChooseFrom), ActionsToChooseFrom);
        MinToActionsToChoose = f.Value(nameof(MinToActionsToChoose), MinToActionsToChoose);
        MaxActionsToChoose = f.Value(nameof(MaxActionsToChoose), MaxActionsToChoose);
    }
}

public sealed class SelectOptionsFromListPAD(int ownerId, IReadOnlyList<int>? selectedOptions) : PerformedActionData_core(ownerId)
{
    /// <summary>Positions among the options offered, in the order of choice.</summary>
    public IReadOnlyList<int>? SelectedOptions { get; private set; } = selectedOptions?.ToArray();

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedOptions = f.List(nameof(SelectedOptions), SelectedOptions);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_SelectOptionsFromListPAD(SelectOptionsFromListPAD pad)
    {
        var list = Expected<SelectOptionsFromListEAD>(pad);
        return pad.SelectedOptions is { } selected && selected.Count >= list.MinToActionsToChoose
            && selected.Count <= list.MaxActionsToChoose
            && CanChooseOptions(list, selected)
                ? ActionStatus_core.Ok
                : ActionStatus_core.Unknown;
    }

    /// <summary>Whether the options are open now, and together cost no more rage than there is.</summary>
    public bool CanChooseOptions(SelectOptionsFromListEAD list, IReadOnlyList<int> selected)
    {
        var open = list.GetActionsToChooseFrom(this) ?? [];
        if (selected.Any(option => option < 0 || option >= open.Count))
            return false;
        var cost = selected.Sum(option => open[option].OfType<SpendRageEAD>().Sum(spend => spend.HowMany));
        return cost == 0 || cost <= GetRageComponent(list.OwnerPlayerId)?.Rage;
    }

    /// <summary>Whether the action of an option would change anything for the better. Its price doesn't.</summary>
    internal bool BringsSomething(ExpectedActionData_core action, int playerID) => action switch
    {
        SpendRageEAD => false,
        SelectCardAsFightExtraBoostTriggerEAD => GetCardsToBoostFight(playerID).Count > 0,
        RecoverHealthTriggerEAD recovery =>
            FindFighterToRecover(recovery.Target, playerID) is { } fighter && fighter.HitPointsLeft < fighter.MaxHitPoints,
        StartMovementTriggerEAD movement => HasAnySpace(movement, GetFightersToMove(movement, Players[playerID])),
        DealDamageTriggerEAD damage => GetFightersToHurt(damage.Target, playerID).Fighters.Count > 0,
        RespawnSidekickTriggerEAD => HasAnyDeadSidekicks(Players[playerID]),
        ReturnCardFromTopDiscardEAD => Players[playerID].Deck.CardsOnDiscard.Count > 0,
        _ => true,
    };

    /// <summary>Whether an option is worth its price: a value in a fight that is fixed can't be changed any more.</summary>
    internal bool IsWorthChoosing(SelectOptionsFromListEAD list, int option) => CanChooseOptions(list, [option])
        && (CanValueStillCount(list.OwnerPlayerId) || !list.GetActionsToChooseFrom(this)![option].All(action =>
            action is SpendRageEAD or SetCombatValueEAD or IncreaseCurrentCombatValueEAD or SelectCardAsFightExtraBoostTriggerEAD));

    /// <summary>One option is open, it costs nothing, and the card doesn't say that the player may.</summary>
    public bool LeavesNoChoice(SelectOptionsFromListEAD list) =>
        list.MinToActionsToChoose == 1 && list.GetActionsToChooseFrom(this) is [var only]
        && !only.Any(action => action is SpendRageEAD || action.CanBeSkipped == SkipStateType_core.CanBeSkipped);

    internal ActionStatus_core performAction_SelectOptionsFromListPAD(SelectOptionsFromListPAD pad)
    {
        var open = Answered<SelectOptionsFromListEAD>().GetActionsToChooseFrom(this)!;
        Timeline.AddListOfEAD(
            [.. pad.SelectedOptions!.SelectMany(option => open[option]).Select(action => GivenTo(pad.OwnerPlayerId, action))]);
        return ActionStatus_core.Ok;
    }

    /// <summary>A copy of the action for the player: his own to answer, or the game's with him as the one it is for.</summary>
    private static ExpectedActionData_core GivenTo(int playerID, ExpectedActionData_core action)
    {
        var copy = action.GetCopy();
        if (copy.GetFirstComponentOfType<EffectTargetPlayerIDComponent>() is not { } target)
        {
            copy.ChangeOwner(playerID);
        }
        else if (target.TargetPlayerID != playerID)
        {
            copy.RemoveComponent(target);
            copy.AddComponent(new EffectTargetPlayerIDComponent(playerID));
        }

        return copy;
    }
}
