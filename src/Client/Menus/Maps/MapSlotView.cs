namespace Client;

/// <summary>A board in its frame, with its name on a ribbon. A random board is black and shows the die.</summary>
public sealed class MapSlotView : Component
{
    private const float Aspect = 1361 / 2048f, Rim = 10;

    private Image _illustration = null!, _randomMapIcon = null!, _doorIcon = null!;
    private Label _title = null!;
    private OpacityGroup _ribbon = null!;

    public static Vector2 SizeFor(float width) => new(width, MathF.Round(width * Aspect));

    public static MapSlotView Build(SceneObject parent) => SceneObject.New<MapSlotView>("Board", parent, view =>
    {
        var o = view.Stretch().Object;
        Ui.Picture(o, "Frame", "sheet", Color.White).Stretch(-Theme.ShadowMargin - Rim);
        view._illustration = Ui.Picture(o, "Picture", null);
        view._randomMapIcon = Ui.Picture(o, "Halo", "halo", MenuLook.HaloColor).Pin(width: 520, height: 520);
        Ui.Picture(view._randomMapIcon.Object, "Die", MenuLook.Part("die")).Pin(width: 250, height: 250);
        var ribbon = Ui.Ribbon(o, "", TextStyle.Title.Centred, height: 76).Pin(bottom: -64);
        view._ribbon = ribbon.Object.Add<OpacityGroup>();
        view._title = ribbon.Label;
        view._doorIcon = Ui.Icon(ribbon.Object, "ic_door_closed", 44);
    });

    /// <param name="share">At 0 the board is dark and has no name, at 1 it is whole.</param>
    public void Highlight(float share)
    {
        _illustration.Tint = _randomMapIcon.Tint = MenuLook.Grey(float.Lerp(0.5f, 1, share));
        _ribbon.Alpha = share;
    }

    public void SetupMapSlot(MapSlotData slot)
    {
        var isRandom = slot.MapSelectionType == MapSelectionType.Random || slot.MapType == MapType.Invalid;
        _illustration.Sprite = SpritesManager.GetMapSprite(isRandom ? MapType.Sarpedon : slot.MapType);
        _illustration.Color = isRandom ? Color.Hex("0E1820") : Color.White;
        _randomMapIcon.Object.SetActive(isRandom);
        _title.Say($"LKey_MapName_{(isRandom ? "Random" : slot.MapType)}");
        _doorIcon.Object.SetActive(!isRandom && slot.MapType == MapType.Zovevu);
    }
}
