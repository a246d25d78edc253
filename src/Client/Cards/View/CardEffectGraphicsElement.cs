/*
 * Holds the state of a sign and turns each change of it into a call of one look method, which
 * subclasses override to paint their layers. The static helpers do the painting: they animate a
 * layer that is active, and otherwise set the end value at once. In either case onFinish is
 * called, so callers can chain steps, and an override has to pass it on for that to hold.
 */
namespace Client;

/// <summary>
/// A sign that stands for one effect of a fight, on a card or in the strip above: its letter, and how far the effect has come.
/// </summary>
public abstract class CardEffectGraphicsElement : Component
{
    public const float StandardFadeDuration = 0.6f, QuickFadeDuration = 0.1f;

    private const float GlowAnimationFadeDuration = 0.2f, GlowAnimationDelayDuration = 0.4f;

    /// <summary>
    /// Read anew for each fade, so a change of the fast mode counts from the next one on.
    /// </summary>
    public static float FadeDuration => GlobalPrefsExtensions.IsFastMode ? QuickFadeDuration : StandardFadeDuration;

    public bool Cancelled { get; private set; }
    public CardDescriptionGraphicsState CurrentState { get; private set; }

    protected static float Ts => AnimationsController.AnimationTimeScale;

    public virtual void SetCancelled(bool value)
    {
        // Only a change counts, and OnEffectCancelled runs only when the sign becomes cancelled,
        // not when that is lifted.
        if (Cancelled == value)
            return;
        Cancelled = value;
        if (value)
            OnEffectCancelled();
    }

    public virtual void SetState(CardDescriptionGraphicsState state, bool animating, Action? onFinish = null)
    {
        // An unchanged state becomes Invalid and falls to the last case, where nothing is painted
        // but onFinish is still called. Hidden ends there too, though it is recorded in
        // CurrentState.
        var look = state == CurrentState ? CardDescriptionGraphicsState.Invalid : state;
        CurrentState = state;
        switch (look)
        {
            case CardDescriptionGraphicsState.Default or CardDescriptionGraphicsState.Disabled:
                SetDefaultState(animating, onFinish);
                break;
            case CardDescriptionGraphicsState.Hover:
                SetHoverState(animating, onFinish);
                break;
            case CardDescriptionGraphicsState.Active:
                SetActiveState(animating, onFinish);
                break;
            default:
                onFinish?.Invoke();
                break;
        }
    }

    protected virtual void OnEffectCancelled()
    {
    }

    protected virtual void SetDefaultState(bool animating, Action? onFinish) => onFinish?.Invoke();

    protected virtual void SetHoverState(bool animating, Action? onFinish) => onFinish?.Invoke();

    protected virtual void SetActiveState(bool animating, Action? onFinish) => onFinish?.Invoke();

    protected static void FadeLayout(AnimatedLayout layout, bool visible, bool animating, Action? onFinish = null)
    {
        // Comes before the check below, which would otherwise find a hidden layer inactive and
        // never fade it in. If a parent is inactive, the value is still set at once.
        if (visible)
            layout.Object.SetActive(true);
        if (!animating || !layout.Object.ActiveInHierarchy)
        {
            layout.Alpha = visible ? 1 : 0;
            layout.Object.SetActive(visible);
            onFinish?.Invoke();
            return;
        }

        layout.Animate(FadeDuration * Ts, () => layout.Alpha = visible ? 1 : 0, () =>
        {
            // A layer that fades out is switched off only now, when it can't be seen any more.
            layout.Object.SetActive(visible);
            onFinish?.Invoke();
        });
    }

    protected static void SetLayoutColor(AnimatedLayout layout, Color color, bool animating, Action? onFinish = null)
    {
        if (animating && layout.Object.ActiveInHierarchy)
        {
            layout.Animate(FadeDuration * Ts, () => layout.Color = color, onFinish);
            return;
        }

        layout.Color = color;
        onFinish?.Invoke();
    }

    /// <summary>Lights up once.</summary>
    protected static void PlayAnimationGlow(AnimatedLayout layout)
    {
        layout.Object.SetActive(true);
        // With a time scale of 1 this takes 0.2 to light up, 0.4 of waiting and 0.2 to fade, 0.8
        // seconds in all; then the layer is switched off.
        layout.Animate(GlowAnimationFadeDuration * Ts, () => layout.Alpha = 1, () =>
            layout.Animate(GlowAnimationFadeDuration, () => layout.Alpha = 0, () => layout.Object.SetActive(false),
                GlowAnimationDelayDuration));
    }

    /// <summary>
    /// 0 gives A and 2 gives C. The order must lie between 0 and 25, since 26 would already give a
    /// bracket.
    /// </summary>
    protected static string OrderToLetter(int order) => ((char)('A' + order)).ToString();
}

/// <summary>How an effect of a card is shown.</summary>
public enum CardDescriptionGraphicsState
{
    /// <summary>
    /// The value CurrentState has at the start, so the first real state is always painted.
    /// </summary>
    Invalid,
    Default,

    /// <summary>The pointer is over it, or over its sign elsewhere.</summary>
    Hover,

    /// <summary>It happens now.</summary>
    Active,

    /// <summary>Over, or cancelled.</summary>
    Disabled,
    /// <summary>
    /// Has no look of its own in the signs; CardDescriptionElement makes its text transparent for
    /// it.
    /// </summary>
    Hidden,
}
