namespace Client;

/// <summary>The line-up of an online room, in which players take their seats and the owner gives seats to the computer.</summary>
public sealed class OnlineRoomWindow : OnlineRoomWindow_core, IOnHeroChoosen
{
    private static readonly float[] PlaceX = [548, 752, 1168, 1372];

    public MainMenuWindowTemplate_core? chooseHeroWindow;

    private readonly List<SkirmoraUserInRoomSlot> _seats = [];
    private RoomBasicInfoView _info = null!;
    private UserListPanel _users = null!;
    private TextWithIcon_Core _considering = null!;
    private Label _status = null!, _hint = null!;

    /// <summary>The seat for which a hero is being chosen.</summary>
    private SeatWish? _wish;

    private bool _isOpen;

    public IReadOnlyList<SkirmoraUserInRoomSlot> Seats => _seats;

    /// <remarks>When somebody takes the seat in focus, it goes on to a button that changes nothing.</remarks>
    public override SelectableComponent? DefaultSelectableComponent =>
        (_seats.Select(seat => seat.Invitation).OfType<Control>().FirstOrDefault()
            ?? (_isOpen ? helpButton
                : confirmButton is { Object.ActiveSelf: true, CustomInteractable: true } ? confirmButton : backButton))?.Focus();

    private SkirmoraActorsSystem GameActors => (SkirmoraActorsSystem)Actors;

    /// <summary>The first flag, which stands for no hero, is left out.</summary>
    private List<PlayerCharacterType> TakenHeroes => HeroChoice.GetPlayerCharacterListFromArrayBoolArray(
        GameActors.GetAvailablePlayerCharacterTypesFlagsArray()[1..], reverseFlags: true);

    public static OnlineRoomWindow Build(SceneObject parent) => Ui.MenuWindow<OnlineRoomWindow>(parent, "", (window, page) =>
    {
        window._info = RoomBasicInfoView.Build(page);
        Ui.Text(page, "LKey_Versus", TextStyle.Banner.OnPaper with { Size = 120 }).At(960, 424, 180, 150);
        for (var seatId = 0; seatId < Seating.Places; seatId++)
            window.AddSeat(SkirmoraUserInRoomSlot.Build(page, seatId));
        Ui.Row(page, "Considering", plate =>
        {
            plate.Get<LinearGroup>()!.Padding = new Padding(24, 24, 12, 12);
            plate.Add<WidthLimit>(limit => limit.Most = 1000);
            Ui.Plate(plate, Theme.RowGround);
            window._considering = Ui.IconText(plate, "", TextStyle.Body.Centred);
        }).At(960, 184);
        Ui.Column(page, "Foot", foot =>
        {
            window._status = Ui.Text(foot, "", TextStyle.Body.Centred with { Font = "Label" }).Named("Status");
            window._hint = Ui.Text(foot, "", TextStyle.Body.Centred with { Color = Theme.Quiet }).Named("Hint");
        }, gap: 4).At(960, 1020, width: 1020); // between the two buttons
        window._users = UserListPanel.Build(page, UserListPanel.UserListType.InRoom);
        Ui.BackButton(page, window);
        Ui.MainButton(page, window, "LKey_Start Game", "ic_swords");
        Ui.HeadButtons(page, window, "LKey_Game Modes Category").Pin(right: OnlineWindows.HeadButtonsRight, top: 32);
    });

    /// <summary>The request waits until the window is back and hears the server's answer.</summary>
    public void OnHeroChoosen(PlayerSlotData playerSlotData) => _wish = _wish is null ? null : _wish with { Hero = playerSlotData };

    protected override void BecameActive()
    {
        base.BecameActive();
        _isOpen = true;
        if (_wish is not { Hero: { } hero } wish)
            return;
        _wish = null;
        if (SystemsProvider.ClientStateSystem.IsConnectedAndInRoom)
            Request(wish, hero);
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        _isOpen = false;
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (!_users.userDetailsPanel.IsVisible)
            base.OnControllerButtonDown(buttonType);
        else if (buttonType == ActionType.Back)
            _users.userDetailsPanel.Close();
    }

    protected override void OnEscape()
    {
        if (_users.userDetailsPanel.IsVisible)
            _users.userDetailsPanel.Close();
        else
            base.OnEscape();
    }

    protected override void RefreshWindowDetails(IRoomLabel_core label)
    {
        _info.Setup(label);
        RefreshPlayersList(Actors.GetActorsDataList(), label.GetMaxPlayers());
        confirmButton!.Object.SetActive(Actors.IsLocalPlayerRoomOwner());
        confirmButton.CustomInteractable = Room.CanGameBeStarted();
        if (Actors.IsLocalPlayerRoomOwner() && HasFreePlace)
            _users.AllowInviations();
        else
            _users.HideInvitations();
        _status.Say(GetGameStatusKey());
        _status.Object.SetActive(GetGameStatusKey() != "");
        _hint.SayAsItIs(LocalizationHelper_core.JoinSentences(GetHintKeys().Select(LanguageManager.GetLocalized)));
    }

    private static int SeatOf(IActorData_core actor) =>
        actor.ActorCustomData is SkirmoraActorCustomData { TeamID: not 0 } data ? data.SeatID : -1;

    private void AddSeat(SkirmoraUserInRoomSlot seat)
    {
        _seats.Add(seat);
        seat.OnJoinSlotClick += _ => ChooseHero(new SeatWish(seat.SeatID, PlayerType.Human));
        seat.OnAddAIButtonClicked += _ => PopupWithAITypeSelection.Instance.Show(type => ChooseHero(new SeatWish(seat.SeatID, type)));
        seat.OnDeleteButtonOrLeaveRoomClicked += OnDeleteAIPlayeOrLeaveRoomrButtonClicked;
        seat.OnAITypeChanged += OnAITypeChanged;
    }

    private void RefreshPlayersList(List<IActorData_core> actors, int maxPlayers)
    {
        var places = Seating.PlacesOf(maxPlayers == 2 ? RuleVariantTeamPlay.Disabled : RuleVariantTeamPlay.Enabled);
        foreach (var seat in _seats)
        {
            seat.Object.SetActive(seat.SeatID < places.Count);
            if (seat.SeatID >= places.Count)
                continue;
            seat.PutAt(PlaceX[places[seat.SeatID]]);
            seat.SetPlayerInfo(actors.Find(actor => SeatOf(actor) == seat.SeatID), Room);
        }

        var unseated = LocalizationHelper_core.JoinNames(actors.Where(actor => SeatOf(actor) < 0).Select(actor => actor.ActorName));
        var note = LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Title And Text",
            LanguageManager.GetLocalized("LKey_ConsideringKey"), unseated);
        _considering.SetText(unseated == "" ? "" : $"<icon=ic_hourglass> {note}");
        _considering.Object.Parent!.SetActive(unseated != "");
    }

    private string[] GetHintKeys()
    {
        var isOwner = Actors.IsLocalPlayerRoomOwner();
        if (!isOwner && !Actors.IsLocalPlayerReadyToPlay())
            return [HasFreePlace ? "LKey_Text_TakeSeat" : "LKey_Text_NoFreeSeat"];
        if (isOwner && Room.GetNumberOfAIPlayersInRoom() + 1 == Room.GetMaxNumberOfPlayersInRoom())
            return ["LKey_Text_DelAI"];
        if (Room.CanGameBeStarted())
            return ["LKey_GameIsStarting"];
        return isOwner ? ["LKey_Text_InfoLong", "LKey_Text_AddPlayer"] : ["LKey_Text_InfoShort"];
    }

    private void ChooseHero(SeatWish wish)
    {
        if (!IsOn || !IsFree(wish.SeatId, PlayerCharacterType.Invalid))
            return;
        _wish = wish;
        SwitchToWindow(chooseHeroWindow, new HeroChoice(this)
        {
            AlreadyChoosenHeroes = TakenHeroes,
            AlreadyChoosenRestrictions = AlreadyChoosenHeroesSelectionRestrictions.ChoosingForbidden,
            SelectionRestrictions = HeroSelectionRestrictions.RandomSelectionAllowed,
        });
    }

    private void Request(SeatWish wish, PlayerSlotData hero)
    {
        if (!IsFree(wish.SeatId, hero.ChosenHero()))
            return;
        if (wish.Player == PlayerType.Human)
        {
            SystemsProvider.AskForSeat(wish.SeatId, hero);
            return;
        }

        GameActors.AddAIPlayerToRoom(HeroDataHelper.GetAvailableHeroList(), wish.Player, hero.ChosenHero(), hero.SkinOrBasic(),
            LocalizationHelper.GetLocalizedPlayerType(wish.Player), _seats[wish.SeatId].TeamID, wish.SeatId);
    }

    /// <summary>Tells the player when somebody else was quicker.</summary>
    private bool IsFree(int seatId, PlayerCharacterType hero)
    {
        var refusal = !GameActors.IsSeatAvailable(seatId) ? Refusal.SeatTaken
            : TakenHeroes.Contains(hero) ? Refusal.HeroTaken
            : Refusal.None;
        if (refusal != Refusal.None)
            OnErrorOccurred(Reply.KeyOf(refusal));
        return refusal == Refusal.None;
    }

    private sealed record SeatWish(int SeatId, PlayerType Player, PlayerSlotData? Hero = null);
}
