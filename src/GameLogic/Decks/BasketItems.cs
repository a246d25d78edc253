namespace Orvane.Logic;

/// <summary>The basket symbols as deck files number them.</summary>
public static class BasketItems
{
    /// <summary>The symbol that the first modifier names; none without a modifier.</summary>
    public static LittleRedBasketItem? FromModifiers(int[]? modifiers) =>
        modifiers is [var modifier, ..] ? getLittleRedBasketItemBasedOnModifier(modifier) : null;

    public static LittleRedBasketItem getLittleRedBasketItemBasedOnModifier(int modifier)
    {
        if (modifier == 0)
            DebugLogger_core.LogWarning("Błędny modyfikator przedmiotu z koszyka Little Red!");
        return modifier switch
        {
            1 => LittleRedBasketItem.Wolfsbane,
            2 => LittleRedBasketItem.Knife,
            3 => LittleRedBasketItem.Pelt,
            4 => LittleRedBasketItem.Wild,
            _ => LittleRedBasketItem.Invalid,
        };
    }
}
