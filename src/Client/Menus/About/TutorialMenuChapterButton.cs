namespace Client;

/// <summary>One chapter of the tutorial. Pointed at or chosen, it grows and tells what it teaches.</summary>
public sealed class TutorialMenuChapterButton : Component, IPointerEnter, IPointerExit
{
    private const float Width = 400, Gap = 32, Folded = 660, Unfolded = 740, Seconds = 0.2f;

    private Toggle _toggle = null!;
    private Label _description = null!;
    private SceneObject _completedBadge = null!;
    private bool _isPointed;
    private float _unfolded;

    public int Number { get; private set; }
    public bool IsSelected => _toggle.IsOn;

    public static TutorialMenuChapterButton Build(SceneObject page, int number, PlayerCharacterType host, ToggleGroup group)
    {
        var toggle = ChosenMark.Tile(page, $"Chapter {number}", group, chosen: null, tile =>
        {
            Ui.Picture(tile, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
            var print = Ui.Cover(tile, "Picture", SpritesManager.GetHeroBackgroundIllustration(host, 0)).Pin(10, 10, top: 10, height: 540);
            print.Rect!.Pivot = new Vector2(0.76f, 1);
            return print;
        }, hasTick: false).Pin(left: 112 + (number - 1) * (Width + Gap), bottom: 200, width: Width, height: Folded);
        return toggle.Object.Add<TutorialMenuChapterButton>(chapter =>
        {
            var body = toggle.Object.Child("Body")!;
            chapter.Number = number;
            chapter._toggle = toggle;
            Ui.Row(body, "Caption", row =>
            {
                Ui.Picture(row, "Sign", SpritesManager.GetTutorialChapterSprite(TutorialChapters.Arc, number))
                    .InLine(64, 64);
                Ui.Text(row, $"LKey_Chapter Name {number}", TextStyle.Banner);
            }, align: Align.MiddleCentre).Pin(left: 10, right: 10, top: 558, height: 84);
            chapter._description =
                Ui.Text(body, $"LKey_Chapter Teaches {number}", TextStyle.Fact.Centred).Pin(24, 24, top: 642, height: 72);
            var disc = Disc(body, "Number", Theme.Rust, place: 22, size: 84);
            Ui.Text(disc, $"{number}", TextStyle.Digits with { Size = 52 }).Stretch();
            chapter._completedBadge = Disc(body, "Completed", Theme.Olive, place: 78, size: 52);
            Ui.Icon(chapter._completedBadge, "check-mark", 34, Theme.Cream);
        });
    }

    public void SetupCompletedBadge(TutorialChapterProgress progress) =>
        _completedBadge.SetActive(progress == TutorialChapterProgress.Complete);

    public void OnPointerEnter(PointerArgs e) => _isPointed = true;

    public void OnPointerExit(PointerArgs e) => _isPointed = false;

    public void Select() => _toggle.SetQuietly(true);

    protected override void BecameInactive() => _isPointed = false;

    protected override void EveryFrame()
    {
        _unfolded = Math.Clamp(_unfolded + (_isPointed || IsSelected ? 1 : -1) * Time.Delta / Seconds, 0, 1);
        Rect!.SizeDelta = new Vector2(Width, float.Lerp(Folded, Unfolded, _unfolded));
        _description.Enabled = _unfolded == 1;
    }

    private static SceneObject Disc(SceneObject body, string name, Color color, float place, float size)
    {
        var disc = Ui.Picture(body, name, "disc-large", Theme.Ink).Pin(left: place, top: place, width: size, height: size).Object;
        Ui.Picture(disc, "Face", "disc-large", color).Stretch(5);
        return disc;
    }
}
