namespace Client;

/// <summary>The options of a scheme, ticked on the played card: one of Little Red's, or as many of Beowulf's as he has rage.</summary>
public sealed class SelectOptionsFromListState : GameplayControllerState
{
    private CardView? cardViewWithCheckbox;

    private CheckboxContent? Options => cardViewWithCheckbox?.CheckboxContent;
    private int Rage => gameplayHelper.GetFighterRage(currentPlayerId);
    private bool CostsRage => Rage >= 0;

    protected override PerformedActionData_core? ConfirmedAnswer =>
        Options?.GetSelectedIndices() is { Count: > 0 } ticked ? new SelectOptionsFromListPAD(currentPlayerId, ticked) : null;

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
        if ((!IsNewQuestion && cardViewWithCheckbox is { IsCheckboxVisible: true }) || !Expects<SelectOptionsFromListEAD>(out var list))
            return;
        RemoveOptions();
        cardViewWithCheckbox = setCardAsPlayed(OwnSchemeCard ?? CardID.Invalid);
        if (cardViewWithCheckbox?.CrateCheckboxIfNeeded() is not { } options)
            return;

        cardViewWithCheckbox.ShowCheckboxContent(false);
        cardViewWithCheckbox.OnCheckboxValueChanged += onCheckboxValueChanged;
        options.Setup(gameModel.GetPlayerCharacterTypeByPlayerID(currentPlayerId), list, 1, CostsRage ? Rage : 1,
            CostsRage ? CheckboxContent.SelectionRulesType.AllowUnchecking : CheckboxContent.SelectionRulesType.ForbidUnchecking, false);
        if (list.GetActionsToChooseFrom(gameModel) is { Count: 1 }
            && !parent.NeedsConsent(new SelectOptionsFromListPAD(currentPlayerId, [0])))
            options.SetFirstSelected();
        onCheckboxValueChanged();
        FocusOnToggles();
    }

    protected override void onExit() => RemoveOptions();

    private void RemoveOptions()
    {
        if (cardViewWithCheckbox is null)
            return;
        cardViewWithCheckbox.OnCheckboxValueChanged -= onCheckboxValueChanged;
        cardViewWithCheckbox.HideCheckboxContent(true);
        cardViewWithCheckbox = null;
        Hand.HideWariningTooltipForSelectedCard();
    }

    private void onCheckboxValueChanged()
    {
        refreshMainButtons();
        var ticked = Options?.GetSelectedElements().SelectMany(option => option.Actions) ?? [];
        if (HintHelper.GetKeyOfCost(AnswerCost.OfEffects(gameModel, currentPlayerId, ticked)) is { } warning)
            Hand.SetAndShowWarningTooltipForSelectedCard(LanguageManager.GetLocalized(warning));
        else
            Hand.HideWariningTooltipForSelectedCard();
    }
}
