namespace Client;

/// <summary>A medal with a number that somebody has named: in doubt at first, then ticked or crossed out.</summary>
public sealed class PredictionAnimationController : Component
{
    public const float Size = 120;

    private const float predictionAnimation = 0.2f, SwingTime = 0.6f;

    private SceneObject animationContainer = null!;
    private Label valueText = null!, _doubt = null!;
    private Image _check = null!, _cross = null!, _ring = null!;

    public static PredictionAnimationController Build(SceneObject parent) =>
        SceneObject.New<PredictionAnimationController>("Prediction", parent, view =>
        {
            view.Rect!.SizeDelta = new Vector2(Size);
            view.animationContainer = SceneObject.New("Medal", view.Object, o =>
            {
                var corner = new Vector2(1, 0);
                o.Rect!.Stretch();
                Ui.Picture(o, "Medal", "medal", Color.White).Stretch(-12);
                Ui.Picture(o, "Ground", "disc", Theme.Night).Stretch(10);
                view._ring = Ui.Picture(o, "Ring", "medal-ring", Theme.Scheme).Stretch(-12);
                view.valueText = Ui.Text(o, "Value", "", 52, "Digits", align: Align.MiddleCentre);
                view.valueText.Rect!.Stretch();
                Ui.Picture(o, "Badge", "disc", Theme.Ink).Place(corner, new(-14, 14), new(52));
                view._doubt = Ui.Text(o, "Doubt", "?", 34, "Digits", Theme.Scheme, Align.MiddleCentre);
                FightLook.Pin(view._doubt.Rect, corner, -14, 14, 52, 52).Pivot = FightLook.Middle;
                view._check = Ui.Icon(o, "check-mark", 34, Theme.Reachable).Place(corner, new(-14, 14), new(34));
                view._check.Kind = ImageKind.Filled;
                view._cross = Ui.Icon(o, "cross-mark", 34, Color.Hex("FF5A4A")).Place(corner, new(-14, 14), new(34));
                o.SetActive(false);
            });
        });

    public void ShowModule() => animationContainer.SetActive(true);

    public void HideModule() => animationContainer.SetActive(false);

    /// <param name="predictedValue">Below 0 the number stays as it is.</param>
    public void Setup(int predictedValue)
    {
        Tweens.KillAll(this);
        if (predictedValue >= 0)
            valueText.Text = $"{predictedValue}";
        Pose(PredictionStatus.Invalid, 0);
    }

    public void PlayOneShotOfPredictionAnimation(int predictedValue, PredictionStatus status, Action? onFinish)
    {
        Setup(predictedValue);
        var length = predictionAnimation + (status == PredictionStatus.Failed ? SwingTime : predictionAnimation);
        FightLook.Glide(this, 0, length, length, time => Pose(status, time), onFinish).Ease(Ease.Linear);
    }

    private void Pose(PredictionStatus status, float time)
    {
        var answered = time - predictionAnimation;
        var known = answered > 0 ? status : PredictionStatus.Invalid;
        _doubt.Place.LocalScale = new Vector3(Math.Max(0, 1 - time / predictionAnimation));
        _doubt.Object.SetActive(answered < 0);
        _check.Fill = known == PredictionStatus.Success ? Math.Min(1, answered / predictionAnimation) : 0;
        _cross.Object.SetActive(known == PredictionStatus.Failed);
        _cross.Place.LocalAngles = new Vector3(0, 0, 90 * (1 - Ease.OutBounce.At(answered / SwingTime)));
        _ring.Color = known switch
        {
            PredictionStatus.Success => Theme.Reachable,
            PredictionStatus.Failed => Theme.Attack,
            _ => Theme.Scheme,
        };
    }
}
