/*
 * Lays a sprite over a space whose zones differ from the printed ones. Build makes a full and a
 * half sprite, both hidden, and each Setup shows one of them or neither and picks its picture.
 */
namespace Client;

/// <summary>Covers a printed space, or half of it, while a closed door gives it other zones.</summary>
public sealed class AlternativeTerrainTypeView : Component
{
    private SpriteView _fullSprite = null!, _halfSprite = null!;

    /// <summary>Picks the second picture for <see cref="TerrainType.Terrain4"/>.</summary>
    public bool UseAlternativeSprite { get; set; }

    internal static AlternativeTerrainTypeView Build(SceneObject space) =>
        SceneObject.New<AlternativeTerrainTypeView>("Terrain", space, view =>
    {
        view._fullSprite = BoardSprite.Lying(view.Object, "Full", "zovevu_space_full_1", BoardLayers.Terrain).Hidden();
        view._halfSprite = BoardSprite.Lying(view.Object, "Half", "zovevu_space_half_1", BoardLayers.Terrain).Hidden();
    });

    /// <summary>
    /// Depends only on its two arguments and UseAlternativeSprite, which is read here, so a change
    /// to that property shows at the next call with changed zones.
    /// </summary>
    public void Setup(TerrainType defaultTerrain, TerrainType currentTerrain)
    {
        var isChanged = currentTerrain != defaultTerrain;
        var isHalf = isChanged && BitOperations.PopCount((uint)currentTerrain) > 1;
        _halfSprite.Object.SetActive(isHalf);
        _fullSprite.Object.SetActive(isChanged && !isHalf);
        if (!isChanged)
            return;
        // The half shows just what was added: from Terrain2 to Terrain2 with Terrain3, it gets
        // picture 4.
        var shown = isHalf ? currentTerrain & ~defaultTerrain : currentTerrain;
        (isHalf ? _halfSprite : _fullSprite).Sprite =
            Resources.Sprite("Board", $"zovevu_space_{(isHalf ? "half" : "full")}_{PictureOf(shown)}");
    }

    private int PictureOf(TerrainType terrain) => terrain switch
    {
        TerrainType.Terrain2 => 3,
        TerrainType.Terrain3 => 4,
        TerrainType.Terrain4 => UseAlternativeSprite ? 6 : 5,
        TerrainType.Terrain8 => 2,
        _ => 1,
    };
}
