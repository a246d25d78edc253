namespace Client.Cards;

/// <summary>A red mark falls on the value; while it covers the old digits, the new ones take their place.</summary>
public sealed class LowerCardValueAnimationController : Component
{
    private const float standardTime = 0.35f, quickTime = 0.1f;

    private AnimatedLayout mark = null!;

    public event Action<int>? OnValueCovered;

    public bool IsAnimationPlaying { get; private set; }

    internal void Build(AnimatedLayout fallingMark) => mark = fallingMark;

    public void Play(int newValue, ImageNumber? cardValueImageNumber, Action? onValueCovered)
    {
        Object.SetActive(true);
        IsAnimationPlaying = true;
        var time = GlobalPrefsExtensions.IsFastMode ? quickTime : standardTime;
        (mark.Alpha, mark.Scale) = (0, new Vector3(2.4f));
        mark.Animate(time, () => (mark.Alpha, mark.Scale) = (1, Vector3.One), () =>
        {
            onValueCovered?.Invoke();
            OnValueCovered?.Invoke(newValue);
            cardValueImageNumber?.SetNumber(newValue);
            mark.Animate(time, () => mark.Alpha = 0, Stop);
        }, ease: Ease.InCubic);
    }

    public void Stop()
    {
        mark.Cancel();
        IsAnimationPlaying = false;
        Object.SetActive(false);
    }
}
