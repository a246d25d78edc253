namespace Orvane.Logic;

// How far fighters move, and what the movement in progress has come to.
public sealed partial class GameModel
{
    public int GetFighterMoveValue(Player? player) => GetFighterMoveValue(player, out _);

    /// <param name="source">The ability that adds to the printed value, if any.</param>
    public int GetFighterMoveValue(Player? player, out Type? source)
    {
        source = null;
        return player is null ? 0 : player.Heroes[0].PrintedMoveValue + GetAdditionalFighterMoveValue(player, out source);
    }

    /// <inheritdoc cref="GetFighterMoveValue(Player?, out Type?)"/>
    public int GetAdditionalFighterMoveValue(Player? player, out Type? source)
    {
        source = player?.GetFirstComponentOfType<SinbadAbilityPlayerComponent>()?.GetType();
        return source is null ? 0 : CardManager.GetDiscardedCardsWithComponent<VoyageCardTag>(player).Count;
    }

    public bool CurrentManeuverHasAnyMoves() => CurrentMovementData?.CurrentFighterData?.Moves.Count > 0;

    public bool CurrentFogManeuverHasAnyMoves() => CurrentFogMovementData?.CurrentFogData?.Moves.Count > 0;

    /// <summary>Whether the moving fighter is back where its move began and used no door.</summary>
    public bool CurrentMovementFighterEndedAtStartField() =>
        CurrentMovementData?.CurrentFighterData is { } current
        && GetFighterOfId(current.fighterID) is { } fighter
        && fighter.PositionAtTheBeginningOfMove.All(place => fighter.PlacesOnBoard.Contains(place))
        && !current.Moves.Any(move => move is DoorMoveDetails);
}
