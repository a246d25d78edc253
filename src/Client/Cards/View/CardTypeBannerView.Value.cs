namespace Client;

// The value of the card and how it changes: the last request wins.
public sealed partial class CardTypeBannerView
{
    private const float DigitsHeight = 47, bigNumberScale = 2, delayAfterBoost = 0.2f;
    private const float standardGradientAnimationTime = 0.6f, quickGradientAnimationTime = 0.2f;
    private const float standardNumberAnimationTime = 0.4f, quickNumberAnimationTime = 0.1f;

    private static readonly Color Raised = Color.Hex("9CE22D"), RaisedPlate = Color.Black, Lowered = Color.Black,
        LoweredPlate = Color.Hex("BB0008");

    private AnimatedLayout _plate = null!, _glow = null!, _digits = null!;
    private ImageNumber _value = null!;
    private LowerCardValueAnimationController _lowering = null!;
    private int currentCombatValue, defaultCombatValue;
    private bool isAnimating;
    private RoutineHandle _rest;

    public static float GradientAnimationTime =>
        GlobalPrefsExtensions.IsFastMode ? quickGradientAnimationTime : standardGradientAnimationTime;
    public static float NumberAnimationTime => GlobalPrefsExtensions.IsFastMode ? quickNumberAnimationTime : standardNumberAnimationTime;

    public bool IsAnimating => isAnimating || _lowering.IsAnimationPlaying;

    /// <summary>The plain value of the card, white and without a plate.</summary>
    public void SetNewNormalNumber(int number, bool withAnimation)
    {
        cancelAnimation();
        if (!withAnimation || number == currentCombatValue)
        {
            setAlpha(_plate, 0);
            setAlpha(_glow, 0);
            showDigits(number, Color.White, 1);
            return;
        }

        isAnimating = true;
        fadeOut(_glow);
        fadeOut(_plate);
        _digits.Animate(NumberAnimationTime, () => _digits.GroupAlpha = 0, () =>
        {
            showDigits(number, Color.White, 0);
            _digits.Animate(NumberAnimationTime, () => _digits.GroupAlpha = 1, () => isAnimating = false);
        });
    }

    /// <summary>A value that the fight has changed: green when raised, on red when lowered.</summary>
    public void SetNewBoostedNumber(int number, bool withAnimation)
    {
        if (!withAnimation)
        {
            cancelAnimation();
            setAlpha(_glow, 0);
            showChanged(number);
        }
        else if (number > currentCombatValue)
            raise(number);
        else if (number < currentCombatValue)
        {
            cancelAnimation();
            _lowering.Play(number, _value, () => showChanged(number));
        }
    }

    /// <summary>Plays how the value falls, and then shows the new one as the normal value.</summary>
    public void PlayLowerCardNumberAnimation(int newValue)
    {
        if (newValue >= currentCombatValue)
            return;
        cancelAnimation();
        _lowering.Play(newValue, _value, () => SetNewNormalNumber(newValue, true));
        currentCombatValue = newValue;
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
        _value = ImageNumber.Build(place, DigitsHeight);
        _digits = _value.Object.Add<AnimatedLayout>();
        _lowering = LowerCardValueAnimationController.Build(place, LoweredPlate);
    }

    private void raise(int number)
    {
        cancelAnimation();
        isAnimating = true;
        setAlpha(_plate, 0);
        _glow.Object.SetActive(true);
        _glow.Animate(GradientAnimationTime, () => _glow.Alpha = 1, () =>
        {
            fadeOut(_glow);
            showPlate(PlateOf(number), 0);
            _plate.Animate(NumberAnimationTime, () => _plate.Alpha = 1);
            showDigits(number, ColorOf(number), 0);
            _digits.Scale = new Vector3(bigNumberScale);
            _digits.Animate(NumberAnimationTime, () =>
            {
                _digits.GroupAlpha = 1;
                _digits.Scale = Vector3.One;
            }, () =>
            {
                if (GlobalPrefsExtensions.IsFastMode || !IsOn)
                    isAnimating = false;
                else
                    _rest = Start(Rest());
            });
        });
    }

    protected override void BecameInactive() => isAnimating = false;

    private Routine Rest()
    {
        yield return Wait.Seconds(delayAfterBoost);
        isAnimating = false;
    }

    // A value that has just grown may still be below the printed one, and the other way round.
    private Color PlateOf(int number) => number < defaultCombatValue ? LoweredPlate : RaisedPlate;

    private Color ColorOf(int number) => number < defaultCombatValue ? Lowered : Raised;

    private void showChanged(int number)
    {
        showPlate(PlateOf(number), 1);
        showDigits(number, ColorOf(number), 1);
    }

    private void showPlate(Color color, float alpha)
    {
        _plate.Object.SetActive(true);
        _plate.Color = color.WithAlpha(alpha);
    }

    private void showDigits(int number, Color color, float alpha)
    {
        _digits.GroupAlpha = alpha;
        _digits.Scale = Vector3.One;
        _value.Bare = color == Lowered;
        _value.SetColors(color);
        _value.SetNumber(number);
        currentCombatValue = number;
    }

    private void cancelAnimation()
    {
        isAnimating = false;
        Stop(_rest);
        _digits.Cancel();
        _plate.Cancel();
        _glow.Cancel();
        _lowering.Stop();
    }

    private static void setAlpha(AnimatedLayout layout, float alpha)
    {
        layout.Alpha = alpha;
        layout.Object.SetActive(alpha > 0);
    }

    private static void fadeOut(AnimatedLayout layout)
    {
        if (layout.Object.ActiveInHierarchy)
            layout.Animate(NumberAnimationTime, () => layout.Alpha = 0, () => layout.Object.SetActive(false));
    }
}
