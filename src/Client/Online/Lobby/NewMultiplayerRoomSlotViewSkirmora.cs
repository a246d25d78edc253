/*
 * Paints one lobby room inside its row. Build lays down the pictures and texts once, back to
 * front, and BuildTexts fills the text column in a callback, so the fields are set before Build
 * returns. Setup then writes a room into those same parts and may be called again with another
 * room. The selected look is kept apart from the room's data: RoomListElement_core drives it
 * through SetSelected. Whose turn it is and who sits where are handed on to
 * RoomSlotStatusBarViewSkirmora and RoomAvatar.
 */
namespace Client;

/// <summary>The list in which a room stands.</summary>
public enum MultiplayerRoomSlotType { NoType, OpenRoom, Invitation, SavedRoom }

/// <summary>Draws a room in its row: board, name, rules, status, and the heroes of both teams.</summary>
public sealed class NewMultiplayerRoomSlotViewSkirmora : Component
{
    /// <summary>
    /// Middle is half of the 144 that RoomListElement_core gives a row as its height, so the two
    /// numbers must change together.
    /// </summary>
    private const float LongestTitle = 500, Middle = 72;

    private static readonly Color InviteRoomColor = Color.Bytes(139, 101, 45), OpenRoomColor = Color.Bytes(101, 98, 95);
    private static readonly Color SavedRoomMyTurnColor = Color.Bytes(84, 18, 30), SavedRoomOpponentTurnColor = Color.Bytes(72, 90, 112);

    /// <summary>By seat: the first team stands at the left, and the first of each team next to the middle.</summary>
    private static readonly (float X, float Size)[] Places = [(936, 100), (1104, 100), (834, 84), (1206, 84)];

    private Image _ground = null!, _gradient = null!, _board = null!;
    private SceneObject _padlock = null!, _largePadlock = null!;
    private TextWrapper_Core _title = null!;
    private Label _mode = null!, _timeLimit = null!, _players = null!;
    private RoomSlotStatusBarViewSkirmora _status = null!;
    /// <summary>
    /// In the order of Places, so an index here is the place number that Setup computes with.
    /// </summary>
    private RoomAvatar[] _avatars = [];

    /// <summary>Lies under pictures and texts, which stay as they are under the pointer.</summary>
    public Image Light { get; private set; } = null!;

    public static NewMultiplayerRoomSlotViewSkirmora Build(SceneObject parent) =>
        SceneObject.New<NewMultiplayerRoomSlotViewSkirmora>("Slot", parent, view =>
        {
            var o = view.Stretch().Object;
            view._ground = Ui.Picture(o, "Ground", "plate", Color.White);
            view._gradient = Ui.Picture(o, "Gradient", "fade", Theme.Ink).Pin(left: 100, top: 2, bottom: 2, width: 860);
            view.Light = Ui.Picture(o, "Light", "plate", Color.White.WithAlpha(0.6f));
            view._largePadlock = Ui.Icon(o, "padlock", 104, Theme.Ink.WithAlpha(0.22f)).At(724, Middle).Object;
            // The edge reaches from 6 to 204 across and the board above it from 8 to 202, which
            // leaves a rim of 2 on each side.
            Ui.Picture(o, "Board Edge", "", Theme.Paper).Box(6, 6, 198, 132);
            view._board = Ui.Cover(o, "Board", null).Box(8, 8, 194, 128);
            // The column ends at 228 + 556 = 784, short of the outer left seat, which is centred
            // at 834 with size 84 and so begins at 792.
            Ui.Column(o, view.BuildTexts, gap: 5).Pin(left: 228, width: 556, y: 2);
            view._avatars = [.. Places.Select(place => RoomAvatar.Build(o, place.Size).At(place.X, Middle))];
            // 1020 is the axis of the seats: the inner ones stand 84 to either side of it, the
            // outer ones 186.
            Ui.Text(o, "LKey_Versus", TextStyle.SectionHead.Centred with { Size = 36 }).At(1020, Middle, 64, 48);
            // The gradient is created in plain ink; this call gives it the fainter alpha of an
            // unselected row.
            view.SetSelected(false);
        });

    public void SetSelected(bool isSelected) => ImageProcessing.ChangeAlpha(_gradient, isSelected ? 0.57f : 0.3f);

    public void Setup(IRoomLabel_core room, MultiplayerRoomSlotType slotType)
    {
        // Other custom data, or none, gives null here. The room is then drawn with its maximum of
        // players as places, the random map's picture and empty seats.
        var data = room.GetRoomPublicCustomData() as SkirmoraRoomPublicCustomData;
        var places = data?.GetPlaces() ?? room.GetMaxPlayers();
        _ground.Color = ColorOf(room, slotType);
        _title.SetTextWithin(room.GetRoomName(), LongestTitle);
        _padlock.SetActive(room.IsPasswordProtected());
        _largePadlock.SetActive(room.IsPasswordProtected());
        _mode.Say(RoomFacts.ModeKey(places));
        _timeLimit.Say(RoomFacts.TimeLimitKey(room.GetTimeLimit()));
        // Counts against the maximum of players, while the mode above goes by places, which the
        // custom data may number differently.
        _players.SayAsItIs($"{room.GetActorsCount()}/{room.GetMaxPlayers()}");
        // A map is shown only when it was picked and is valid; a random choice keeps the random
        // picture even if MapType already holds a map.
        _board.Sprite = data is { MapSelectionType: not MapSelectionType.Random, MapType: not MapType.Invalid }
            ? SpritesManager.GetMapThumbnail(data.MapType)
            : SpritesManager.GetMapThumbnailForRandomMap();
        _status.SetupMessage(slotType, room);
        foreach (var (place, avatar) in _avatars.Index())
        {
            // Even places belong to team 1 and odd ones to team 2, and place / 2 is the seat
            // within the team. Place 3 is thus team 2 (3 % 2 + 1), second seat (3 / 2 = 1).
            var team = data?.CharacterAndTeamInRoomList.Where(seat => seat.TeamID == place % 2 + 1).ToList() ?? [];
            avatar.Object.SetActive(place < places);
            // A team listed with more than two members does not fit its two seats, so all its
            // seats show as empty; a missing member gives null as well.
            avatar.Show(team.Count > 2 ? null : team.ElementAtOrDefault(place / 2));
        }
    }

    /// <summary>
    /// A saved room is coloured by turn alone, without a look at its state, so a finished game gets
    /// one of the two turn colours too.
    /// </summary>
    private static Color ColorOf(IRoomLabel_core room, MultiplayerRoomSlotType slotType) => slotType switch
    {
        MultiplayerRoomSlotType.SavedRoom when room is ISavedRoom_core saved =>
            saved.IsActorCurrentActor() ? SavedRoomMyTurnColor : SavedRoomOpponentTurnColor,
        MultiplayerRoomSlotType.Invitation => InviteRoomColor,
        MultiplayerRoomSlotType.OpenRoom => OpenRoomColor,
        _ => Color.White,
    };

    /// <summary>
    /// Hands back the label inside the new row, so that Setup can change the text while icon and
    /// layout stay. The search includes inactive objects.
    /// </summary>
    private static Label Fact(SceneObject facts, string icon, float width) => Ui.Row(facts, "Fact", fact =>
    {
        Ui.Icon(fact.MinWidth(width), icon, 26);
        Ui.Text(fact, "", TextStyle.Fact with { OneLine = true });
    }, gap: 8).GetInChildren<Label>(inactive: true)!;

    private void BuildTexts(SceneObject column)
    {
        Ui.Row(column, "Name", row =>
        {
            _title = TextWrapper_Core.Build(row, TextStyle.Name with { MinSize = 26 }).Size(height: 46);
            _padlock = Ui.Icon(row, "padlock", 28).Named("Padlock").Object;
        });
        Ui.Row(column, "Facts", facts =>
        {
            _mode = Fact(facts.Size(height: 32), "ic_swords", 108);
            _timeLimit = Fact(facts, "ic_clock", 144);
            _players = Fact(facts, "three-friends", 80);
        }, gap: 20);
        _status = RoomSlotStatusBarViewSkirmora.Build(column);
    }
}
