using System.Text.Json.Serialization;

namespace Orvane.Logic;

/// <summary>One printed card as a deck file defines it; all its copies come from it.</summary>
public sealed record ScriptableCard
{
    /// <summary>The title. The computer opponent compares it, so it stays as it is in every language.</summary>
    public string CardEnglishName { get; init; } = "";

    public int CardAtkDefValue { get; init; }
    public int BoostValue { get; init; }

    /// <summary>Number of the card in its deck. Its picture, name and rule text are found by it.</summary>
    public int CardId { get; init; }

    public int NumberOfCopies { get; init; }
    public PlayerCharacterType PlayerType { get; init; }

    /// <summary>Who may play it.</summary>
    public FighterType FighterType { get; init; }

    public CardType CardType { get; init; } = CardType.Invalid;
    public AttackType AttackType { get; init; }

    [JsonPropertyName("mutableCardType")]
    public MutableCardType MutableCardTypeComponent { get; init; }

    public IReadOnlyList<ScriptableCardEffect>? ScriptableCardEffects { get; init; }
    public IReadOnlyList<ScriptableCardTag>? ScriptableCardTags { get; init; }

    /// <summary>The options of an effect that lets the player choose.</summary>
    public IReadOnlyList<SelectableOpionsSet>? SelectableOpionsSets { get; init; }
}

/// <summary>A printed effect: what it does, when, and under which conditions.</summary>
public readonly record struct ScriptableCardEffect(
    CardEffectType CardEffectType,
    TimingType Timming,
    int[]? Modifiers,
    IReadOnlyList<ScriptableCardEffectConditions>? CardEffectConditions);

/// <summary>A printed condition with its parameters.</summary>
public readonly record struct ScriptableCardEffectConditions(BasicConditionsType BasicConditionsType, int[]? ConditionsModifiers);

/// <summary>A mark on a card that rules or other cards ask for.</summary>
public readonly record struct ScriptableCardTag(CardTagType CardTag, int[]? TagModifiers);

/// <summary>One option of a choice: the effects that happen when it is taken.</summary>
public readonly record struct SelectableOpionsSet(IReadOnlyList<ScriptableCardEffect>? ScriptableCardEffects);

/// <summary>Whether and when a card counts as another type.</summary>
public readonly record struct MutableCardType(
    MutableCardType.IsCardTypeMutationAllowed MutationAllowed,
    CardType TypeCardCanMutateTo,
    IReadOnlyList<ScriptableCardEffectConditions>? MutationConditions)
{
    public enum IsCardTypeMutationAllowed
    {
        Invalid = 0,
        True = 1,
        False = 2,
    }
}
