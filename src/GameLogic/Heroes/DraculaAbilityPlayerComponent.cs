namespace Orvane.Logic;

/// <summary>At the start of his turn Dracula may damage a fighter next to him, and draws a card if he did.</summary>
public sealed class DraculaAbilityPlayerComponent(int damage, int howManyCardsToDraw) : FixedComponent_core
{
    public int Damage { get; private set; } = damage;

    /// <summary>Told, but the ability always draws one card.</summary>
    public int HowManyCardsToDraw { get; private set; } = howManyCardsToDraw;

    /// <summary>The bite, and the card that he draws when anybody took damage this turn.</summary>
    public List<ExpectedActionData_core> GetExpectedActions(int playerId)
    {
        var bite = new DealDamageTriggerEAD(new Damage(Damage), new Target(Target.TargetType.AdjacentToOwnerHero, -1), playerId);
        var draw = new DrawCardEAD(playerId);
        bite.AddComponent(new SpecialAbilitySourceTag(PlayerCharacterType.DraculaPlayer));
        draw.AddComponent(new SpecialAbilitySourceTag(PlayerCharacterType.DraculaPlayer));
        draw.AddComponent(new DamageDealtThisTurnCondition(playerId));
        return [bite, draw];
    }

    public override void Describe(StateFields f)
    {
        Damage = f.Value(nameof(Damage), Damage);
        HowManyCardsToDraw = f.Value(nameof(HowManyCardsToDraw), HowManyCardsToDraw);
    }
}
