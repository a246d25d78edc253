namespace Client;

/// <summary>What the room tells about the players of an online game.</summary>
public sealed class MultiplayerGameplayHelper(GameModel gameModel)
{
    private readonly ISystemsProvider_core? _onlineSystemsProvider = OnlineManager_core.Instance;

    // The screen stays on his side when he is out of the room.
    private readonly int _seat = OnlineManager_core.Instance?.RoomSystem.ActorsSystem.GetLocalPlayerInGameId() ?? -1;

    public bool IsMasterClient => _onlineSystemsProvider?.RoomSystem.IsLocalPlayerMasterClient() == true;

    /// <summary>-1 for somebody without a seat.</summary>
    public int GetLocalPlayerID() => _seat;

    public bool IsPlayerInRoom(int playerId) =>
        _onlineSystemsProvider?.RoomSystem.ActorsSystem is { } actors && actors.IsActorInRoom(actors.GetActorIdForInGameId(playerId));

    /// <summary>A person whom the game waits for, however long he stays out of the room.</summary>
    public bool IsAway(int playerId) => gameModel.GameNetworkMode == GameNetworkMode.Online
        && gameModel.GetPlayerType(playerId) == PlayerType.Human && !IsPlayerInRoom(playerId) && !Duties.IsOut(gameModel, playerId);

    /// <summary>
    /// Whether this device gives the next answer: the player's own, one of the game for him, or one that is left to the master client.
    /// </summary>
    public bool IsNextStepLocal() => GetDuties().AnsweredBy(gameModel) == _seat;

    /// <summary>The person on whom the next step depends; none where another device gives it by itself.</summary>
    public int? FindAwaited() => GetDuties().WaitsFor(gameModel);

    /// <summary>With stars for bad words.</summary>
    public string GetShownName(Player player) =>
        _onlineSystemsProvider?.ProfanitySystem.ReplaceProfanity(ProfanityCheckMode_core.AllFilters, PlainText.Of(player.Name))
            is { IsCompletedSuccessfully: true } check
            ? check.Result.Result
            : "";

    /// <summary>As the room is now.</summary>
    public Duties GetDuties()
    {
        var others = gameModel.Players.Select(player => player.Id).Where(id => id != _seat && IsPlayerInRoom(id));
        return new Duties(IsMasterClient ? [_seat, .. others] : [.. others, _seat]);
    }
}
