namespace Orvane.Logic;

/// <summary>A hero's deck as its file defines it.</summary>
public sealed class ScriptableDeck
{
    public PlayerCharacterType RelatedCharacterType { get; init; }
    public IReadOnlyList<ScriptableCard> Cards { get; init; } = [];
}
