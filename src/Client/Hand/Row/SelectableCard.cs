namespace Client;

/// <summary>Lets a slot take the focus while its card is in the row. The row handles the confirm button.</summary>
public sealed class SelectableCard : SelectableComponentUI
{
    public CardContainer Slot => Object.Get<CardContainer>()!;

    public override bool IsActive() => Object.ActiveInHierarchy && Slot.IsInRow;

    protected override void OnConfirmClicked(bool autoClick)
    {
    }
}
