namespace Client;

/// <summary>Asks for a number: a value to name, or how many cards to draw.</summary>
public sealed class ChooseValueForCardEffectWindow : DecisionPanel
{
    private const int MostRows = 4;

    private List<int> _values = [];

    public enum ToggleDescriptionType { Invalid, Value, DrawCards }

    public static ChooseValueForCardEffectWindow Build(SceneObject parent) => Build<ChooseValueForCardEffectWindow>(parent, "Choose Value");

    public void SetupWindow(IReadOnlyList<int>? values, ToggleDescriptionType type)
    {
        if (values is not { Count: > 0 })
            return;
        _values = [.. values];
        var draws = type == ToggleDescriptionType.DrawCards;
        Show(draws ? "LKey_Choose One" : "LKey_Name A Value",
            _values.ConvertAll(value => draws ? LocalizationHelper.GetLocalizedDrawXCards(value) : $"{value}"),
            asSquares: !draws && values.Count > MostRows);
    }

    public List<int> GetSelectedOptionsList() => Options.SelectedIndex is >= 0 and var index ? [_values[index]] : [];

    public void SetOptionSelected(int row) => Options.Select(row);

    public void SetAllOptionSwitchedOff() => Options.SetAllOff();
}
