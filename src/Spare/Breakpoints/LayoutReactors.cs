namespace Spare;

/// <summary>Cells and gaps of the own grid by the class of the screen.</summary>
public sealed class SwitchGridLayoutValuesOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public Vector2 regularCellSize, regularSpacing, smallCellSize, smallSpacing;

    protected override void Apply(bool small)
    {
        var grid = Object.Get<GridGroup>();
        if (!grid.OrvaneNullCheck())
            return;
        grid.CellSize = small ? smallCellSize : regularCellSize;
        grid.Spacing = small ? smallSpacing : regularSpacing;
    }
}

/// <summary>Sets the own layout element like one of two others.</summary>
public sealed class SwitchLayoutElementValuesOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public LayoutElement? regularScreenTemplate, smallScreenTemplate;

    protected override void Apply(bool small)
    {
        if (Template(small, smallScreenTemplate, regularScreenTemplate) is not { } model || Object.Get<LayoutElement>() is not { } own)
            return;
        own.Ignore = model.Ignore;
        own.MinWidth = model.MinWidth;
        own.MinHeight = model.MinHeight;
        own.PreferredWidth = model.PreferredWidth;
        own.PreferredHeight = model.PreferredHeight;
        own.FlexibleWidth = model.FlexibleWidth;
        own.FlexibleHeight = model.FlexibleHeight;
        own.Priority = model.Priority;
    }
}

/// <summary>Gives the own row the gaps and padding of one of two others.</summary>
public sealed class SwitchHorizontalLayoutOnBreakpoint_core : ReactOnScreenBreakpointChange_core
{
    public LinearGroup? regularLayouter, smallLayouter;

    protected override void Apply(bool small)
    {
        if (Template(small, smallLayouter, regularLayouter) is not { } model || Object.Get<LinearGroup>() is not { } own)
            return;
        own.Spacing = model.Spacing;
        own.Padding = model.Padding;
    }
}

/// <summary>The spacings of a foldable menu by the class of the screen.</summary>
public sealed class SwitchFoldableMenuSpacingOnBreakpoint : ReactOnScreenBreakpointChange_core
{
    public FoldableMenu? foldableMenu;
    public float topSpacingRegular, spacingRegular, bottomSpacingRegular, topSpacingSmall, spacingSmall, bottomSpacingSmall;

    protected override void Apply(bool small) => foldableMenu?.SetSpacing(small ? topSpacingSmall : topSpacingRegular,
        small ? spacingSmall : spacingRegular, small ? bottomSpacingSmall : bottomSpacingRegular);
}

/// <summary>On some class of screens it switches the group above off, and takes a saved place instead.</summary>
public sealed class BreakpointLayoutElementDynamicPercentageAdjuster_core : ReactOnScreenBreakpointChange_core
{
    public bool disableDynamicLayouterOnSmallBreakpoint, disableDynamicLayouterOnRegularBreakpoint;
    public BreakpointSaveController_core.BreakPointSave breakPointSave;

    /// <summary>Takes its present place as the one for the time without a layout.</summary>
    public void SaveBreakPoint() =>
        breakPointSave = new(Rect!.AnchoredPosition, Rect.AnchorMin, Rect.AnchorMax, Rect.Pivot, Rect.SizeDelta);

    public void EnablePercentageLayoutElement() => SetStatePercentageLayoutElement(true);

    public void DisablePercentageLayoutElement() => SetStatePercentageLayoutElement(false);

    public void SetStatePercentageLayoutElement(bool state)
    {
        if (Object.GetInParents<LinearGroup>(inactive: true) is not { } group || group.Enabled == state)
            return;
        group.Enabled = state;
        if (!state)
            breakPointSave.ApplyTo(Rect!);
    }

    protected override void Apply(bool small) =>
        SetStatePercentageLayoutElement(!(small ? disableDynamicLayouterOnSmallBreakpoint : disableDynamicLayouterOnRegularBreakpoint));
}
