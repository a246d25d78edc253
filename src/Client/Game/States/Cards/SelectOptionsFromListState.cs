/*
 * Attaches checkboxes to the played card and turns the ticked ones into the answer. RefreshState
 * builds them and subscribes to their changes; each change refreshes the main buttons and the
 * warning about costs. RemoveOptions undoes this after the answer, on exit and before a rebuild,
 * with _cardViewWithCheckbox telling whether there is anything to undo.
 */
namespace Client;

/// <summary>The options of a scheme, ticked on the played card: one of Little Red's, or as many of Beowulf's as he has rage.</summary>
public sealed class SelectOptionsFromListState : GameplayControllerState
{
    private CardView? _cardViewWithCheckbox;

    private CheckboxContent? Options => _cardViewWithCheckbox?.CheckboxContent;
    private int Rage => GameplayHelper.GetFighterRage(CurrentPlayerId);
    /// <summary>
    /// A rage of 0 still counts as a fighter with rage; only a negative value means that the
    /// options are not paid for with it.
    /// </summary>
    private bool CostsRage => Rage >= 0;

    protected override PerformedActionData_core? ConfirmedAnswer =>
        Options?.GetSelectedIndices() is { Count: > 0 } ticked ? new SelectOptionsFromListPAD(CurrentPlayerId, ticked) : null;

    /// <summary>
    /// Besides choosing the icon, this writes the number of ticked options on the button, so it has
    /// to be asked again after each tick. RefreshMainButtons in OnCheckboxValueChanged sees to
    /// that.
    /// </summary>
    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow()
    {
        if (!CostsRage)
            return ConfirmButtonType.Scheme;
        Buttons.SetRageValueOnConfirm(Options?.GetSelectedCount() ?? 0);
        return ConfirmButtonType.Rage;
    }

    /// <summary>Beowulf may keep his rage. Little Red's card says "Choose 1" and leaves no way out.</summary>
    public override ButtonInteractableResult ShouldSkipButtonBeVisible() => When(CostsRage);

    public override bool FocusOnToggles() => FocusOn(Options);

    public override void OnAnswered()
    {
        base.OnAnswered();
        RemoveOptions();
    }

    protected override void RefreshState()
    {
        // Checkboxes that are still visible for the same question are left alone, since building
        // them anew would lose the player's ticks.
        if ((!IsNewQuestion && _cardViewWithCheckbox is { IsCheckboxVisible: true }) || !Expects<SelectOptionsFromListEAD>(out var list))
            return;
        // Lets go of the former card view first, so that the handler is not subscribed twice and
        // no checkboxes stay behind on another card.
        RemoveOptions();
        _cardViewWithCheckbox = SetCardAsPlayed(OwnSchemeCard ?? CardID.Invalid);
        if (_cardViewWithCheckbox?.CrateCheckboxIfNeeded() is not { } options)
            return;

        _cardViewWithCheckbox.ShowCheckboxContent(false);
        _cardViewWithCheckbox.OnCheckboxValueChanged += OnCheckboxValueChanged;
        options.Setup(GameModel.GetPlayerCharacterTypeByPlayerID(CurrentPlayerId), list, 1, CostsRage ? Rage : 1,
            CostsRage ? CheckboxContent.SelectionRulesType.AllowUnchecking : CheckboxContent.SelectionRulesType.ForbidUnchecking, false);
        // A single option is ticked in advance, so that confirming is enough. If its answer, index
        // 0, needs the player's consent, he has to tick it himself.
        if (list.GetActionsToChooseFrom(GameModel) is { Count: 1 }
            && !Parent.NeedsConsent(new SelectOptionsFromListPAD(CurrentPlayerId, [0])))
            options.SetFirstSelected();
        // Called directly, so that buttons and warning fit the starting ticks without waiting for
        // the player's first change.
        OnCheckboxValueChanged();
        FocusOnToggles();
    }

    protected override void OnExit() => RemoveOptions();

    /// <summary>
    /// Clearing the field makes a second call do nothing, which matters because both OnAnswered and
    /// OnExit lead here.
    /// </summary>
    private void RemoveOptions()
    {
        if (_cardViewWithCheckbox is null)
            return;
        _cardViewWithCheckbox.OnCheckboxValueChanged -= OnCheckboxValueChanged;
        _cardViewWithCheckbox.HideCheckboxContent(true);
        _cardViewWithCheckbox = null;
        Hand.HideWariningTooltipForSelectedCard();
    }

    private void OnCheckboxValueChanged()
    {
        RefreshMainButtons();
        // The effects of the ticked options are judged together, so the warning concerns the whole
        // answer. Without ticks the sequence is empty.
        var ticked = Options?.GetSelectedElements().SelectMany(option => option.Actions) ?? [];
        if (HintHelper.GetKeyOfCost(AnswerCost.OfEffects(GameModel, CurrentPlayerId, ticked)) is { } warning)
            Hand.SetAndShowWarningTooltipForSelectedCard(LanguageManager.GetLocalized(warning));
        else
            Hand.HideWariningTooltipForSelectedCard();
    }
}
