namespace Engine;

public enum Axis { X, Y }

/// <summary>Where something stands in the room that it has.</summary>
public enum Align { UpperLeft, UpperCentre, UpperRight, MiddleLeft, MiddleCentre, MiddleRight, LowerLeft, LowerCentre, LowerRight }
