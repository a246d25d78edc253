namespace Client;

/// <summary>Whether Jekyll or Hyde is in charge for this turn.</summary>
public sealed class SelectJekyllAndHydePersonalityState : HeroFormState<JekyllAndHydePersonalitySelectionWindow>
{
    protected override string CaptionKey => "LKey_Alter Ego";

    protected override Sprite? AbilityIcon =>
        Personality == JekyllAndHydePersonality.NoType ? null : SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(Personality);

    protected override PerformedActionData_core? ConfirmedAnswer =>
        Personality == JekyllAndHydePersonality.NoType ? null : new SelectJekyllAndHydePersonalityPAD(currentPlayerId, Personality);

    private JekyllAndHydePersonality Personality => Forms.GetSelectedPersonality();

    public override void OnConfirmButtonClicked()
    {
        var personality = Personality;
        base.OnConfirmButtonClicked();
        viewControllersManager.AnimationsController.animateChangeJekyllAndHydePersonality(currentPlayerId, personality, null);
    }

    protected override void RefreshState()
    {
        Forms.MarkPresent(gameplayHelper.GetJekyllAndHydePersonality(gameModel.GetPlayerWithId(currentPlayerId)));
        base.RefreshState();
    }
}
