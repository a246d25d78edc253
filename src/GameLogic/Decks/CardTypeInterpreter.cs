namespace Orvane.Logic;

/// <summary>Gives a card its type, which for some cards follows Little Red's basket.</summary>
public static class CardTypeInterpreter
{
    /// <summary>A card whose type can't be read is of no type: nobody can ever play it.</summary>
    public static CardTypeComponentBase GetCardTypeComponentFromScriptableCard(ScriptableCard card)
    {
        if (card.MutableCardTypeComponent.MutationAllowed == MutableCardType.IsCardTypeMutationAllowed.True)
            return GetBasketBasedType(card) ?? new CardTypeComponentBase(CardType.Invalid);

        if (card.CardType == CardType.Invalid)
            DebugLogger_core.LogWarning("Niewłaściwy typ karty!");
        return new CardTypeComponentBase(card.CardType);
    }

    private static CardTypeBasedOnBasket? GetBasketBasedType(ScriptableCard card)
    {
        var mutation = card.MutableCardTypeComponent;
        return mutation.MutationConditions is [{ BasicConditionsType: BasicConditionsType.CurrentLittleRedBasketEquals } condition, ..]
               && BasketItems.FromModifiers(condition.ConditionsModifiers) is { } item
            ? new CardTypeBasedOnBasket(card.CardType, mutation.TypeCardCanMutateTo, item)
            : null;
    }
}
