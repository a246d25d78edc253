namespace Client;

/// <summary>The player reads the window about a hero, and closes it.</summary>
public sealed class TutorialCloseHeroInfoState : TutorialState<TutorialCloseHeroInfoEAD>
{
    private TutorialCharacterDialog? dialog;

    private InfoAboutHeroWindowController infoAboutHero => viewControllersManager.InfoAboutHeroWindow;

    protected override void onEnter()
    {
        base.onEnter();
        // A player who has come back to this step has closed the window once already.
        if (infoAboutHero.State != ViewState.OPENED)
        {
            var asked = gameModel.Timeline.DoneActions.Select(step => step.PAD).OfType<TutorialClickHeroInfoPAD>().LastOrDefault();
            infoAboutHero.RequestOpenInfoAboutHero(asked?.playerCharacterType ?? gameModel.GetPlayerCharacterTypeByPlayerID(localPlayerId),
                InfoAboutHeroWindowController.HeroInformationContentType.Hero, true);
        }

        Listen<Action<ViewController>>(handler => infoAboutHero.OnClosed += handler, handler => infoAboutHero.OnClosed -= handler,
            OnWindowClosed);
        Listen<Action>(handler => infoAboutHero.onToggleChange += handler, handler => infoAboutHero.onToggleChange -= handler,
            () => dialog?.Disable(true));
        if (Step.dialogId.Length == 0 || Step.dialogKey.Length == 0)
            return;
        dialog = OpenDialog(Step.dialogId, Step.dialogKey, true);
        dialog?.SetOnClickClose(true);
    }

    protected override void onExit() => dialog?.Disable(false);

    private void OnWindowClosed(ViewController window)
    {
        if (performAction(new TutorialCloseHeroInfoPAD(TheGame)))
            decideNextState();
    }
}
