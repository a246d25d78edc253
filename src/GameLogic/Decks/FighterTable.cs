/*
 * Supplies the starting fighters of one player from a fixed table keyed by hero. GetFighters looks
 * up the row, then its local Create turns each set of stats into a Fighter. The position in the
 * returned list equals the index in the FighterID: the hero has 0 and the sidekicks count up from
 * 1. Medusa's row, for example, gives four fighters with indexes 0 to 3.
 */
namespace Orvane.Logic;

/// <summary>Heroes and their sidekicks as they enter a game.</summary>
public static class FighterTable
{
    /// <summary>
    /// Each row holds the hero's stats, the sidekick count and the stats that all those sidekicks
    /// share; stats run attack, health, move.
    /// </summary>
    private static readonly Dictionary<PlayerCharacterType, Row> Rows = new()
    {
        [PlayerCharacterType.SinbadPlayer] = new(new(AttackType.Melee, 15, 2), 1, new(AttackType.Melee, 6, 2)),
        [PlayerCharacterType.AlicePlayer] = new(new(AttackType.Melee, 13, 2), 1, new(AttackType.Melee, 8, 2)),
        [PlayerCharacterType.MedusaPlayer] = new(new(AttackType.Range, 16, 3), 3, new(AttackType.Melee, 1, 3)),
        [PlayerCharacterType.KingArthurPlayer] = new(new(AttackType.Melee, 18, 2), 1, new(AttackType.Range, 7, 2)),
        [PlayerCharacterType.BeowulfPlayer] = new(new(AttackType.Melee, 17, 2), 1, new(AttackType.Melee, 9, 2)),
        [PlayerCharacterType.LittleRedPlayer] = new(new(AttackType.Melee, 14, 2), 1, new(AttackType.Range, 9, 2)),
        [PlayerCharacterType.BigfootPlayer] = new(new(AttackType.Melee, 16, 3), 1, new(AttackType.Melee, 6, 3)),
        [PlayerCharacterType.RobinHoodPlayer] = new(new(AttackType.Range, 13, 2), 4, new(AttackType.Melee, 1, 2)),
        [PlayerCharacterType.SherlockHolmesPlayer] = new(new(AttackType.Melee, 16, 2), 1, new(AttackType.Range, 8, 2)),
        [PlayerCharacterType.DraculaPlayer] = new(new(AttackType.Melee, 13, 2), 3, new(AttackType.Melee, 1, 2)),
        [PlayerCharacterType.JekyllHydePlayer] = new(new(AttackType.Melee, 16, 2)),
        [PlayerCharacterType.InvisibleManPlayer] = new(new(AttackType.Melee, 15, 2)),
    };

    /// <summary>The hero, then its sidekicks; empty for a hero or a player that does not exist.</summary>
    public static List<Fighter> GetFighters(PlayerCharacterType hero, int playerId)
    {
        var fighters = new List<Fighter>();
        // A hero without a row ends here too, so the lookup does not throw.
        if (playerId == LogicConsts_core.InvalidId || !Rows.TryGetValue(hero, out var row))
            return fighters;

        fighters.Add(Create(row.Hero, FighterType.Hero, index: 0));
        // Starts at 1 because the hero holds index 0. With a count of 0 the loop is skipped, so
        // the default sidekick stats are not used.
        for (var i = 1; i <= row.SidekickCount; i++)
            fighters.Add(Create(row.Sidekick, FighterType.Sidekick, i));
        return fighters;

        // Sidekicks carry their hero's character type as well; only type and index tell them
        // apart.
        Fighter Create(Stats stats, FighterType type, int index) =>
            new(hero.ToFighterCharacterType(), type, stats.Attack, stats.Health, stats.Move, new FighterID(playerId, index));
    }

    private readonly record struct Stats(AttackType Attack, int Health, int Move);

    private readonly record struct Row(Stats Hero, int SidekickCount = 0, Stats Sidekick = default);
}
