namespace Client;

// Before a card's effect happens in a fight it is lit and can be read, whoever plays it.
public sealed partial class AnimationsController
{
    private const float AfterFightDelay = 1;

    /// <summary>Whose effect of which phase was lit last. An effect takes many steps, and is lit only before the first.</summary>
    private (int PlayerId, TimingType Phase) _litEffect;

    /// <summary>The scheme of another player that was shown again before it asked the local one.</summary>
    private SchemeInfo? _shownScheme;

    /// <summary>Runs before every decision. It takes time only when the fight has come to another effect.</summary>
    public Routine AnimateStateTransition()
    {
        if (GameModel.Instance is not { } model || model.GetFirstExpected() is not { } next)
            yield break;
        var isAsked = next.OwnerPlayerId == LocalPlayerId && AutomaticAnswers.For(model, [next], LocalPlayerId) is null;
        if (isAsked && GlobalPrefs_core.Instance.SkipOppnentsAnimations)
            yield return Wait.Inner(ShowSchemeThatAsks(model));
        if (FindUnlitEffect(model, next) is not { } label)
            yield break;
        // Who is asked has all the time to read.
        yield return Wait.Inner(AnimateChangeCardState(label, next, model.GetCurrentFightPhase(), pauses: !isAsked));
        RefreshUpperTooltipBasedOnGameModelState(true);
    }

    /// <summary>Who skips what others do has not seen the card because of which he is asked.</summary>
    private Routine ShowSchemeThatAsks(GameModel model)
    {
        if (model.CurrentSchemeInfo is not { } scheme || scheme.PlayerID == LocalPlayerId || scheme == _shownScheme
            || _viewControllersManager is null || IsProceedingReplay?.Invoke() == true || RowOf(scheme.PlayerID) is not { } row)
            yield break;
        _shownScheme = scheme;
        MustBeSeen = true;
        PutIntoRow(row, scheme.CardID);
        yield return WaitFor(done => AnimateNonLocalPlayCard(scheme.PlayerID, scheme.CardID, true, done));
        MustBeSeen = false;
    }

    /// <summary>The fight is over: no effect is lit any more, and cancelled ones have lost their letters.</summary>
    public void SetColorsForAllEffectsAsUsedEffects()
    {
        FightHelper.RefreshCancelledEffects(Views);
        Views.CardEffectLabelsController.SetStateToAll(CardDescriptionGraphicsState.Default);
        FightStrip.RefreshTriangleCursorVisibility();
    }

    /// <summary>The banner whose card the step comes from, unless that effect is lit already.</summary>
    private FightWindowLabel? FindUnlitEffect(GameModel model, ExpectedActionData_core? step)
    {
        if (_viewControllersManager is null || step?.HasComponentOfType<CardEffectTag>() != true
            || FightHelper.FindActingLabel(FightWindow, step) is not { } label)
            return null;
        var phase = model.GetCurrentFightPhase();
        return _litEffect != (label.PlayerId, phase) && label.Effects.Any(effect => effect.Type.HasFlag(FightHelper.KindOfEffect(phase)))
            ? label
            : null;
    }

    private Routine AnimateChangeCardState(FightWindowLabel label, ExpectedActionData_core step, TimingType phase, bool pauses)
    {
        _litEffect = (label.PlayerId, phase);
        FightStrip.RefreshFightPhase(null);
        FightHelper.HighlightEffect(Views, label, phase);
        FightStrip.RefreshTriangleCursorVisibility();
        var opening = OpenFightWindow();
        if (!pauses)
            yield break;
        Views.UpperTooltipsController.SetupTooltipUsingEAD(step, true);
        yield return Wait.Inner(opening);
        var toRead = phase == TimingType.FightAfter && !GlobalPrefsExtensions.IsFastMode ? AfterFightDelay : 0;
        yield return Wait.Seconds((CardEffectGraphicsElement.FadeDuration + toRead) * AnimationTimeScale + GetDelayAfterAnimation);
    }
}
