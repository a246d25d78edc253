/*
 * Holds name, hero, player type and skin of a seat, and moves them in two independent ways. The
 * dictionary constructor and toDict form one pair, tied together by the private keys; Describe
 * serves the state fields instead. A new property has to be added to both ways, or it is lost in
 * one of them.
 */
namespace Orvane.Logic;

/// <summary>One seat of a new game.</summary>
public sealed class NewPlayerData(
    string playerName, PlayerCharacterType playerCharacterType, PlayerType type, SkinType skinType = SkinType.Basic)
    : NewPlayerData_core(playerName, type), IJsonCustomSerializable
{
    private const string PlayerNameKey = "playerName";
    private const string PlayerCharacterTypeKey = "playerCharacterType";
    private const string PlayerTypeKey = "playerType";
    private const string SkinTypeKey = "skinType";

    /// <summary>A seat that nobody has taken.</summary>
    public NewPlayerData() : this("", PlayerCharacterType.Invalid, PlayerType.Invalid, SkinType.Invalid) { }

    /// <summary>
    /// A missing skin key gives Monocolor, whereas a seat built in code without a skin gets Basic.
    /// </summary>
    public NewPlayerData(Dictionary<string, string> dict)
        : this(dict.initObject<string>(PlayerNameKey) ?? "", dict.initObject<PlayerCharacterType>(PlayerCharacterTypeKey),
            dict.initObject<PlayerType>(PlayerTypeKey),
            dict.ContainsKey(SkinTypeKey) ? dict.initObject<SkinType>(SkinTypeKey) : SkinType.Monocolor)
    {
    }

    public PlayerCharacterType PlayerCharacterType { get; set; } = playerCharacterType;
    public SkinType SkinType { get; set; } = skinType;

    public Dictionary<string, string> toDict()
    {
        var dict = new Dictionary<string, string>();
        dict.AddObject(PlayerNameKey, PlayerName);
        dict.AddObject(PlayerCharacterTypeKey, PlayerCharacterType);
        dict.AddObject(PlayerTypeKey, PlayerType);
        dict.AddObject(SkinTypeKey, SkinType);
        return dict;
    }

    /// <summary>
    /// Each value is handed to f and the result assigned back, so the same lines serve writing and
    /// reading.
    /// </summary>
    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PlayerCharacterType = f.Value(nameof(PlayerCharacterType), PlayerCharacterType);
        SkinType = f.Value(nameof(SkinType), SkinType);
    }
}
