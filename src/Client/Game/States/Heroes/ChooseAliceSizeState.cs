/*
 * Turns the size selected in the window into the answer, with nothing to confirm while it is
 * NoType.
 */
namespace Client;

/// <summary>Whether Alice is big or small.</summary>
public sealed class ChooseAliceSizeState : HeroFormState<ChooseAliceSizeWindow>
{
    protected override string CaptionKey => "LKey_ChooseSize";
    protected override Sprite? AbilityIcon => Size == AliceSize.NoType ? null : SpritesManager.GetAliceAbilitySprite(Size);
    protected override PerformedActionData_core? ConfirmedAnswer =>
        Size == AliceSize.NoType ? null : new SetAliceSizePAD(Size, CurrentPlayerId);

    private AliceSize Size => Forms.GetSelectedAliceSize();

    protected override void RefreshState()
    {
        // AnswerAndShow asks for the next decision itself, so the base refresh is left out when
        // there is no choice.
        if (OnlyStep is { } step)
            AnswerAndShow(step, PerformType_Core.Automatically);
        else
            base.RefreshState();
    }
}
