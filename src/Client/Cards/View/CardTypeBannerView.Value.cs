/*
 * Shows the card's combat value on the pennant and moves it from one number to the next with three
 * layers: plate, glow and digits. BuildValue creates them and has to run before a number is set. A
 * request that starts a change first calls CancelAnimation, then chains its steps through
 * completion callbacks, while falling numbers go to LowerCardValueAnimationController. The current
 * value decides between raising and lowering, and the printed value decides the colors.
 */
namespace Client;

// The value of the card and how it changes: the last request wins.
public sealed partial class CardTypeBannerView
{
    private const float DigitsHeight = 47, BigNumberScale = 2, DelayAfterBoost = 0.2f;
    private const float StandardGradientAnimationTime = 0.6f, QuickGradientAnimationTime = 0.2f;
    private const float StandardNumberAnimationTime = 0.4f, QuickNumberAnimationTime = 0.1f;

    private static readonly Color Raised = Color.Hex("9CE22D"), RaisedPlate = Color.Black, Lowered = Color.Black,
        LoweredPlate = Color.Hex("BB0008");

    private AnimatedLayout _plate = null!, _glow = null!, _digits = null!;
    private ImageNumber _value = null!;
    private LowerCardValueAnimationController _lowering = null!;
    /// <summary>
    /// The current value follows ShowDigits, so during a fade or a glow it is still the old number;
    /// only PlayLowerCardNumberAnimation sets it ahead. The default is the printed value, set in
    /// SetupCardView.
    /// </summary>
    private int _currentCombatValue, _defaultCombatValue;
    private bool _isAnimating;
    private RoutineHandle _rest;

    /// <summary>
    /// Read anew at each step, so a switch of fast mode takes effect from the next step of a
    /// running animation.
    /// </summary>
    public static float GradientAnimationTime =>
        GlobalPrefsExtensions.IsFastMode ? QuickGradientAnimationTime : StandardGradientAnimationTime;
    public static float NumberAnimationTime => GlobalPrefsExtensions.IsFastMode ? QuickNumberAnimationTime : StandardNumberAnimationTime;

    /// <summary>
    /// Lowering does not set _isAnimating, so its controller has to be asked as well.
    /// </summary>
    public bool IsAnimating => _isAnimating || _lowering.IsAnimationPlaying;

    /// <summary>The plain value of the card, white and without a plate.</summary>
    public void SetNewNormalNumber(int number, bool withAnimation)
    {
        CancelAnimation();
        // A number that is already current skips the fade but still loses its plate, glow and
        // color.
        if (!withAnimation || number == _currentCombatValue)
        {
            SetAlpha(_plate, 0);
            SetAlpha(_glow, 0);
            ShowDigits(number, Color.White, 1);
            return;
        }

        _isAnimating = true;
        FadeOut(_glow);
        FadeOut(_plate);
        // The number is swapped while the digits are invisible. Fading out and in takes 0.4 + 0.4
        // = 0.8 seconds, or 0.2 in fast mode.
        _digits.Animate(NumberAnimationTime, () => _digits.GroupAlpha = 0, () =>
        {
            ShowDigits(number, Color.White, 0);
            _digits.Animate(NumberAnimationTime, () => _digits.GroupAlpha = 1, () => _isAnimating = false);
        });
    }

    /// <summary>A value that the fight has changed: green when raised, on red when lowered.</summary>
    public void SetNewBoostedNumber(int number, bool withAnimation)
    {
        // With animation, a number equal to the current one changes nothing and leaves a running
        // animation alone.
        if (!withAnimation)
        {
            CancelAnimation();
            SetAlpha(_glow, 0);
            ShowChanged(number);
        }
        else if (number > _currentCombatValue)
            Raise(number);
        else if (number < _currentCombatValue)
        {
            CancelAnimation();
            _lowering.Play(number, _value, () => ShowChanged(number));
        }
    }

    /// <summary>Plays how the value falls, and then shows the new one as the normal value.</summary>
    public void PlayLowerCardNumberAnimation(int newValue)
    {
        if (newValue >= _currentCombatValue)
            return;
        CancelAnimation();
        // If the callback runs after the next line has stored newValue, SetNewNormalNumber finds
        // the number equal to the current one and shows it at once, without a second fade.
        _lowering.Play(newValue, _value, () => SetNewNormalNumber(newValue, true));
        _currentCombatValue = newValue;
    }

    private void BuildValue(SceneObject pennant)
    {
        var place = SceneObject.New("Value", pennant, o => o.Rect!.Stretch(4, 0, 4, 0));
        place.Rect!.AnchorMin = Vector2.UnitY;
        place.Rect.AnchoredPosition = new Vector2(0, -32);
        place.Rect.SetSize(Axis.Y, 56);
        _plate = CardParts.Layer(place, "Plate", "plate", Color.Black);
        _plate.Rect!.Stretch(2, 2, 2, 2);
        _glow = CardParts.Layer(place, "Glow", "glow", Raised);
        _glow.Rect!.Stretch(-22, -24, -22, -24);
        // The number must stay a direct child of this place, because SetLayout hides the whole
        // value of a scheme through the number's parent.
        _value = ImageNumber.Build(place, DigitsHeight);
        _digits = _value.Object.Add<AnimatedLayout>();
        _lowering = LowerCardValueAnimationController.Build(place, LoweredPlate);
    }

    /// <summary>
    /// The old digits stay while the glow rises. At its peak the glow starts to fade, and the plate
    /// and the new digits fade in together, the digits shrinking from double size to normal.
    /// </summary>
    private void Raise(int number)
    {
        CancelAnimation();
        _isAnimating = true;
        SetAlpha(_plate, 0);
        // SetAlpha and FadeOut leave a transparent glow inactive, so it must be switched on before
        // it can be seen rising.
        _glow.Object.SetActive(true);
        _glow.Animate(GradientAnimationTime, () => _glow.Alpha = 1, () =>
        {
            FadeOut(_glow);
            ShowPlate(PlateOf(number), 0);
            _plate.Animate(NumberAnimationTime, () => _plate.Alpha = 1);
            ShowDigits(number, ColorOf(number), 0);
            // Has to follow ShowDigits, which resets the scale to one.
            _digits.Scale = new Vector3(BigNumberScale);
            _digits.Animate(NumberAnimationTime, () =>
            {
                _digits.GroupAlpha = 1;
                _digits.Scale = Vector3.One;
            }, () =>
            {
                // The flag is cleared at once in fast mode or when the component is not on;
                // otherwise Rest holds it for another 0.2 seconds, so that whoever waits on
                // IsAnimating leaves the new value in view.
                if (GlobalPrefsExtensions.IsFastMode || !IsOn)
                    _isAnimating = false;
                else
                    _rest = Start(Rest());
            });
        });
    }

    /// <summary>
    /// A flag left true by an interrupted step would make IsAnimating report an animation that no
    /// longer runs.
    /// </summary>
    protected override void BecameInactive() => _isAnimating = false;

    private Routine Rest()
    {
        yield return Wait.Seconds(DelayAfterBoost);
        _isAnimating = false;
    }

    // A value that has just grown may still be below the printed one, and the other way round.
    private Color PlateOf(int number) => number < _defaultCombatValue ? LoweredPlate : RaisedPlate;

    /// <summary>
    /// Equal to the printed value counts as raised: with 3 printed, a rise from 1 to 2 is still
    /// black on red, and one from 2 to 3 is green on black.
    /// </summary>
    private Color ColorOf(int number) => number < _defaultCombatValue ? Lowered : Raised;

    private void ShowChanged(int number)
    {
        ShowPlate(PlateOf(number), 1);
        ShowDigits(number, ColorOf(number), 1);
    }

    private void ShowPlate(Color color, float alpha)
    {
        _plate.Object.SetActive(true);
        _plate.Color = color.WithAlpha(alpha);
    }

    /// <summary>
    /// Takes effect at once. Callers that want a fade pass alpha 0 and animate GroupAlpha
    /// afterwards.
    /// </summary>
    private void ShowDigits(int number, Color color, float alpha)
    {
        _digits.GroupAlpha = alpha;
        _digits.Scale = Vector3.One;
        _value.Bare = color == Lowered;
        _value.SetColors(color);
        _value.SetNumber(number);
        _currentCombatValue = number;
    }

    /// <summary>
    /// Sets no alpha, scale or number itself, so each caller must then bring the layers into the
    /// state it needs.
    /// </summary>
    private void CancelAnimation()
    {
        _isAnimating = false;
        Stop(_rest);
        _digits.Cancel();
        _plate.Cancel();
        _glow.Cancel();
        _lowering.Stop();
    }

    private static void SetAlpha(AnimatedLayout layout, float alpha)
    {
        layout.Alpha = alpha;
        layout.Object.SetActive(alpha > 0);
    }

    /// <summary>
    /// A layer that is already inactive is left as it is; an active one is switched off once it is
    /// transparent.
    /// </summary>
    private static void FadeOut(AnimatedLayout layout)
    {
        if (layout.Object.ActiveInHierarchy)
            layout.Animate(NumberAnimationTime, () => layout.Alpha = 0, () => layout.Object.SetActive(false));
    }
}
