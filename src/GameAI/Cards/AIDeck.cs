namespace Orvane.AI;

/// <summary>What a player brings to the game: his cards sorted into masks, and the numbers of his hero's ability.</summary>
public sealed class AIDeck
{
    public AIDeck(GameModel game, Player player, IReadOnlyList<Card> cards)
    {
        All = Where(_ => true);
        Attacks = Where(card => card.IsTypeOf(CardType.Attack, null));
        Defences = Where(card => card.IsTypeOf(CardType.Defense, null));
        Schemes = Where(card => card.IsTypeOf(CardType.Scheme, null));
        HeroCards = Where(card => card.FighterType.HasFlag(FighterType.Hero));
        SidekickCards = Where(card => card.FighterType.HasFlag(FighterType.Sidekick));
        Voyages = Where(card => card.HasComponentOfType<VoyageCardTag>());
        ChangingWithBasket = Where(card => card.HasComponentOfType<CardTypeBasedOnBasket>());
        JekyllCards = Where(card => Needs(card, JekyllAndHydePersonality.Jekyll));
        HydeCards = Where(card => Needs(card, JekyllAndHydePersonality.Hyde));
        SchemeOpponent = game.GetSchemeOpponent(player.Id);
        AbilityDamage = player.Heroes[0].GetFirstComponentOfType<MedusaAbilityFighterComponent>()?.Damage
            ?? player.GetFirstComponentOfType<DraculaAbilityPlayerComponent>()?.Damage ?? 0;

        uint Where(Func<Card, bool> isMeant) => (uint)Bits.Of(Enumerable.Range(0, cards.Count).Where(index => isMeant(cards[index])));
    }

    public uint All { get; }
    public uint Attacks { get; }
    public uint Defences { get; }
    public uint Schemes { get; }
    public uint HeroCards { get; }
    public uint SidekickCards { get; }
    public uint Voyages { get; }
    public uint ChangingWithBasket { get; }
    public uint JekyllCards { get; }
    public uint HydeCards { get; }

    /// <summary>Who decides when one of the player's schemes leaves a choice to an opponent.</summary>
    public int SchemeOpponent { get; }

    /// <summary>What Medusa's gaze or Dracula's bite deals at the start of a turn.</summary>
    public int AbilityDamage { get; }

    public uint CardsFor(int fighter) => IsHero(fighter) ? HeroCards : SidekickCards;

    /// <summary>The cards with which the doctor can neither attack nor scheme now; none for other heroes.</summary>
    public uint BarredFor(int personality) => personality == AIPlayerState.Hyde ? JekyllCards : HydeCards;

    private static bool Needs(Card card, JekyllAndHydePersonality personality) =>
        card.GetFirstComponentOfType<JekyllAndHydeCardComponent>()?.RequiredPersonality == personality;
}
