/*
 * Plays the cross that lands on a card when its effects are cancelled, as one routine per call of
 * AnimateCancel that has a card. Build leaves the cross hidden, and Stamp shows it, fades it and
 * hides it again. Since the stamps share one cross, _running keeps the latest routine so that the
 * next one can wait for it.
 */
namespace Client;

/// <summary>Stamps a cross on a fight card whose effects are cancelled, and dims their text.</summary>
public sealed class CancelCardEffectAnimationController : Component
{
    private const float StandardShowTime = 0.4f, QuickShowTime = 0.1f, StandardHideTime = 0.8f, QuickHideTime = 0.4f;
    private const float StartScale = 0.8f, EndScale = 0.5f;

    private Image _image = null!;
    private RoutineHandle _running;

    private static float ShowTime => GlobalPrefsExtensions.IsFastMode ? QuickShowTime : StandardShowTime;
    private static float HideTime => GlobalPrefsExtensions.IsFastMode ? QuickHideTime : StandardHideTime;

    public static CancelCardEffectAnimationController Build(SceneObject card) =>
        SceneObject.New<CancelCardEffectAnimationController>("Cancel Mark", card, view =>
        {
            view.Rect!.Stretch();
            view._image = FightLook.Part(view.Object, "Cross", "cross", Theme.Attack).Pin(y: -160, width: 380, height: 380);
            view._image.Object.SetActive(false);
        });

    /// <summary>
    /// Without a card onFinish is called at once, even while an earlier stamp still runs.
    /// </summary>
    public void AnimateCancel(CardView? cardView, Action? onFinish)
    {
        if (cardView is null)
            onFinish?.Invoke();
        else
            _running = Scheduler.Run(Stamp(_running, cardView, onFinish), Object);
    }

    private Routine Stamp(RoutineHandle earlier, CardView card, Action? done)
    {
        if (earlier.IsRunning)
            yield return Wait.For(earlier);
        card.GetCardDescriptionView().SetColor(Color.White.WithAlpha(0.5f), true);
        _image.Object.SetActive(true);
        FightLook.Glide(_image, 0, 1, ShowTime, share =>
        {
            // Fully opaque once share reaches a third, while the cross goes on shrinking from 0.8
            // to 0.5.
            _image.Color = _image.Color.WithAlpha(Math.Min(1, 3 * share));
            _image.Place.LocalScale = new Vector3(float.Lerp(StartScale, EndScale, share));
        }).Ease(Ease.InCubic);
        // The sound starts LeadToImpact seconds before the cross has landed, and the next wait
        // makes up for that lead.
        yield return Wait.Seconds(ShowTime - SoundType.LeadToImpact);
        SoundType.Play(SoundType.CancelEffect);
        yield return Wait.Seconds(SoundType.LeadToImpact + AnimationsController.GetDelayAfterAnimation);
        Tweens.Alpha(_image, 0, HideTime);
        yield return Wait.Seconds(HideTime);
        _image.Object.SetActive(false);
        done?.Invoke();
    }
}
