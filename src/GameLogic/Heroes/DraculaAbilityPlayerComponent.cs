namespace Orvane.Logic;

/// <summary>At the start of his turn Dracula may damage a fighter next to him, and draws a card if he did.</summary>
public sealed class DraculaAbilityPlayerComponent(int damage, int howManyCardsToDraw) : FixedComponent_core
{
    public int Damage { get; private set; } = damage;

    /// <summary>Told, but the ability always draws one card.</summary>
    public int HowManyCardsToDraw { get; private set; } = howManyCardsToDraw;

    public override void Describe(StateFields f)
    {
        Damage = f.Value(nameof(Damage), Damage);
        HowManyCardsToDraw = f.Value(nameof(HowManyCardsToDraw), HowManyCardsToDraw);
    }
}
