/*
 * Shows a predicted number in a medal, with a badge that turns from a question mark into a tick or
 * a cross. Pose draws the whole look from a status and a time, so both the resting state and each
 * step of the animation come from it. Setup poses time 0, and PlayOneShotOfPredictionAnimation
 * runs the time forward from there. Neither makes the medal visible; that is up to ShowModule.
 */
namespace Client;

/// <summary>A medal with a number that somebody has named: in doubt at first, then ticked or crossed out.</summary>
public sealed class PredictionAnimationController : Component
{
    public const float Size = 120;

    private const float AnswerTime = AnimationsConsts.predictionAnimation, SwingTime = 0.6f;

    private SceneObject _animationContainer = null!;
    private Label _valueText = null!, _doubt = null!;
    private Image _check = null!, _cross = null!, _ring = null!;

    public static PredictionAnimationController Build(SceneObject parent) =>
        SceneObject.New<PredictionAnimationController>("Prediction", parent, view =>
        {
            view.Rect!.SizeDelta = new Vector2(Size);
            view._animationContainer = SceneObject.New("Medal", view.Object, o =>
            {
                o.Stretch();
                var medal = Ui.Portrait(o, Size).Pin();
                medal.Show(Theme.Sprite("disc-large"), Theme.Scheme);
                medal.Picture.Color = Theme.Night;
                view._ring = medal.Ring;
                view._valueText = Ui.Text(o, "", TextStyle.Digits with { Size = 52 }).Stretch();
                var badge = Ui.Picture(o, "Badge", "disc-large", Theme.Ink).At(Size - 14, Size - 14, 52, 52).Object;
                view._doubt = Ui.Text(badge, "?", TextStyle.Digits with { Size = 34, Color = Theme.Scheme }).Stretch();
                view._check = Ui.Icon(badge, "check-mark", 34, Theme.Reachable);
                view._check.Kind = ImageKind.Filled;
                view._cross = Ui.Icon(badge, "cross-mark", 34, Color.Hex("FF5A4A"));
                o.SetActive(false);
            });
        });

    public void ShowModule() => _animationContainer.SetActive(true);

    public void HideModule() => _animationContainer.SetActive(false);

    /// <param name="predictedValue">Below 0 the number stays as it is.</param>
    public void Setup(int predictedValue)
    {
        // Ends a running answer, whose next step would otherwise pose over the reset below.
        Tweens.KillAll(this);
        if (predictedValue >= 0)
            _valueText.Text = $"{predictedValue}";
        Pose(PredictionStatus.Invalid, 0);
    }

    public void PlayOneShotOfPredictionAnimation(int predictedValue, PredictionStatus status, Action? onFinish)
    {
        Setup(predictedValue);
        // The doubt shrinks for AnswerTime; then a cross swings for 0.6 seconds, or a tick fills
        // for another AnswerTime.
        var length = AnswerTime + (status == PredictionStatus.Failed ? SwingTime : AnswerTime);
        // Value and duration are both length and the ease is linear, so time is simply the seconds
        // since the start.
        FightLook.Glide(this, 0, length, length, time => Pose(status, time), () =>
        {
            if (status == PredictionStatus.Success)
                EngineLog.Write(LogKind.Note, "PREDICTION SUCCESS");
            onFinish?.Invoke();
        }).Ease(Ease.Linear);
    }

    private void Pose(PredictionStatus status, float time)
    {
        // Negative while the doubt still shows, and until it is above 0 the real status is held
        // back as Invalid. If AnswerTime were 1, a success at time 1.5 would have its tick half
        // filled.
        var answered = time - AnswerTime;
        var known = answered > 0 ? status : PredictionStatus.Invalid;
        _doubt.Place.LocalScale = new Vector3(Math.Max(0, 1 - time / AnswerTime));
        _doubt.Object.SetActive(answered < 0);
        _check.Fill = known == PredictionStatus.Success ? Math.Min(1, answered / AnswerTime) : 0;
        _cross.Object.SetActive(known == PredictionStatus.Failed);
        // The cross falls from 90 degrees to 0 with a bounce. Before the answer the angle does not
        // matter, as the cross is inactive.
        _cross.Place.LocalAngles = new Vector3(0, 0, 90 * (1 - Ease.OutBounce.At(answered / SwingTime)));
        _ring.Color = known switch
        {
            PredictionStatus.Success => Theme.Reachable,
            PredictionStatus.Failed => Theme.Attack,
            _ => Theme.Scheme,
        };
    }
}
