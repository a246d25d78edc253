namespace Orvane.Logic;

/// <summary>The board, rules and heroes of an online room.</summary>
public sealed record SkirmoraRoomPublicCustomData : RoomPublicCustomData_Core
{
    public MapType MapType { get; init; }
    public MapSelectionType MapSelectionType { get; init; } = MapSelectionType.Random;

    /// <summary>A <see cref="RulesDataContainer"/> in its packed form.</summary>
    public long HashedGameRulesData { get; init; } = RulesDataContainer.DefaultHashedValue;

    /// <summary>The seats that are taken, in their order. The server keeps it.</summary>
    public IReadOnlyList<CharacterAndTeamInRoom> CharacterAndTeamInRoomList { get; init; } = [];

    public int GetPlaces() =>
        RulesDataContainer.SetupFromHashedValue(HashedGameRulesData).RuleVariantTeamPlay == RuleVariantTeamPlay.Enabled ? 4 : 2;
}

/// <summary>What the lobby shows of one seat.</summary>
public sealed record CharacterAndTeamInRoom(PlayerCharacterType PlayerCharacterType, HeroSelectionType HeroSelectionType, int TeamID);
