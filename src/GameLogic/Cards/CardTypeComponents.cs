namespace Orvane.Logic;

/// <summary>The printed type of a card.</summary>
public class CardTypeComponentBase(CardType baseType) : FixedComponent_core
{
    public CardType BaseType { get; private set; } = baseType;

    public virtual CardType GetCardType(GameModel? gameModel) => BaseType;

    public override void Describe(StateFields f) => BaseType = f.Value(nameof(BaseType), BaseType);
}

/// <summary>A card of Little Red that takes another type while her basket shows a certain symbol.</summary>
public sealed class CardTypeBasedOnBasket(CardType baseType, CardType dependsType, LittleRedBasketItem requiredBasket)
    : CardTypeComponentBase(baseType)
{
    public CardType DependsType { get; private set; } = dependsType;
    public LittleRedBasketItem RequiredBasket { get; private set; } = requiredBasket;

    public override CardType GetCardType(GameModel? gameModel)
    {
        if (gameModel is null)
            return BaseType;
        var littleRed = gameModel.FindPlayerWithHero(PlayerCharacterType.LittleRedPlayer);
        return (gameModel.GetLittleRedBasketItem(littleRed) & RequiredBasket) != 0 ? DependsType : BaseType;
    }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        DependsType = f.Value(nameof(DependsType), DependsType);
        RequiredBasket = f.Value(nameof(RequiredBasket), RequiredBasket);
    }
}
