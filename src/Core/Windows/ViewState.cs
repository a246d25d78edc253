namespace Core;

/// <summary>How a window of the game screen stands.</summary>
public enum ViewState { CLOSED = 0, OPENED = 1, MINIMISED = 2 }
