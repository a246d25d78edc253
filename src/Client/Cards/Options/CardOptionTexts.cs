/*
 * Derives the words for an option from the types of its actions, since the actions carry no text
 * that is used here. Describe tests for draws, moves and heals and takes the first case that fits
 * the hero. Beowulf's remaining options go on to DescribeValue, which also looks at the attacker's
 * card in the current fight, so the same actions can read differently during a fight.
 */
namespace Client;

/// <summary>Says what an option of a card does, by the kinds of actions that it would play.</summary>
internal static class CardOptionTexts
{
    /// <returns>The words, and on Little Red's cards the thing that the option needs.</returns>
    public static (string Text, LittleRedBasketItem Item) Describe(PlayerCharacterType hero, IReadOnlyList<ExpectedActionData_core> actions)
    {
        var draws = actions.OfType<DrawCardEAD>().Count();
        var moves = actions.OfType<StartMovementTriggerEAD>().Any();
        var heals = actions.OfType<RecoverHealthTriggerEAD>().Any();
        // The order of the cases matters. Little Red's draws must come before the general draw
        // case, or they would lose their basket item: two draws need the Pelt, any other number
        // above zero the Wolfsbane. Beowulf's and Alice's draws are caught by the general case
        // before their own. What fits nowhere gets an empty text and no item.
        return hero switch
        {
            PlayerCharacterType.LittleRedPlayer when moves =>
                (LocalizationHelper_core.JoinSentences(
                    $"{new Sentence("LKey_Move Anywhere", LocalizationHelper.NameHero(hero))}",
                    LanguageManager.GetLocalized("LKey_CardEffect_5_01_1")),
                    LittleRedBasketItem.Pelt),
            PlayerCharacterType.LittleRedPlayer when draws == 2 => Say("LKey_Draw2Cards", LittleRedBasketItem.Pelt),
            PlayerCharacterType.LittleRedPlayer when draws > 0 => Say("LKey_Draw3Cards", LittleRedBasketItem.Wolfsbane),
            PlayerCharacterType.LittleRedPlayer when actions.OfType<DealDamageTriggerEAD>().Any() =>
                Say("LKey_CardEffect_5_03_1", LittleRedBasketItem.Knife),
            _ when draws > 0 => Say("LKey_Draw2Cards"),
            PlayerCharacterType.BeowulfPlayer when moves => Say("LKey_CardEffect_4_03_1"),
            PlayerCharacterType.BeowulfPlayer when heals => Say("LKey_CardEffect_4_03_2"),
            PlayerCharacterType.BeowulfPlayer => (DescribeValue(actions), LittleRedBasketItem.Invalid),
            PlayerCharacterType.AlicePlayer => Say(heals ? "LKey_CardEffect_0_06_1" : "LKey_CardEffect_0_06_2"),
            _ => ("", LittleRedBasketItem.Invalid),
        };
    }

    private static (string, LittleRedBasketItem) Say(string key, LittleRedBasketItem item = LittleRedBasketItem.Invalid) =>
        (LanguageManager.GetLocalized(key), item);

    private static string DescribeValue(IReadOnlyList<ExpectedActionData_core> actions)
    {
        // With the heirloom attacking, the final value can be told: an increase of 2 on a printed
        // value of 3 reads as setting the value to 5. Otherwise the text says that 2 is added.
        if (actions.OfType<IncreaseCurrentCombatValueEAD>().FirstOrDefault() is { } increase)
            return FindHeirloom() is { } heirloom
                ? WithNumber("LKey_Set Card Value", increase.HowMuch + heirloom.PrintedValue)
                : WithNumber("LKey_Add To Card Value", increase.HowMuch);
        if (actions.OfType<SelectCardAsFightExtraBoostTriggerEAD>().Any())
            return LanguageManager.GetLocalized("LKey_Boost_This_Attack_1");
        // The last resort: an option without any known value action gets an empty text.
        return actions.OfType<SetCombatValueEAD>().FirstOrDefault() is { } set ? WithNumber("LKey_Set Card Value", set.SetValue) : "";
    }

    /// <summary>
    /// The pattern fails, and the result is null, when there is no helper, model, fight or
    /// attacker. The defender's card is not considered.
    /// </summary>
    private static Card? FindHeirloom() =>
        GameplayHelper.Instance is { GameModel.CurrentFightInfo.Attacker.SelectedCardID: var card } helper
        && helper.CardsHelper.GetSpecialCardType(card) == CardsHelper.SpecialCard.TheAncientHeirloom
            ? helper.GameModel.CardManager.GetCardWithIdOrNULL(card)
            : null;

    private static string WithNumber(string key, int number) =>
        LocalizationHelper_core.GetLocalizedStringWithFormatParams(key, number);
}
