/*
 * Describes one report; the causes are powers of two, so several fit in one value, such as 2 | 8 =
 * 10.
 */
namespace Core;

[Flags]
public enum AbusiveBehaviour
{
    Invalid = 0, Other = 1, Harrasment = 2, HateSpeech = 4, OffensiveLanguage = 8, OffensiveOrInappropriateName = 16,
}

/// <summary>One player's complaint about another.</summary>
public sealed record ReportData_core(
    string UserEmail, string UserId, string ReportedPlayerNickname, string ReportedPlayerId, AbusiveBehaviour AbusiveBehaviour,
    string UserMessage = "");
