/*
 * Builds a card of fixed size for one board, then fills it from the board's data. Build leaves the
 * picture and the name empty, so SetupMapSlot has to follow before the card shows anything useful;
 * calling it again with another map replaces all that depends on the map.
 */
namespace Spare;

/// <summary>A small card for a board of a pack: its picture, its name, and the modes that it allows.</summary>
public sealed class DLCMapDescriptionSlot : Component
{
    private static readonly Vector2 Size = new(420, 132);

    private Image _illustration = null!;
    private Label _title = null!, _teams = null!;

    public static DLCMapDescriptionSlot Build(SceneObject parent) => SceneObject.New<DLCMapDescriptionSlot>("Pack Board", parent, slot =>
    {
        var o = slot.Size(Size.X, Size.Y).Object;
        Ui.Picture(o, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
        slot._illustration = Ui.Picture(o, "Picture", null).Box(16, 16, 150, 100);
        slot._title = Ui.Text(o, "", TextStyle.Name).Named("Name").Box(180, 22, 224, 44);
        // Not kept in a field, because this label is the same for every map.
        Ui.Text(o, "LKey_1 vs 1", TextStyle.Fact).Box(180, 72, 96, 34);
        slot._teams = Ui.Text(o, "LKey_2 vs 2", TextStyle.Fact).Box(280, 72, 96, 34);
    });

    public void SetupMapSlot(MapData map)
    {
        _illustration.Sprite = SpritesManager.GetMapSprite(map.MapType);
        _title.Say($"LKey_MapName_{map.MapType}");
        _teams.Object.SetActive(map.RuleVariantTeamPlay == RuleVariantTeamPlay.Enabled);
    }
}
