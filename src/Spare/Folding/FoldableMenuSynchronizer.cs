/*
 * Listens, while active, to the menus in contentList and folds the others when one reports
 * UNFOLDED. Other states are ignored, so the folding starts no new round. Keep the list unchanged
 * while active, or subscriptions and removals no longer match.
 */
namespace Spare;

/// <summary>Folds the other menus of a group when one unfolds.</summary>
public sealed class FoldableMenuSynchronizer : Component
{
    public List<FoldableMenu> contentList = [];

    protected override void BecameActive() => contentList.ForEach(menu => menu.OnFoldableMenuChangedState += FoldOthers);

    protected override void BecameInactive() => contentList.ForEach(menu => menu.OnFoldableMenuChangedState -= FoldOthers);

    private void FoldOthers(FoldableMenu changed, FoldableMenu.FoldableMenuState state)
    {
        if (state != FoldableMenu.FoldableMenuState.UNFOLDED)
            return;
        foreach (var other in contentList.Where(menu => menu != changed))
            other.Fold();
    }
}
