namespace Spare;

/// <summary>Can be told that the rectangle it depends on was changed from outside.</summary>
public abstract class RectTransformNotifier_core : Component
{
    public abstract void Notify();
}

/// <summary>Applies one set of values on small screens and another on regular ones; before the class is known, none.</summary>
public abstract class ReactOnScreenBreakpointChange_core : RectTransformNotifier_core, IOnScreenBreakpointChanged
{
    public bool refreshOnOnEnable = true, platformSpecific;

    /// <summary>With <see cref="platformSpecific"/>: where it works. Empty: everywhere.</summary>
    public List<PlatformVerifier.PlatformType> platformTypes = [];

    private MainCanvasManager? MainCanvasManager => field ??= Object.GetInParents<MainCanvasManager>(inactive: true);

    public override void Notify() => Refresh();

    public void Refresh() => OnScreenBreakpointChanged(MainCanvasManager?.CurrentScreenSizeType ?? ScreenSizeType.Unknown);

    public virtual void OnScreenBreakpointChanged(ScreenSizeType screenDeviceType)
    {
        var isForPlatform = !platformSpecific || platformTypes.Count == 0 || platformTypes.Contains(PlatformVerifier.CurrentPlatformType);
        if (isForPlatform && screenDeviceType != ScreenSizeType.Unknown)
            Apply(screenDeviceType == ScreenSizeType.Small);
    }

    protected abstract void Apply(bool small);

    /// <summary>The template for the screen; none unless there are both.</summary>
    protected static T? Template<T>(bool small, T? forSmall, T? forRegular) where T : class =>
        forSmall is null || forRegular is null ? null : small ? forSmall : forRegular;

    // It listens while inactive too: some switch their own object off.
    protected override void Created() => MainCanvasManager?.OnScreenBreakpointChanged += OnScreenBreakpointChanged;

    protected override void Destroyed() => MainCanvasManager?.OnScreenBreakpointChanged -= OnScreenBreakpointChanged;

    protected override void BecameActive()
    {
        if (refreshOnOnEnable)
            Refresh();
    }
}
