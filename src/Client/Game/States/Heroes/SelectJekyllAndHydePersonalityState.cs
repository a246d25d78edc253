/*
 * Adds the personalities to the shared form window: the toggle picked there gives both the icon
 * and the answer, and NoType, when nothing is picked, gives neither.
 */
namespace Client;

/// <summary>Whether Jekyll or Hyde is in charge for this turn.</summary>
public sealed class SelectJekyllAndHydePersonalityState : HeroFormState<JekyllAndHydePersonalitySelectionWindow>
{
    protected override string CaptionKey => "LKey_Alter Ego";

    protected override Sprite? AbilityIcon =>
        Personality == JekyllAndHydePersonality.NoType ? null : SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(Personality);

    protected override PerformedActionData_core? ConfirmedAnswer =>
        Personality == JekyllAndHydePersonality.NoType ? null : new SelectJekyllAndHydePersonalityPAD(CurrentPlayerId, Personality);

    private JekyllAndHydePersonality Personality => Forms.GetSelectedPersonality();

    protected override void RefreshState()
    {
        // Stands before the base call, which returns early unless the question is new and opens
        // the window otherwise.
        Forms.MarkPresent(GameplayHelper.GetJekyllAndHydePersonality(GameModel.GetPlayerWithId(CurrentPlayerId)));
        base.RefreshState();
    }
}
