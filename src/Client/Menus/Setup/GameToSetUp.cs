namespace Client;

/// <summary>What has been chosen so far for a new local game or online room, on its way from window to window.</summary>
public sealed record GameToSetUp(NewGameViewData Setup) : WindowParameters;
