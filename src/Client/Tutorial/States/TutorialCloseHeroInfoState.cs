/*
 * Waits until the player closes the window about a hero, then sends a TutorialCloseHeroInfoPAD to
 * the rules and has the next state decided if they take it. OnEnter opens the window first if it
 * isn't open, and listens for its closing after that. A dialog may stand beside it; it goes when a
 * toggle in the window changes or when the state is left.
 */
namespace Client;

/// <summary>The player reads the window about a hero, and closes it.</summary>
public sealed class TutorialCloseHeroInfoState : TutorialState<TutorialCloseHeroInfoEAD>
{
    private TutorialCharacterDialog? _dialog;

    private InfoAboutHeroWindowController InfoAboutHero => ViewControllersManager.InfoAboutHeroWindow;

    protected override void OnEnter()
    {
        base.OnEnter();
        // A player who has come back to this step has closed the window once already.
        if (InfoAboutHero.State != ViewState.OPENED)
        {
            // The latest hero info click among the done actions names the hero; without one, the
            // local player's own hero is shown.
            var asked = GameModel.Timeline.DoneActions.Select(step => step.PAD).OfType<TutorialClickHeroInfoPAD>().LastOrDefault();
            InfoAboutHero.RequestOpenInfoAboutHero(asked?.playerCharacterType ?? GameModel.GetPlayerCharacterTypeByPlayerID(LocalPlayerId),
                InfoAboutHeroWindowController.HeroInformationContentType.Hero, true);
        }

        Listen<Action<ViewController>>(handler => InfoAboutHero.OnClosed += handler, handler => InfoAboutHero.OnClosed -= handler,
            OnWindowClosed);
        Listen<Action>(handler => InfoAboutHero.onToggleChange += handler, handler => InfoAboutHero.onToggleChange -= handler,
            () => _dialog?.Disable(true));
        // An empty id or key means a step without a dialog: _dialog stays null, and the handlers
        // above pass over it.
        if (Step.dialogId.Length == 0 || Step.dialogKey.Length == 0)
            return;
        _dialog = OpenDialog(Step.dialogId, Step.dialogKey, true);
        _dialog?.SetOnClickClose(true);
    }

    protected override void OnExit() => _dialog?.Disable(false);

    private void OnWindowClosed(ViewController window)
    {
        if (PerformAction(new TutorialCloseHeroInfoPAD(TheGame)))
            DecideNextState();
    }
}
