namespace Orvane.Logic;

/// <summary>Puts the cards of the fight away and closes it.</summary>
public sealed class FinishFightEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishFightPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_FinishFightPAD(FinishFightPAD pad)
    {
        if (CurrentFightInfo is { } fight)
        {
            if (fight.Attacker is { } attacker && attacker.SelectedCardID != CardID.Invalid)
                DiscardRevealedCards(attacker.FighterID.PlayerID);
            if (fight.Defender is { } defender && defender.SelectedCardID != CardID.Invalid)
                MoveCardFromRevealedToDiscard(defender.FighterID.PlayerID, defender.SelectedCardID);
            Timeline.AddRADToCurrentAction(new EndBattleRAD(fight));
        }

        // A tutorial goes on showing the fight.
        if (!IsTutorialMode)
            CurrentFightInfo = null;
        return ActionStatus_core.Ok;
    }

    /// <summary>King Arthur's boost goes with the attack card, which ends on top.</summary>
    private void DiscardRevealedCards(int playerId)
    {
        var revealed = Players[playerId].Deck.CardsRevealed;
        for (var i = revealed.Count - 1; i >= 0; i--)
            MoveCardFromRevealedToDiscard(playerId, revealed[i]);
    }

    private void MoveCardFromRevealedToDiscard(int playerId, CardID card) =>
        MoveCardWithRAD(card, playerId, CardHolderType.ReviledPile, CardHolderType.DiscardPile);
}
