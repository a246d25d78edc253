/*
 * Offers numbers as answers and gives back the chosen one. The numbers are kept in the order of
 * the rows, so a row index leads straight to its value.
 */
namespace Client;

/// <summary>Asks for a number: a value to name, or how many cards to look at.</summary>
public sealed class ChooseValueForCardEffectWindow : DecisionPanel
{
    private List<int> _values = [];

    public enum ToggleDescriptionType { Invalid, Value, LookAtCards }

    public static ChooseValueForCardEffectWindow Build(SceneObject parent) => Build<ChooseValueForCardEffectWindow>(parent, "Choose Value");

    public void SetupWindow(IReadOnlyList<int>? values, ToggleDescriptionType type)
    {
        // Null or an empty list leaves the panel and the earlier values untouched.
        if (values is not { Count: > 0 })
            return;
        _values = [.. values];
        var looks = type == ToggleDescriptionType.LookAtCards;
        Show(looks ? "LKey_Choose One" : "LKey_Name A Value",
            _values.ConvertAll(value =>
                looks ? LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Hint Look At Cards", value) : $"{value}"),
            asSquares: !looks);
    }

    /// <summary>
    /// With the values 2, 3, 5 and row 1 chosen this gives [3].
    /// </summary>
    public List<int> GetSelectedOptionsList() => Options.SelectedIndex is >= 0 and var index ? [_values[index]] : [];
}
