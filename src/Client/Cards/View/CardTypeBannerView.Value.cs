namespace Client;

// The value of the card and how it changes: the last request wins.
public sealed partial class CardTypeBannerView
{
    private const float bigNumberScale = 2, delayAfterBoost = 0.2f;
    private const float standardGradientAnimationTime = 0.6f, quickGradientAnimationTime = 0.2f;
    private const float standardNumberAnimationTime = 0.4f, quickNumberAnimationTime = 0.1f;

    private static readonly Color Raised = Color.Hex("9CE22D"), RaisedPlate = Color.Black, Lowered = Color.Black,
        LoweredPlate = Color.Hex("BB0008");

    private int currentCombatValue;
    private bool isAnimating;
    private RoutineHandle _rest;

    public static float GradientAnimationTime =>
        GlobalPrefsExtensions.IsFastMode ? quickGradientAnimationTime : standardGradientAnimationTime;
    public static float NumberAnimationTime => GlobalPrefsExtensions.IsFastMode ? quickNumberAnimationTime : standardNumberAnimationTime;

    public bool IsAnimating => isAnimating || _parts.Lowering.IsAnimationPlaying;

    /// <summary>The plain value of the card, white and without a plate.</summary>
    public void SetNewNormalNumber(int number, bool withAnimation)
    {
        cancelAnimation();
        if (!withAnimation || number == currentCombatValue)
        {
            setAlpha(_parts.Plate, 0);
            setAlpha(_parts.Glow, 0);
            showDigits(number, Color.White, 1);
            return;
        }

        isAnimating = true;
        fadeOut(_parts.Glow);
        fadeOut(_parts.Plate);
        _parts.Digits.Animate(NumberAnimationTime, () => _parts.Digits.GroupAlpha = 0, () =>
        {
            showDigits(number, Color.White, 0);
            _parts.Digits.Animate(NumberAnimationTime, () => _parts.Digits.GroupAlpha = 1, () => isAnimating = false);
        });
    }

    /// <summary>A value that the fight has changed: green when raised, on red when lowered.</summary>
    public void SetNewBoostedNumber(int number, bool withAnimation)
    {
        if (!withAnimation)
        {
            cancelAnimation();
            setAlpha(_parts.Glow, 0);
            showChanged(number, number < defaultCombatValue);
        }
        else if (number > currentCombatValue)
            raise(number);
        else if (number < currentCombatValue)
        {
            cancelAnimation();
            _parts.Lowering.Play(number, _parts.Value, () => showChanged(number, lowered: true));
        }
    }

    /// <summary>Plays how the value falls, and then shows the new one as the normal value.</summary>
    public void PlayLowerCardNumberAnimation(int newValue)
    {
        if (newValue >= currentCombatValue)
            return;
        cancelAnimation();
        _parts.Lowering.Play(newValue, _parts.Value, () => SetNewNormalNumber(newValue, true));
        currentCombatValue = newValue;
    }

    private void raise(int number)
    {
        cancelAnimation();
        isAnimating = true;
        setAlpha(_parts.Plate, 0);
        _parts.Glow.Object.SetActive(true);
        _parts.Glow.Animate(GradientAnimationTime, () => _parts.Glow.Alpha = 1, () =>
        {
            fadeOut(_parts.Glow);
            showPlate(RaisedPlate, 0);
            _parts.Plate.Animate(NumberAnimationTime, () => _parts.Plate.Alpha = 1);
            showDigits(number, Raised, 0);
            _parts.Digits.Scale = new Vector3(bigNumberScale);
            _parts.Digits.Animate(NumberAnimationTime, () =>
            {
                _parts.Digits.GroupAlpha = 1;
                _parts.Digits.Scale = Vector3.One;
            }, () =>
            {
                if (GlobalPrefsExtensions.IsFastMode)
                    isAnimating = false;
                else
                    _rest = Start(Rest());
            });
        });
    }

    private Routine Rest()
    {
        yield return Wait.Seconds(delayAfterBoost);
        isAnimating = false;
    }

    private void showChanged(int number, bool lowered)
    {
        showPlate(lowered ? LoweredPlate : RaisedPlate, 1);
        showDigits(number, lowered ? Lowered : Raised, 1);
    }

    private void showPlate(Color color, float alpha)
    {
        _parts.Plate.Object.SetActive(true);
        _parts.Plate.Color = color.WithAlpha(alpha);
    }

    private void showDigits(int number, Color color, float alpha)
    {
        _parts.Digits.GroupAlpha = alpha;
        _parts.Digits.Scale = Vector3.One;
        _parts.Value.Bare = color == Lowered;
        _parts.Value.SetColors(color);
        _parts.Value.SetNumber(number);
        currentCombatValue = number;
    }

    private void cancelAnimation()
    {
        isAnimating = false;
        Stop(_rest);
        _parts.Digits.Cancel();
        _parts.Plate.Cancel();
        _parts.Glow.Cancel();
        _parts.Lowering.Stop();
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
