/*
 * Asks Bigfoot's player at the end of the turn whether to draw a card. The legality check admits
 * only the two real choices, and performing turns DrawCard into a DrawCardEAD. The offer is marked
 * as one that can't be undone.
 */
namespace Orvane.Logic;

/// <summary>No enemy stands in Bigfoot's zone at the end of his turn: he may draw a card.</summary>
public sealed class BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD(BigFootAbilityChoiceType bigFootAbilityChoice, int ownerId)
    : PerformedActionData_core(ownerId)
{
    public BigFootAbilityChoiceType BigFootAbilityChoice { get; private set; } = bigFootAbilityChoice;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        BigFootAbilityChoice = f.Value(nameof(BigFootAbilityChoice), BigFootAbilityChoice);
    }
}

/// <summary>What Bigfoot's player does at the end of the turn.</summary>
public enum BigFootAbilityChoiceType
{
    /// <summary>
    /// The default value of the enum, so an answer in which no choice was set is refused as
    /// illegal.
    /// </summary>
    Invalid = 0,
    DrawCard = 1,
    EndTurn = 2,
}

public sealed partial class GameModel
{
    /// <summary>
    /// Names the allowed values one by one, so numbers outside the enum are refused along with
    /// Invalid.
    /// </summary>
    internal ActionStatus_core isActionLegal_BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD(
        BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD pad) =>
        pad.BigFootAbilityChoice is BigFootAbilityChoiceType.DrawCard or BigFootAbilityChoiceType.EndTurn
            ? ActionStatus_core.Ok
            : ActionStatus_core.InvalidEnumValue;

    internal ActionStatus_core performAction_BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD(BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD pad)
    {
        // EndTurn adds nothing here; it only declines the card.
        if (pad.BigFootAbilityChoice == BigFootAbilityChoiceType.DrawCard)
            Timeline.AddEAD(new DrawCardEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
