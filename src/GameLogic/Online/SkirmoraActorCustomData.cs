namespace Orvane.Logic;

/// <summary>The seat and hero of somebody in an online room.</summary>
public sealed record SkirmoraActorCustomData : ActorCustomData_Core
{
    public PlayerCharacterType PlayerCharacterType { get; init; }
    public SkinType SkinType { get; init; } = SkinType.Basic;

    /// <summary>1 or 2; 0 without a seat.</summary>
    public int TeamID { get; init; }

    /// <summary>Also the player's id in the game; -1 without a seat.</summary>
    public int SeatID { get; init; } = -1;
    public HeroSelectionType HeroSelectionType { get; init; }

    /// <summary>A random hero is drawn from these.</summary>
    public IReadOnlyList<PlayerCharacterType> CharactersThatUserOwns { get; init; } = [];

    public static int TeamOfSeat(int seat) => GameModel.GetTeamIDForPlayer(seat) + 1;

    /// <summary>A seat with a chosen hero, or with a random one for <see cref="PlayerCharacterType.Invalid"/>.</summary>
    public static SkirmoraActorCustomData ForSeat(int seat, PlayerCharacterType hero, IEnumerable<PlayerCharacterType> owned) => new()
    {
        SeatID = seat,
        TeamID = TeamOfSeat(seat),
        PlayerCharacterType = hero,
        HeroSelectionType = hero == PlayerCharacterType.Invalid ? HeroSelectionType.Random : HeroSelectionType.NotRandom,
        CharactersThatUserOwns = [.. owned],
    };

    /// <summary>It names one of the places, a team, and a hero or the wish for a random one.</summary>
    public bool IsSeated(int places) =>
        SeatID >= 0 && SeatID < places && TeamID is 1 or 2
        && (PlayerCharacterType != PlayerCharacterType.Invalid || HeroSelectionType == HeroSelectionType.Random);

    public bool IsReady(int places) =>
        IsSeated(places) && (PlayerCharacterType != PlayerCharacterType.Invalid || CharactersThatUserOwns.Count > 0);

    /// <summary>Whether all values exist and fit each other: the data comes from another device.</summary>
    public bool IsSound(int places) =>
        IsSeated(places) && TeamID == TeamOfSeat(SeatID)
        && Enum.IsDefined(PlayerCharacterType) && Enum.IsDefined(SkinType) && Enum.IsDefined(HeroSelectionType)
        && CharactersThatUserOwns.Count <= ContentCatalogue.Heroes.Count + 1 && CharactersThatUserOwns.All(Enum.IsDefined);
}
