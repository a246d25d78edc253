/*
 * Finds the fighter whose title key matches and writes his numbers as a column of lines. Setup
 * compares the title with the keys of every hero and of his sidekicks; Write puts down health and
 * attack, which both kinds share, and then the lines that Setup adds for the kind.
 */
namespace Client;

/// <summary>The numbers of a hero or a sidekick, beside his picture in the rulebook. They are the game's own.</summary>
public static class RulebookHeroDescription
{
    /// <summary>Does nothing for a title that names no fighter.</summary>
    public static void Setup(SceneObject column, string? title)
    {
        foreach (var hero in HeroDataHelper.HeroesList.Select(data => data.HeroType))
        {
            // Fighter or sidekick may be null in this data, in which case nothing is written for
            // the match.
            var data = new HeroViewSetupData(hero);
            if (title == MenuLook.NameKey(hero) && data.Fighter is { } fighter)
                Write(column, fighter, RulebookLine.Number("LKey_Fighter Stats 02", fighter.MovePoints),
                    RulebookLine.Words("LKey_Fighter Stats 03", SidekicksKey(data)));
            else if (title == MenuLook.SidekicksKey(hero) && data.Sidekick is { } sidekick)
                Write(column, sidekick, RulebookLine.Words("LKey_Hero", MenuLook.NameKey(hero)));
        }
    }

    /// <summary>
    /// The extra lines come last, in the order given: movement and sidekicks for a hero, the hero's
    /// name for a sidekick.
    /// </summary>
    private static void Write(SceneObject column, ScriptableFighter fighter, params string[] more) => Ui.Column(column, "Numbers", lines =>
    {
        Ui.Text(lines, RulebookLine.Number("LKey_Fighter Stats 00", fighter.StartHealth), RulebookPage.Text);
        Ui.Row(lines, "Attack", row =>
        {
            Ui.Text(row, RulebookLine.Words("LKey_Fighter Stats 01", MenuLook.AttackKey(fighter)), RulebookPage.Text);
            Ui.Picture(row, "Sign", SpritesManager.GetHeroInfoAttackTypeIcon(fighter.AttackType)).InLine(36, 36);
        });
        foreach (var line in more)
            Ui.Text(lines, line, RulebookPage.Text);
    }, gap: 4);

    /// <summary>
    /// Gives a key, not a finished text. With 3 sidekicks it begins "LKey_3x " and ends in the
    /// sidekick's name, so every such number needs its own entry among the texts.
    /// </summary>
    private static string SidekicksKey(HeroViewSetupData hero) => hero.SidekicksCount switch
    {
        0 => "LKey_None",
        1 => MenuLook.SidekicksKey(hero.PlayerCharacterType),
        var count => $"LKey_{count}x {EnumsLogic.GetSidekickNameRelatedToPlayerCharacterType(hero.PlayerCharacterType)}",
    };
}
