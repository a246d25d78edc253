namespace Client;

/// <summary>The player picks one of the two forms of his hero in a window; the ability icon shows it before he confirms.</summary>
public abstract class HeroFormState<TWindow> : GameplayControllerState where TWindow : TwoTilesWindow
{
    protected TWindow Forms => Window<TWindow>();

    /// <summary>What the bar says while the window is put aside.</summary>
    protected abstract string CaptionKey { get; }

    /// <summary>Of the form that is picked; none before that.</summary>
    protected abstract Sprite? AbilityIcon { get; }

    public override ViewController WhichViewControllerShouldBeActiveNow() => Forms;

    public override void OnConfirmButtonClicked()
    {
        if (ConfirmedAnswer is not { } answer)
            return;
        Hide(Forms);
        AnswerAndShow(answer);
    }

    protected override void OnEnter()
    {
        Listen<Action>(handler => Forms.OnToggleValueChanged += handler, handler => Forms.OnToggleValueChanged -= handler,
            OnToggleValueChanged);
        AllowPuttingAside(Forms, LanguageManager.GetLocalized(CaptionKey).ToUpperInvariant());
    }

    protected override void RefreshState()
    {
        if (!IsNewQuestion)
            return;
        RefreshHand();
        Forms.DeselectAll();
        Show(Forms);
    }

    private void OnToggleValueChanged()
    {
        RefreshMainButtons();
        if (AbilityIcon is { } icon)
        {
            HeroesPanel.CurrentHeroPanel.HeroPanelBarController
                .ForceSetPlayerAbilityIconWithAnimation(icon, GameModel.GetPlayerCharacterTypeByPlayerID(CurrentPlayerId));
        }
    }
}
