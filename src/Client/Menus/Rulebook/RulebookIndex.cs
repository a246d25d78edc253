namespace Client;

/// <summary>
/// A tab for each chapter of the rulebook; that of the open chapter unfolds into tabs for its sections, and folds when it is pressed again.
/// </summary>
public sealed class RulebookIndex : Component
{
    private const float FoldTime = 0.35f, SectionHeight = 44, SectionGap = 4;

    private static readonly Color Closed = Color.Hex("232226");
    private static readonly TextStyle Title = TextStyle.Body with { Font = "Label", OneLine = true };

    private readonly Dictionary<string, Button> _tabs = [];
    private readonly Dictionary<string, Fold> _folds = [];
    private RulebookWindow _window = null!;
    private SceneObject _list = null!;
    private SceneObject? _entries;

    public static RulebookIndex Build(SceneObject sheet, RulebookWindow window) => sheet.Add<RulebookIndex>(index =>
    {
        index._window = window;
        var scroll = Ui.Scroll(sheet, list => index._list = list).Named("Index");
        // The right stick is for the page.
        scroll.Object.Get<SelectableScroll>()?.Enabled = false;
    });

    public Button? FindTab(string? title) => title is null ? null : _tabs.GetValueOrDefault(title);

    public void Show(IEnumerable<RulebookCategory> chapters)
    {
        _entries?.SetActive(false);
        Objects.Destroy(_entries);
        _tabs.Clear();
        _folds.Clear();
        _entries = Ui.Column(_list, "Chapters", column =>
        {
            foreach (var chapter in chapters)
                AddChapter(column, chapter, chapter.TitleLocalizationKey!);
        }, gap: 6);
    }

    public void Unfold(RulebookCategory chapter)
    {
        foreach (var (title, fold) in _folds)
            fold.Set(title == chapter.TitleLocalizationKey);
    }

    private void AddChapter(SceneObject column, RulebookCategory chapter, string title)
    {
        AddTab(column, title, 52, () => Press(title), () => _window.Chapter?.TitleLocalizationKey == title, (o, looks) =>
        {
            looks.Add(Ui.Picture(o, "Ground", "plate", Closed), Closed, Theme.Cream);
            looks.Add(Ui.Text(o, title, Title).Pin(20, 8, 0, 0), Theme.Cream, Theme.Ink);
        });
        var sections = chapter.Subcategories.Where(section => section.HasTitle).ToList();
        if (sections.Count > 0)
            _folds[title] = new Fold(column, sections.Count * (SectionHeight + SectionGap) - SectionGap,
                fold => sections.ForEach(section => AddSection(fold, section)));
    }

    private void Press(string chapter)
    {
        if (_window.Chapter?.TitleLocalizationKey == chapter && _folds.TryGetValue(chapter, out var fold))
            fold.Set(!fold.IsOpen);
        _window.Open(chapter);
    }

    private void AddSection(SceneObject fold, RulebookCategory section)
    {
        var title = section.TitleLocalizationKey!;
        AddTab(fold, title, SectionHeight, () => _window.Open(title), () => _window.Section == title, (o, looks) =>
        {
            looks.Add(Ui.Picture(o, "Ground", "plate", Theme.OptionGround).Pin(28, 0, 0, 0));
            looks.Add(Ui.Icon(o, "next", 20, Theme.Chosen).Pin(left: 38, width: 20, height: 20));
            Ui.Text(o, title, TextStyle.Fact with { OneLine = true }).Pin(68, 8, 0, 0);
        });
    }

    private void AddTab(SceneObject parent, string title, float height, Action pressed, Func<bool> isOpen,
        Action<SceneObject, TwoLooks> build) =>
        _tabs[title] = Ui.Pressable(parent, title[LanguageManager.BetaPrefix.Length..], pressed, tab =>
        {
            var o = tab.Size(height: height).Object;
            Ui.Shade(o, Color.Clear);
            build(o, o.Add<TwoLooks>(looks => looks.When = isOpen));
        });

    /// <summary>The sections of a chapter, which slide out from under its tab.</summary>
    private sealed class Fold
    {
        private readonly SceneObject _room;
        private readonly float _height;
        private Tween? _move;

        public Fold(SceneObject column, float height, Action<SceneObject> build)
        {
            _height = height;
            _room = SceneObject.New("Sections", column, room =>
            {
                room.Add<RectMask>();
                Ui.Column(room, "Tabs", build, gap: SectionGap).Pin(left: 0, right: 0, bottom: 0, height: height);
            }).Size(height: 0).Hidden();
        }

        public bool IsOpen { get; private set; }

        public void Set(bool open)
        {
            if (open == IsOpen)
                return;
            IsOpen = open;
            _room.SetActive(true);
            _move?.Kill();
            _move = Tweens.To(() => _room.Rect!.Size.Y, height =>
            {
                _room.Size(height: height);
                if (open)
                    ScrollIntoView.Show(_room.Rect);
            }, open ? _height : 0, FoldTime, _room).Ease(Ease.InOutCubic).OnComplete(() => _room.SetActive(open));
        }
    }
}
