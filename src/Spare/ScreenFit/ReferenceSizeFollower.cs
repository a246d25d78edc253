namespace Spare;

/// <summary>Does its work when it becomes active, and whenever its canvas gets other units.</summary>
public abstract class ReferenceSizeFollower : Component
{
    protected MainCanvasManager? MainCanvasManager => field ??= Object.GetInParents<MainCanvasManager>(inactive: true);

    protected abstract void Follow(bool resolutionChanged);

    protected override void BecameActive()
    {
        MainCanvasManager?.OnMainCanvasReferenceResolutionChanged += FollowChange;
        Follow(resolutionChanged: false);
    }

    protected override void BecameInactive() => MainCanvasManager?.OnMainCanvasReferenceResolutionChanged -= FollowChange;

    private void FollowChange(MainCanvasManager canvas) => Follow(resolutionChanged: true);
}
