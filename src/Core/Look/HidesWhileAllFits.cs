namespace Core;

/// <summary>Hides the scroll bar on its object while there is nothing to scroll.</summary>
[Cloneable]
internal sealed class HidesWhileAllFits : Component
{
    /// <summary>A list that was made as high as its lines may still miss them by a rounding error.</summary>
    private const float Whole = 0.9999f;

    private OpacityGroup Group => field ??= Object.Get<OpacityGroup>() ?? Object.Add<OpacityGroup>();
    private Scrollbar Bar => field ??= Object.Get<Scrollbar>()!;

    protected override void AfterUpdates()
    {
        var isSeen = Bar.Size < Whole;
        Group.Alpha = isSeen ? 1 : 0;
        Group.BlocksPointer = isSeen;
    }
}
