namespace Spare;

/// <summary>Keeps its object active on one class of screens only.</summary>
public sealed class EnableOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public ScreenSizeType enableOn = ScreenSizeType.Small;

    protected override void Apply(bool small) => Object.SetActive(small == (enableOn == ScreenSizeType.Small));
}

/// <summary>Shows some objects on small screens and others on regular ones.</summary>
public class SwitchGameObjectOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public List<SceneObject> regularGameObjects = [], smallGameObjects = [];

    protected override void Apply(bool small)
    {
        if (!Enabled)
            return;
        smallGameObjects.ForEach(o => o.SetActive(small));
        regularGameObjects.ForEach(o => o.SetActive(!small));
    }
}

/// <summary>Also gives rectangles the places that were saved for the class of the screen.</summary>
public sealed class BreakpointSaveController_core : SwitchGameObjectOnBreakpoint_core
{
    public List<Rectangle> rectsToSave = [];
    public List<BreakPointSave> smallBreakPointSaves = [], regularBreakPointSaves = [];

    protected override void Apply(bool small)
    {
        var saves = small ? smallBreakPointSaves : regularBreakPointSaves;
        if (saves.Count == 0)
            return;
        base.Apply(small);
        foreach (var (rect, save) in rectsToSave.Zip(saves))
            save.ApplyTo(rect);
    }

    public readonly record struct BreakPointSave(Vector2 position, Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 size)
    {
        public void ApplyTo(Rectangle rect)
        {
            rect.AnchoredPosition = position;
            rect.AnchorMin = anchorMin;
            rect.AnchorMax = anchorMax;
            rect.Pivot = pivot;
            rect.SizeDelta = size;
        }
    }
}
