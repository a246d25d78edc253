namespace Client;

/// <summary>The rule text of a card as a list of parts, each shown as one element.</summary>
public sealed class CardDescriptionData
{
    private readonly List<DescriptionElement> _elements = [];

    public IReadOnlyList<DescriptionElement> CardDescriptionElements => _elements;

    /// <summary>Adds a part; one without text is left out.</summary>
    public void AddElement(string? text, DescriptionElementType type)
    {
        if (!string.IsNullOrEmpty(text))
            _elements.Add(new DescriptionElement(text, type));
    }

    public void AddElements(CardDescriptionData other) => _elements.AddRange(other._elements);
}

/// <summary>A finished part of a rule text, with tags for italics and inline pictures.</summary>
public readonly record struct DescriptionElement(string Text, DescriptionElementType Type);

/// <summary>What a part of a rule text is marked with: its moment in a fight, or the basket symbol that it needs.</summary>
[Flags]
public enum DescriptionElementType
{
    None = 1,
    Default = 2,
    FightStart = 4,
    FightDurning = 8,
    FightAfter = 16,
    ListElement = 32,
    Uncancellable = 64,
    LittleRedWolfsbane = 128,
    LittleRedPelt = 256,
    LittleRedKnife = 512,
    LittleRedWild = 1024,
}
