namespace Spare;

/// <summary>Changes the entries of a folding menu and the gaps between them.</summary>
public static class MenuEntries
{
    extension(FoldableMenu menu)
    {
        public void Remove(FoldableMenuElement element) => menu.contentList.Remove(element);

        public void SetSpacing(float topSpacing, float spacing, float bottomSpacing)
        {
            menu.defaultTopSpacing = topSpacing;
            menu.defaultSpacing = spacing;
            menu.defaultBottomSpacing = bottomSpacing;
            menu.updateValues();
            menu.updateElementsPosition();
        }
    }
}
