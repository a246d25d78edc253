namespace Orvane.Logic;

/// <summary>A condition on the fog tokens of a player.</summary>
public abstract class FogCondition(int playerId) : GameCondition
{
    public int PlayerId { get; private set; } = playerId;

    public override void Describe(StateFields f) => PlayerId = f.Value(nameof(PlayerId), PlayerId);
}

/// <summary>A fighter of the player stands on one of his fog tokens.</summary>
public sealed class InvisibleManIsOnTheFog(int playerId) : FogCondition(playerId)
{
    public static bool IsOnTheFog(int playerId, GameModel game)
    {
        if (game.GetPlayerWithId(playerId) is not { } player || player.GetFirstComponentOfType<InvisibleManFogComponent>() is not { } fog)
            return false;
        foreach (var token in fog.FogFields)
        {
            if (game.Board.GetFieldByFieldID(token.FieldId) is { IsOccupied: true } field && field.fighterId.PlayerID == playerId)
                return true;
        }

        return false;
    }

    protected override bool IsConditionFulfilled(GameModel game) => IsOnTheFog(PlayerId, game);
}

/// <summary>No fighter of the player stands on a fog token of his, also when he has none.</summary>
public sealed class InvisibleManIsNotOnTheFog(int playerId) : FogCondition(playerId)
{
    protected override bool IsConditionFulfilled(GameModel game) => !InvisibleManIsOnTheFog.IsOnTheFog(PlayerId, game);
}

/// <summary>The player's fighter in the fight began the turn on one of his fog tokens.</summary>
public sealed class InvisibleManStartedTurnOnTheFog(int playerId) : FogCondition(playerId)
{
    protected override bool IsConditionFulfilled(GameModel game) =>
        game.GetFighterInFight(PlayerId) is { } fighter
        && game.GetPlayerWithId(PlayerId)?.GetFirstComponentOfType<InvisibleManFogComponent>() is { } fog
        && fog.FogFieldsAtStartOfTurn.Any(token => fighter.PositionAtTheBeginningOfTurn.Contains(token.FieldId));
}
