namespace Workbench;

/// <summary>Games that were played by chance for a few turns, and are then put on the screen.</summary>
public static class StillGame
{
    /// <summary>A player is to choose an action, and nobody plays on.</summary>
    /// <param name="words">Heroes, the map and the seed: "Sinbad,Medusa,Sarpedon,1".</param>
    /// <param name="playerId">Whose turn it is.</param>
    /// <param name="then">Runs when all views are awake and filled.</param>
    public static void AtTurnOf(string words, int playerId, Action<ViewControllersManager>? then = null)
    {
        var moment = FindTurnOf(words, playerId);
        MomentStage.Build(moment, moment.Answers.Count, views =>
        {
            var buttons = views.PlayersPanelController.PlayersPanelButtonContent;
            buttons.SetManeuverButtonVisible(playerId == 0);
            buttons.SetManeuverButtonWarning(LanguageManager.GetLocalized("LKey_Cannot Be Undone"));
            buttons.SetConfirmButtonIcon(playerId == 0 ? ConfirmButtonType.Check : ConfirmButtonType.Wait, false);
            then?.Invoke(views);
        });
    }

    public static GameMoment FindTurnOf(string words, int playerId) => GameMoment.Find(words,
        (game, _) => game.CurrentRoundNumber > 2 && game.GetFirstExpected() is StartActionEAD first && first.OwnerPlayerId == playerId);

    /// <summary>The real game screen, on which the game goes on from a moment.</summary>
    public static void PlayOnFrom(GameMoment moment)
    {
        var game = moment.PlayUpTo(moment.Answers.Count).Game;
        GameplayController.Build(game, GameplayScene.BuildViews(game)!, replays: false);
    }
}
