/*
 * Moves the top card of the draw pile to the discard pile and queues a rise of the fight value by
 * the boost printed on it. The move happens at once, the rise only when its own effect is
 * performed. Without a fight the action isn't legal.
 */
namespace Orvane.Logic;

/// <summary>Discards the top card of the draw pile and adds its boost.</summary>
public sealed class DiscardTopCardAndAddItsBoostToFightEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class DiscardTopCardAndAddItsBoostToFightPAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_DiscardTopCardAndAddItsBoostToFightPAD(DiscardTopCardAndAddItsBoostToFightPAD pad) =>
        CurrentFightInfo is null ? ActionStatus.CurrentFightNULL : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_DiscardTopCardAndAddItsBoostToFightPAD(DiscardTopCardAndAddItsBoostToFightPAD pad)
    {
        var playerID = GetEffectTargetPlayerID(Answered<DiscardTopCardAndAddItsBoostToFightEAD>());
        // The last element of the list is the top card. An empty pile is no error: nothing is
        // moved or raised.
        if (Players[playerID].Deck.CardsOnDrawPile is not [.., var top])
            return ActionStatus_core.Ok;
        MoveCardFromHolderToHolderWithRad(top, CardHolderType.DrawPile, CardHolderType.DiscardPile);
        // A tutorial's script brings the boost itself.
        if (!IsTutorialMode)
            Timeline.AddEAD(new IncreaseCurrentCombatValueEAD(playerID, GetBoostOf(top), CombatValueChangerSourceType.CardEffect, top));
        return ActionStatus_core.Ok;
    }
}
