/*
 * Describes who sits in a seat, with which hero and skin, and whether that hero is drawn at
 * random. The values are fixed by the record, so a changed seat is a new object that replaces the
 * old one in its list. toDict and the dictionary constructor must use the same keys, because text
 * stored earlier is read back through them.
 */
namespace Orvane.Logic;

/// <summary>One seat of the set-up menu. Its text form is stored as the player's preferred seat.</summary>
public sealed record PlayerSlotData(
    PlayerCharacterType PlayerCharacterType, HeroSelectionType HeroSelectionType, PlayerType PlayerType, SkinType SkinType)
    : IJsonCustomSerializable
{
    private const string PlayerCharacterTypeKey = "playerCharacterType";
    private const string HeroSelectionTypeKey = "heroSelectionType";
    private const string PlayerTypeKey = "playerType";
    private const string SkinTypeKey = "skinType";

    /// <summary>
    /// Unlike NewPlayerData, this adds no fallback for an absent skin key, so the outcome is
    /// whatever initObject gives.
    /// </summary>
    public PlayerSlotData(Dictionary<string, string> dict)
        : this(dict.initObject<PlayerCharacterType>(PlayerCharacterTypeKey), dict.initObject<HeroSelectionType>(HeroSelectionTypeKey),
            dict.initObject<PlayerType>(PlayerTypeKey), dict.initObject<SkinType>(SkinTypeKey))
    {
    }

    /// <summary>A seat without a hero, which a random one takes.</summary>
    public static PlayerSlotData Empty(PlayerType playerType) =>
        new(PlayerCharacterType.Invalid, HeroSelectionType.Random, playerType, SkinType.Basic);

    public Dictionary<string, string> toDict()
    {
        var dict = new Dictionary<string, string>();
        dict.AddObject(PlayerCharacterTypeKey, PlayerCharacterType);
        dict.AddObject(HeroSelectionTypeKey, HeroSelectionType);
        dict.AddObject(PlayerTypeKey, PlayerType);
        dict.AddObject(SkinTypeKey, SkinType);
        return dict;
    }
}
