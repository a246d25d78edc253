namespace Orvane.Logic;

/// <summary>The scheme in progress.</summary>
public sealed class SchemeInfo(int playerID, CardID cardID) : IDescribed
{
    public int PlayerID { get; private set; } = playerID;
    public CardID CardID { get; private set; } = cardID;

    /// <summary>Who plays it; <see cref="FighterID.Invalid"/> until the player has chosen.</summary>
    public FighterID FighterID { get; set; } = FighterID.Invalid;

    public SchemeInfo GetCopy() => (SchemeInfo)MemberwiseClone();

    public void Describe(StateFields f)
    {
        PlayerID = f.Value(nameof(PlayerID), PlayerID);
        CardID = f.Value(nameof(CardID), CardID);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}
