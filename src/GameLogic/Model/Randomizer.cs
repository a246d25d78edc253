namespace Orvane.Logic;

/// <summary>
/// The rules' source of chance. Every draw depends only on the seed of the game and on its state, so a copy, a replay or a
/// step that was undone and done again draws the same.
/// </summary>
public sealed class Randomizer(GameModel gameModel) : Randomizer_core
{
    private GameModel _gameModel = gameModel;

    public void InjectGameModel(GameModel gameModel) => _gameModel = gameModel;

    protected override int GetCurrentSeed(int seedModifier) => unchecked(base.GetCurrentSeed(seedModifier)
        + _gameModel.TurnOwnerPlayerId + _gameModel.Players.Count + 9 * _gameModel.Board.Fields.Count
        + 99 * (_gameModel.Timeline.DoneActions.Count + _gameModel.Timeline.ExpectedActions.Count));

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        _gameModel = f.Object("gameModel", _gameModel);
    }
}
