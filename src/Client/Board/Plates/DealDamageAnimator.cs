namespace Client;

/// <summary>Three cuts of a gouge that sweep over a fighter when it is hurt, and are gone again.</summary>
public sealed class DealDamageAnimator : Component
{
    private const float StandardAnimationTime = 0.8f, QuickAnimationTime = 0.4f, StartRotation = -16, EndRotation = 10;

    /// <summary>In units of the canvas: how the cuts swing onto the middle of the body, and how far they are drawn on there.</summary>
    private static readonly Vector2 Swing = new(40, -48), Draw = new(-14, 17);

    private readonly BoardUIElement _boardUIElement = new();
    private SceneObject _mark = null!;
    private OpacityGroup _group = null!;
    private FighterController _fighterController = null!;
    private CameraControllerBase_core _cameraController = null!;

    internal static DealDamageAnimator Build(SceneObject canvas) => SceneObject.New<DealDamageAnimator>("Damage", canvas, animator =>
    {
        animator._group = animator.Object.Add<OpacityGroup>(group => group.Alpha = 0);
        animator._mark = Ui.Picture(animator.Object, "Mark", Resources.Sprite("Board", "damage")).Pin(width: 270, height: 270).Object;
    });

    /// <param name="fighter">Who is hurt.</param>
    /// <param name="camera">The mark follows it.</param>
    /// <param name="onHit">Called at the moment of the hit; the mark goes by itself later.</param>
    public void StartDealDamageAnimation(FighterController fighter, CameraControllerBase_core camera, Action? onHit)
    {
        _fighterController = fighter;
        _cameraController = camera;
        _boardUIElement.offsetInWorldSpace = (ScreenBoxes.TopOf(fighter) - fighter.Place.Position) / 2;
        camera.OnCameraDimensionChanged += OnCameraDimensionChanged;
        Follow();
        Start(Sweep());

        Routine Sweep()
        {
            var duration = GlobalPrefsExtensions.IsFastMode ? QuickAnimationTime : StandardAnimationTime;
            // The cuts are drawn while the blow swishes, and are whole when it lands.
            SoundType.Play(SoundType.DealDamage);
            var hasHit = false;
            for (var time = 0f; time < duration; time += Time.Delta)
            {
                if (!hasHit && time >= SoundType.LeadToImpact)
                {
                    hasHit = true;
                    onHit?.Invoke();
                }

                var (t, landed) = (time / duration, Math.Min(1, time / SoundType.LeadToImpact));
                _mark.Rect!.AnchoredPosition = Swing * (1 - landed) + Draw * t;
                _mark.Place.LocalAngles = new Vector3(0, 0, float.Lerp(StartRotation, EndRotation, Ease.OutCubic.At(t)));
                _group.Alpha = Math.Min(landed, Math.Clamp((1 - t) / 0.6f, 0, 1));
                yield return Wait.NextFrame;
            }

            if (!hasHit) // a long frame has passed that moment
                onHit?.Invoke();
            Objects.Destroy(Object);
        }
    }

    protected override void Destroyed()
    {
        if (_cameraController is not null)
            _cameraController.OnCameraDimensionChanged -= OnCameraDimensionChanged;
    }

    private void OnCameraDimensionChanged(CameraControllerBase_core camera, Vector3 position, float height) => Follow();

    private void Follow()
    {
        if (Objects.Exists(_fighterController))
            _boardUIElement.UpdatePosition(_fighterController.Place.Position, _cameraController.MainCamera, Place, Place);
    }
}
