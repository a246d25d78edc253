namespace Client;

/// <summary>Stamps a cross on a fight card whose effects are cancelled, and dims their text.</summary>
public sealed class CancelCardEffectAnimationController : Component
{
    private const float standardShowTime = 0.4f, quickShowTime = 0.1f, standardHideTime = 0.8f, quickHideTime = 0.4f;
    private const float startScale = 0.8f, endScale = 0.5f;

    private Image image = null!;
    private RoutineHandle _running;

    private static float showTime => GlobalPrefsExtensions.IsFastMode ? quickShowTime : standardShowTime;
    private static float hideTime => GlobalPrefsExtensions.IsFastMode ? quickHideTime : standardHideTime;

    public static CancelCardEffectAnimationController Build(SceneObject card) =>
        SceneObject.New<CancelCardEffectAnimationController>("Cancel Mark", card, view =>
        {
            view.Rect!.Stretch();
            view.image = FightLook.Part(view.Object, "Cross", "cross", Theme.Attack).Pin(y: -160, width: 380, height: 380);
            view.image.Object.SetActive(false);
        });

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
        image.Object.SetActive(true);
        FightLook.Glide(image, 0, 1, showTime, share =>
        {
            image.Color = image.Color.WithAlpha(Math.Min(1, 3 * share));
            image.Place.LocalScale = new Vector3(float.Lerp(startScale, endScale, share));
        }).Ease(Ease.InCubic);
        yield return Wait.Seconds(showTime - SoundType.LeadToImpact);
        SoundType.Play(SoundType.CancelEffect);
        yield return Wait.Seconds(SoundType.LeadToImpact + AnimationsController.GetDelayAfterAnimation);
        Tweens.Alpha(image, 0, hideTime);
        yield return Wait.Seconds(hideTime);
        image.Object.SetActive(false);
        done?.Invoke();
    }
}
