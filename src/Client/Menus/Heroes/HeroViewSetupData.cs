namespace Client;

/// <summary>What a window shows: a hero in a skin, or the random one, which has no hero.</summary>
public readonly record struct HeroViewSetupData(PlayerCharacterType PlayerCharacterType, SkinType SkinType = SkinType.Invalid)
{
    public static HeroViewSetupData Random => default;

    public bool IsRandom => PlayerCharacterType == PlayerCharacterType.Invalid;
    public HeroSelectionType HeroSelectionType => IsRandom ? HeroSelectionType.Random : HeroSelectionType.NotRandom;
    public ScriptableFighter? Fighter => IsRandom ? null : FightersDataProvider.Instance.GetScriptableFigtherHero(PlayerCharacterType);
    public int SidekicksCount => Fighter?.SidekicksCount ?? 0;

    public ScriptableFighter? Sidekick =>
        SidekicksCount == 0 ? null : FightersDataProvider.Instance.GetScriptableFighterSidekick(PlayerCharacterType);
}
