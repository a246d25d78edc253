namespace Client;

/// <summary>A board in its frame, with its name on a ribbon. A random board is a fan of those that may come, behind the die.</summary>
public sealed class MapSlotView : Component
{
    private const float Aspect = 1361 / 2048f, Rim = 10;

    /// <summary>The room of a fan, and the most that it gives to one board, in steps of 92 units.</summary>
    private const float FanWidth = 6, WidestStep = 1.6f;

    private readonly List<Image> _fan = [];
    private SceneObject _fanPlace = null!;
    private Image _illustration = null!, _randomMapIcon = null!, _doorIcon = null!;
    private Label _title = null!;
    private OpacityGroup _ribbon = null!;

    public static Vector2 SizeFor(float width) => new(width, MathF.Round(width * Aspect));

    public static MapSlotView Build(SceneObject parent) => SceneObject.New<MapSlotView>("Board", parent, view =>
    {
        var o = view.Stretch().Object;
        Ui.Picture(o, "Frame", "sheet", Color.White).Stretch(-Theme.ShadowMargin - Rim);
        view._illustration = Ui.Picture(o, "Picture", null);
        view._fanPlace = Ui.Area(o, "Fan");
        view._randomMapIcon = Ui.Picture(o, "Halo", "halo", MenuLook.HaloColor).Pin(width: 340, height: 340, y: -90);
        Ui.Picture(view._randomMapIcon.Object, "Die", MenuLook.Part("die")).Pin(width: 170, height: 170);
        var ribbon = Ui.Ribbon(o, "", TextStyle.Title.Centred, height: 76).Pin(bottom: -64);
        view._ribbon = ribbon.Object.Add<OpacityGroup>();
        view._title = ribbon.Label;
        view._doorIcon = Ui.Icon(ribbon.Object, "ic_door_closed", 44);
    });

    /// <param name="share">At 0 the board is dark and has no name, at 1 it is whole.</param>
    public void Highlight(float share)
    {
        _illustration.Tint = _randomMapIcon.Tint = MenuLook.Grey(float.Lerp(0.5f, 1, share));
        _fan.ForEach(board => board.Tint = _illustration.Tint);
        _ribbon.Alpha = share;
    }

    /// <param name="slot">The board, or chance.</param>
    /// <param name="maps">Among which chance would choose.</param>
    public void SetupMapSlot(MapSlotData slot, IReadOnlyList<MapType> maps)
    {
        var isRandom = slot.MapSelectionType == MapSelectionType.Random || slot.MapType == MapType.Invalid;
        _illustration.Sprite = SpritesManager.GetMapSprite(isRandom ? MapType.Sarpedon : slot.MapType);
        _illustration.Color = isRandom ? Color.Hex("0E1820") : Color.White;
        _randomMapIcon.Object.SetActive(isRandom);
        FanOut(isRandom ? maps : []);
        _title.Say($"LKey_MapName_{(isRandom ? "Random" : slot.MapType)}");
        _doorIcon.Object.SetActive(!isRandom && slot.MapType == MapType.Zovevu);
    }

    /// <summary>The boards lie like cards in a hand.</summary>
    private void FanOut(IReadOnlyList<MapType> maps)
    {
        while (_fan.Count < maps.Count)
            _fan.Add(AddToFan());
        for (var i = 0; i < _fan.Count; i++)
        {
            var board = _fan[i];
            board.Object.SetActive(i < maps.Count);
            if (i >= maps.Count)
                continue;
            board.Sprite = SpritesManager.GetMapThumbnail(maps[i]);
            var step = (i - (maps.Count - 1) / 2f) * Math.Min(WidestStep, FanWidth / Math.Max(1, maps.Count - 1));
            board.Pin(x: 92 * step, y: 70 - 9 * step * step, width: 400, height: 400 * Aspect);
            board.Place.LocalAngles = new Vector3(0, 0, -8 * step);
        }
    }

    private Image AddToFan()
    {
        var board = Ui.Picture(_fanPlace, "Board", null);
        board.Tint = _illustration.Tint;
        board.Object.Add<Outline>(edge =>
        {
            edge.Color = Theme.Cream;
            edge.Distance = new Vector2(4);
        });
        return board;
    }
}
