namespace Client;

/// <summary>Words it takes to explain what is on the screen, in the player's language.</summary>
public static class HintHelper
{
    public static string GetLocalizedBoardFieldHint() => LanguageManager.GetLocalized("LKey_Invisible Mans Fog");
}
