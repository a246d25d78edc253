namespace Core;

/// <summary>Shows that something holds the focus.</summary>
public abstract class SelectableComponentGraphics : Component
{
    public abstract void Show(bool isFirstShow);

    public abstract void Hide();
}
