namespace Orvane.Logic;

/// <summary>Turns printed effects into the expected actions that play them.</summary>
public static class CardEffectsInterpreter
{
    /// <summary>The effects of one copy of a card in printed order. What can't be read is reported and left out.</summary>
    public static List<CardEffect> GetCardEffectsFromScriptableCard(int playerId, ScriptableCard card, int indexOfCopy)
    {
        if (playerId == LogicConsts_core.InvalidId)
            DebugLogger_core.LogError("Invalid IDs passed to interpreter!");
        var source = new CardID(playerId, card.CardId, indexOfCopy);
        var effects = new List<CardEffect>();
        foreach (var printed in card.ScriptableCardEffects ?? [])
        {
            if (GetExpectedAction(printed, card, source) is { } action)
                effects.Add(new CardEffect(printed.Timming, action));
        }

        return effects;
    }

    /// <summary>
    /// The expected action of one effect, or none: for an unknown type silently, for unreadable parameters with a report.
    /// </summary>
    private static ExpectedActionData_core? GetExpectedAction(ScriptableCardEffect printed, ScriptableCard card, CardID source)
    {
        if (EffectTypes.Find(printed.CardEffectType) is not { } type)
            return null;

        var action = source.PlayerID != LogicConsts_core.InvalidId && CardEffectConditions.CanRead(printed.CardEffectConditions)
            && type.CanRead(printed.Modifiers)
            ? type.Build(new EffectCall(source, printed.Modifiers ?? [], () => GetOptions(card, source)))
            : null;
        if (action is null)
        {
            DebugLogger_core.LogError("Null effect interpretation occured!");
            return null;
        }

        action.AddComponent(new CardSource(source));
        CardEffectConditions.AddBasicCondition(action, source.PlayerID, printed.CardEffectConditions);
        return action;
    }

    /// <summary>
    /// The options of a card, each a list of actions. A choice inside an option is left out: it would offer itself again.
    /// </summary>
    private static List<IReadOnlyList<ExpectedActionData_core>> GetOptions(ScriptableCard card, CardID source)
    {
        var options = new List<IReadOnlyList<ExpectedActionData_core>>();
        foreach (var set in card.SelectableOpionsSets ?? [])
        {
            var actions = new List<ExpectedActionData_core>();
            foreach (var printed in set.ScriptableCardEffects ?? [])
            {
                if (printed.CardEffectType != CardEffectType.SelectOptionsFromList
                    && GetExpectedAction(printed, card, source) is { } action)
                    actions.Add(action);
            }

            options.Add(actions);
        }

        return options;
    }
}
