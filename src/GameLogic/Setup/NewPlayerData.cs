namespace Orvane.Logic;

/// <summary>One seat of a new game.</summary>
public sealed class NewPlayerData(
    string playerName, PlayerCharacterType playerCharacterType, PlayerType type, SkinType skinType = SkinType.Basic)
    : NewPlayerData_core(playerName, type)
{
    public PlayerCharacterType PlayerCharacterType { get; set; } = playerCharacterType;
    public SkinType SkinType { get; set; } = skinType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PlayerCharacterType = f.Value(nameof(PlayerCharacterType), PlayerCharacterType);
        SkinType = f.Value(nameof(SkinType), SkinType);
    }
}
