using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Orvane.Logic;

/// <summary>What a fighter enters a game with.</summary>
public readonly record struct FighterStats(AttackType Attack, int Health, int Move);

/// <summary>Those who fight beside a hero.</summary>
/// <param name="Name">Part of text keys.</param>
public sealed record SidekickFacts(string Name, int Count, FighterStats Stats);

/// <summary>All that the rules know of one hero.</summary>
/// <param name="Pack">The content pack that brings him.</param>
/// <param name="Deck">The number that his card pictures and card texts are named by. It never changes.</param>
public sealed record HeroFacts(PlayerCharacterType Hero, SkirmoraDLC Pack, int Deck, FighterStats Stats, SidekickFacts? Sidekicks = null)
{
    /// <summary>Makes the component that carries his ability, where his player holds it. Rules find an ability by its class.</summary>
    public Func<Component_core>? PlayerAbility { get; init; }

    /// <summary>Makes the component that carries his ability, where his figure holds it.</summary>
    public Func<Component_core>? FighterAbility { get; init; }
}

/// <summary>The heroes of the game, in the order in which lists show them.</summary>
public static class HeroTable
{
    private static readonly HeroFacts?[] ByNumber = new HeroFacts?[Enum.GetValues<PlayerCharacterType>().Length];

    static HeroTable()
    {
        foreach (var hero in All)
            ByNumber[(int)hero.Hero] = hero;
    }

    public static IReadOnlyList<HeroFacts> All { get; } =
    [
        new(AlicePlayer, SkirmoraDLC.BaseGame, 0, new(AttackType.Melee, 13, 2), new("TheJabberwock", 1, new(AttackType.Melee, 8, 2)))
        {
            FighterAbility = () => new AliceSizeComponent(AliceSize.NoType),
        },
        new(KingArthurPlayer, SkirmoraDLC.BaseGame, 1, new(AttackType.Melee, 18, 2), new("Merlin", 1, new(AttackType.Range, 7, 2)))
        {
            FighterAbility = () => new KingArthurAbilityFighterComponentTag(),
        },
        new(SinbadPlayer, SkirmoraDLC.BaseGame, 3, new(AttackType.Melee, 15, 2), new("ThePorter", 1, new(AttackType.Melee, 6, 2)))
        {
            PlayerAbility = () => new SinbadAbilityPlayerComponent(),
        },
        new(MedusaPlayer, SkirmoraDLC.BaseGame, 2, new(AttackType.Range, 16, 3), new("Harpy", 3, new(AttackType.Melee, 1, 3)))
        {
            FighterAbility = () => new MedusaAbilityFighterComponent(),
        },
        new(LittleRedPlayer, SkirmoraDLC.LittleRed, 5, new(AttackType.Melee, 14, 2), new("Huntsman", 1, new(AttackType.Range, 9, 2))),
        new(BeowulfPlayer, SkirmoraDLC.Beowulf, 4, new(AttackType.Melee, 17, 2), new("Wiglaf", 1, new(AttackType.Melee, 9, 2)))
        {
            FighterAbility = () => new RageComponent(LogicConst.BeowulfStartRage),
        },
        new(BigfootPlayer, SkirmoraDLC.Bigfoot, 6, new(AttackType.Melee, 16, 3), new("Jackalope", 1, new(AttackType.Melee, 6, 3)))
        {
            FighterAbility = () => new BigFootAbilityFighterComponentTag(),
        },
        new(RobinHoodPlayer, SkirmoraDLC.RobinHood, 7, new(AttackType.Range, 13, 2), new("Outlaw", 4, new(AttackType.Melee, 1, 2)))
        {
            PlayerAbility = () => new RobinHoodAbilityPlayerComponent(LogicConst.RobinHoodSpecialAbilityMoveRange),
        },
        new(SherlockHolmesPlayer, SkirmoraDLC.SherlockHolmes, 8, new(AttackType.Melee, 16, 2),
            new("DrWatson", 1, new(AttackType.Range, 8, 2))),
        new(DraculaPlayer, SkirmoraDLC.Dracula, 9, new(AttackType.Melee, 13, 2), new("Sister", 3, new(AttackType.Melee, 1, 2)))
        {
            PlayerAbility = () =>
                new DraculaAbilityPlayerComponent(LogicConst.DraculaSpecialAbilityDamage, LogicConst.DraculaSpecialAbilityCardsToDraw),
        },
        new(JekyllHydePlayer, SkirmoraDLC.JekyllHyde, 10, new(AttackType.Melee, 16, 2))
        {
            PlayerAbility = () => new JekyllAndHydeAbilityPlayerComponent(LogicConst.JekyllAndHydeStartPersonality),
        },
        new(InvisibleManPlayer, SkirmoraDLC.InvisibleMan, 11, new(AttackType.Melee, 15, 2))
        {
            PlayerAbility = () => new InvisibleManFogComponent(),
        },
    ];

    /// <summary>None for a number that is no hero's.</summary>
    public static HeroFacts? Find(PlayerCharacterType hero) => (uint)hero < (uint)ByNumber.Length ? ByNumber[(int)hero] : null;

    public static HeroFacts? FindDeck(int deck) => All.FirstOrDefault(hero => hero.Deck == deck);

    /// <summary>The hero, then his sidekicks, as they enter a game; empty for a hero or a player that does not exist.</summary>
    public static List<Fighter> CreateFighters(PlayerCharacterType hero, int playerId)
    {
        var fighters = new List<Fighter>();
        if (playerId == LogicConsts_core.InvalidId || Find(hero) is not { } facts)
            return fighters;

        fighters.Add(Create(facts.Stats, FighterType.Hero, index: 0));
        for (var i = 1; i <= facts.Sidekicks?.Count; i++)
            fighters.Add(Create(facts.Sidekicks.Stats, FighterType.Sidekick, i));
        return fighters;

        Fighter Create(FighterStats stats, FighterType type, int index) =>
            new(hero.ToFighterCharacterType(), type, stats.Attack, stats.Health, stats.Move, new FighterID(playerId, index));
    }
}
