namespace Client.Cards;

/// <summary>The frame around a card that tells what can be done with it.</summary>
public sealed class CardViewSelection : Component
{
    public enum CardViewState { NONE, AVAILABLE_TO_SELECT, AVAILABLE_TO_BOOST, DURING_DISCARD, NOT_AVAILABLE, DURING_KEEP }

    private IReadOnlyDictionary<CardViewState, SceneObject> frames = new Dictionary<CardViewState, SceneObject>();

    public CardViewState CurrentAvailableState { get; private set; }

    internal void Build(IReadOnlyDictionary<CardViewState, SceneObject> framesOfStates) => frames = framesOfStates;

    public void SetAvailableState(CardViewState state)
    {
        CurrentAvailableState = state;
        foreach (var (ofState, frame) in frames)
            frame.SetActive(ofState == state);
    }
}
