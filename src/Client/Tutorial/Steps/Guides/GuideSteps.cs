/*
 * View steps that switch guides, hints and the hero window on and off. Show does the step's work
 * and TakeBack the opposite; steps with a flag send both through one helper and negate the flag on
 * the way back. Guides are found by their id, and a missing one is passed over. With animated
 * false a step has to reach its end state at once.
 */
namespace Client;

/// <summary>Shows a guide.</summary>
public sealed class ScriptableTutorialEnableElement_core(string objectToEnableID) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => TutorialID_core.Find(objectToEnableID)?.Enable(animated);

    protected override void TakeBack(TutorialController tutorial, bool animated) =>
        TutorialID_core.Find(objectToEnableID)?.Disable(animated);
}

/// <summary>Hides a guide.</summary>
public sealed class ScriptableTutorialDisableElement_core(string objectToDisableID, bool fades = true) : TutorialViewStep
{
    /// <summary>
    /// Both conditions must hold, so with fades false the guide goes, and comes back, without a
    /// transition even in an animated run.
    /// </summary>
    protected override void Show(TutorialController tutorial, bool animated) =>
        TutorialID_core.Find(objectToDisableID)?.Disable(animated && fades);

    protected override void TakeBack(TutorialController tutorial, bool animated) =>
        TutorialID_core.Find(objectToDisableID)?.Enable(animated && fades);
}

/// <summary>Brings in the maneuver button with its whole show, and waits for the end of that.</summary>
public sealed class ScriptableTutorialShowManeuverButton(string maneuverButtonId, float delayPre = 0.6f) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated)
    {
        // Only the run without animation is served here. Otherwise Animate brings the button in,
        // and enabling it now would show it before its entrance.
        if (!animated)
            TutorialID_core.Find(maneuverButtonId)?.Enable(false);
    }

    protected override void TakeBack(TutorialController tutorial, bool animated) =>
        TutorialID_core.Find(maneuverButtonId)?.Disable(animated);

    protected override void Animate(TutorialController tutorial, Action done) => tutorial.Start(ShowAnimation(done));

    private Routine ShowAnimation(Action done)
    {
        yield return Wait.Seconds(delayPre);
        // Both branches must lead to done: the button calls it after its show, and without a
        // button it is called at once, or the wait would never end.
        if (TutorialID_core.Find(maneuverButtonId) is TutorialManeuverButton button)
            button.FullAnimation(done);
        else
            done();
    }
}

/// <summary>Points at a space, or stops doing so.</summary>
public sealed class ScriptableTutorialSwitchPlacePointer(int placeIndex, bool enable = true) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => SwitchPointer(enable, animated);

    /// <summary>
    /// Going back switches the pointer without animation, whatever the caller asks for.
    /// </summary>
    protected override void TakeBack(TutorialController tutorial, bool animated) => SwitchPointer(!enable, false);

    private void SwitchPointer(bool show, bool animated)
    {
        if (TutorialID_core.Find(GuideIds.PlacePointer) is not TutorialPlacePointer pointer)
            return;
        // The place is set for hiding too. A step that switches the pointer off still needs the
        // right placeIndex, because taking it back shows the pointer there again.
        pointer.SetPlace(placeIndex);
        if (show)
            pointer.Enable(animated);
        else
            pointer.Disable(animated);
    }
}

/// <summary>Shows on their plates how far fighters may still move; all others show nothing.</summary>
public sealed class ScriptableTutorialSetFightersAsMoved(params IReadOnlyList<(FighterID Fighter, int Moves)> movesLeft) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated)
    {
        // Fighters without moves are dropped before the two lists are made, so that an index means
        // the same fighter in both: (A, 2), (B, 0), (C, 1) gives A, C and 2, 1.
        var shown = movesLeft.Where(entry => entry.Moves > 0).ToList();
        (TutorialID_core.Find(GuideIds.MoveCounts) as TutorialSwitchMoveCountOnFightersUI)
            ?.EnableForFighters(shown.ConvertAll(entry => entry.Fighter), shown.ConvertAll(entry => entry.Moves));
    }

    protected override void TakeBack(TutorialController tutorial, bool animated) =>
        TutorialID_core.Find(GuideIds.MoveCounts)?.Disable(animated);
}

/// <summary>Keeps a text in the hint, or lets go of it. Both steps name the text, so that going back can bring it again.</summary>
/// <param name="messageParams">Keys among them are translated.</param>
/// <param name="playerId">Whose portrait stands beside it.</param>
public sealed class ScriptableTutorialForceTooltip(string key, bool enable, int playerId = -1, params IReadOnlyList<string> messageParams)
    : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => Execute(tutorial, enable);

    protected override void TakeBack(TutorialController tutorial, bool animated) => Execute(tutorial, !enable);

    /// <summary>
    /// A part counts as a key only if it begins with the prefix, compared character by character;
    /// others, such as a number, go into the text unchanged.
    /// </summary>
    private static object Translated(string part) =>
        part.StartsWith(LanguageManager.BetaPrefix, StringComparison.Ordinal) ? LanguageManager.GetLocalized(part) : part;

    private void Execute(TutorialController tutorial, bool show)
    {
        // Set before the routine starts, for this flag is the condition that keeps the routine
        // going. Setting it to false is all it takes to let go of the text.
        tutorial.KeepTooltipOverwritten = show;
        if (!show)
            return;
        var text = LanguageManager.GetLocalized(key);
        // A text without parameters skips string.Format, which would take braces in it for
        // placeholders.
        if (messageParams.Count > 0)
            text = string.Format(text, [.. messageParams.Select(Translated)]);
        // The condition is a lambda, so the flag is read anew at each check; a value passed once
        // would hold the text for good.
        tutorial.Start(tutorial.Animations.TutorialKeepTooltipOverwrittenWhile(text, playerId, () => tutorial.KeepTooltipOverwritten));
    }
}

/// <summary>Opens the window about a hero, or closes it.</summary>
public sealed class ScriptableTutorialOpenHeroInfo(PlayerCharacterType playerCharacterType, bool openWindow = true) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => SwitchState(tutorial, openWindow, animated);

    /// <summary>
    /// The opposite of what Show did: a step that opened the window closes it, one that closed it
    /// opens it for the same hero, and neither is animated.
    /// </summary>
    protected override void TakeBack(TutorialController tutorial, bool animated) => SwitchState(tutorial, !openWindow, false);

    private void SwitchState(TutorialController tutorial, bool open, bool animated)
    {
        var window = tutorial.viewControllersManager.InfoAboutHeroWindow;
        if (open)
            window.RequestOpenInfoAboutHero(playerCharacterType, InfoAboutHeroWindowController.HeroInformationContentType.Hero, animated);
        else
            window.RequestClosing(animated);
    }
}
