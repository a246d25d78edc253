namespace Client;

/// <summary>How a space is marked. The last three can be chosen.</summary>
public enum SpaceState { INVALID, NORMAL, UNAVAILABLE, AVAILABLE, AVAILABLE_MOVE, ENDANGERED }

public enum SpaceInteractionState { NONE, SELECTED }
