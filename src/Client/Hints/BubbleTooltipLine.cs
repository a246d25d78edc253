namespace Client;

/// <param name="LocalizedText">Ready to be shown.</param>
/// <param name="Value">Stands at the right end of the line.</param>
public sealed record BubbleTooltipLine(string LocalizedText, string Value, Color ValueColor);
