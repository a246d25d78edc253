/*
 * Finds the space, figure or fog token that belongs to an id, for the rest of the controller. A
 * space is taken by its position in the list, which works because Created sorts the spaces by
 * SpaceID, and only while those ids run from 0 without gaps. Figures are found by scanning their
 * list. Fog is read from the rules' model, with GameModel.Instance preferred to the model that
 * Setup was given.
 */
namespace Client;

// Who stands where.
public sealed partial class BoardController
{
    /// <summary>
    /// The cast turns -1 into 4294967295, so one comparison rejects both negative ids and those
    /// past the end.
    /// </summary>
    public SpaceController? GetSpaceControllerWithId(int id) => (uint)id < (uint)_spacesControllers.Count ? _spacesControllers[id] : null;

    public SpaceController? GetSpaceControllerWithFog(Fog fog) => GetSpaceControllerWithId(fog.FieldId);

    public SpaceController? GetSpaceControllerWithFighterId(FighterID id)
    {
        foreach (var figure in _fighterControllers)
            if (figure.Object.ActiveSelf && figure.FighterModel.fighterID == id)
                return GetSpaceControllerWithId(figure.SpaceID);
        return null;
    }

    public FighterController? GetFighterControllerOnSpace(int id)
    {
        // A lookup for -1 must not find a figure whose own SpaceID is negative, hence the check of
        // id.
        foreach (var figure in _fighterControllers)
            if (figure.SpaceID == id && id >= 0 && figure.Object.ActiveSelf)
                return figure;
        return null;
    }

    public FighterController? GetFighterControllerOnSpace(SpaceController? space) =>
        space is null ? null : GetFighterControllerOnSpace(space.SpaceID);

    /// <summary>The figure of a fighter, hidden or not.</summary>
    public FighterController? GetFighter(FighterID id) => _fighterControllers.Find(figure => figure.FighterModel.fighterID == id);

    public List<FighterController> GetFighters(FighterCharacterType character, FighterType type) =>
        _fighterControllers.FindAll(figure =>
            figure.FighterCharacterType == character && (type == FighterType.Any || figure.FighterType == type));

    public FogController? GetFog(int fogId) => _fogControllers.Find(token => token.FogModel.FogId == fogId);

    /// <summary>The token that lies there in the rules. Only the first player with fog counts.</summary>
    public Fog? GetFogOnSpace(int id)
    {
        foreach (var player in (GameModel.Instance ?? _gameModel)?.Players ?? [])
        {
            if (player.GetFirstComponentOfType<InvisibleManFogComponent>() is not { } fogs)
                continue;
            foreach (var fog in fogs.FogFields)
                if (fog.FieldId == id && id >= 0)
                    return fog;
            return null;
        }

        return null;
    }

    public int GetCountOfAvailableToMoveSpaces() => _spacesControllers.Count(space => space.IsAvailableToMove);

    /// <summary>
    /// A token holds the fog it was last given, so PlaceFigures asks here for the present one
    /// before it looks for the space. The given fog comes back when there is no model, no fog
    /// component or no fog with that id.
    /// </summary>
    private Fog GetCurrentFog(Fog fog)
    {
        var model = GameModel.Instance ?? _gameModel;
        return model?.Players[fog.PlayerId].GetFirstComponentOfType<InvisibleManFogComponent>()?.GetCurrentFogById(fog.FogId) ?? fog;
    }
}
