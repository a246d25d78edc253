namespace Client;

/// <summary>The windows that lead from the lobby into a room, and the ways between them.</summary>
public static class RoomWindows
{
    /// <returns>The window in which a new room begins.</returns>
    public static RoomSetupWindow Build(SceneObject parent, MainMenuNavigator navigator)
    {
        var chooseHero = parent.GetInChildren<ChooseHeroWindow>(inactive: true)!;
        var chooseMap = parent.GetInChildren<ChooseMapWindow>(inactive: true)!;

        var room = OnlineRoomWindow.Build(parent);
        room.chooseHeroWindow = chooseHero;
        navigator.onlineRoomWindow = room;

        var creation = RoomAutoCreationWindow.Build(parent);
        creation.roomWindow = room;
        chooseMap.roomAutoCreationWindow = creation;

        var setup = RoomSetupWindow.Build(parent);
        setup.chooseHeroWindow = chooseHero;
        setup.chooseMapWindow = chooseMap;
        return setup;
    }
}
