namespace Core;

/// <summary>Hides the scroll bar on its object while there is nothing to scroll.</summary>
[Cloneable]
internal sealed class HidesWhileAllFits : Component
{
    private OpacityGroup Group => field ??= Object.Get<OpacityGroup>() ?? Object.Add<OpacityGroup>();
    private Scrollbar Bar => field ??= Object.Get<Scrollbar>()!;

    protected override void AfterUpdates() => Group.Alpha = Bar.Size < 1 ? 1 : 0;
}
