namespace Core;

/// <summary>A row of dots, one for each page, of which the present one is bright.</summary>
public sealed class PageIndicator : Component
{
    public Image? firstPageIcon;
    public float spacing;
    public Color activePageIconColor = Color.White, inactivePageIconColor = Color.White.WithAlpha(0.6f);

    private readonly List<Image> pagesIcons = [];

    public int ActivePageId
    {
        get;
        set
        {
            field = getValidPageId(value);
            for (var i = 0; i < pagesIcons.Count; i++)
                pagesIcons[i].Color = i == field ? activePageIconColor : inactivePageIconColor;
        }
    }

    public int getValidPageId(int id) => Math.Max(0, Math.Min(id, pagesIcons.Count - 1));

    /// <summary>There is always one dot at least.</summary>
    public void SetNumberOfPages(int count)
    {
        if (firstPageIcon is null)
            return;
        while (pagesIcons.Count < Math.Max(1, count))
            pagesIcons.Add(pagesIcons.Count == 0 ? firstPageIcon : Objects.Clone(firstPageIcon.Object, Object).Get<Image>()!);
        while (pagesIcons.Count > Math.Max(1, count))
        {
            Objects.Destroy(pagesIcons[^1].Object);
            pagesIcons.RemoveAt(pagesIcons.Count - 1);
        }

        var pitch = firstPageIcon.Rect!.Size.X + spacing;
        for (var i = 0; i < pagesIcons.Count; i++)
            pagesIcons[i].Rect!.AnchoredPosition = new Vector2((i - (pagesIcons.Count - 1) / 2f) * pitch, 0);
        ActivePageId = getValidPageId(ActivePageId);
    }
}
