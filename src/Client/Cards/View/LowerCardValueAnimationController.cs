/*
 * Covers a card's value with a falling mark and swaps the digits beneath it. Play shrinks the mark
 * onto the value, reports the new value at the moment of impact, then fades the mark out and ends
 * in Stop, which hides the object again.
 */
namespace Client;

/// <summary>A red mark falls on the value; while it covers the old digits, the new ones take their place.</summary>
public sealed class LowerCardValueAnimationController : Component
{
    private const float StandardTime = 0.35f, QuickTime = 0.1f;

    private AnimatedLayout _mark = null!;

    public event Action<int>? OnValueCovered;

    public bool IsAnimationPlaying { get; private set; }

    internal static LowerCardValueAnimationController Build(SceneObject value, Color color) =>
        CardParts.Layer(value, "Lowering", "plate", color).Object.Add<LowerCardValueAnimationController>(lowering =>
            lowering._mark = lowering.Object.Get<AnimatedLayout>()!);

    public void Play(int newValue, ImageNumber? cardValueImageNumber, Action? onValueCovered)
    {
        Object.SetActive(true);
        IsAnimationPlaying = true;
        // Used for the fall and again for the fade, so the whole takes 0.7 seconds, or 0.2 in fast
        // mode.
        var time = GlobalPrefsExtensions.IsFastMode ? QuickTime : StandardTime;
        _mark.Alpha = 0;
        _mark.Scale = new Vector3(2.4f);
        _mark.Animate(time, () =>
        {
            _mark.Alpha = 1;
            _mark.Scale = Vector3.One;
        }, () =>
        {
            // Listeners are told before the digits change. Without an image number, showing the
            // new value is left to them.
            onValueCovered?.Invoke();
            OnValueCovered?.Invoke(newValue);
            cardValueImageNumber?.SetNumber(newValue);
            _mark.Animate(time, () => _mark.Alpha = 0, Stop);
        }, ease: Ease.InCubic);
    }

    public void Stop()
    {
        _mark.Cancel();
        IsAnimationPlaying = false;
        Object.SetActive(false);
    }
}
