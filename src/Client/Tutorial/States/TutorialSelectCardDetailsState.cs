namespace Client;

/// <summary>The player asks for the details of a card in his hand.</summary>
public sealed class TutorialSelectCardDetailsState : TutorialState<TutorialSelectCardDetailsEAD>
{
    protected override void OnEnter()
    {
        base.OnEnter();
        Listen<Action<CardContainer>>(handler => Hand.OnTutorialRBMClick += handler, handler => Hand.OnTutorialRBMClick -= handler,
            slot => TryAnswer(new TutorialSelectCardDetailsPAD(Step.OwnerPlayerId, slot.CardView.CardID)));
        FocusOnCard(Step.expectedCardID);
    }
}
