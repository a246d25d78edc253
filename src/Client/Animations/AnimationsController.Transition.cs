namespace Client;

// Between two decisions of a fight: lights the effect whose turn has come.
public sealed partial class AnimationsController
{
    private const float afterFightDelay = 1;

    private FightData? lastFightData;
    private TimingType lastFightTiming;
    private int lastPlayerId = -1, _lastChoiceId = -1;

    /// <summary>Runs before every decision. It takes time only when the fight has moved on to a new phase or to the other side.</summary>
    public Routine AnimateStateTransition()
    {
        if (viewControllersManager is null || GameModel.Instance is not { } model || !HasFightMovedOn(model))
            yield break;
        var phase = model.GetCurrentFightPhase();
        var label = FightHelper.FindActingLabel(FightWindow);
        var hasEffect = label is not null && FightHelper.GetCurrentFightStateType() != FightStateType.FightFinished
            && label.Effects.Any(effect => effect.Type.HasFlag(FightHelper.KindOfEffect(phase)));
        if (hasEffect)
        {
            var closesAfterwards = !IsFightWindowOpen && !IsDraw(model.GetFirstExpected());
            yield return Wait.Inner(OpenFightWindow());
            yield return Wait.Inner(animateChangeCardState(label!, phase));
            if (closesAfterwards)
                FightWindow.RequestClosing();
        }
        else if (label is not null)
            setColorsForPreviousEffects(label, phase);

        refreshUpperTooltipBasedOnGameModelState(true);
    }

    /// <summary>The fight is over: no effect is lit any more, and cancelled ones have lost their letters.</summary>
    public void SetColorsForAllEffectsAsUsedEffects()
    {
        Views.CardEffectLabelsController.SetStateToAllUpperTooltipLabels(CardDescriptionGraphicsState.Default);
        var fight = GameModel.Instance?.CurrentFightInfo;
        foreach (var side in (PlayerFightInfo?[])[fight?.Defender, fight?.Attacker])
        {
            if (FightWindow.GetLabelOf(side) is { } label)
                setCardDescriptionToStateAfterFight(label, side!.CardsEffectsCancelled);
        }

        FightStrip.RefreshTriangleCursorVisibility();
    }

    private static bool IsPassedOver(ExpectedActionData_core? next) => next is SelectFighterAsDefenderTriggerEAD
        or ConfirmAttackerAndDefenderSelectionEAD or SelectCardAsFightExtraBoostTriggerEAD or SelectCardAsFightExtraBoostEAD
        or ConfirmAttackCardBoostEAD or SelectCardToDiscardEAD;

    private static bool IsDraw(ExpectedActionData_core? next) => next is DrawCardEAD or DrawCardFromRevealEAD
        or DrawCardsBasedOnDamageDealtEAD or GetSpecificCardsFromDeckAndDiscardEAD or TakeTopCardToHandAndDealBoostDamageEAD;

    private static void setColorsForPreviousEffects(FightWindowLabel label, TimingType phase)
    {
        foreach (var earlier in FightHelper.Timings.Where(timing => timing < phase))
        {
            foreach (var effect in label.Effects.Where(effect => effect.Type.HasFlag(FightHelper.KindOfEffect(earlier))))
                effect.SetState(CardDescriptionGraphicsState.Disabled, true);
        }
    }

    /// <summary>Compares the fight with what it was at the last call, and remembers it.</summary>
    private bool HasFightMovedOn(GameModel model)
    {
        var next = model.GetFirstExpectedTimelineElement();
        var fight = model.CurrentFightInfo is { Attacker: not null, Defender: not null } && !IsPassedOver(next?.EAD)
            ? model.CurrentFightInfo
            : null;
        var phase = fight?.CurrentPhase ?? TimingType.Invalid;
        var isKnown = fight is not null && fight == lastFightData;
        var player = isKnown ? model.GetFirstExpectedOwnerId() : -1;
        var choice = next?.EAD is SelectOptionsFromListEAD or SpendRageEAD ? next.Id : -1;
        var hasMoved = isKnown && phase != TimingType.Invalid
            && (phase != lastFightTiming || player != lastPlayerId || (choice != -1 && choice != _lastChoiceId));
        lastFightData = fight;
        lastFightTiming = phase;
        lastPlayerId = player;
        _lastChoiceId = isKnown ? choice : -1;
        return hasMoved;
    }

    private Routine animateChangeCardState(FightWindowLabel label, TimingType phase)
    {
        FightStrip.RefreshFightPhase(null);
        FightHelper.HighlightEffect(Views, label, phase);
        FightStrip.RefreshTriangleCursorVisibility();
        yield return Wait.Seconds(CardEffectGraphicsElement.FadeDuration * AnimationTimeScale);
        setColorsForPreviousEffects(label, phase);
        var toRead = phase == TimingType.FightAfter && !GlobalPrefsExtensions.IsFastMode ? afterFightDelay : 0;
        yield return Wait.Seconds(GetDelayAfterAnimation + toRead * AnimationTimeScale);
    }

    private void setCardDescriptionToStateAfterFight(FightWindowLabel label, bool cancelled)
    {
        foreach (var effect in label.Effects)
        {
            if (cancelled)
                Views.CardEffectLabelsController.DiableLabelsAndDescriptionArrowsWithOrder(effect.Order);
            else
                effect.SetState(CardDescriptionGraphicsState.Default, true);
        }
    }
}
