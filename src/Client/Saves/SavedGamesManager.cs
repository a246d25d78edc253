/*
 * Ties the general save manager to this game's own types: GameModel turns games into bytes and
 * back, and a new record is a SavedGameData filled from the game. The overrides cast, so a game or
 * record of another type throws.
 */
using Client;

namespace Orvane.Managers;

/// <summary>The saved games of this game.</summary>
public sealed class SavedGamesManager : SavedGamesManager_core
{
    protected override byte[] WriteGame(GameModelBase_core game) => ((GameModel)game).Save();

    protected override bool TryReadGame(byte[] data, [NotNullWhen(true)] out GameModelBase_core? game,
        [NotNullWhen(false)] out string? fault)
    {
        // The local has the type GameModel; an out argument must match the base type of the
        // parameter exactly, so it is copied over.
        var isRead = GameModel.TryLoad(data, out var read, out fault);
        game = read;
        return isRead;
    }

    protected override SavedGameData_core CreateNewSavedGameData() => new SavedGameData();

    protected override void FillSavedGameDataForModel(SavedGameData_core record, GameModelBase_core game)
    {
        var model = (GameModel)game;
        record.SaveName = model.GameName;
        record.IsFinished = model.Timeline.GetFirstExpected() is EndGameEAD;
        ((SavedGameData)record).SaveMap = model.MapType;
    }
}
