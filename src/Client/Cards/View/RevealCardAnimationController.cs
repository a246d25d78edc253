namespace Client;

/// <summary>Uncovers a card from its lower edge to the upper one, behind a growing mask and under flying chips.</summary>
public sealed class RevealCardAnimationController : Component
{
    private const float standardRevealDuration = 0.8f, quickRevealDuration = 0.2f, fadeOutDuration = 0.2f, Beyond = 100, Below = -50;

    private AnimatedLayout maskLayout = null!;
    private AnimatedLayout? particlesLayout;
    private RectMask _mask = null!;

    public bool IsAnimationPlaying { get; private set; }
    public bool Revealed { get; private set; }

    public static float revealDuration => GlobalPrefsExtensions.IsFastMode ? quickRevealDuration : standardRevealDuration;

    /// <summary>As high as what the mask lies in.</summary>
    private float RevealedHeight => maskLayout.Object.Parent?.Rect?.Size.Y ?? 0;

    internal void Build(AnimatedLayout maskOfCard, AnimatedLayout? particles)
    {
        maskLayout = maskOfCard;
        particlesLayout = particles;
        _mask = maskOfCard.Object.Get<RectMask>()!;
    }

    public void PlayRevealAnimation(Action? onFinished = null)
    {
        SetAsHidden();
        IsAnimationPlaying = true;
        setParticles(true);
        var target = RevealedHeight + Beyond;
        maskLayout.AnimateCustom(revealDuration + fadeOutDuration, t => setMaskHeight(Below + (target - Below) * t), () =>
        {
            SetAsRevealed(true);
            onFinished?.Invoke();
        });
        particlesLayout?.Animate(fadeOutDuration, () => particlesLayout.GroupAlpha = 0, delay: revealDuration);
    }

    public void SetAsHidden()
    {
        SetAsRevealed(false);
        setParticles(false);
    }

    public void SetAsRevealed(bool revealed)
    {
        cancelAllAnimations();
        Revealed = revealed;
        setMaskAsRevealed(revealed);
        _mask.Enabled = !revealed;
        setParticles(!revealed);
    }

    public void SetMaskAsHidden() => setMaskAsRevealed(false);

    public void setMaskAsRevealed(bool revealed) => setMaskHeight(revealed ? RevealedHeight : 0);

    public void cancelAllAnimations()
    {
        maskLayout.Cancel();
        IsAnimationPlaying = false;
    }

    private void setMaskHeight(float height) => maskLayout.Rect!.SetSize(Axis.Y, height);

    private void setParticles(bool visible)
    {
        if (particlesLayout is not { } particles)
            return;
        particles.Cancel();
        particles.GroupAlpha = visible ? 1 : 0;
        particles.Object.SetActive(visible);
    }
}
