/*
 * Reads the conditions printed on an effect in two stages. CardEffectsInterpreter first calls
 * CanRead and builds no action when it fails, which also happens when the list of conditions is
 * null. Once the action exists, AddBasicCondition lets Create make a component for each condition
 * and hangs it on the action. Both stages measure the modifiers against GetModifiersRead, so that
 * count has to agree with the indexes that Create uses.
 */
namespace Orvane.Logic;

/// <summary>Turns the printed conditions of an effect into components of the expected action that plays it.</summary>
public static class CardEffectConditions
{
    /// <summary>
    /// Adds one component for each condition, in their order. A condition without the parameters that it reads adds none.
    /// </summary>
    public static void AddBasicCondition(ExpectedActionData_core action, int playerId,
        IReadOnlyList<ScriptableCardEffectConditions>? conditions)
    {
        // A null list adds nothing here and a null array of modifiers counts as empty, so neither
        // throws.
        foreach (var condition in conditions ?? [])
        {
            // Create returns null for what it can't turn into a component. That condition is
            // skipped and the action stays, so it then plays without that restriction.
            if (Create(condition.BasicConditionsType, condition.ConditionsModifiers ?? [], playerId) is { } component)
                action.AddComponent(component);
        }
    }

    /// <summary>Whether no bound of rage or health is missing: without its bound the effect would always happen.</summary>
    public static bool CanRead(IReadOnlyList<ScriptableCardEffectConditions>? conditions) =>
        conditions is not null && !conditions.Any(condition =>
            condition.BasicConditionsType is BasicConditionsType.HasRage or BasicConditionsType.HasFighterHealthInRange
            && (condition.ConditionsModifiers?.Length ?? 0) < GetModifiersRead(condition.BasicConditionsType));

    /// <summary>How many modifiers a condition reads.</summary>
    public static int GetModifiersRead(BasicConditionsType type) => type switch
    {
        BasicConditionsType.HasRage or BasicConditionsType.CurrentLittleRedBasketEquals
            or BasicConditionsType.CurrentLittleRedBasketDoesNotEqual => 1,
        BasicConditionsType.HasFighterHealthInRange => 2,
        _ => 0,
    };

    /// <summary>
    /// Picks the component for one condition and hands it the modifiers as plain numbers. The
    /// player is the owner of the card, and only types that depend on a player receive him.
    /// </summary>
    private static Component_core? Create(BasicConditionsType type, int[] modifiers, int playerId)
    {
        // Guards the indexing below. A basket condition with an empty list passes CanRead but ends
        // here, since it reads one modifier and has none. Modifiers beyond the count are ignored.
        if (modifiers.Length < GetModifiersRead(type))
            return null;

        // Mind the order of arguments: HasRage takes the bound before the player,
        // HasFighterHealthInRange the player before the bounds. All are ints, so a swap would
        // still compile. Modifiers 3 and 7 for the health range mean from 3 to 7.
        return type switch
        {
            BasicConditionsType.IfYouWonTheCombat => new IsWinnerOfCurrentFight(playerId),
            BasicConditionsType.IsCurrentCombatDefenderAHero => new IsCurrentCombatDefenderAHero(),
            BasicConditionsType.IsFighterStartPositionDifferentThanCurrentOne =>
                new IsFighterStartPositionDifferentThanCurrentOne(playerId),
            BasicConditionsType.IfYouLostTheCombat => new IsLoserOfCurrentFight(playerId),
            BasicConditionsType.HasRage => new HasRage(modifiers[0], playerId),
            BasicConditionsType.CurrentLittleRedBasketEquals =>
                new CurrentLittleRedBasketEquals(BasketItems.getLittleRedBasketItemBasedOnModifier(modifiers[0])),
            BasicConditionsType.CurrentLittleRedBasketDoesNotEqual =>
                new CurrentLittleRedBasketDoesNotEqual(BasketItems.getLittleRedBasketItemBasedOnModifier(modifiers[0])),
            BasicConditionsType.CurrentCombatFightersAreInMeleeRange => new AreCurrentCombatFightersInMeleeRange(),
            BasicConditionsType.HasFighterHealthInRange => new HasFighterHealthInRange(playerId, modifiers[0], modifiers[1]),
            BasicConditionsType.IsCurrentCombatDefenderASidekick => new IsCurrentCombatDefenderASidekick(),
            // No condition: it protects the effect.
            BasicConditionsType.CantBeCanceled => new CantBeCancelledTag(),
            BasicConditionsType.AreHeroAndSidekickInMeleeRange => new AreHeroAndSidekickInMeeleRange(playerId),
            BasicConditionsType.HasAttackCardValuePredictionSucceded => new HasAttackCardValuePredictionSucceded(),
            BasicConditionsType.JekyllDefenderOrHydeAttacker => new IsJekyllDefenderOrHydeAttacker(),
            BasicConditionsType.IsFighterAlive => new IsFighterAlive(playerId),
            BasicConditionsType.InvisibleManIsOnTheFog => new InvisibleManIsOnTheFog(playerId),
            BasicConditionsType.InvisibleManStartedTurnOnTheFog => new InvisibleManStartedTurnOnTheFog(playerId),
            BasicConditionsType.InvisibleManIsNotOnTheFog => new InvisibleManIsNotOnTheFog(playerId),
            _ => null,
        };
    }
}
