/*
 * Lays out one dot image per page and recolours the dots when the active page changes.
 * SetNumberOfPages fills the list from firstPageIcon, and the ActivePageId setter clamps to that
 * list, so pages must be set before an id above 0 can hold.
 */
namespace Core;

/// <summary>A row of dots, one for each page, of which the present one is bright.</summary>
public sealed class PageIndicator : Component
{
    public Image? firstPageIcon;
    public float spacing;
    public Color activePageIconColor = Color.White, inactivePageIconColor = Color.White.WithAlpha(0.6f);

    private readonly List<Image> _pagesIcons = [];

    public int ActivePageId
    {
        get;
        set
        {
            field = getValidPageId(value);
            for (var i = 0; i < _pagesIcons.Count; i++)
                _pagesIcons[i].Color = i == field ? activePageIconColor : inactivePageIconColor;
        }
    }

    /// <summary>
    /// With 3 dots, 5 gives 2 and -1 gives 0. An empty list makes the upper bound -1, which the
    /// outer Max lifts to 0.
    /// </summary>
    public int getValidPageId(int id) => Math.Max(0, Math.Min(id, _pagesIcons.Count - 1));

    /// <summary>There is always one dot at least.</summary>
    public void SetNumberOfPages(int count)
    {
        if (firstPageIcon is null)
            return;
        // Dot 0 is firstPageIcon itself, the model for the clones. The floor of 1 keeps the next
        // loop from destroying it.
        while (_pagesIcons.Count < Math.Max(1, count))
            _pagesIcons.Add(_pagesIcons.Count == 0 ? firstPageIcon : Objects.Clone(firstPageIcon.Object, Object).Get<Image>()!);
        while (_pagesIcons.Count > Math.Max(1, count))
        {
            Objects.Destroy(_pagesIcons[^1].Object);
            _pagesIcons.RemoveAt(_pagesIcons.Count - 1);
        }

        var pitch = firstPageIcon.Rect!.Size.X + spacing;
        // Centres the row on 0: three dots with a pitch of 20 stand at -20, 0 and 20.
        for (var i = 0; i < _pagesIcons.Count; i++)
            _pagesIcons[i].Rect!.AnchoredPosition = new Vector2((i - (_pagesIcons.Count - 1) / 2f) * pitch, 0);
        // Going through the setter colours new clones and pulls the id back if its dot was
        // removed.
        ActivePageId = getValidPageId(ActivePageId);
    }
}
