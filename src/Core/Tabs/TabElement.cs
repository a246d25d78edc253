/*
 * Passes a press of its button on as OnTabClicked and does not change its own look. A strip that
 * listens answers with Fold or Unfold, and both end in Show.
 */
namespace Core;

/// <summary>One tab of a strip: unfolded while it is the open one.</summary>
public class TabElement : Component
{
    public Button? button;
    public LayoutElement? layoutElement;
    public Image? foldedImage, unfoldedImage;

    public event Action<TabElement>? OnTabClicked;

    public bool Folded { get; private set; }

    public void Click() => OnTabClicked?.Invoke(this);

    public void Fold(bool equalDivision) => Show(folded: true, 0);

    public void Unfold(bool equalDivision, float unfoldedTabWidth) => Show(folded: false, equalDivision ? 0 : unfoldedTabWidth);

    protected override void FirstFrame() => button?.Clicked += Click;

    private void Show(bool folded, float ownWidth)
    {
        Folded = folded;
        layoutElement?.MinWidth = ownWidth;
        // With no width of its own the tab stretches to share the room; with 220 it keeps that
        // minimum and does not stretch.
        layoutElement?.FlexibleWidth = ownWidth > 0 ? 0 : 1;
        foldedImage?.Object.SetActive(folded);
        unfoldedImage?.Object.SetActive(!folded);
    }
}
