using Core;

namespace CoreOnline;

/// <summary>What stands in the feedback form.</summary>
/// <param name="Email">Only one that the player has typed himself; else that of his account is offered.</param>
public sealed record FeedbackLetter(
    string Message = "", FeedbackType Type = FeedbackType.Feedback, string Email = "", bool HasSavedGame = true);
