namespace Client;

/// <summary>The banner that tells that earlier moves are shown again: two arrows take turns in sliding forwards.</summary>
public sealed class ReplayAnimationController : Component
{
    private const float ArrowShift = 11, ArrowsRoom = 52, ArrowRight = 42, TextLeft = 12;

    private readonly List<Image> _arrows = [];
    private float _time;

    public static ReplayAnimationController Build(SceneObject parent) =>
        SceneObject.New<ReplayAnimationController>("Replay", parent, banner =>
    {
        var o = banner.Object;
        Ui.Panel(o, "Ground", ground => ground.Stretch());
        var text = Ui.Text(o, "LKey_Replay Banner", TextStyle.GameCaption with { Size = 19 }).Pin(TextLeft, ArrowsRoom, height: 30);
        o.Pin(top: 88, width: Math.Max(160, TextLeft + MathF.Ceiling(text.PreferredWidth) + ArrowsRoom), height: 48);
        for (var i = 0; i < 2; i++)
        {
            banner._arrows.Add(Ui.Picture(o, "Arrow", "arrow", HudUi.Gold).CentreFrom(HudUi.Right, 0, 0, 28));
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
            _arrows[i].Rect!.AnchoredPosition = new Vector2(ArrowShift * (age < 1 ? 1 : age - 1) - ArrowRight, 0);
        }
    }
}
