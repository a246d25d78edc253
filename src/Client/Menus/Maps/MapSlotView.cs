namespace Client;

/// <summary>A board in its frame, with its name on a ribbon. A random board is a fan of all boards behind the die.</summary>
public sealed class MapSlotView : Component
{
    private static readonly MapType[] AllMaps = [.. Enum.GetValues<MapType>().Where(map => map != MapType.Invalid)];

    private const float Aspect = 1361 / 2048f, Rim = 10;

    private readonly List<Image> _fan = [];
    private Image _illustration = null!, _randomMapIcon = null!, _doorIcon = null!;
    private Label _title = null!;
    private OpacityGroup _ribbon = null!;

    public static Vector2 SizeFor(float width) => new(width, MathF.Round(width * Aspect));

    public static MapSlotView Build(SceneObject parent) => SceneObject.New<MapSlotView>("Board", parent, view =>
    {
        var o = view.Stretch().Object;
        Ui.Picture(o, "Frame", "sheet", Color.White).Stretch(-Theme.ShadowMargin - Rim);
        view._illustration = Ui.Picture(o, "Picture", null);
        foreach (var _ in AllMaps)
            view.AddToFan(o);
        view._randomMapIcon = Ui.Picture(o, "Halo", "halo", MenuLook.HaloColor).Pin(width: 340, height: 340, y: -90);
        Ui.Picture(view._randomMapIcon.Object, "Die", MenuLook.Part("die")).Pin(width: 170, height: 170);
        var ribbon = Ui.Ribbon(o, "", TextStyle.Title.Centred, height: 76).Pin(bottom: -64);
        view._ribbon = ribbon.Object.Add<OpacityGroup>();
        view._title = ribbon.Label;
        view._doorIcon = Ui.Icon(ribbon.Object, "ic_door_closed", 44);
    });

    /// <summary>The boards lie like cards in a hand.</summary>
    private void AddToFan(SceneObject parent)
    {
        var step = _fan.Count - (AllMaps.Length - 1) / 2f;
        var board = Ui.Picture(parent, "Board in Fan", null).Pin(width: 400, height: 400 * Aspect, x: 92 * step, y: 70 - 9 * step * step);
        board.Place.LocalAngles = new Vector3(0, 0, -8 * step);
        board.Object.Add<Outline>(edge =>
        {
            edge.Color = Theme.Cream;
            edge.Distance = new Vector2(4);
        });
        _fan.Add(board);
    }

    /// <param name="share">At 0 the board is dark and has no name, at 1 it is whole.</param>
    public void Highlight(float share)
    {
        _illustration.Tint = _randomMapIcon.Tint = MenuLook.Grey(float.Lerp(0.5f, 1, share));
        _fan.ForEach(board => board.Tint = _illustration.Tint);
        _ribbon.Alpha = share;
    }

    public void SetupMapSlot(MapSlotData slot)
    {
        var isRandom = slot.MapSelectionType == MapSelectionType.Random || slot.MapType == MapType.Invalid;
        _illustration.Sprite = SpritesManager.GetMapSprite(isRandom ? MapType.Sarpedon : slot.MapType);
        _illustration.Color = isRandom ? Color.Hex("0E1820") : Color.White;
        _randomMapIcon.Object.SetActive(isRandom);
        foreach (var (board, map) in _fan.Zip(AllMaps))
        {
            board.Object.SetActive(isRandom);
            board.Sprite = isRandom ? SpritesManager.GetMapThumbnail(map) : null;
        }

        _title.Say($"LKey_MapName_{(isRandom ? "Random" : slot.MapType)}");
        _doorIcon.Object.SetActive(!isRandom && slot.MapType == MapType.Zovevu);
    }
}
