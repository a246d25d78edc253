/*
 * Works out how a room stands and tells it in one line with an icon. SetupMessage asks StatusOf
 * for the status, has MessageOf turn it into words for saved rooms, and hides the bar when no
 * words come out. Invitations have a fixed text whatever the status, and open rooms have none.
 */
namespace Client;

/// <summary>The cream bar in a room's row that tells whose turn it is, or that the player is invited.</summary>
public sealed class RoomSlotStatusBarViewSkirmora : Component
{
    private static readonly TextStyle Usual = TextStyle.Fact.OnPaper with { Font = "Label", MinSize = 0 };

    private Image _icon = null!;
    private TextWrapper_Core _message = null!;

    public enum GameStatusAtLobby { Invalid, YourTurn, OpponentsTurn, NotStarted, Ended }

    public static RoomSlotStatusBarViewSkirmora Build(SceneObject parent) =>
        SceneObject.New<RoomSlotStatusBarViewSkirmora>("Status", parent, view => Ui.Row(Line(view.Object), "Bar", bar =>
        {
            bar.Size(height: 34).MinWidth(250).Get<LinearGroup>()!.Padding = new Padding(Left: 12, Right: 16, Top: 0, Bottom: 0);
            Ui.Picture(bar, "Plate", "plate", Theme.Cream);
            view._icon = Ui.Icon(bar, "ic_clock", 22, Theme.Ink);
            view._message = TextWrapper_Core.Build(bar, Usual);
        }));

    /// <summary>
    /// A started game has a turn to tell only if it is a saved room with at least one current
    /// actor; otherwise it falls through to Invalid, which has no message.
    /// </summary>
    public static GameStatusAtLobby StatusOf(IRoomLabel_core room) => room.GetLobbyState() switch
    {
        RoomLobbyState.Open or RoomLobbyState.Full => GameStatusAtLobby.NotStarted,
        RoomLobbyState.GameStarted when room is ISavedRoom_core saved && saved.GetCurrentActors().Count > 0 =>
            saved.IsActorCurrentActor() ? GameStatusAtLobby.YourTurn : GameStatusAtLobby.OpponentsTurn,
        RoomLobbyState.GameEnded => GameStatusAtLobby.Ended,
        _ => GameStatusAtLobby.Invalid,
    };

    /// <summary>Hidden where there is nothing to tell.</summary>
    public void SetupMessage(MultiplayerRoomSlotType slotType, IRoomLabel_core room)
    {
        var status = StatusOf(room);
        var message = slotType switch
        {
            MultiplayerRoomSlotType.Invitation => LanguageManager.GetLocalized("LKey_InvitedToRoom"),
            MultiplayerRoomSlotType.SavedRoom => MessageOf(status, room),
            _ => "",
        };
        Object.SetActive(message != "");
        _icon.Sprite = Theme.Sprite(slotType == MultiplayerRoomSlotType.Invitation ? "ic_invitation" : "ic_clock");
        // Capitals change the width of a text, so they are set before it is fitted. The 440 leaves
        // room in the slot's column of 556 for the icon of 22 and the padding of 12 + 16.
        _message.wrappedText.Capitals = status == GameStatusAtLobby.YourTurn;
        _message.SetTextWithin(message, 440);
    }

    private static SceneObject Line(SceneObject o) => Ui.Arrange(o, Axis.X, align: Align.MiddleLeft);

    /// <summary>
    /// OpponentsTurn comes from StatusOf only when there is a current actor, so [^1] finds one; an
    /// empty list would throw. Of several current actors, the last is named.
    /// </summary>
    private static string MessageOf(GameStatusAtLobby status, IRoomLabel_core room) => status switch
    {
        GameStatusAtLobby.YourTurn => LanguageManager.GetLocalized("LKey_It's Your Turn!"),
        GameStatusAtLobby.OpponentsTurn when room is ISavedRoom_core saved =>
            LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Turn Of Player",
                Named.Player(saved.GetCurrentActors()[^1].ActorName)),
        GameStatusAtLobby.NotStarted => LanguageManager.GetLocalized("LKey_NotStartedGameKey"),
        GameStatusAtLobby.Ended => LanguageManager.GetLocalized("LKey_GameFinished"),
        _ => "",
    };
}
