namespace Orvane.Logic;

/// <summary>
/// A card as it is printed: values, effects and, as components, its type and its tags.
/// It never changes during a game, so all copies of a game share it; effects are copied when they are played.
/// </summary>
public sealed class Card : Entity_core
{
    public Card(IReadOnlyList<CardEffect> effects, CardID id, CardTypeComponentBase type, FighterType fighterType, int printedValue,
        int printedBoostValue, string name, int numberOfCopies, IEnumerable<Component_core>? tags = null)
    {
        Effects = effects;
        ID = id;
        FighterType = fighterType;
        PrintedValue = printedValue;
        PrintedBoostValue = printedBoostValue;
        Name = name;
        NumberOfCopies = numberOfCopies;
        AddComponent(type);
        foreach (var tag in tags ?? [])
            AddComponent(tag);
    }

    public Card(IReadOnlyList<CardEffect> effects, CardID id, CardType type, FighterType fighterType, int printedValue,
        int printedBoostValue, string name, int numberOfCopies, IEnumerable<Component_core>? tags = null)
        : this(effects, id, new CardTypeComponentBase(type), fighterType, printedValue, printedBoostValue, name, numberOfCopies, tags)
    {
    }

    public IReadOnlyList<CardEffect> Effects { get; private set; }
    public CardID ID { get; private set; }
    public int PrintedValue { get; private set; }
    public int PrintedBoostValue { get; private set; }
    public int NumberOfCopies { get; private set; }

    /// <summary>The English title. The computer opponent recognises particular cards by it.</summary>
    public string Name { get; private set; }

    /// <summary>Who may play it.</summary>
    public FighterType FighterType { get; private set; }

    /// <summary>The type now: the state of the game can change it for some cards.</summary>
    public CardType GetCardType(GameModel? gameModel) => GetFirstComponentOfType<CardTypeComponentBase>()!.GetCardType(gameModel);

    /// <summary>Whether the card is of one of the given types now.</summary>
    public bool IsTypeOf(CardType type, GameModel? gameModel) => (GetCardType(gameModel) & type) != 0;

    public List<CardEffect> GetEffectsOfTimming(TimingType timing)
    {
        var effects = new List<CardEffect>();
        foreach (var effect in Effects)
        {
            if (effect.Timming == timing)
                effects.Add(effect);
        }

        return effects;
    }

    public override Card GetCopy() => this;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Effects = f.List(nameof(Effects), Effects);
        ID = f.Value(nameof(ID), ID);
        PrintedValue = f.Value(nameof(PrintedValue), PrintedValue);
        PrintedBoostValue = f.Value(nameof(PrintedBoostValue), PrintedBoostValue);
        NumberOfCopies = f.Value(nameof(NumberOfCopies), NumberOfCopies);
        Name = f.Value(nameof(Name), Name);
        FighterType = f.Value(nameof(FighterType), FighterType);
    }
}
