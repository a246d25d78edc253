namespace Tools;

/// <summary>Deals the cards that a player can't see anew, so that he plans without knowing them.</summary>
public sealed class HiddenCards(Random chance)
{
    /// <summary>A copy of the game with other hidden cards and another fortune.</summary>
    public GameModel DealAnew(GameModel game, int viewer)
    {
        var world = game.GetCopy();
        world.Randomizer.SetSeed(chance.Next(1 << 24));
        foreach (var player in world.Players)
        {
            // Cards of the running fight are tied to it. What the quick player makes of them tells little.
            var side = world.GetFightSideOf(player.Id);
            var known = player.cardInHand.Where(card => player.Id == viewer || world.CardManager.WasSeenBy(card, viewer)
                || card == side?.SelectedCardID || side?.CombatValueChangers.Any(changer => changer.SourceCardID == card) == true).ToList();
            var hidden = player.cardInHand.Except(known).Concat(player.Deck.CardsOnDrawPile).ToArray();
            chance.Shuffle(hidden);
            var dealt = player.cardInHand.Count - known.Count;
            player.cardInHand = [.. known, .. hidden[..dealt]];
            player.Deck.CardsOnDrawPile = hidden[dealt..];
            if (side is not null && player.Id != viewer && world.GetFirstExpected() is SelectCardForDefenceEAD)
                HideAttack(world, player, side, viewer);
        }

        return world;
    }

    /// <summary>
    /// Whoever chooses a defence must not know the attack. A card that could have been played takes its place, rather a high one, and
    /// any card that of King Arthur's boost.
    /// </summary>
    private void HideAttack(GameModel world, Player attacker, PlayerFightInfo side, int viewer)
    {
        var type = world.GetFighterOfId(side.FighterID)!.Type;
        if (!world.CardManager.WasSeenBy(side.SelectedCardID, viewer))
        {
            var attacks = FindHidden(side.SelectedCardID, card => card.IsTypeOf(CardType.Attack, world) && card.FighterType.HasFlag(type)
                && world.HasCasterFromCardOnBoard(attacker.Id, card.ID));
            var (one, other) = (attacks[chance.Next(attacks.Count)], attacks[chance.Next(attacks.Count)]);
            side.SelectedCardID = Exchange(side.SelectedCardID, one.PrintedValue > other.PrintedValue ? one : other);
        }

        if (side.GetFirstCombatValueChanger(CombatValueChangerSourceType.KingsArthurAbility) is { } boost)
        {
            var boosts = FindHidden(boost.SourceCardID, _ => true);
            var guessed = boosts[chance.Next(boosts.Count)];
            side.CombatValueChangers = [.. side.CombatValueChangers.Select(changer => changer != boost ? changer
                : boost with { BoostValue = guessed.PrintedBoostValue, SourceCardID = Exchange(boost.SourceCardID, guessed) })];
        }

        List<Card> FindHidden(CardID real, Func<Card, bool> isPossible) => [.. attacker.Deck.CardsOnDrawPile
            .Select(world.CardManager.GetCardWithIdOrNULL).OfType<Card>().Where(isPossible), world.CardManager.GetCardWithIdOrNULL(real)!];

        CardID Exchange(CardID real, Card guessed)
        {
            attacker.Deck.CardsOnDrawPile = [.. attacker.Deck.CardsOnDrawPile.Select(card => card == guessed.ID ? real : card)];
            attacker.cardInHand = [.. attacker.cardInHand.Select(card => card == real ? guessed.ID : card)];
            return guessed.ID;
        }
    }
}
