namespace Core;

/// <summary>The class of screen for which windows lay themselves out; unknown until the end of a canvas's first frame.</summary>
public enum ScreenSizeType { Unknown = 0, Small = 1, Regular = 2 }
