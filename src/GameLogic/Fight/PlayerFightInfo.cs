namespace Orvane.Logic;

/// <summary>One side of a fight: fighter, committed card and every change to its value.</summary>
public sealed class PlayerFightInfo(FighterID fighterID, CardID selectedCardID) : Entity_core
{
    public FighterID FighterID { get; private set; } = fighterID;

    /// <summary><see cref="CardID.Invalid"/> while no card is committed.</summary>
    public CardID SelectedCardID { get; set; } = selectedCardID;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<CombatValueChanger> CombatValueChangers { get; set; } = [];
    public int DamageReceived { get; set; }

    /// <summary>For the rest of the fight only effects that can't be cancelled are played.</summary>
    public bool CardsEffectsCancelled { get; set; }

    /// <summary>Removes the first change that came from the card.</summary>
    public bool RemoveCombatValueChanger(CardID source) => RemoveFirst(changer => changer.SourceCardID == source);

    public CombatValueChanger? GetFirstCombatValueChanger(CombatValueChangerSourceType source)
    {
        foreach (var changer in CombatValueChangers)
        {
            if (changer.SourceType == source)
                return changer;
        }

        return null;
    }

    public bool ContainsAny(CombatValueChangerSourceType source) => GetFirstCombatValueChanger(source) is not null;

    public override PlayerFightInfo GetCopy() => (PlayerFightInfo)base.GetCopy();

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        SelectedCardID = f.Value(nameof(SelectedCardID), SelectedCardID);
        CombatValueChangers = f.List(nameof(CombatValueChangers), CombatValueChangers);
        DamageReceived = f.Value(nameof(DamageReceived), DamageReceived);
        CardsEffectsCancelled = f.Value(nameof(CardsEffectsCancelled), CardsEffectsCancelled);
    }

    private bool RemoveFirst(Func<CombatValueChanger, bool> isWanted)
    {
        for (var i = 0; i < CombatValueChangers.Count; i++)
        {
            if (!isWanted(CombatValueChangers[i]))
                continue;
            CombatValueChangers = CombatValueChangers.RemoveAt(i);
            return true;
        }

        return false;
    }
}
