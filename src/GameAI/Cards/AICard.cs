namespace Orvane.AI;

/// <summary>A card as the simulation needs it. The copies of a design share one of these.</summary>
public sealed class AICard
{
    /// <param name="firstCopy">The id of the design's first copy; the others follow it.</param>
    public AICard(int firstCopy, Card card, int maneuverBoost, AICardEffectFactory effects)
    {
        Design = firstCopy;
        Copies = (uint)(((1ul << card.NumberOfCopies) - 1) << firstCopy % MostCards);
        name = card.Name;
        atkDefValue = card.PrintedValue;
        boostValue = Math.Max(0, card.PrintedBoostValue);
        ManeuverBoost = maneuverBoost;
        basketItem = card.GetFirstComponentOfType<LittleRedBasketSymbolCardComponent>()?.BasketItem ?? LittleRedBasketItem.Wild;
        DefendsWithBasket = card.GetFirstComponentOfType<CardTypeBasedOnBasket>() is { } type && type.DependsType.HasFlag(CardType.Defense)
            ? type.RequiredBasket
            : default;
        GuessesTheAttack = card.Effects.Any(effect => effect.ExpectedToInvoke.HasComponentOfType<HasAttackCardValuePredictionSucceded>());
        IsFeint = name == AICardConsts.FeintName;
        IsWingedFrenzy = name == AICardConsts.WingedFrenzyName;
        Worth = AICardsHeuristicValues.GetCardHeuristicValue(name);
        IsGoodToFeint = AICardsHeuristicValues.goodToFeintDeffCards.Contains(name);
        IsBadToBoostWith = AICardsHeuristicValues.badToBoostManeuver.Contains(name);
        Scheme = EffectsAt(TimingType.Scheme);
        IsSchemeKnown = Scheme.Length == card.GetEffectsOfTimming(TimingType.Scheme).Count;
        immediately = EffectsAt(TimingType.FightStart);
        beforeCombat = EffectsAt(TimingType.FightDurning);
        afterCombat = EffectsAt(TimingType.FightAfter);

        AICardEffect[] EffectsAt(TimingType timing) =>
            effects.GetCardEffects(card.GetEffectsOfTimming(timing).Select(effect => effect.ExpectedToInvoke));
    }

    /// <summary>The id by which moves name every copy.</summary>
    public int Design { get; }
    public uint Copies { get; }
    public string name { get; }
    public int atkDefValue { get; }
    public int boostValue { get; }
    public int ManeuverBoost { get; }
    public LittleRedBasketItem basketItem { get; }

    /// <summary>The symbols in the basket with which this attack card defends too.</summary>
    public LittleRedBasketItem DefendsWithBasket { get; }
    public bool GuessesTheAttack { get; }
    public bool IsFeint { get; }
    public bool IsWingedFrenzy { get; }

    // What the evaluation thinks of it.
    public int Worth { get; }
    public bool IsGoodToFeint { get; }
    public bool IsBadToBoostWith { get; }

    public AICardEffect[] Scheme { get; }

    /// <summary>None of its effects is missing there.</summary>
    public bool IsSchemeKnown { get; }

    public AICardEffect[] immediately { get; }
    public AICardEffect[] beforeCombat { get; }
    public AICardEffect[] afterCombat { get; }
}
