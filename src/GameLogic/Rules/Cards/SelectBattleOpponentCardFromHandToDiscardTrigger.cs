/*
 * Makes the acting player look into the hand of his opponent in the fight and discard cards from
 * it. The handler reads the count from the expected action it answers and hands it to
 * AddLookAtHandAndDiscard. That helper queues the look and the choice as two further expected
 * actions, and also serves the card that names its opponent.
 */
namespace Orvane.Logic;

/// <summary>Lets the player choose what his opponent in the fight discards.</summary>
public sealed class SelectBattleOpponentCardFromHandToDiscardTriggerEAD(int howManyCardToDiscard, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public int HowManyCardToDiscard { get; private set; } = howManyCardToDiscard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyCardToDiscard = f.Value(nameof(HowManyCardToDiscard), HowManyCardToDiscard);
    }
}

public sealed class SelectBattleOpponentCardFromHandToDiscardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectBattleOpponentCardFromHandToDiscardTriggerPAD(
        SelectBattleOpponentCardFromHandToDiscardTriggerPAD pad)
    {
        var howMany = Answered<SelectBattleOpponentCardFromHandToDiscardTriggerEAD>().HowManyCardToDiscard;
        AddLookAtHandAndDiscard(new Target(Target.TargetType.BattleOpponent, -1), howMany, pad.OwnerPlayerId);
        return ActionStatus_core.Ok;
    }

    /// <summary>The player sees the hand of another one and discards cards of it.</summary>
    private void AddLookAtHandAndDiscard(Target target, int howMany, int playerID)
    {
        // A target that leads to no player, or an empty hand, adds nothing, so there is no choice
        // without cards.
        if (GetTargetPlayer(target, playerID) is { cardInHand: { Count: > 0 } cards })
        {
            // Whoever looks also chooses, and may not skip. With howMany 2 and one card in the
            // hand the choice asks for 1, because SelectCardToDiscardEAD lowers the number.
            Timeline.AddListOfEAD(
            [
                new MarkOpponentHandAsSeenEAD(playerID, target),
                new SelectCardToDiscardEAD(cards, howMany, CardHolderType.Hand, playerID, maySkip: false),
            ]);
        }
    }
}
