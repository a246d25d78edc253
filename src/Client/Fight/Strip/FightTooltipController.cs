/*
 * Shows a fight as a row of five plates with a message below, and keeps the lit plate in step with
 * the rules. RefreshFightPhase works out the phase from the state of the fight and, only when it
 * differs from the last one, lets Highlight move the light, dim the plates before it and point the
 * message's triangle. Show and Hide fold the row out and in through one number, the spread, from
 * which Spread derives places, opacity and activity. Opening a closed strip with a fight window
 * first resets the plates through SetupForFight.
 */
namespace Client;

/// <summary>Takes the hint's place once the cards are revealed: the five phases of a fight, and below them what happens now.</summary>
public sealed class FightTooltipController : Component
{
    public const float Width = HintPlate.Width;

    /// <summary>
    /// Neighbouring plates cover each other by Overlap. ShareWidth adds it to the room and RestOf
    /// takes it off each step, so the two must agree or the row no longer fills the strip.
    /// </summary>
    private const float Overlap = 9, ShowAnimationTime = 0.6f, HideAnimationTime = 0.4f;

    /// <summary>
    /// The order is that of the plates from left to right, and ElementOf relies on it by index.
    /// </summary>
    private static readonly string[] PhaseKeys =
        ["LKey_IMMEDIATELY", "LKey_DURING COMBAT", "LKey_Phase Damage", "LKey_AFTER COMBAT", "LKey_Phase Result"];

    private readonly List<FightTooltipElementController> _phases = [];
    private OpacityGroup _row = null!;
    /// <summary>
    /// Null while no phase is lit; the triangle is then hidden as well.
    /// </summary>
    private FightTooltipElementController? _currentHighlightedView;
    private FightTooltipControllerFightPhase _lastFightPhase;
    /// <summary>
    /// 0 is folded and 1 laid out; the opening ease carries it a little past 1 before it settles.
    /// </summary>
    private float _spread;

    /// <summary>
    /// The values are not in the order of time: Summary comes before AfterFight here but is the
    /// last plate. Go through ElementOf instead of using a value as an index.
    /// </summary>
    public enum FightTooltipControllerFightPhase { Invalid, Immadiately, DuringFight, DealDamage, Summary, AfterFight }

    /// <summary>
    /// Changes when a slide begins, not when it ends, so IsOpen is already true while the plates
    /// are still moving out.
    /// </summary>
    public ViewState state { get; private set; } = ViewState.CLOSED;
    public bool IsOpen => state == ViewState.OPENED;

    /// <summary>What happens now, below the phases.</summary>
    public FightMessage Message { get; private set; } = null!;

    /// <summary>In the order in which they come: immediately, during, damage, after, result.</summary>
    public IReadOnlyList<FightTooltipElementController> FightTooltipElementControllersList => _phases;

    /// <summary>The strip hangs from the middle of its parent's upper edge.</summary>
    public static FightTooltipController Build(SceneObject parent) => SceneObject.New<FightTooltipController>("Fight Strip", parent, view =>
    {
        view.Pin(top: 0, width: Width, height: 132);
        view.Message = FightMessage.Build(view.Object);
        SceneObject.New("Phases", view.Object, row =>
        {
            row.Pin(top: 12, width: Width, height: FightTooltipElementController.Height);
            view._row = row.Add<OpacityGroup>();
            foreach (var key in PhaseKeys)
            {
                var phase = FightTooltipElementController.Build(row, key);
                phase.CardEffectLabelsContainer.OnLowerGlowShowed += () => view.Message.SetTriangleCursorVisible(false);
                view._phases.Add(phase);
            }
        });
        // The widths come first, because Spread places the plates by them.
        view.ShareWidth();
        view.Spread(0);
    });

    /// <summary>
    /// While the strip is open, another call keeps the lit and dimmed plates and only refreshes the
    /// phase. The action runs when the slide is over, or at once if there is nothing to animate.
    /// </summary>
    public void Show(FightPhaseWindowController? fightWindow, bool animated, Action? afterAction)
    {
        if (fightWindow is not null && !IsOpen)
            SetupForFight(fightWindow);
        state = ViewState.OPENED;
        // After a setup the last phase is Invalid, so a phase that is already running counts as a
        // change and is lit here.
        RefreshFightPhase(null);
        Slide(1, animated ? ShowAnimationTime : 0, Ease.OutBack, afterAction);
    }

    public void Hide(bool animated, Action? afterAction)
    {
        state = ViewState.CLOSED;
        // With animation the plates also turn dim while they slide away; without it they are left
        // undimmed.
        ForgetPhase(animated);
        Message.Hide(animated);
        Slide(0, animated ? HideAnimationTime : 0, Ease.InCubic, afterAction);
    }

    /// <summary>A new fight: no phase is lit, and those in which neither card does anything are dim.</summary>
    public void SetupForFight(FightPhaseWindowController fightWindow)
    {
        // Must come before the loop, since taking the light away also clears the dimming that the
        // loop sets.
        ForgetPhase(false);
        foreach (var timing in FightHelper.Timings)
        {
            var kind = FightHelper.KindOfEffect(timing);
            // Each timing in the list needs a plate of its own, or this fails on null. The plates
            // for damage and result belong to no timing and stay undimmed.
            GetTooltipControllerForPhase(timing)!.ShadeOffView(
                !fightWindow.Effects.Any(effect => effect.Type.HasFlag(kind) && !effect.Cancelled));
        }
    }

    /// <inheritdoc cref="FightMessage.SetText"/>
    public void SetText(string? text, int playerId, bool animated)
    {
        Message.SetText(text, playerId, animated);
        RefreshTriangleCursorVisibility();
    }

    /// <summary>Lights the phase that the fight is in.</summary>
    /// <returns>False when it was lit already.</returns>
    public bool RefreshFightPhase(Action? afterAction)
    {
        var phase = FindPhase();
        var hasChanged = phase != _lastFightPhase;
        _lastFightPhase = phase;
        if (hasChanged)
            Highlight(ElementOf(phase));
        // Runs at once, whether the phase has changed or not, and does not wait for the light to
        // finish its change.
        afterAction?.Invoke();
        return hasChanged;
    }

    public FightTooltipElementController? GetTooltipControllerForPhase(TimingType timing) => ElementOf(timing switch
    {
        TimingType.FightStart => FightTooltipControllerFightPhase.Immadiately,
        TimingType.FightDurning => FightTooltipControllerFightPhase.DuringFight,
        TimingType.FightAfter => FightTooltipControllerFightPhase.AfterFight,
        _ => FightTooltipControllerFightPhase.Invalid,
    });

    /// <summary>The triangle points at the lit phase, unless the letter of an effect is lit there.</summary>
    public void RefreshTriangleCursorVisibility() => Message.SetTriangleCursorVisible(_currentHighlightedView is not null
        && !_phases.Exists(phase => phase.CardEffectLabelsContainer.IsAnyInAGivenState(CardDescriptionGraphicsState.Active)));

    /// <summary>After a cancelled card: dims the later phases that have no effect left.</summary>
    public void ShadeOffFeint()
    {
        // The first phase is left as it is. A phase without any labels is dimmed too, because All
        // is true for an empty list.
        foreach (var timing in (TimingType[])[TimingType.FightDurning, TimingType.FightAfter])
        {
            var phase = GetTooltipControllerForPhase(timing)!;
            phase.ShadeOffView(phase.CardEffectLabelsContainer.Labels.All(label => label.Cancelled));
        }
    }

    public void ShadeOffAll() => _phases.ForEach(phase => phase.ShadeOffView(true));

    /// <summary>
    /// The order of the cases decides: a finished fight is the summary whatever its timing, and
    /// FightAfter wins over the damage. FightDurning, for example, gives DuringFight before the
    /// resolve action and DealDamage from then on.
    /// </summary>
    private static FightTooltipControllerFightPhase FindPhase()
    {
        if (GameplayHelper.Instance is not { GameModel.CurrentFightInfo: { } fight, FightHelper: var helper })
            return FightTooltipControllerFightPhase.Invalid;
        // The rules enter only the phases in which a card does something.
        return fight.CurrentPhase switch
        {
            _ when helper.GetCurrentFightStateType() == FightStateType.FightFinished => FightTooltipControllerFightPhase.Summary,
            TimingType.FightAfter => FightTooltipControllerFightPhase.AfterFight,
            _ when !helper.IsBeforeResolveFightAction() => FightTooltipControllerFightPhase.DealDamage,
            TimingType.FightStart => FightTooltipControllerFightPhase.Immadiately,
            TimingType.FightDurning => FightTooltipControllerFightPhase.DuringFight,
            _ => FightTooltipControllerFightPhase.Invalid,
        };
    }

    private FightTooltipElementController? ElementOf(FightTooltipControllerFightPhase phase) => phase switch
    {
        FightTooltipControllerFightPhase.Immadiately => _phases[0],
        FightTooltipControllerFightPhase.DuringFight => _phases[1],
        FightTooltipControllerFightPhase.DealDamage => _phases[2],
        FightTooltipControllerFightPhase.AfterFight => _phases[3],
        FightTooltipControllerFightPhase.Summary => _phases[4],
        _ => null,
    };

    private void Highlight(FightTooltipElementController? target)
    {
        // After a step back the phase that was lit is still to come.
        if (_currentHighlightedView is { } last)
            last.HighlightView(false, target is not null && _phases.IndexOf(last) < _phases.IndexOf(target), true);
        _currentHighlightedView = target;
        if (target is not null)
        {
            Message.HideUnlessFresh();
            // Takes in phases that were skipped: going from the first plate straight to the fourth
            // dims the second and third as well.
            foreach (var past in _phases.TakeWhile(phase => phase != target))
                past.ShadeOffView(true);
            target.HighlightView(true, false, true);
            // Uses the place where the plate will rest, so the triangle is right even while the
            // row is still sliding.
            Message.PointAt(RestOf(_phases.IndexOf(target)));
        }

        RefreshTriangleCursorVisibility();
    }

    /// <summary>
    /// Puts the strip back to no phase at all, so that the next refresh lights whatever phase it
    /// finds, even the same one as before.
    /// </summary>
    private void ForgetPhase(bool animated)
    {
        _lastFightPhase = FightTooltipControllerFightPhase.Invalid;
        _currentHighlightedView = null;
        Message.ForgetFace();
        _phases.ForEach(phase => phase.HighlightView(false, animated, animated));
        RefreshTriangleCursorVisibility();
    }

    private void Slide(float spread, float seconds, Ease ease, Action? done)
    {
        // Asks for the activity of the strip's own object, not of the row, which is inactive
        // whenever it is folded.
        if (seconds > 0 && _spread != spread && Object.ActiveInHierarchy)
        {
            FightLook.Glide(_row, _spread, spread, seconds, Spread, done).Ease(ease);
            return;
        }

        // Stops a slide that is still running, which would otherwise go on moving the plates after
        // the end value is set.
        Tweens.KillAll(_row);
        Spread(spread);
        done?.Invoke();
    }

    /// <summary>Each plate gets as much of the strip as its word needs in this language.</summary>
    private void ShareWidth()
    {
        // Room for the words alone: the overlaps are won, the margins lost. With room for 500,
        // words of 400 leave 20 more for each of the five plates, while words of 600 are scaled by
        // 5/6 and nothing is spare.
        var room = Width + (_phases.Count - 1) * Overlap - _phases.Count * FightTooltipElementController.Margins;
        var words = _phases.Sum(phase => phase.WordWidth);
        var (scale, spare) = (Math.Min(1, room / words), Math.Max(0, room - words) / _phases.Count);
        _phases.ForEach(phase => phase.Size(MathF.Round(phase.WordWidth * scale + spare + FightTooltipElementController.Margins)));
    }

    /// <summary>
    /// The middle of a plate, measured from the middle of the strip. In a strip 964 wide with five
    /// plates of 200, the first rests at 100 - 482 = -382, the second at 191 + 100 - 482 = -191 and
    /// the third at 0.
    /// </summary>
    private float RestOf(int index) =>
        _phases.Take(index).Sum(phase => phase.Rect!.Size.X - Overlap) + _phases[index].Rect!.Size.X / 2 - Width / 2;

    // At 0 the plates lie on each other at the left end.
    private void Spread(float spread)
    {
        _spread = spread;
        // Fully opaque from two thirds of the way; the clamp also catches the overshoot of the
        // opening ease.
        _row.Alpha = Math.Clamp(spread * 1.5f, 0, 1);
        _row.Object.SetActive(spread > 0);
        for (var i = 0; i < _phases.Count; i++)
            _phases[i].Rect!.AnchoredPosition = new Vector2(float.Lerp(RestOf(0) - 60, RestOf(i), spread), 0);
    }
}
