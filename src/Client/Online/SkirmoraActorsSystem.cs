namespace Client;

/// <summary>The actors of a room with their seats and heroes.</summary>
public sealed class SkirmoraActorsSystem(ServerLine line) : ActorsSystem_core(line)
{
    private IEnumerable<SkirmoraActorCustomData> Seats =>
        GetActorsDataList().Select(actor => actor.ActorCustomData).OfType<SkirmoraActorCustomData>();

    public bool IsSeatAvailable(int seatId) => Seats.All(seat => seat.SeatID != seatId);

    /// <summary>A flag for each member of <see cref="PlayerCharacterType"/>: false for the heroes that are taken.</summary>
    public bool[] GetAvailablePlayerCharacterTypesFlagsArray()
    {
        var taken = Seats.Select(seat => seat.PlayerCharacterType).ToList();
        return [.. Enum.GetValues<PlayerCharacterType>().Select(hero => hero == PlayerCharacterType.Invalid || !taken.Contains(hero))];
    }

    /// <param name="hero"><see cref="PlayerCharacterType.Invalid"/> asks for a random one of the available heroes.</param>
    public bool AddAIPlayerToRoom(
        IEnumerable<PlayerCharacterType> availableHeroes, PlayerType playerType, PlayerCharacterType hero, SkinType skin, string name,
        int teamId, int seatId) =>
        AddAIPlayerToRoom(
            playerType, name, SkirmoraActorCustomData.ForSeat(seatId, hero, availableHeroes) with { SkinType = skin, TeamID = teamId });
}
