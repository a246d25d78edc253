namespace Client;

/// <summary>Asks for the board of a local game or an online room. Shown without parameters, it goes on with what it had.</summary>
public sealed class ChooseMapWindow : MainMenuWindowTemplate_core
{
    public MainMenuWindowTemplate_core? localGameSummaryWindow, roomAutoCreationWindow;

    private MapCarousel _carousel = null!;
    private NewGameViewData _newGameViewData = new();

    public static ChooseMapWindow Build(SceneObject parent) =>
        Ui.MenuWindow<ChooseMapWindow>(parent, "LKey_Choose a Board", (window, page) =>
    {
        window._carousel = MapCarousel.Build(page, window, turnsByShoulders: true);
        window._carousel.Chosen += () => window.confirmButton.Submit();
        window.defaultSelectableComponent = window._carousel.Focus;
        Ui.MainButton(page, window, "LKey_Next");
    });

    /// <summary>The chosen board, or one that suits the mode.</summary>
    public static MapType DrawMap(NewGameViewData setup) => setup.MapSlotData.MapSelectionType == MapSelectionType.Random
        ? MenuChance.Draw(MapDataHelper.GetAvailableMapTypes(setup.RuleVariantTeamPlay))
        : setup.MapSlotData.MapType;

    public override void OnConfirmButtonClicked()
    {
        _newGameViewData.SetMapSlotData(_carousel.Current?.MapSlotData);
        if (_newGameViewData is OnlineNewGameViewData room)
            SwitchToWindow(roomAutoCreationWindow, DescribeRoom(room));
        else
            SwitchToWindow(localGameSummaryWindow, new GameToSetUp(_newGameViewData));
    }

    protected override void OnEscape()
    {
        if (!_carousel.TryCloseNote())
            base.OnEscape();
    }

    protected override void BecameActive()
    {
        _newGameViewData = GetParameters<GameToSetUp>()?.Setup ?? _newGameViewData;
        _carousel.Fill(
        [
            new(MapType.Invalid, MapSelectionType.Random),
            .. MapDataHelper.GetAvailableMapTypes(_newGameViewData.RuleVariantTeamPlay)
                .Select(map => new MapSlotData(map, MapSelectionType.NotRandom)),
        ]);
        base.BecameActive();
    }

    private static RoomToCreate DescribeRoom(OnlineNewGameViewData room)
    {
        var hasPassword = room.IsPasswordProtected && room.Password != "";
        return new(
            new RoomCreationData
            {
                DisplayName = room.RoomName,
                PasswordProtected = hasPassword,
                Password = hasPassword ? room.Password : "",
                MaxPlayers = Seating.PlacesOf(room.RuleVariantTeamPlay).Count,
                TimeLimit = room.SelectedTimeLimitForMove,
            },
            new SkirmoraRoomPublicCustomData
            {
                MapType = DrawMap(room),
                MapSelectionType = room.MapSlotData.MapSelectionType,
                HashedGameRulesData = new RulesDataContainer(room.RuleVariantTeamPlay).GetHashedValue(),
            },
            room.PlayerSlotDatas[0]);
    }
}
