/*
 * Makes the starting component of a hero's ability, held either by his player or by his figure; a
 * type that a switch doesn't list gets null. HeroTable builds the same components in its own
 * entries, so a changed ability has to be changed in both.
 */
namespace Orvane.Logic;

/// <summary>The components that carry the heroes' special abilities. Rules find an ability by the class of its component.</summary>
internal static class HeroAbilities
{
    /// <summary>
    /// Medusa's player gets null here, because her component comes from ForHero.
    /// </summary>
    public static Component_core? ForPlayer(PlayerCharacterType hero) => hero switch
    {
        PlayerCharacterType.SinbadPlayer => new SinbadAbilityPlayerComponent(),
        PlayerCharacterType.RobinHoodPlayer => new RobinHoodAbilityPlayerComponent(LogicConst.RobinHoodSpecialAbilityMoveRange),
        PlayerCharacterType.DraculaPlayer =>
            new DraculaAbilityPlayerComponent(LogicConst.DraculaSpecialAbilityDamage, LogicConst.DraculaSpecialAbilityCardsToDraw),
        PlayerCharacterType.JekyllHydePlayer => new JekyllAndHydeAbilityPlayerComponent(LogicConst.JekyllAndHydeStartPersonality),
        PlayerCharacterType.InvisibleManPlayer => new InvisibleManFogComponent(),
        _ => null,
    };

    /// <summary>
    /// The type alone doesn't tell a hero from his sidekicks: HeroTable.CreateFighters gives both
    /// the same one, with only FighterType to part them.
    /// </summary>
    public static Component_core? ForHero(FighterCharacterType hero) => hero switch
    {
        FighterCharacterType.Medusa => new MedusaAbilityFighterComponent(),
        FighterCharacterType.Alice => new AliceSizeComponent(AliceSize.NoType),
        FighterCharacterType.KingArthur => new KingArthurAbilityFighterComponentTag(),
        FighterCharacterType.Beowulf => new RageComponent(LogicConst.BeowulfStartRage),
        FighterCharacterType.Bigfoot => new BigFootAbilityFighterComponentTag(),
        _ => null,
    };
}
