namespace Client;

/// <summary>A room's name as the page's title, and a small sheet with its board, time limit and padlock.</summary>
public sealed class RoomBasicInfoView : Component
{
    private TextWrapper_Core _roomTitle = null!;
    private Label _mapTitle = null!, _timeForMove = null!;
    private Image _map = null!;
    private SceneObject _passwordProtected = null!;

    public static RoomBasicInfoView Build(SceneObject page) => SceneObject.New<RoomBasicInfoView>("Room Facts", page, view =>
    {
        var o = view.Stretch().Object;
        view._roomTitle = TextWrapper_Core.Build(o, TextStyle.Title with { MinSize = 40 }).Named("Title").Box(64, 28, 1600, 72);
        Ui.Area(o, "Sheet", sheet =>
        {
            Ui.Picture(sheet, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
            view._map = Ui.Picture(sheet, "Board", null).At(66, 60, 90, 72);
            view._mapTitle = Ui.Text(sheet, "", TextStyle.Name).Box(122, 20, 218, 42);
            Ui.Icon(sheet, "ic_clock", 24).At(134, 82);
            view._timeForMove = Ui.Text(sheet, "", TextStyle.Fact with { OneLine = true }).Box(154, 66, 156, 32);
            view._passwordProtected = Ui.Icon(sheet, "padlock", 24).At(326, 82).Tooltip("LKey_Room Protected").Object;
        }).Box(1496, 128, 360, 120);
    });

    public void Setup(IRoomLabel_core room)
    {
        var map = room.GetRoomPublicCustomData() is SkirmoraRoomPublicCustomData { MapSelectionType: not MapSelectionType.Random } data
            ? data.MapType
            : MapType.Invalid;
        _roomTitle.SetText(room.GetRoomName());
        _mapTitle.Say(map == MapType.Invalid ? "LKey_MapName_Random" : $"LKey_MapName_{map}");
        _map.Sprite = SpritesManager.GetMapFlagSprite(map) ?? SpritesManager.GetMapFlagSpriteForRandomMap();
        _timeForMove.Say(RoomFacts.TimeLimitKey(room.GetTimeLimit()));
        _passwordProtected.SetActive(room.IsPasswordProtected());
    }
}
