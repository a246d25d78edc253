namespace Client;

/// <summary>A chapter of the rulebook set on paper: heads, pictures, texts, and links to other rules.</summary>
public sealed class RulebookPage : Component
{
    public static readonly TextStyle Text = TextStyle.Body.OnPaper with { Size = 26, MinSize = 0 };

    private const float SideMargin = 92;

    private static readonly Color HeadColor = Color.Hex("93401C");

    private readonly List<(string Title, Rectangle Head)> _heads = [];
    private RulebookWindow _window = null!;
    private ScrollView _scroll = null!;
    private SceneObject? _chapter;
    private Vector2? _placed;

    /// <summary>The reader has scrolled to the part with this title.</summary>
    public event Action<string>? ScrolledTo;

    public static RulebookPage Build(SceneObject sheet, RulebookWindow window) => sheet.Add<RulebookPage>(page =>
    {
        page._window = window;
        page._scroll = Ui.Scroll(sheet, _ => { }).Named("Paper");
        page._scroll.Changed += page.OnScrolled;
    });

    public static void WriteTexts(SceneObject column, IEnumerable<string> keys)
    {
        foreach (var key in keys.Where(key => !string.IsNullOrWhiteSpace(key)))
            Ui.IconText(column, key, Text);
    }

    public void Show(RulebookCategory chapter)
    {
        _chapter?.SetActive(false);
        Objects.Destroy(_chapter);
        _heads.Clear();
        _chapter = SceneObject.New("Chapter", _scroll.Content!.Object, column =>
        {
            Ui.Arrange(column, Axis.Y, 14, new Padding(SideMargin, SideMargin, 12, 24), Align.UpperLeft);
            Ui.Text(column, chapter.TitleLocalizationKey!, TextStyle.Title.OnPaper with { Size = 64 }).Size(height: 84);
            Write(column, chapter, depth: 0);
        });
    }

    /// <summary>A title that has no head of its own is the chapter's.</summary>
    public void ScrollTo(string? title)
    {
        Layout.Now();
        var (content, view) = (_scroll.Content!, _scroll.Viewport!);
        var above = _heads.Find(head => head.Title == title).Head is { } found
            ? (content.WorldBox().Top - found.WorldBox().Top) / content.WorldScale.Y
            : 0;
        _scroll.Stop();
        _placed = null;
        _scroll.Normalized = new Vector2(0, 1 - Math.Min(1, above / Math.Max(1, content.Size.Y - view.Size.Y)));
        _placed = _scroll.Normalized;
    }

    private void OnScrolled(Vector2 position)
    {
        if (_placed is not { } placed || _window.Chapter is not { HasAnySubcategories: true } chapter
            || Math.Abs(placed.Y - position.Y) < 0.001f)
            return;
        _placed = position;
        // The line that is being read wanders down with the scroll bar, so that the last sections are reached as well.
        var view = _scroll.Viewport!.WorldBox();
        var line = float.Lerp(view.Y, view.Top, 0.1f + 0.7f * Math.Clamp(position.Y, 0, 1));
        var passed = _heads.Where(head => chapter.Subcategories.Any(section => section.TitleLocalizationKey == head.Title))
            .Where((head, index) => index == 0 || head.Head.WorldBox().Top >= line);
        if (passed.LastOrDefault().Title is { } title)
            ScrolledTo?.Invoke(title);
    }

    private void Write(SceneObject column, RulebookCategory node, int depth)
    {
        if (depth > 0 && node.HasTitle)
            _heads.Add((node.TitleLocalizationKey!, WriteHead(column, node.TitleLocalizationKey!, depth)));
        if (node.AssetName.Count > 0)
            RulebookIllustrations.Build(column, node);
        else
            WriteTexts(column, node.DescriptionLocalizationKeys);

        // The links of a chapter end it; those of a section stand before its paragraphs.
        if (depth > 0)
            WriteLinks(column, node);
        foreach (var child in node.Subcategories.Where(_window.IsShown))
            Write(column, child, depth + 1);
        if (depth == 0)
            WriteLinks(column, node);
    }

    private static Rectangle WriteHead(SceneObject column, string title, int depth) => Ui.Row(column, "Head", head =>
    {
        Ui.Text(head, title, TextStyle.Name with { Size = depth == 1 ? 38 : 30, Color = HeadColor });
        if (depth == 1)
            Ui.Picture(head, "Rule", "rule", HeadColor.WithAlpha(0.45f)).InLine(0, 14).Flexible();
    }, gap: 16).Size(height: depth == 1 ? 68 : 48).Rect!;

    private void WriteLinks(SceneObject column, RulebookCategory node)
    {
        if (!node.HasAnyCategoryReferences)
            return;
        Ui.Row(column, "Links", row =>
        {
            foreach (var title in node.CategoryReferences)
                Ui.Button(row, title, icon: "next", clicked: () => _window.Open(title), style: TextStyle.SmallButton).Size(height: 48);
        });
    }
}
