/*
 * Turns a list of effect actions into the numbers that its card text should show. The public Of
 * joins three sources: the size of each group of draws with like conditions, the numbers that the
 * private Of reads from each action, and the upper bound of each health-range component. The
 * private Of passes lists of options to OfOptions, and OfOption calls it again for each action in
 * an option, so nested choices are followed to their end. DrawCardEAD has no case of its own in
 * the switch, because draws are counted and not read. The result is neither sorted nor freed of
 * duplicates.
 */
using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>The numbers that a card has to tell, read from the actions into which its effects turn.</summary>
internal static class EffectNumbers
{
    /// <param name="effects">Several draws on the same conditions are one number.</param>
    public static IEnumerable<int> Of(IReadOnlyList<ExpectedActionData_core> effects) =>
    [
        .. effects.OfType<DrawCardEAD>().GroupBy(ConditionsOf).Select(draws => draws.Count()),
        .. effects.SelectMany(Of),
        .. effects.SelectMany(effect => effect.Components).OfType<HasFighterHealthInRange>().Select(range => range.Max),
    ];

    /// <summary>
    /// The key holds only the type names of the conditions, in the order of the components, and not
    /// their settings. Draws without conditions share one key, so three of them are told as 3,
    /// while two plain draws and a conditional one give 2 and 1.
    /// </summary>
    private static string ConditionsOf(ExpectedActionData_core effect) =>
        string.Join(' ', effect.Components.OfType<ConditionComponent_core>().Select(condition => condition.GetType().Name));

    /// <summary>
    /// An action that no arm matches tells no number. Where a property pattern asks for Concrete,
    /// an amount that is worked out in play doesn't match that arm, as there is no fixed number to
    /// tell. Numbers that the action doesn't carry come from LogicConst, the same constants for
    /// every card, or stand here as literals.
    /// </summary>
    private static IEnumerable<int> Of(ExpectedActionData_core effect) => effect switch
    {
        // Cards
        DrawCardTriggerEAD { HowMany: var cards } => [cards],
        SelectCardToDiscardTriggerEAD { HowMany: var cards } => [cards],
        SelectBattleOpponentCardFromHandToDiscardTriggerEAD { HowManyCardToDiscard: var cards } => [cards],
        SelectOpponentToDiscardCardOfYourChoiceTriggerEAD => [1],
        DrawXCardsAndDiscardYFromHandEAD both => [both.HowManyCardsToDraw, both.HowManyCardsToDiscard],
        ChooseHowManyCardsDrawToTakeAndPutBackEAD look => [look.MinToChoose, look.MaxToChoose, look.HowManyToTake],
        KingArthurProphecyEAD => [LogicConst.ProphecyCardsShown, LogicConst.ProphecyCardsTaken],
        StealFromTheRichCardEAD or DrawCardsBasedOnDamageDealtEAD => [1],
        DoMyBiddingCardTriggerEAD => [LogicConst.DoMyBiddingLeastCards],
        InvisibleManConfoundTriggerEAD => [LogicConst.InvisibleManConfoundCardToDiscard],

        // Health and damage
        RecoverHealthTriggerEAD { HowMuch: var health } => [health],
        TriggerRecoverHealthToASpecificValueEAD { Value: var health } => [health],
        RecoverHealthBasedOnCircumstancesTriggerEAD { HealingModifier: var health } => [health],
        DealDamageTriggerEAD { Dmg: { ValueType: Damage.DmgValueTypes.Concrete, Value: var damage } } => [damage],
        SelectFighterToDealDamageInFighterZoneTriggerEAD { DealDamage: var damage } => [damage],
        RestlessSpiritsTriggerEAD => [LogicConst.RestlessSpiritsDamage, 1],
        RemnantOfValorCardEAD => [LogicConst.RemnantOfValorDamage],
        MasterOfDisguiseCardTriggerEAD => [LogicConst.MasterOfDisguiseDamage],
        StepLightlyDealDamageEAD => [LogicConst.StepLightlyDamage, LogicConst.StepLightlyDamageFromFog],
        VanishTriggerEAD => [LogicConst.VanishRecoverHealth],

        // Values in a fight
        SetCombatValueEAD { SetValue: var value } => [value],
        IncreaseCurrentCombatValueEAD { HowMuch: var value } => [value],
        TriggerDiscardCardsToIncreaseFightValueEAD { ValuePerCard: var value } => [value],
        IncreaseCurrentCombatValueTriggerEAD or IncreaseCombatValueForEachSidekickInOpponentZoneEAD => [1],
        IgnoreOpponentsCardsValueEAD or InvisibleManImpossibleToSeeEAD => [0],

        // Movement, turn and rage
        StartMovementTriggerEAD { HowManyMovePointsPerFighter: { type: HowManyMovePoints.MovePointType.Concrete, value: var steps } } =>
            [steps],
        StartFogMovementTriggerEAD { HowManyMovePoints: { type: HowManyFogMovePoints.MovePointType.Concrete, value: var steps } } =>
            [steps],
        RaveningSeductionCardTriggerEAD => [LogicConst.RaveningSeductionMoveRange, 1],
        GainExtraActionEAD { HowMany: var actions } => [actions],
        IncreaseRageEAD { HowMany: var rage } => [rage],
        SpendRageEAD { HowMany: var rage } => [rage],
        MakeChoiceMoveFogOrInvisibleManTriggerEAD => [1, .. Of(GameModel.GetLurkingMoveOfFog(0))],

        SelectOptionsFromListEAD list => OfOptions(list),
        _ => [],
    };

    /// <summary>
    /// The limit is a number only where there is a real choice of several. Three options with a
    /// limit of 2 give 2 and then the numbers of each option; with a limit of 1, or a single
    /// option, the limit is left out.
    /// </summary>
    private static IEnumerable<int> OfOptions(SelectOptionsFromListEAD list)
    {
        // The list of options must be set by now, as a null would fail at the Count below.
        var options = list.ActionsToChooseFrom!;
        return
        [
            .. options.Count > 1 && list.MaxActionsToChoose > 1 ? [list.MaxActionsToChoose] : (int[])[],
            .. options.SelectMany(OfOption),
        ];
    }

    /// <summary>What is added for several points of rage is told for each of them.</summary>
    private static IEnumerable<int> OfOption(IReadOnlyList<ExpectedActionData_core> option)
    {
        // Zero when the option costs no rage. The test for rage > 0 below therefore has to stand
        // before the remainder, which would otherwise divide by zero.
        var rage = option.OfType<SpendRageEAD>().Sum(price => price.HowMany);
        // Counted anew for each option, because the grouping in the public Of sees only the
        // outermost actions and the private Of tells nothing for a draw.
        var draws = option.Count(effect => effect is DrawCardEAD);
        // An option that spends 2 rage to add 6 gives 2 and 3: the price is read by Of, and 6 / 2
        // is told for each point. If it adds 5, the division leaves a remainder and the 5 is told
        // as it is.
        return
        [
            .. draws > 0 ? [draws] : (int[])[],
            .. option.SelectMany(effect => effect is IncreaseCurrentCombatValueEAD { HowMuch: var more } && rage > 0 && more % rage == 0
                ? [more / rage]
                : Of(effect)),
        ];
    }
}
