namespace Client;

/// <summary>Words it takes to explain what is on the screen.</summary>
public sealed partial class HintHelper
{
    public enum HintMessageType { Invalid, NotFound, SimpleFound, SetSpecialAbilityIcon, WithWaitAnimation }
    public enum TooltipBoostType { Invalid, Base, Add, ChangeMore, ChangeLess, Decrease }
    public sealed record TooltipBoostData(string LocalizedMessage, int Value, TooltipBoostType Type);
    public sealed class HintMessage { public HintMessageType Type; public int playerId; public float delay; public object? Data; }
    public static string GetLocalizedBoardFieldHint() => LanguageManager.GetLocalized("LKey_Invisible Mans Fog");
    public string GetLocalizedHintMessageForCurrentGameModelState(out HintMessage message) { message = new(); return ""; }
    public string GetLocalizedHintMessageBasedOnExpectedAction(ExpectedActionData_core? action,
        out HintMessage message)
    { message = new(); return ""; }
    public string GetLocalizedMessageForMovementState(ref HintMessage message) => "";
    public bool GetWarningTooltipForCardIfExist(CardID card, out string text) { text = ""; return false; }
    public bool GetWarningTooltipForCodedNotes(int playerId, out string text) { text = ""; return false; }
    public bool GetWarningTooltipForLookingGlass(IReadOnlyList<int>? chosen, int option, int playerId,
        out string text)
    { text = ""; return false; }
    public List<TooltipBoostData> GetLocalizedMessagesForBoost(CardID card, PlayerFightInfo? side) => [];
    public string GetLocalizedMessageForShowFightSummaryWinner() => "";
}
