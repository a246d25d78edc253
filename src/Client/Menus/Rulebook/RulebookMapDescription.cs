namespace Client;

/// <summary>The starting places, modes and extra rule of a board, beside its picture in the rulebook.</summary>
public static class RulebookMapDescription
{
    /// <summary>Does nothing for a title that names no board.</summary>
    public static void Setup(SceneObject column, string? title)
    {
        if (MapDataHelper.MapList.FirstOrDefault(map => title == $"LKey_MapName_{map.MapType}") is not { } board)
            return;
        var hasTeams = board.RuleVariantTeamPlay == RuleVariantTeamPlay.Enabled;
        Ui.Column(column, "Numbers", lines =>
        {
            Ui.Text(lines, RulebookLine.Number("LKey_Map Stats 00", hasTeams ? 4 : 2), RulebookPage.Text);
            Ui.Text(lines, RulebookLine.Words("LKey_Map Stats 01", hasTeams ? ["LKey_1vs1", "LKey_2vs2"] : ["LKey_1vs1"]),
                RulebookPage.Text);
            if (board.MapType == MapType.Zovevu)
                Ui.Text(lines, RulebookLine.Words("LKey_Map Stats 02", "LKey_Doors"), RulebookPage.Text);
        }, gap: 4);
    }
}
