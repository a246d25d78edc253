/*
 * Replays one action of a recorded game on the game screen and halts at the recorded moment. Build
 * first gives the answers before shownFrom with no views at all, then builds the views for the
 * game as it stands. FirstFrame ties views and game together and starts Play, which gives the
 * remaining answers one by one with their animations. _run links both halves: the number of
 * answers already in it tells Play where to go on. HasArrived turns true only after the last
 * answer has been shown and the callback has returned.
 */
namespace Workbench;

/// <summary>
/// The game screen without a controller: it shows one action up to a moment, as it would that of a computer player, and stands.
/// </summary>
public sealed class MomentStage : Component
{
    private GameMoment _moment = null!;
    private GameRun _run = null!;
    private Action<ViewControllersManager>? _then;

    public ViewControllersManager Views { get; private set; } = null!;
    public bool HasArrived { get; private set; }

    /// <param name="moment">Where it ends.</param>
    /// <param name="shownFrom">The first answer that is animated.</param>
    /// <param name="then">Called at the end.</param>
    public static MomentStage Build(GameMoment moment, int shownFrom, Action<ViewControllersManager>? then = null)
    {
        var run = moment.PlayUpTo(shownFrom);
        var views = GameplayScene.BuildViews(run.Game)!;
        return SceneObject.New<MomentStage>("Moment", null, stage =>
        {
            stage._moment = moment;
            stage._run = run;
            stage._then = then;
            stage.Views = views;
        });
    }

    protected override void FirstFrame()
    {
        var game = _run.Game;
        var helper = GameplayHelper.CreateGameplayHelperInstance(new GameplayHelper(game, Views));
        Views.BoardController.LoadBoard(game.Board);
        Views.Setup(game);
        Views.PlayerCardsPanel.RefreshForPlayer(helper.GetLocalPlayerID(), true);
        Views.AnimationsController.RequestRefreshTooltipMessageBasedOnGameModelState += _ => ShowHint();
        Refresh(false);
        // When shownFrom lies within a fight, the answers that led there were never animated, so
        // JoinFight puts the fight window into its present state at once. Without a defender, or
        // while the defence card is the next thing expected, it is left out.
        if (game.CurrentFightInfo?.Defender is not null && game.GetFirstExpected() is not SelectCardForDefenceTriggerEAD)
            JoinFight(helper);
        Start(Play());
    }

    private void JoinFight(GameplayHelper helper)
    {
        var fight = helper.FightHelper;
        fight.RefreshCardViewsBasedOnFightData(helper, Views.FightPhaseWindowController, false);
        fight.SetAttackerAsSelectedAndDefenderAsEndangered(helper.GameModel, Views.BoardController);
        fight.CenterCameraOnFightersAndRotateFighters(Views, helper.GameModel, false);
        Views.FightPhaseWindowController.Open(false);
        if (fight.IsBeforeRevealCardsAction())
            return;
        Views.UpperTooltipsController.RefreshTooltipMode(null);
        Views.UpperTooltipsController.FightTooltipController.RefreshFightPhase(null);
        fight.RefreshOrderInCardsDescriptions(Views);
        fight.RefreshCardDescriptionHighlights(Views);
    }

    private Routine Play()
    {
        // The count is read once, before the first Give: with 40 answers and shownFrom 35, this
        // plays indexes 35 to 39.
        foreach (var answer in _moment.Answers.Skip(_run.Answers.Count))
        {
            // This runs on the state before the answer; the animation after Give needs the action
            // to be done already.
            yield return Wait.Inner(Views.AnimationsController.AnimateStateTransition());
            _run.Give(answer);
            yield return Wait.Inner(Views.AnimationsController.AnimateLastDoneActionForLocalPlayer(answer.Action));
            Refresh(true);
        }

        ShowHint();
        _then?.Invoke(Views);
        HasArrived = true;
    }

    private void ShowHint()
    {
        var text = GameplayHelper.Instance!.HintHelper.GetLocalizedHintMessageForCurrentGameModelState(out var message);
        Views.UpperTooltipsController.SetupTooltip(text, message.playerId, true);
        if (message.Type == HintHelper.HintMessageType.WithWaitAnimation)
            Views.UpperTooltipsController.FightTooltipController.Message.ShowWaitAnimation();
    }

    private void Refresh(bool animated)
    {
        Views.BoardController.Refresh(animated);
        Views.FighterUICanvasController.Refresh();
        Views.PlayersPanelController.Refresh();
        Views.UpperMenuPanel.Refresh();
    }
}
