namespace CoreOnline;

/// <summary>Holds the online model. It is replaced with every move and never changed, so it can be shared.</summary>
internal sealed class OnlineGameModelManager_core(IOnlineGame game) : IOnlineGameModelManager_core
{
    public GameModel_core? Model { get; set; }

    public GameModel_core? GetOnlineGameModelCopy() => Model?.GetCopy();

    public void SetGameModel(GameModel_core? model) => Model = model;

    public void SetGameModelFromString(string text) => Model = game.ReadModel(text);

    /// <summary>The server sends no game that has not started.</summary>
    public bool IsGameStartedInGameModel() => Model is not null;

    public bool IsGameEndedInGameModel() => Model is not null && game.IsOver(Model);

    public PlayerType GetPlayerTypeFromInGameId(int inGameId) => Model?.GetPlayerType(inGameId) ?? PlayerType.Invalid;
}
