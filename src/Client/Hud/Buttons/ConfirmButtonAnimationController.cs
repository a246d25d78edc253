namespace Client;

/// <summary>Invites to end the turn: swords meet over the confirm button, which then sends out rings of light.</summary>
public sealed class ConfirmButtonAnimationController : Component
{
    private const float StrikeTime = 0.25f, RestTime = 0.7f, HideSwordsTime = 0.4f, PulseTime = 1.2f, PulseGrowth = 0.55f, Height = 110;

    private readonly List<Image> _animationElements = [];
    private Image _pulse = null!;
    private Tween? _clip;
    private float _pulseAge;

    public static ConfirmButtonAnimationController Build(SceneObject button) =>
        SceneObject.New<ConfirmButtonAnimationController>("Swords", button, swords =>
        {
            swords.Rect!.Stretch();
            swords.Object.ToFirst();
            swords._pulse = Ui.Picture(swords.Object, "Pulse", "ring-large", Theme.Chosen);
            foreach (var mirror in (Mirror[])[Mirror.None, Mirror.X])
            {
                var sword = Ui.Icon(swords.Object, "crossed-swords", 88);
                sword.Mirror = mirror;
                sword.Object.Add<Outline>(outline => outline.Color = Theme.Ink);
                swords._animationElements.Add(sword);
            }

            swords.Stop();
        });

    public void Play()
    {
        if (_clip?.IsPlaying != true)
            SoundType.Play(SoundType.CanConfirmTurn);
        Stop();
        var clip = new Sequence();
        for (var i = 0; i < _animationElements.Count; i++)
        {
            var sword = _animationElements[i];
            sword.Object.SetActive(true);
            sword.Color = Theme.Cream.WithAlpha(0);
            sword.Rect!.AnchoredPosition = new Vector2(i == 0 ? -70 : 70, Height - 70);
            clip.Insert(i * StrikeTime, Tweens.Alpha(sword, 1, StrikeTime))
                .Insert(i * StrikeTime, Tweens.Anchored(sword.Rect, new Vector2(0, Height + 20), StrikeTime).Ease(Ease.OutBack))
                .Insert(2 * StrikeTime + RestTime, Tweens.Alpha(sword, 0, HideSwordsTime).OnComplete(() => sword.Object.SetActive(false)));
        }

        _clip = clip.Call(2 * StrikeTime, OnSecondSwordFinished);
    }

    public void Stop()
    {
        _clip?.Kill();
        _pulse.Object.SetActive(false);
        _animationElements.ForEach(sword => sword.Object.SetActive(false));
    }

    protected override void EveryFrame()
    {
        if (!_pulse.Object.ActiveSelf)
            return;
        _pulseAge = (_pulseAge + Time.Delta / PulseTime) % 1;
        _pulse.Place.LocalScale = new Vector3(1 + PulseGrowth * Ease.OutQuad.At(_pulseAge));
        _pulse.Color = Theme.Chosen.WithAlpha(1 - _pulseAge);
    }

    protected override void Destroyed() => _clip?.Kill();

    private void OnSecondSwordFinished()
    {
        _pulseAge = 0;
        _pulse.Object.SetActive(true);
    }
}
