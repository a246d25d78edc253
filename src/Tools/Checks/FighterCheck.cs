/*
 * Compares the fighter records in the content with the fighters that HeroTable creates for the
 * rules. Each hero is looked up by character and fighter type, and so is its first sidekick if it
 * has one; a missing or differing record becomes a fault in the report.
 */
namespace Tools;

/// <summary>What the screens tell about the fighters is what the rules play with.</summary>
public sealed class FighterCheck : IContentCheck
{
    public void Check(ContentReport report)
    {
        // Without a readable file there is nothing to compare, so the check ends here.
        if (report.ReadJson<ScriptableFightersAgregate>(DeckFilesLoader.FightersPath) is not { } aggregate)
            return;

        foreach (var hero in HeroTable.All.Select(facts => facts.Hero))
        {
            // The order matters: the hero comes first and the sidekicks follow. Four fighters mean
            // 3 sidekicks in the hero's record, and the second fighter stands for all of them with
            // a record that must say 0.
            var fighters = HeroTable.CreateFighters(hero, playerId: 0);
            CheckRecord(fighters[0], EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero), fighters.Count - 1);
            if (fighters.Count > 1)
                CheckRecord(fighters[1], EnumsLogic.GetSidekickNameRelatedToPlayerCharacterType(hero), sidekicks: 0);

            void CheckRecord(Fighter fighter, string name, int sidekicks)
            {
                var entry = $"{fighter.Type} of {hero}";
                var record =
                    aggregate.ScriptableFighters.FirstOrDefault(f => f.PlayerCharacterType == hero && f.FighterType == fighter.Type);
                if (record is null)
                    report.Fault(DeckFilesLoader.FightersPath, entry, "is missing");
                else if ((record.CardEnglishName, record.AttackType, record.StartHealth, record.MovePoints, record.SidekicksCount)
                         != (name, fighter.AttackType, fighter.MaxHitPoints, fighter.PrintedMoveValue, sidekicks))
                    report.Fault(DeckFilesLoader.FightersPath, entry,
                        $"the rules have \"{name}\", {fighter.AttackType}, health {fighter.MaxHitPoints}, "
                        + $"movement {fighter.PrintedMoveValue}, sidekicks {sidekicks}");
            }
        }
    }
}
