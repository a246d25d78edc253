/*
 * Describes one seat by name and player type, with a copy and a field description that derived
 * classes can extend.
 */
namespace Orvane.Logic;

/// <summary>One seat of a new game.</summary>
public class NewPlayerData_core(string playerName = "", PlayerType type = PlayerType.Invalid) : IDescribed
{
    public string PlayerName { get; set; } = playerName;
    public PlayerType PlayerType { get; set; } = type;

    /// <summary>
    /// A shallow clone is enough for a string and an enumeration value; a derived class with
    /// mutable objects has to copy them itself.
    /// </summary>
    public virtual NewPlayerData_core GetCopy() => (NewPlayerData_core)MemberwiseClone();

    public virtual void Describe(StateFields f)
    {
        PlayerName = f.Value(nameof(PlayerName), PlayerName);
        PlayerType = f.Value(nameof(PlayerType), PlayerType);
    }
}
