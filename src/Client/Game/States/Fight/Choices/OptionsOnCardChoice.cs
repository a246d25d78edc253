/*
 * Offers the options of a card as a checkbox in the fight label of the player who has to choose,
 * and turns the ticked positions into his answer. Open subscribes to the checkbox event before it
 * sets the checkbox up, and Close takes both away again, so the two must be called in pairs. Each
 * tick runs through OnCheckboxValueChanged, which reports the change and, for Alice alone, renews
 * the warnings on the card.
 */
namespace Client;

/// <summary>The options of a card, ticked on the card itself in the fight window.</summary>
internal class OptionsOnCardChoice(FightChoice.Stage stage, SelectOptionsFromListEAD list) : FightChoice(stage, list.OwnerPlayerId)
{
    public override PerformedActionData_core? Answer => Ticked.Count > 0 ? new SelectOptionsFromListPAD(PlayerId, Ticked) : null;

    protected SelectOptionsFromListEAD List => list;
    protected IReadOnlyList<IReadOnlyList<ExpectedActionData_core>> OpenOptions => list.GetActionsToChooseFrom(Game) ?? [];

    /// <summary>Positions among <see cref="OpenOptions"/>.</summary>
    protected virtual List<int> Ticked => FightWindow.GetActicveCheckbox()?.GetSelectedIndices() ?? [];
    protected virtual int MostOptions => list.MaxActionsToChoose;

    private CardTooltipsController Warnings => FightWindow.LeftFightLabel.CardTooltipsController;

    public override void Open()
    {
        FightWindow.OnCheckboxValueChanged += OnCheckboxValueChanged;
        var hero = Game.GetPlayerCharacterTypeByPlayerID(PlayerId);
        // At least one tick is asked for even where the list allows none: a minimum of 0 becomes
        // 1, a minimum of 2 stays 2. This agrees with Answer, which is null while nothing is
        // ticked.
        var least = Math.Max(1, list.MinToActionsToChoose);
        if (FightWindow.GetLabelOf(PlayerId) == FightWindow.RightFightLabel)
            FightWindow.SetupCheckboxForRightLabel(hero, OpenOptions, least, MostOptions);
        else
            FightWindow.SetupCheckboxForLeftLabel(hero, OpenOptions, least, MostOptions);
        if (OpenOptions.Count == 1)
            FightWindow.GetActicveCheckbox()?.SetFirstSelected();
    }

    public override void Close()
    {
        FightWindow.OnCheckboxValueChanged -= OnCheckboxValueChanged;
        FightWindow.ClearCheckboxes();
        Warnings.HideAndClearAllTooltips();
    }

    public override bool Focus() => Views.GamepadSelectableController.FocusOn(FightWindow.GetActicveCheckbox());

    private void OnCheckboxValueChanged()
    {
        Changed();
        if (Game.GetPlayerCharacterTypeByPlayerID(PlayerId) != PlayerCharacterType.AlicePlayer)
            return;
        var (open, ticked) = (OpenOptions, Ticked);
        // The tooltip's number is the option's position. Options without a tick are cleared too,
        // or a warning from an earlier tick would remain.
        for (var option = 0; option < Warnings.GetCountOfWarningTooltips(); option++)
        {
            if (ticked.Contains(option)
                && Helper.HintHelper.GetWarningTooltipForLookingGlass(ticked, option, open, PlayerId, out var warning))
                CardTooltipsController.SetMessageAndShowTooltip(Warnings.GetCardWarningTooltip(option)!, warning);
            else
                CardTooltipsController.HideAndClearTooltip(Warnings.GetCardWarningTooltip(option));
        }
    }
}
