namespace Client;

/// <summary>The banner that tells that earlier moves are shown again: two arrows take turns in sliding forwards.</summary>
public sealed class ReplayAnimationController : Component
{
    private const float arrowShift = 11, ArrowLeft = 118;

    private readonly List<Image> _arrows = [];
    private float _time;

    public static ReplayAnimationController Build(SceneObject parent) =>
        SceneObject.New<ReplayAnimationController>("Replay", parent, banner =>
    {
        var o = banner.Object.Pin(top: 88, width: 160, height: 48);
        Ui.Panel(o, "Ground", ground => ground.Stretch());
        Ui.Text(o, "LKey_Replay Banner", TextStyle.GameCaption with { Size = 19 }).Pin(left: 12, width: 96, height: 30);
        for (var i = 0; i < 2; i++)
        {
            banner._arrows.Add(Ui.Picture(o, "Arrow", "arrow", HudUi.Gold).CentreFrom(HudUi.Left, 0, 0, 28));
            banner._arrows[i].Place.Turn(90);
        }

        banner.StopReplayAnimation();
    });

    public void PlayReplayAnimation() => Object.SetActive(true);

    public void StopReplayAnimation()
    {
        Object.SetActive(false);
        _time = 0;
        Show();
    }

    protected override void EveryFrame()
    {
        _time += Time.Delta;
        Show();
    }

    /// <summary>An arrow fades out where it stands for a second, and comes in from the left in the next.</summary>
    private void Show()
    {
        for (var i = 0; i < _arrows.Count; i++)
        {
            var age = (_time + i) % 2;
            _arrows[i].Color = HudUi.Gold.WithAlpha(Math.Abs(1 - age));
            _arrows[i].Rect!.AnchoredPosition = new Vector2(ArrowLeft + arrowShift * (age < 1 ? 1 : age - 1), 0);
        }
    }
}
