/*
 * Offers two answers about a card's value and translates between their positions and the logic's
 * option type. SetupDecision fixes the order, change first and keep second, and both the default
 * selection and GetSelectedOption rely on it.
 */
using Answer = Orvane.Logic.MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD.SelectedOption;

namespace Client;

/// <summary>Asks whether the opponent's card keeps its printed value or takes its boost value.</summary>
public sealed class ChangeCardValueDecisionWindowView : DecisionPanel
{
    public enum ChangeCardValueDecisionType { Invalid, NoneSelected, ChangeToValue, KeepAtValue }

    public static ChangeCardValueDecisionWindowView Build(SceneObject parent) =>
        Build<ChangeCardValueDecisionWindowView>(parent, "Change Card Value");

    public void SetupDecision(int valueToKeep, int valueToChange)
    {
        // If either value is -1 nothing is shown or replaced; 0 counts as a value. Keeping 3 or
        // changing to 1 lists the 1 first.
        if (valueToKeep != -1 && valueToChange != -1)
            Show(Text("LKey_Tooltip_Card_Base_Value", valueToKeep),
                [Text("LKey_Change It To", valueToChange), Text("LKey_Keep It At", valueToKeep)]);

        static string Text(string key, int value) => LanguageManager.GetLocalized(key).Replace("{0}", $"{value}", StringComparison.Ordinal);
    }

    public void SetDefaultSelectedOption(ChangeCardValueDecisionType option)
    {
        // NoneSelected clears the choice, whereas Invalid leaves it untouched.
        if (option == ChangeCardValueDecisionType.NoneSelected)
            Options.SetAllOff();
        else if (option != ChangeCardValueDecisionType.Invalid)
            Options.Select(option == ChangeCardValueDecisionType.ChangeToValue ? 0 : 1);
    }

    /// <summary>
    /// Any index other than 0 or 1, as when nothing is selected, gives Invalid.
    /// </summary>
    public Answer GetSelectedOption() => Options.SelectedIndex switch
    {
        0 => Answer.SwapValues,
        1 => Answer.KeepValues,
        _ => Answer.Invalid,
    };
}
