/*
 * Holds the state of one fight: both sides, the phase and the outcome. Describe passes each value
 * through StateFields and stores what comes back, so a new field must be added there too.
 */
namespace Orvane.Logic;

/// <summary>The fight in progress.</summary>
public sealed class FightData(int playerID) : Entity_core
{
    /// <summary>The player who started the fight.</summary>
    public int PlayerID { get; private set; } = playerID;

    /// <summary>-1 until the fight is resolved.</summary>
    public int WinnerID { get; set; } = -1;
    public PlayerFightInfo? Attacker { get; set; }
    public PlayerFightInfo? Defender { get; set; }
    public int DealtDamage { get; set; }
    public TimingType CurrentPhase { get; set; }

    public override FightData GetCopy()
    {
        // The sides are mutable objects, so each gets its own copy; otherwise a change in one
        // fight would show in the other. A missing side stays null.
        var copy = (FightData)base.GetCopy();
        copy.Attacker = Attacker?.GetCopy();
        copy.Defender = Defender?.GetCopy();
        return copy;
    }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PlayerID = f.Value(nameof(PlayerID), PlayerID);
        WinnerID = f.Value(nameof(WinnerID), WinnerID);
        Attacker = f.Object(nameof(Attacker), Attacker);
        Defender = f.Object(nameof(Defender), Defender);
        DealtDamage = f.Value(nameof(DealtDamage), DealtDamage);
        CurrentPhase = f.Value(nameof(CurrentPhase), CurrentPhase);
    }
}
