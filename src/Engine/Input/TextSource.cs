namespace Engine;

/// <summary>Where the text of a field may come from: nowhere, from keys alone, or from input methods, too.</summary>
public enum TextSource { None, Keys, All }
