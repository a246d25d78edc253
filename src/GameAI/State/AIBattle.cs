namespace Orvane.AI;

/// <summary>The fight under way.</summary>
public struct AIBattle
{
    public bool IsOn;
    public AIBattleSide Attacker;
    public AIBattleSide Defender;

    /// <summary>The player who won; <see cref="InvalidID"/> until the values are compared.</summary>
    public sbyte winnerID;
    public sbyte DealtDamage;

    /// <summary>The value that the defender took the attack card for.</summary>
    public sbyte Guess;

    /// <summary>The card that King Arthur added to his attack.</summary>
    public sbyte BoostCard;

    /// <summary>The attack card was exchanged, so it lies above King Arthur's card and is discarded before it.</summary>
    public bool WasCardExchanged;

    public AIBattle(int attacker, int card, int defender)
    {
        IsOn = true;
        Attacker = new AIBattleSide(attacker, card);
        Defender = new AIBattleSide(defender, InvalidID);
        winnerID = Guess = BoostCard = InvalidID;
    }
}

/// <summary>One side of a fight: fighter, card, and what has changed its value.</summary>
public struct AIBattleSide(int fighter, int card)
{
    public sbyte Fighter = (sbyte)fighter;
    public sbyte Player = (sbyte)PlayerOfFighter(fighter);
    public sbyte Card = (sbyte)card;

    /// <summary>What replaces the printed value, or <see cref="InvalidValue"/>.</summary>
    public sbyte SetValue = InvalidValue;
    public sbyte Boost;
    public bool effectDisabled;
    public bool IsIgnored;
    public bool IsShielded;

    /// <summary>Nothing changes the value any more.</summary>
    public bool IsLocked;

    /// <summary>The card still counts, but is back in the hand.</summary>
    public bool WasCardReturned;

    public void Raise(int by) => Boost += (sbyte)(IsLocked ? 0 : by);

    public void Set(int value) => SetValue = IsLocked ? SetValue : (sbyte)value;
}
