namespace Spare;

/// <summary>Does its work when it becomes active, and whenever its canvas gets other units.</summary>
public abstract class ReferenceSizeFollower : Component
{
    protected MainCanvasManager? mainCanvasManager => field ??= Object.GetInParents<MainCanvasManager>(inactive: true);

    protected abstract void Follow(bool resolutionChanged);

    protected override void BecameActive()
    {
        mainCanvasManager?.OnMainCanvasReferenceResolutionChanged += FollowChange;
        Follow(resolutionChanged: false);
    }

    protected override void BecameInactive() => mainCanvasManager?.OnMainCanvasReferenceResolutionChanged -= FollowChange;

    private void FollowChange(MainCanvasManager canvas) => Follow(resolutionChanged: true);
}
