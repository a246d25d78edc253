namespace Spare;

/// <summary>Shows a stand-in while an entry is scrolled far enough out of sight.</summary>
public sealed class ScrollRectElementAlwaysSeen_core : Component
{
    public Rectangle? elementInScrollRect, scrollRectTransform;
    public SceneObject? gameObjectWhenElementNotVisible;
    public float maximumDistanceForGameObjectToShow;

    public void MakeSureElementIsVisible()
    {
        if (elementInScrollRect is null || scrollRectTransform is not { Local: var window })
            return;
        var y = scrollRectTransform.ToLocal(elementInScrollRect.Position).Y;
        // Clamping makes the distance 0 inside the window. For a window from -300 to 300, a y of
        // 350 gives 50.
        gameObjectWhenElementNotVisible?.SetActive(Math.Abs(y - Math.Clamp(y, window.Y, window.Top)) >= maximumDistanceForGameObjectToShow);
    }

    protected override void EveryFrame() => MakeSureElementIsVisible();
}
