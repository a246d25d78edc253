namespace Orvane.AI;

/// <summary>
/// The fixed line for when the search has failed: a maneuver in which nobody moves, no defence, the first of what must be chosen.
/// </summary>
public sealed class DummyAnswerer(GameModel game, int playerID) : IAnswerer
{
    public GameModel GameModel => game;

    public PerformedActionData_core? GetAnswer() => game.GetExpected(playerID) switch
    {
        StartActionEAD => new StartManeuverPAD(playerID),
        ContinueMovementEAD when game.CurrentMovementData?.CurrentFighterData is not null => new FinishCurrentFighterMovePAD(playerID),
        ContinueFogMovementEAD when game.CurrentFogMovementData?.CurrentFogData is not null => new FinishCurrentFogMovementPAD(playerID),
        ContinueMovementEAD or ContinueFogMovementEAD => new FinishCurrentMovementPAD(playerID),
        SelectCardForDefenceEAD or SelectFighterToDealDamageEAD => new SkipPAD_Core(playerID),
        SelectStartPositionEAD { FieldsID: [var first, ..] } => new SelectStartPositionPAD(first, playerID),
        SelectCardToDiscardEAD discard => new SelectCardToDiscardPAD([.. discard.CardList.Take(discard.HowManyCardToDiscard)], playerID),
        SetAliceSizeEAD => new SetAliceSizePAD(AliceSize.Big, playerID),
        _ => PlainAnswers.For(game),
    };
}
