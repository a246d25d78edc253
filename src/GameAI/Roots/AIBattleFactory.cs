/*
 * Copies the game's current fight into state.Battle, with SideOf converting each side. While the
 * cards are face down, AddBattle also takes the attacker's cards out of the simulated hand and
 * moves the defender's card to state.Begun; after the reveal it works out which cards have left
 * play instead. The hands must be filled before this runs, and the phases are read after it
 * because they need the battle's attacker.
 */
namespace Orvane.AI;

/// <summary>Carries the fight under way over into the simulation, once attacker and defender are settled.</summary>
internal static class AIBattleFactory
{
    public static bool IsFaceDown(GameModel game) => game.Timeline.ExpectedActions.Any(element => element.EAD is RevealCardsUsedToFightEAD);

    public static void AddBattle(GameModel game, AIGameState state)
    {
        if (game.CurrentFightInfo is not { Attacker: { } attacker, Defender: { } defender } fight)
            return;
        var boostCard = attacker.GetFirstCombatValueChanger(CombatValueChangerSourceType.KingsArthurAbility)?.SourceCardID
            ?? CardID.Invalid;
        ref var battle = ref state.Battle;
        battle.IsOn = true;
        battle.Attacker = SideOf(attacker, state.Cards);
        battle.Defender = SideOf(defender, state.Cards);
        battle.BoostCard = (sbyte)state.Cards.IdOf(boostCard);
        battle.winnerID = (sbyte)fight.WinnerID;
        battle.DealtDamage = (sbyte)fight.DealtDamage;
        battle.Guess =
            (sbyte)(defender.GetFirstComponentOfType<AttackCardPrintedValuePredictionComponent>()?.PredictionValue ?? InvalidValue);

        // Must return before the checks below: cards not yet turned over are missing from
        // CardsRevealed and would pass for returned ones.
        if (IsFaceDown(game))
        {
            // The rules keep the cards in the hand until they are turned over. A defence that still has to guess stays there.
            List<CardID> played = boostCard == CardID.Invalid ? [attacker.SelectedCardID] : [attacker.SelectedCardID, boostCard];
            state.Player(battle.Attacker.Player).cardsInHand &= ~state.Cards.MaskOf(played);
            state.Begun = new BegunMove(battle.Defender.Card, InvalidID);
            battle.Defender.Card = InvalidID;
            return;
        }

        var revealed = game.Players[battle.Attacker.Player].Deck.CardsRevealed;
        battle.WasCardExchanged = revealed is [var lowest, ..] && lowest == boostCard;
        battle.Attacker.WasCardReturned = IsBackInHand(attacker);
        battle.Defender.WasCardReturned = IsBackInHand(defender);

        // A card counts as returned when it was played but is no longer among its owner's revealed
        // cards. A side that played none gets false.
        bool IsBackInHand(PlayerFightInfo side) => side.SelectedCardID != CardID.Invalid
            && !game.Players[side.FighterID.PlayerID].Deck.CardsRevealed.Contains(side.SelectedCardID);
    }

    private static AIBattleSide SideOf(PlayerFightInfo side, AICardsHelper cards)
    {
        var simulated = new AIBattleSide(GetFighterPlayerIDFromModelID(side.FighterID), cards.IdOf(side.SelectedCardID))
        {
            effectDisabled = side.CardsEffectsCancelled,
            IsIgnored = side.HasComponentOfType<IgnoreCardValueTagComponent>(),
            IsShielded = side.HasComponentOfType<DamageShiledTag>(),
        };
        // Replayed in the game's order, since setting and then raising a value need not end where
        // raising and then setting does. King Arthur's boost is left out because BoostCard carries
        // it.
        foreach (var changer in side.CombatValueChangers)
        {
            if (changer.SetValue != CombatValueChanger.SetsNothing)
                simulated.Set(changer.SetValue);
            else if (changer.SourceType != CombatValueChangerSourceType.KingsArthurAbility)
                simulated.Raise(changer.BoostValue);
        }

        // Set after the loop, so that the changes the game already counts are in place before the
        // lock.
        simulated.IsLocked = side.HasComponentOfType<CardValuModificationDisableTag>();
        return simulated;
    }
}
