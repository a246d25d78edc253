/*
 * Builds a seat once, with its filled and its empty look laid over each other, and afterwards
 * switches the parts on and off. SetPlayerInfo of the base class stores the actor and the state
 * and then calls Show, which picks the hero or the empty banner, fills the plaque and decides on
 * each button from the state and the local player's role. Clicks change nothing here: they go out
 * as events, and the seat looks different only after the next SetPlayerInfo.
 */
using static Client.UserInRoomSlot_core.UserInRoomSlotState;

namespace Client;

/// <summary>A seat as a standard: the hero before his banner and the player's name below, or a chair and the way to fill it.</summary>
public sealed class SkirmoraUserInRoomSlot : UserInRoomSlot_core
{
    private static readonly Standard.Measures Size = Standard.Small;
    private static readonly TextStyle NameStyle = TextStyle.Fact.Centred with { Font = "Label" };
    private static readonly Color ComputerColor = Color.Hex("BEBECE"), EmptyCloth = Color.Hex("1C2A3A");

    private Standard _hero = null!;
    private SceneObject _emptyHero = null!, _chair = null!, _considering = null!, _computer = null!;
    private TextWrapper_Core _playerName = null!;
    private Label _status = null!, _strength = null!;
    private Image _strengthIcon = null!;
    private CustomInteractabilityButton_core _join = null!, _addAI = null!, _delete = null!, _leave = null!, _changeStrength = null!;

    public event Action<SkirmoraUserInRoomSlot>? OnJoinSlotClick;

    public int SeatID { get; private set; }
    public int TeamID => SkirmoraActorCustomData.TeamOfSeat(SeatID);

    /// <summary>The button that fills the seat, if the player has one here.</summary>
    public Control? Invitation => !Object.ActiveSelf ? null : _join.Object.ActiveSelf ? _join : _addAI.Object.ActiveSelf ? _addAI : null;

    /// <summary>
    /// Both looks and all five buttons are made here whatever the seat holds, so a SetPlayerInfo
    /// has to follow before the right ones are showing.
    /// </summary>
    public static SkirmoraUserInRoomSlot Build(SceneObject page, int seatId) =>
        SceneObject.New<SkirmoraUserInRoomSlot>($"Seat {seatId}", page, seat =>
        {
            var o = Size.Put(seat, 0).Object;
            // Has to come before the hero is built, because TeamID is worked out from SeatID and
            // decides whether the standard is mirrored.
            seat.SeatID = seatId;
            seat._hero = Standard.Build(o, Size, mirrored: seat.TeamID == 2);
            seat._emptyHero = Ui.Area(o, "Empty", seat.BuildEmptyBanner);
            Ui.Column(o, "Plaque", seat.BuildPlaque, gap: 0).Pin(top: Standard.PlaqueTop - Size.Top, width: Size.Plaque, height: 56);
            // The event is read at the click, not here, so listeners that subscribe after Build
            // are heard too.
            seat._join = FillButton(o, "LKey_Room Take Seat", ButtonKind.Main, () => seat.OnJoinSlotClick?.Invoke(seat));
            seat._addAI = FillButton(o, "LKey_Room Add Computer", ButtonKind.Menu, seat.OnAddAIClicked);
            seat._delete = EmptyButton(o, "ic_bin", "LKey_Room Remove Computer", seat.OnDeleteClicked);
            // Shares its place and its handler with the bin above. Show gives the bin to a
            // computer's seat and this one to a human's own, and a listener tells the two cases
            // apart by ActorData.
            seat._leave = EmptyButton(o, "ic_exit", "LKey_Room Give Up Seat", seat.OnDeleteClicked);
            // The second At moves it from the right edge to the left, since a computer's seat
            // shows it together with the bin.
            seat._changeStrength = EmptyButton(o, "pencil", "LKey_Strength", seat.AskForStrength).At(24, 588);
        });

    public void PutAt(float x) => Size.Put(this, x);

    protected override void Show(IRoomSystem_core room)
    {
        var actors = room.ActorsSystem;
        var isOwner = actors.IsLocalPlayerRoomOwner();
        var isOwnSeat = ActorData is not null && actors.IsPlayerWithIDLocal(ActorData.ActorID);
        // A local player without data, or with team 0, counts as not seated and may still be
        // offered a seat.
        var hasSeat = actors.GetLocalPlayerActorData()?.ActorCustomData is SkirmoraActorCustomData { TeamID: not 0 };
        // Without a room label this is false. With 3 actors of 4 a computer may be added, with 4
        // of 4 not.
        var hasRoom = room.GetRoomLabel() is { } label && label.GetActorsCount() < label.GetMaxPlayers();

        ShowHero();
        ShowPlayer(isOwnSeat);
        // Joining asks for a player who is not the owner, adding a computer for the owner, so at
        // most one of the two shows on their common spot.
        _join.Object.SetActive(CurrentState == EmptySlot && !isOwner && !hasSeat);
        _addAI.Object.SetActive(CurrentState == EmptySlot && isOwner && hasRoom);
        _delete.Object.SetActive(CurrentState == PlayerAI && isOwner);
        _changeStrength.Object.SetActive(CurrentState == PlayerAI && isOwner);
        // The state is not asked, so an owner, whose state is PlayerHost, can give up his seat as
        // well.
        _leave.Object.SetActive(isOwnSeat && ActorData?.PlayerType == PlayerType.Human);
    }

    private static CustomInteractabilityButton_core FillButton(SceneObject seat, string text, ButtonKind kind, Action clicked)
    {
        // The caption may wrap, and the inset of 8 on either side leaves it 172 of the button's
        // width of 188.
        var button = Ui.Button(seat, text, kind, clicked: clicked, style: TextStyle.SmallButton with { OneLine = false });
        button.Caption().Pin(left: 8, right: 8, top: 0, bottom: 0);
        return button.At(Size.Width / 2, 300, 188, 60);
    }

    private static CustomInteractabilityButton_core EmptyButton(SceneObject seat, string icon, string tooltip, Action clicked) =>
        Ui.RoundButton(seat, icon, tooltip, size: 44, clicked).At(Size.Width - 24, 588);

    /// <summary>
    /// The choice comes back through OnAITypeChange, which raises OnAITypeChanged with this seat.
    /// </summary>
    private void AskForStrength() => PopupWithAITypeSelection.Instance.Show(OnAITypeChange);

    /// <summary>
    /// The chair and the spinner lie on the same point; ShowHero lights one of them whenever this
    /// banner is visible.
    /// </summary>
    private void BuildEmptyBanner(SceneObject empty)
    {
        Standard.Banner(empty, Size).Color = EmptyCloth;
        _chair = Ui.Icon(empty, "ic_empty_seat", 96, Theme.Quiet.WithAlpha(0.5f)).At(Size.Width / 2, 190).Object;
        _considering = Ui.Spinner(empty, 64).At(Size.Width / 2, 190).Object;
    }

    private void BuildPlaque(SceneObject plaque)
    {
        var lines = plaque.Get<LinearGroup>()!;
        lines.Align = Align.MiddleCentre;
        lines.Padding = new Padding(10, 10, 0, 0);
        Ui.Plate(plaque, Theme.RowGround);
        Ui.Picture(plaque, "Frame", "frame", Theme.FrameGrey);
        // The name's 29 and the status line's 22 make 51, which fits into the plaque's height of
        // 56 because the column has no gap.
        _playerName = TextWrapper_Core.Build(plaque, NameStyle).Named("Player").Size(height: 29);
        _status = Ui.Text(plaque, "", TextStyle.Caption.Centred with { OneLine = true }).Named("Status").Size(height: 22);
        _computer = Ui.Area(plaque, "Computer", computer =>
        {
            _strengthIcon = Ui.Picture(computer, "Piece", "ic_easy", Theme.Cream).Pin(left: 8, width: 26, height: 26);
            _strength = Ui.Text(computer, "", TextStyle.Caption.Centred with { Color = ComputerColor }).Pin(36, 6, 0, 0);
        }).Stretch();
    }

    private void ShowHero()
    {
        // A player who is still considering gets the empty banner with the spinner, even if his
        // data already names a hero.
        var hasHero = CurrentState is not (EmptySlot or PlayerConsidering);
        if (hasHero && ActorData?.ActorCustomData is SkirmoraActorCustomData data)
            _hero.Show(data.PlayerCharacterType, data.SkinType);
        _hero.Object.SetActive(hasHero);
        _emptyHero.SetActive(!hasHero);
        _chair.SetActive(CurrentState == EmptySlot);
        _considering.SetActive(CurrentState == PlayerConsidering);
    }

    /// <summary>A computer player is named in the reader's language, not in that of the owner who added it.</summary>
    private void ShowPlayer(bool isOwnSeat)
    {
        // The owner gets no host mark on his own seat: that case falls through to the empty text,
        // which also hides the line.
        var status = CurrentState switch
        {
            EmptySlot => "LKey_EmptySeat",
            PlayerHost when !isOwnSeat => "LKey_Host",
            _ => "",
        };
        _status.Say(status);
        _status.Capitals = CurrentState == EmptySlot;
        _status.Color = CurrentState == EmptySlot ? Theme.Cream : Theme.Gold;
        _status.Object.SetActive(status != "");
        _playerName.SetText(ActorData?.ActorName ?? "");
        _playerName.Object.SetActive(CurrentState is not (EmptySlot or PlayerAI));
        _computer.SetActive(CurrentState == PlayerAI);
        // An empty seat and a human end here. Strength and icon keep their last values, unseen,
        // because their area is on only for PlayerAI.
        if (ActorData is not { PlayerType: var type } || !type.IsAI())
            return;
        // The key is made from the name of the enum member, so renaming a PlayerType member needs
        // a matching text key.
        _strength.Say($"LKey_{type}");
        _strengthIcon.Sprite = SpritesManager.GetAITypeIcon(type);
    }
}
