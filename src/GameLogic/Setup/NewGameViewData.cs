namespace Orvane.Logic;

/// <summary>What the windows of a new game hand on to each other until the game is made from it.</summary>
public class NewGameViewData
{
    public List<PlayerSlotData> PlayerSlotDatas { get; set; } =
    [
        PlayerSlotData.Empty(PlayerType.Human), PlayerSlotData.Empty(PlayerType.AIEasy),
        PlayerSlotData.Empty(PlayerType.AIEasy), PlayerSlotData.Empty(PlayerType.AIEasy),
    ];

    public MapSlotData MapSlotData { get; set; } = new(MapType.Invalid, MapSelectionType.Random);
    public RuleVariantTeamPlay RuleVariantTeamPlay { get; set; } = RuleVariantTeamPlay.Disabled;

    /// <summary>Nothing changes when there is no such seat.</summary>
    public void SetPlayerSlotDataAtIndex(PlayerSlotData playerSlotData, int index)
    {
        if ((uint)index < (uint)PlayerSlotDatas.Count)
            PlayerSlotDatas[index] = playerSlotData;
    }

    /// <summary>Without a board the choice stays as it was.</summary>
    public void SetMapSlotData(MapSlotData? mapSlotData) => MapSlotData = mapSlotData ?? MapSlotData;

    public void SetTeamPlayVariant(RuleVariantTeamPlay ruleVariantTeamPlay) => RuleVariantTeamPlay = ruleVariantTeamPlay;
}
