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

    public static Player? FindLittleRed(GameModel gameModel) => gameModel.GetPlayerOfType(PlayerCharacterType.LittleRedPlayer);

    public override CardType GetCardType(GameModel? gameModel) => isBasketReqired(gameModel) ? DependsType : BaseType;

    /// <summary>Whether the basket shows the symbol now.</summary>
    public bool isBasketReqired(GameModel? gameModel) =>
        gameModel is not null && (gameModel.GetLittleRedBasketItem(FindLittleRed(gameModel)) & RequiredBasket) != 0;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        DependsType = f.Value(nameof(DependsType), DependsType);
        RequiredBasket = f.Value(nameof(RequiredBasket), RequiredBasket);
    }
}
