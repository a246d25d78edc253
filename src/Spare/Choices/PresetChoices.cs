namespace Spare;

/// <summary>Further ways to put options before the player, and to choose among them for him.</summary>
public static class PresetChoices
{
    extension(ChooseValueForCardEffectWindow window)
    {
        /// <summary>A row that doesn't exist changes nothing.</summary>
        public void SetOptionSelected(int row) => window.Object.GetInChildren<OptionList>(inactive: true)?.Select(row);

        public void SetAllOptionSwitchedOff() => window.Object.GetInChildren<OptionList>(inactive: true)?.SetAllOff();
    }

    extension(FightPhaseWindowController window)
    {
        /// <summary>With as many ticks as the card itself allows.</summary>
        public void SetupCheckboxForLeftLabel(PlayerCharacterType hero, SelectOptionsFromListEAD options) =>
            window.SetupCheckboxForLeftLabel(hero, FindOpen(options), options.MinToActionsToChoose, options.MaxActionsToChoose);

        /// <summary>With as many ticks as the card itself allows.</summary>
        public void SetupCheckboxForRightLabel(PlayerCharacterType hero, SelectOptionsFromListEAD options) =>
            window.SetupCheckboxForRightLabel(hero, FindOpen(options), options.MinToActionsToChoose, options.MaxActionsToChoose);
    }

    private static IReadOnlyList<IReadOnlyList<ExpectedActionData_core>> FindOpen(SelectOptionsFromListEAD options) =>
        GameModel.Instance is { } game ? options.GetActionsToChooseFrom(game) ?? [] : [];
}
