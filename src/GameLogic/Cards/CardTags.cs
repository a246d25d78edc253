namespace Orvane.Logic;

/// <summary>On an expected action: it comes from a printed card effect, so effects that cancel those of the opponent can find it.</summary>
public sealed class CardEffectTag : FixedComponent_core;

/// <summary>On the expected action of a card effect: no effect can cancel it.</summary>
public sealed class CantBeCancelledTag : FixedComponent_core;

/// <summary>On a card: it tells of a voyage, and rules count it on the discard pile.</summary>
public sealed class VoyageCardTag : FixedComponent_core;

/// <summary>On a card: the basket symbol printed on it.</summary>
public sealed class LittleRedBasketSymbolCardComponent(LittleRedBasketItem cardBasket) : FixedComponent_core
{
    public LittleRedBasketItem BasketItem { get; private set; } = cardBasket;

    public override void Describe(StateFields f) => BasketItem = f.Value(nameof(BasketItem), BasketItem);
}

/// <summary>On a card: who of Jekyll and Hyde must be in charge to play it.</summary>
public sealed class JekyllAndHydeCardComponent(JekyllAndHydePersonality personality) : FixedComponent_core
{
    public JekyllAndHydePersonality RequiredPersonality { get; private set; } = personality;

    public override void Describe(StateFields f) => RequiredPersonality = f.Value(nameof(RequiredPersonality), RequiredPersonality);
}

/// <summary>On an expected action built from a card's effect: that card.</summary>
public sealed class CardSource(CardID cardID) : FixedComponent_core
{
    public CardID CardID { get; private set; } = cardID;

    public override void Describe(StateFields f) => CardID = f.Value(nameof(CardID), CardID);
}

/// <summary>On every expected action that comes up while a scheme is played: the scheme card.</summary>
public sealed class CardSourceComponent(CardID source) : FixedComponent_core
{
    public CardID Source { get; private set; } = source;

    public override void Describe(StateFields f) => Source = f.Value(nameof(Source), Source);
}
