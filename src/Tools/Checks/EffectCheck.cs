/*
 * Checks the effects of one card, both those directly on it and those inside its selectable
 * options. Check is the entry: it tests timing for the direct effects and sends both kinds through
 * CheckEffect, which looks up the effect's type, its modifiers, its fit with the card and its
 * conditions. CheckMeaning comes last for the modifiers, because it reads them by index and relies
 * on their having been accepted. Faults leave through the callback with the place of the effect,
 * such as "option 1, effect 0".
 */
namespace Tools;

/// <summary>The effects of one card can be read, fit the card's type, and happen as they are printed.</summary>
internal sealed class EffectCheck(ScriptableDeck deck, ScriptableCard card, Action<string, string> fault)
{
    /// <summary>
    /// Stands in the modifiers of MoveFighter and MoveFog for as many as the player likes.
    /// </summary>
    private const int AnyNumber = 999;

    /// <summary>They play a scheme's own steps.</summary>
    private static readonly HashSet<CardEffectType> SchemesOnly =
        [CardEffectType.KingArthurProphecy, CardEffectType.ChooseHowManyCardsDrawToTakeAndPutBack,
            CardEffectType.DealDamageToFighterInSameZone];

    /// <summary>They ask for the fight or for the opponent in it.</summary>
    private static readonly HashSet<CardEffectType> FightsOnly =
    [
        CardEffectType.OpponentDrawsCard, CardEffectType.PreventAllDamage, CardEffectType.DiscardTopCardAndAddItsBoostToFight,
        CardEffectType.OpponentDiscardsCard, CardEffectType.EnemyDiscardsRandomCard, CardEffectType.DiscardRandomCardToBoostFightValue,
        CardEffectType.ChooseAndDiscardOpponentCard, CardEffectType.LookAtOpponentHand, CardEffectType.IncreaseCombatValue,
        CardEffectType.IncreaseCombatValueByRage, CardEffectType.IgnoreOpponentsCardValue, CardEffectType.BoostThisCard,
        CardEffectType.VoyageIncreaseCardValue, CardEffectType.CancelAllOponentFightEffects, CardEffectType.DefeatFighter,
        CardEffectType.ReturnBattleCardToHand, CardEffectType.BoostFightByOpponentDiscardTopCardBoostValue,
        CardEffectType.DrawCardsBasedOnDamageDealt, CardEffectType.SwapOpponentCardPrintedAndBoostValue, CardEffectType.SetCardCombatValue,
        CardEffectType.DiscardCardsToIncreaseFightValue, CardEffectType.IncreaseCurrentCombatValueByOpponentBoost,
        CardEffectType.IncreaseCombatValueForEachSidekickInOpponentZone, CardEffectType.DoMyBiddingCard,
        CardEffectType.ImpossibleToSee, CardEffectType.Confound,
    ];

    public void Check()
    {
        var effects = card.ScriptableCardEffects ?? [];
        var options = card.SelectableOpionsSets ?? [];
        for (var i = 0; i < effects.Count; i++)
        {
            CheckTiming(effects[i], $"effect {i}");
            CheckEffect(effects[i], $"effect {i}");
        }

        // Compares two yes-or-no answers, so it reports options that no effect offers as well as
        // an effect with nothing to offer. Only the direct effects are searched.
        if (effects.Any(effect => effect.CardEffectType == CardEffectType.SelectOptionsFromList) != options.Count > 0)
            fault("selectableOpionsSets", "options and the effect SelectOptionsFromList need each other");
        for (var i = 0; i < options.Count; i++)
            CheckOption(options[i].ScriptableCardEffects ?? [], $"option {i}");
    }

    /// <summary>
    /// Timing isn't tested for effects inside an option; the other tests are the same as for direct
    /// effects.
    /// </summary>
    private void CheckOption(IReadOnlyList<ScriptableCardEffect> effects, string entry)
    {
        if (effects.Count == 0)
            fault(entry, "has no effect");
        for (var i = 0; i < effects.Count; i++)
        {
            CheckEffect(effects[i], $"{entry}, effect {i}");
            if (effects[i].CardEffectType == CardEffectType.SelectOptionsFromList)
                fault($"{entry}, effect {i}", "an option can't hold a further choice");
        }
    }

    private void CheckTiming(ScriptableCardEffect effect, string entry)
    {
        if (effect.Timming == TimingType.Invalid)
            fault(entry, "timming is missing");
        else if (effect.Timming == TimingType.Scheme != (card.CardType == CardType.Scheme))
            fault(entry, $"timming {effect.Timming} never comes on a card of type {card.CardType}");
    }

    private void CheckEffect(ScriptableCardEffect effect, string entry)
    {
        // Without a known type there is no telling how many modifiers it reads, so the remaining
        // tests are left out.
        if (EffectTypes.Find(effect.CardEffectType) is not { } type)
        {
            fault(entry, "cardEffectType is missing");
            return;
        }

        // This test guards CheckMeaning, which takes modifiers up to index 5 without looking at
        // the length.
        if (!type.CanRead(effect.Modifiers))
            fault(entry,
                $"{effect.CardEffectType} reads {type.ModifiersRead} modifiers and has "
                + $"{effect.Modifiers?.Length ?? 0}{(effect.Modifiers is null ? ", not even an empty list" : "")}");
        else
            CheckMeaning(effect, effect.Modifiers ?? [], entry);
        if (SchemesOnly.Contains(effect.CardEffectType) && card.CardType != CardType.Scheme)
            fault(entry, $"{effect.CardEffectType} works on schemes only");
        if (FightsOnly.Contains(effect.CardEffectType) && card.CardType == CardType.Scheme)
            fault(entry, $"{effect.CardEffectType} works in fights only");

        // Null and empty differ here: an empty list says that there are no conditions, null is a
        // fault. The loop below treats null as empty, so it adds nothing further.
        if (effect.CardEffectConditions is null)
            fault(entry, "cardEffectConditions is missing; without conditions it is an empty list");
        foreach (var condition in effect.CardEffectConditions ?? [])
        {
            // Too few modifiers are a fault; more than are read are let through.
            var read = CardEffectConditions.GetModifiersRead(condition.BasicConditionsType);
            if (condition.BasicConditionsType == BasicConditionsType.NoType)
                fault(entry, "basicConditionsType is missing");
            else if ((condition.ConditionsModifiers?.Length ?? 0) < read)
                fault(entry,
                    $"{condition.BasicConditionsType} reads {read} modifiers and has {condition.ConditionsModifiers?.Length ?? 0}");
        }
    }

    /// <summary>Amounts that can be read and yet would not do what the card says.</summary>
    private void CheckMeaning(ScriptableCardEffect effect, int[] modifiers, string entry)
    {
        switch (effect.CardEffectType)
        {
            // The sixth modifier holds the number of fighters; 2, for example, is refused.
            case CardEffectType.MoveFighter when modifiers[5] is not (1 or AnyNumber):
                fault(entry, $"MoveFighter moves 1 fighter or any number ({AnyNumber}), not {modifiers[5]}");
                break;
            case CardEffectType.MoveFog when modifiers[0] is not (1 or AnyNumber):
                fault(entry, $"MoveFog moves 1 token or any number ({AnyNumber}), not {modifiers[0]}");
                break;
            // Equal isn't enough: on a card that prints 3, setting 3 is a fault and 4 passes.
            case CardEffectType.SetCardCombatValue when modifiers[0] <= card.CardAtkDefValue:
                fault(entry, $"SetCardCombatValue {modifiers[0]} does not raise the printed {card.CardAtkDefValue}");
                break;
            // Copies are counted from 0, hence the strict comparison: a card with 2 copies has
            // copies 0 and 1, and asking for 2 is a fault.
            case CardEffectType.GetSpecificCardFromDeck
                when !deck.Cards.Any(other => other.CardId == modifiers[0] && other.NumberOfCopies > modifiers[1]):
                fault(entry, $"GetSpecificCardFromDeck asks for copy {modifiers[1]} of card {modifiers[0]}, which the deck does not have");
                break;
            // The modifiers are the least and the most to choose. With three options 1 to 2
            // passes, while 0 to 1, 2 to 1 and 1 to 4 fail.
            case CardEffectType.SelectOptionsFromList
                when modifiers[0] < 1 || modifiers[0] > modifiers[1] || modifiers[1] > (card.SelectableOpionsSets?.Count ?? 0):
                fault(entry,
                    $"SelectOptionsFromList can't choose {modifiers[0]} to {modifiers[1]} of "
                    + $"{card.SelectableOpionsSets?.Count ?? 0} options");
                break;
        }
    }
}
