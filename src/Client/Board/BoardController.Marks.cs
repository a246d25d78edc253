/*
 * Turns lists of ids into states of spaces and of the figures on them. SetSpacesAsAvailableToMove
 * and the methods that go through Mark visit every space and overwrite its state. Those that go
 * through MarkSpace touch only what they are given, so they can add to earlier marks but must run
 * after an overwriting call, not before it.
 */
namespace Client;

// How spaces and figures are marked. Lists of ids; a missing list changes nothing.
public sealed partial class BoardController
{
    /// <summary>All others become unavailable.</summary>
    public void SetSpacesAsAvailableToSelect(IReadOnlyCollection<int>? ids) => Mark(ids, SpaceState.AVAILABLE);

    /// <inheritdoc cref="SetSpacesAsAvailableToSelect"/>
    public void SetSpacesAsEndangered(IReadOnlyCollection<int>? ids) => Mark(ids, SpaceState.ENDANGERED);

    /// <inheritdoc cref="SetSpacesAsAvailableToSelect"/>
    public void SetSpacesAsSelected(IReadOnlyCollection<int>? ids)
    {
        // Mark has to run first, because it sets the state of every space and would overwrite a
        // selection made earlier. For a null list both steps do nothing.
        Mark(ids, SpaceState.AVAILABLE);
        foreach (var id in ids ?? [])
            GetSpaceControllerWithId(id)?.SetAsSelected();
    }

    /// <param name="ids">All others become unavailable, with the figures on them.</param>
    /// <param name="ranges">What it costs to get to each.</param>
    public void SetSpacesAsAvailableToMove(IReadOnlyList<int>? ids, IReadOnlyList<int>? ranges)
    {
        // Costs belong to ids by position, so lists of different lengths are refused as a whole
        // and the old marks stay.
        if (ids is null || ranges is null || ids.Count != ranges.Count)
            return;
        foreach (var space in _spacesControllers)
        {
            // With ids [4, 7] and ranges [1, 3], space 7 is found at 1 and gets the cost 3, while
            // space 5 gives -1 and becomes unavailable. If an id occurs twice, its first cost
            // counts.
            var at = IndexOf(ids, space.SpaceID);
            if (at >= 0)
                space.SetMoveNumber(ranges[at]);
            space.SetState(at >= 0 ? SpaceState.AVAILABLE_MOVE : SpaceState.UNAVAILABLE);
            GetFighterControllerOnSpace(space)?.SetState(at >= 0
                ? FighterController.FighterState.AVAILABLE
                : FighterController.FighterState.UNAVAILABLE);
        }

        static int IndexOf(IReadOnlyList<int> list, int id)
        {
            for (var i = 0; i < list.Count; i++)
                if (list[i] == id)
                    return i;
            return -1;
        }
    }

    public void SetAllSpacesAsState(SpaceState state)
    {
        foreach (var space in _spacesControllers)
            space.SetState(state);
    }

    public void SetAllSpacesAsNormal()
    {
        SetAllSpacesAsState(SpaceState.NORMAL);
        foreach (var figure in _fighterControllers)
        {
            // This lifts the UNAVAILABLE that SetSpacesAsAvailableToMove leaves on figures;
            // setting the spaces alone would not.
            figure.SetState(FighterController.FighterState.AVAILABLE);
            figure.SetInteractable(false);
        }
    }

    /// <summary>Whether costs of moves may be seen.</summary>
    public void SetCanMoveNumberBeVisible(bool value)
    {
        foreach (var space in _spacesControllers)
            space.SetCanMoveNumberBeVisible(value);
    }

    /// <summary>All others keep their marks.</summary>
    public void MarkFightersAsAvailableToSelect(IEnumerable<FighterID>? fighters) => MarkSpacesOf(fighters, SpaceState.AVAILABLE);

    /// <inheritdoc cref="MarkFightersAsAvailableToSelect"/>
    public void MarkFightersAsEndangered(IEnumerable<FighterID>? fighters) => MarkSpacesOf(fighters, SpaceState.ENDANGERED);

    /// <inheritdoc cref="MarkFightersAsAvailableToSelect"/>
    public void MarkFogsAsAvailableToSelect(IEnumerable<Fog>? fogs)
    {
        foreach (var fog in fogs ?? [])
            MarkSpace(fog.FieldId, SpaceState.AVAILABLE);
    }

    /// <summary>
    /// An empty list differs from a missing one: it makes every space unavailable. Figures keep
    /// their state here, unlike in SetSpacesAsAvailableToMove.
    /// </summary>
    private void Mark(IReadOnlyCollection<int>? ids, SpaceState state)
    {
        if (ids is null)
            return;
        foreach (var space in _spacesControllers)
            space.SetState(ids.Contains(space.SpaceID) ? state : SpaceState.UNAVAILABLE);
    }

    private void MarkSpacesOf(IEnumerable<FighterID>? fighters, SpaceState state)
    {
        foreach (var id in fighters ?? [])
            foreach (var figure in _fighterControllers)
                if (figure.FighterModel.fighterID == id)
                    MarkSpace(figure.SpaceID, state);
    }

    private void MarkSpace(int id, SpaceState state)
    {
        // Fighters and fogs that are off the board end here, as their ids match no space.
        if (GetSpaceControllerWithId(id) is not { } space)
            return;
        space.SetState(state);
        // The figure becomes AVAILABLE whatever the state is, so on an ENDANGERED space only the
        // space shows the danger.
        GetFighterControllerOnSpace(space)?.SetState(FighterController.FighterState.AVAILABLE);
    }
}
