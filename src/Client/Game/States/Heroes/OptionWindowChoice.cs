using static Client.SelectOptionWindow;

namespace Client;

/// <summary>Fills the option window for the states that ask in it.</summary>
internal static class OptionWindowChoice
{
    /// <param name="window">The window.</param>
    /// <param name="subject">What stands beside the options: a <see cref="Card"/>, or the hero whose ability asks.</param>
    /// <param name="options">The rows, none of them chosen.</param>
    public static void Offer(this SelectOptionWindow window, object subject, params List<OptionType> options)
    {
        window.SetupWindow(subject is Card ? WindowContextType.SelectSchemeOption : WindowContextType.SelectSpecialAbilityOption,
            new Dictionary<string, object>
            {
                [titleKeyName] = LanguageManager.GetLocalized("LKey_Choose One").ToUpperInvariant(),
                [optionsListKeyName] = options,
                [subject is Card ? cardKeyName : "CharacterType"] = subject,
            });
        window.SetAllOptionSwitchedOff();
        window.RequestOpening();
    }
}
