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

    public static TutorialMenuChapterButton Build(SceneObject page, int number, PlayerCharacterType host, ToggleGroup group, Action chosen)
    {
        var toggle = ChosenMark.Tile(page, $"Chapter {number}", group, chosen, tile =>
        {
            Ui.Picture(tile, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
            var print = Ui.Cover(tile, "Picture", SpritesManager.GetHeroBackgroundIllustration(host, 0)).Pin(10, 10, top: 10, height: 540);
            print.Rect!.Pivot = new Vector2(0.76f, 1);
            return print;
        }).Pin(left: 112 + (number - 1) * (Width + Gap), bottom: 200, width: Width, height: Folded);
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
            chapter._completedBadge =
                Ui.Picture(body, "Completed", "disc-large", Theme.Ink).Pin(left: 22, top: 22, width: 84, height: 84).Object;
            Ui.Picture(chapter._completedBadge, "Face", "disc-large", Theme.Olive).Stretch(5);
            Ui.Icon(chapter._completedBadge, "check-mark", 56, Theme.Cream);
        });
    }

    public void SetupCompletedBadge(TutorialChapterProgress progress) =>
        _completedBadge.SetActive(progress == TutorialChapterProgress.Complete);

    public void OnPointerEnter(PointerArgs e) => _isPointed = true;

    public void OnPointerExit(PointerArgs e) => _isPointed = false;

    protected override void BecameInactive() => _isPointed = false;

    protected override void EveryFrame()
    {
        _unfolded = Math.Clamp(_unfolded + (_isPointed || IsSelected ? 1 : -1) * Time.Delta / Seconds, 0, 1);
        Rect!.SizeDelta = new Vector2(Width, float.Lerp(Folded, Unfolded, _unfolded));
        _description.Enabled = _unfolded == 1;
    }
}
