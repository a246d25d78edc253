/*
 * Reveals a card by growing the mask that clips it. Build nests the card and the chips in the
 * mask, so the chips follow its upper edge while the card stays on the lower one.
 * PlayRevealAnimation resets to hidden, runs the mask and the chips' fade side by side, and
 * settles through SetAsRevealed, which can also be called directly to skip the motion.
 */
namespace Client;

/// <summary>Uncovers a card from its lower edge to the upper one, behind a growing mask and under flying chips.</summary>
public sealed class RevealCardAnimationController : Component
{
    private const float StandardRevealDuration = 0.8f, QuickRevealDuration = 0.2f, FadeOutDuration = 0.2f, Beyond = 100, Below = -50;

    private AnimatedLayout _maskLayout = null!, _particlesLayout = null!;
    private RectMask _mask = null!;

    public CardView CardView { get; private set; } = null!;

    /// <summary>Lies under the card and is seen where that is not; set its sprite.</summary>
    public Image Back { get; private set; } = null!;
    public bool IsAnimationPlaying { get; private set; }
    public bool Revealed { get; private set; }

    /// <summary>
    /// Leaves out the fade of the chips: a full play lasts 0.2 seconds longer, so 1 second, or 0.4
    /// in fast mode.
    /// </summary>
    public static float revealDuration => GlobalPrefsExtensions.IsFastMode ? QuickRevealDuration : StandardRevealDuration;

    /// <summary>As high as what the mask lies in.</summary>
    private float RevealedHeight => _maskLayout.Object.Parent?.Rect?.Size.Y ?? 0;

    /// <summary>A card that lies on its face until it is uncovered.</summary>
    public static RevealCardAnimationController Build(SceneObject parent) =>
        SceneObject.New<RevealCardAnimationController>("Card to Reveal", parent, reveal =>
        {
            reveal.Rect!.SizeDelta = CardView.DefaultCardSize;
            reveal.Back = Ui.Picture(reveal.Object, "Back", "", Color.White);
            reveal._mask = SceneObject.New<RectMask>("Mask", reveal.Object);
            reveal._maskLayout = reveal._mask.Object.Add<AnimatedLayout>();
            reveal.CardView = CardView.Build(reveal._mask.Object);
            StandOn(0, reveal._mask.Rect!, CardView.DefaultCardHeight);
            StandOn(0, reveal.CardView.Rect!, CardView.DefaultCardHeight);

            // What the chisel throws up rides on the edge that uncovers the card.
            var chips = SceneObject.New("Chips", reveal._mask.Object, o => o.SetActive(false));
            reveal._particlesLayout = chips.Add<AnimatedLayout>();
            // Edge 1 with no height puts the chips on the mask's upper edge, wherever that moves.
            StandOn(1, chips.Rect!, 0);
            AddChips(46, Theme.Scheme.WithAlpha(0.4f));
            AddChips(22, Theme.Cream);

            void AddChips(float height, Color color)
            {
                var bites = CardParts.Part(chips, "Bites", "bites", color);
                // The chips stand above the mask's edge and would be clipped away by it.
                bites.Maskable = false;
                StandOn(0, bites.Rect!, height);
            }
        });

    public void PlayRevealAnimation(Action? onFinished = null)
    {
        // Has to come first, as it cancels a running reveal and clears IsAnimationPlaying and the
        // chips, which the next lines set.
        SetAsHidden();
        IsAnimationPlaying = true;
        SetParticles(true);
        var target = RevealedHeight + Beyond;
        // Runs from below the card to beyond its top. With a height of 500 the mask goes from -50
        // to 600, and the end sets it back to exactly 500.
        _maskLayout.AnimateCustom(revealDuration + FadeOutDuration, t => SetMaskHeight(Below + (target - Below) * t), () =>
        {
            // Settles the state before the callback, which thus finds Revealed true and
            // IsAnimationPlaying false.
            SetAsRevealed(true);
            onFinished?.Invoke();
        });
        _particlesLayout.Animate(FadeOutDuration, () => _particlesLayout.GroupAlpha = 0, delay: revealDuration);
    }

    public void SetAsHidden()
    {
        SetAsRevealed(false);
        // SetAsRevealed(false) turns the chips on, so they are put out again afterwards.
        SetParticles(false);
    }

    public void SetAsRevealed(bool revealed)
    {
        cancelAllAnimations();
        Revealed = revealed;
        setMaskAsRevealed(revealed);
        // Once revealed, the card is no longer clipped to the mask's rectangle.
        _mask.Enabled = !revealed;
        SetParticles(!revealed);
    }

    /// <summary>
    /// Changes the height alone; Revealed and the clipping stay as they are.
    /// </summary>
    public void setMaskAsRevealed(bool revealed) => SetMaskHeight(revealed ? RevealedHeight : 0);

    public void cancelAllAnimations()
    {
        // The chips' fade is not stopped here but in SetParticles.
        _maskLayout.Cancel();
        IsAnimationPlaying = false;
    }

    private void SetMaskHeight(float height) => _maskLayout.Rect!.SetSize(Axis.Y, height);

    private void SetParticles(bool visible)
    {
        _particlesLayout.Cancel();
        _particlesLayout.GroupAlpha = visible ? 1 : 0;
        _particlesLayout.Object.SetActive(visible);
    }

    /// <param name="edge">Of the parent: 0 its lower one, 1 its upper one.</param>
    private static void StandOn(float edge, Rectangle rect, float height)
    {
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f, edge);
        // With the pivot at the bottom, a change of height moves the upper edge and leaves the
        // lower one in place.
        rect.Pivot = new Vector2(0.5f, 0);
        rect.AnchoredPosition = default;
        rect.SizeDelta = new Vector2(CardView.DefaultCardWidth, height);
    }
}
