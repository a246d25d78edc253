namespace Client;

/// <summary>
/// A hero before a sun, with a ribbon and words: it comes down, rests and rises again. If the game waits for it, a click closes it at once.
/// </summary>
/// <remarks>It never fades: its layers would shine through each other.</remarks>
public abstract class HeroBanner : Component, IPointerClick
{
    private const float AnimationShowTime = 0.8f, RestTime = 1, AnimationHideTime = 0.6f;

    /// <summary>From the middle to beyond the upper edge, in heights of the screen.</summary>
    private const float Way = 0.75f;

    private Rectangle _windowLayout = null!;
    private Image _hero = null!;
    private OpacityGroup _group = null!;
    private Label _words = null!;
    private Tween? _showing;

    /// <summary>It is up, and the game waits for it.</summary>
    protected bool IsWaitedFor => Object.ActiveSelf && _group.BlocksPointer;

    public void Close()
    {
        _showing?.Kill();
        Object.SetActive(false);
        Closed();
    }

    public void OnPointerClick(PointerArgs e) => Close();

    protected static T Build<T>(SceneObject canvas, string name, string ribbon) where T : HeroBanner, new() =>
        SceneObject.New<T>(name, canvas, banner =>
        {
            HudUi.Catcher(banner.Stretch().Hidden().Object);
            banner._group = banner.Object.Add<OpacityGroup>();
            banner._windowLayout = Ui.Area(banner.Object, "Banner").Middle(400, 380).Rect!;
            banner._hero = Herald.Build(banner._windowLayout.Object, ribbon, TextStyle.Result, 0.5f).AddFigure();
            Ui.Row(banner._windowLayout.Object, "Words", row =>
            {
                Ui.Plate(row);
                Ui.Space(row, 8);
                banner._words = Ui.Text(row, "", TextStyle.Hint.OnPaper);
                Ui.Space(row, 8);
            }).Pin(bottom: -14, height: 40);
        });

    protected abstract void Closed();

    protected override void BecameActive() => OrvaneInputManager.Instance.OnButtonUp += CloseByButton;

    protected override void BecameInactive()
    {
        _showing?.Kill();
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            OrvaneInputManager.Instance.OnButtonUp -= CloseByButton;
    }

    /// <summary>An older showing ends without a word.</summary>
    /// <param name="figure">None leaves the sun alone.</param>
    /// <param name="words">On the plate below the ribbon; no words, no plate.</param>
    /// <param name="waitedFor">Else clicks go through it to the board.</param>
    protected void Show(Sprite? figure, string words, bool waitedFor)
    {
        _hero.Sprite = figure;
        _hero.Object.SetActive(figure is not null);
        _words.Text = words;
        _words.Object.Parent!.SetActive(words != "");

        _showing?.Kill();
        _group.BlocksPointer = waitedFor;
        Object.SetActive(true);
        var rect = _windowLayout.Middle();
        var rest = rect.AnchoredPosition;
        var above = rest + new Vector2(0, Way * Rect!.Size.Y);
        rect.AnchoredPosition = above;
        _hero.Place.LocalScale = new Vector3(0.9f);
        _showing = new Sequence()
            .Insert(0, Tweens.Anchored(rect, rest, AnimationShowTime).Ease(Ease.OutCubic))
            .Insert(0, Tweens.Scale(_hero.Place, Vector3.One, AnimationShowTime + RestTime))
            .Insert(AnimationShowTime + RestTime, Tweens.Anchored(rect, above, AnimationHideTime).Ease(Ease.InCubic))
            .OnComplete(Close);
    }

    // On release: a card that has the focus would take the same press for its own once the game goes on.
    private void CloseByButton(ActionType button)
    {
        if (button == ActionType.Confirm && !OrvaneInputManager.Instance.IsCovered(Object))
            Close();
    }
}
