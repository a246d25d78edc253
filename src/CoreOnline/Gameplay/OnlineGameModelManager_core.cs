namespace CoreOnline;

/// <summary>Holds the online model. It is replaced with every move and never changed, so it can be shared.</summary>
internal sealed class OnlineGameModelManager_core(IOnlineGame game) : IOnlineGameModelManager_core
{
    public GameModel_core? Model { get; set; }

    public GameModel_core? GetOnlineGameModelCopy() => Model?.GetCopy();

    public bool IsGameEndedInGameModel() => Model is not null && game.IsOver(Model);
}
