namespace Client;

/// <summary>The frame around a card that tells what can be done with it.</summary>
public sealed class CardViewSelection : Component
{
    public enum CardViewState { NONE, AVAILABLE_TO_SELECT, AVAILABLE_TO_BOOST, DURING_DISCARD, NOT_AVAILABLE, DURING_KEEP }

    private IReadOnlyDictionary<CardViewState, SceneObject> _frames = new Dictionary<CardViewState, SceneObject>();

    public CardViewState CurrentAvailableState { get; private set; }

    /// <summary>The card is marked as one that can be played.</summary>
    public bool IsOffered => CurrentAvailableState is CardViewState.AVAILABLE_TO_SELECT or CardViewState.AVAILABLE_TO_BOOST;

    internal void Build(IReadOnlyDictionary<CardViewState, SceneObject> framesOfStates) => _frames = framesOfStates;

    public void SetAvailableState(CardViewState state)
    {
        CurrentAvailableState = state;
        foreach (var (ofState, frame) in _frames)
            frame.SetActive(ofState == state);
    }
}
