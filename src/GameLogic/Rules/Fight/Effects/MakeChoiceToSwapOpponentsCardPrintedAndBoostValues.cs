/*
 * Carries out the owner's answer whether the opponent's card counts with its boost instead of its
 * value. On SwapValues a SetCombatValueEAD is queued for the opposing player, and the side changes
 * only when that is performed. The card itself keeps both printed numbers.
 */
namespace Orvane.Logic;

/// <summary>Whether value and boost of the opponent's card are swapped.</summary>
public sealed class MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD(
    int ownerId, MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD.SelectedOption actionSelectedOption)
    : PerformedActionData_core(ownerId)
{
    public enum SelectedOption
    {
        /// <summary>
        /// Zero is what an unset option holds, so it can't be mistaken for one of the two answers.
        /// </summary>
        Invalid = 0,
        SwapValues = 1,
        KeepValues = 2,
    }

    public SelectedOption ActionSelectedOption { get; private set; } = actionSelectedOption;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ActionSelectedOption = f.Value(nameof(ActionSelectedOption), ActionSelectedOption);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD(
        MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD pad) =>
        CheckChoice(pad.ActionSelectedOption);

    internal ActionStatus_core performAction_MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD(
        MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD pad)
    {
        // KeepValues, a missing opposing side and an unknown card all end with Ok and leave the
        // value alone.
        if (pad.ActionSelectedOption != MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD.SelectedOption.SwapValues
            || GetFightSideAgainst(pad.OwnerPlayerId) is not { } side
            || CardManager.GetCardWithIdOrNULL(side.SelectedCardID) is not { } card)
            return ActionStatus_core.Ok;
        // A card with value 5 and boost 2 has its value set to 2. The boost is taken as printed,
        // without the floor of 0 that GetBoostOf has.
        var change = new SetCombatValueEAD(side.FighterID.PlayerID, card.PrintedBoostValue, CombatValueChangerSourceType.CardEffect);
        // The perform step of SetCombatValueEAD looks for a CardSource on the effect to name the
        // card behind the change.
        Timeline.AddEAD(WithCardSource(change, Answered<MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD>()));
        return ActionStatus_core.Ok;
    }
}
