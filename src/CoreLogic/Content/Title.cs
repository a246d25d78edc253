namespace Orvane.Logic;

/// <summary>The title of a card. Inside a sentence each language sets its own quotes around it.</summary>
public sealed record Title(string Text);
