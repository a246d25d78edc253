/*
 * Makes at most one component from each tag of a card, in the order of the tags. BasketItems
 * translates the number of a basket symbol. A tag that gives no component is skipped and the
 * others are still read.
 */
namespace Orvane.Logic;

/// <summary>Turns the tags of a card definition into the marks that rules look for.</summary>
public static class CardTagsInterpreter
{
    public static List<Component_core> GetTagComponentsFromScriptableCard(ScriptableCard card)
    {
        var components = new List<Component_core>();
        foreach (var tag in card.ScriptableCardTags ?? [])
        {
            if (TagToComponent(tag) is { } component)
                components.Add(component);
        }

        return components;
    }

    private static Component_core? TagToComponent(ScriptableCardTag tag)
    {
        switch (tag.CardTag)
        {
            case CardTagType.VoyageCardTag:
                return new VoyageCardTag();
            case CardTagType.LittleRedBasketItem:
                // Modifier 3 gives a Pelt symbol. A missing modifier gives null and a number
                // outside 1 to 4 gives Invalid; both leave the card without a symbol.
                return BasketItems.FromModifiers(tag.TagModifiers) is { } item and not LittleRedBasketItem.Invalid
                    ? new LittleRedBasketSymbolCardComponent(item)
                    : null;
            case CardTagType.JekyllCard:
                return new JekyllAndHydeCardComponent(JekyllAndHydePersonality.Jekyll);
            case CardTagType.HydeCard:
                return new JekyllAndHydeCardComponent(JekyllAndHydePersonality.Hyde);
            default:
                // A new kind of tag needs a case above, or it only leaves this warning in the log.
                DebugLogger_core.LogWarning($"Zabraklo definicji w metodzie TagToComponent dla tagu {tag.CardTag}");
                return null;
        }
    }
}
