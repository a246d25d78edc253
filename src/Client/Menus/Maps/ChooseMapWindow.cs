using System.Collections;

namespace Client;

/// <summary>Asks for the board of a local game or an online room. Shown without parameters, it goes on with what it had.</summary>
public sealed class ChooseMapWindow : MainMenuWindowTemplate_core
{
    public MainMenuWindowTemplate_core? localGameSummaryWindow, roomAutoCreationWindow;

    private MapCarousel _carousel = null!;
    private GameCreationSourceType _source;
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
        if (_source == GameCreationSourceType.Local && localGameSummaryWindow is not null)
            switchToWindow(localGameSummaryWindow, new Hashtable { [LocalGameWindow.newGameViewDataParamKey] = _newGameViewData });
        else if (_source == GameCreationSourceType.Online && roomAutoCreationWindow is not null
            && _newGameViewData is OnlineNewGameViewData room)
            switchToWindow(roomAutoCreationWindow, DescribeRoom(room));
    }

    protected override void BecameActive()
    {
        ReadParameters();
        _carousel.Fill(
        [
            new(MapType.Invalid, MapSelectionType.Random),
            .. MapDataHelper.GetAvailableMapTypes(_newGameViewData.RuleVariantTeamPlay)
                .Select(map => new MapSlotData(map, MapSelectionType.NotRandom)),
        ]);
        base.BecameActive();
    }

    private static Hashtable DescribeRoom(OnlineNewGameViewData room)
    {
        var hasPassword = room.IsPasswordProtected && room.Password != "";
        return new Hashtable
        {
            [RoomAutoCreatorWindow_core.RoomCreationDataParamKey] = new RoomCreationData
            {
                DisplayName = room.RoomName,
                PasswordProtected = hasPassword,
                Password = hasPassword ? room.Password : "",
                MaxPlayers = Seating.PlacesOf(room.RuleVariantTeamPlay).Count,
                TimeLimit = room.SelectedTimeLimitForMove,
            },
            [RoomAutoCreatorWindow_core.RoomCustomDataParamKey] = new SkirmoraRoomPublicCustomData
            {
                MapType = DrawMap(room),
                MapSelectionType = room.MapSlotData.MapSelectionType,
                HashedGameRulesData = new RulesDataContainer(room.RuleVariantTeamPlay).GetHashedValue(),
            },
            [RoomAutoCreationWindow.SelectedHeroDataParamKey] = room.PlayerSlotDatas[0],
        };
    }

    private void ReadParameters()
    {
        if (showParameters?[GlobalConsts_core.GameCreationSourceParamKey] is GameCreationSourceType source
            and not GameCreationSourceType.Invalid)
            _source = source;
        var required = _source == GameCreationSourceType.Online ? typeof(OnlineNewGameViewData) : typeof(NewGameViewData);
        var given = showParameters?[LocalGameWindow.newGameViewDataParamKey];
        if (_source == GameCreationSourceType.Invalid)
            DebugLogger_core.LogWarning("Invalid GameCreationSourceType in Choose Map Window!");
        else if (given?.GetType() == required)
            _newGameViewData = (NewGameViewData)given;
        else if (given is not null)
            DebugLogger_core.LogWarning($"Wrong format of NewGameViewData! Required Type is {required.Name}!");
    }
}
