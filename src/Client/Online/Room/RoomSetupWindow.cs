using System.Globalization;

namespace Client;

/// <summary>The form begins anew, and does not go on with what stood in it.</summary>
public sealed record NewRoom : WindowParameters;

/// <summary>Asks for a new room's name, password, time limit and mode, and for its owner's hero. The board is chosen next.</summary>
public sealed class RoomSetupWindow : MultiplayerWindowTemplate_core, IOnHeroChoosen
{
    private static readonly TimeLimit[] TimeLimits = Enum.GetValues<TimeLimit>();
    private static readonly RuleVariantTeamPlay[] Modes = [RuleVariantTeamPlay.Disabled, RuleVariantTeamPlay.Enabled];

    public MainMenuWindowTemplate_core? chooseMapWindow, chooseHeroWindow;

    private InputField _roomName = null!, _password = null!;
    private Dropdown _timeLimit = null!, _gameMode = null!;
    private Toggle _passwordProtected = null!;
    private SceneObject _liveGameHint = null!;
    private HeroAvatarAndNameView _hero = null!;
    private PlayerSlotData _playerSlotData = PlayerSlotData.Empty(PlayerType.Human);

    private List<string> OwnRoomNames => SystemsProvider.LobbySystem.GetCachedUserRoomsList().ConvertAll(room => room.GetRoomName());

    public static RoomSetupWindow Build(SceneObject parent) => Ui.MenuWindow<RoomSetupWindow>(parent, "LKey_New Room", (window, page) =>
    {
        Forms.Narrow(page, sheet =>
        {
            window._roomName = Forms.Labelled(sheet, "LKey_RoomName", o => Ui.Field(o, "LKey_RoomName"));
            Ui.Space(sheet, 4);
            window._gameMode = Ui.FormRow(sheet, "ic_swords", "LKey_Room Mode", row => Ui.Dropdown(row, "Modes"));
            window._timeLimit = Ui.FormRow(sheet, "ic_clock", "LKey_Room Time Limit", row => Ui.Dropdown(row, "Time Limits"));
            window._liveGameHint = Ui.Text(sheet, "LKey_Room Live Hint", TextStyle.Fact.Centred with { Color = Theme.Quiet }).Object;
            window._passwordProtected = Ui.FormToggle(sheet, "padlock", "LKey_Room Protected", changed: window.OnProtectionChanged);
            window._password = Ui.Field(sheet, "LKey_Password", ContentType.Password);
        });
        window._hero = HeroAvatarAndNameView.Build(page, window.ChooseHero);
        Ui.MainButton(page, window, "LKey_Next");

        window._roomName.Limit = PlainText.LongestRoomName;
        window._password.Limit = PlainText.LongestPassword;
        window.NameOptions();
        window._timeLimit.SetQuietly(Array.IndexOf(TimeLimits, TimeLimit.TwoDays));
        window._timeLimit.Changed += _ => window.RefreshLiveGameHint();
        window.defaultSelectableComponent = window._roomName.Focus();
    });

    /// <summary>The owner's name in the usual pattern, with the least number that tells it from the names that are taken.</summary>
    public static string GetUnusedRoomName(string owner, IReadOnlyCollection<string> taken)
    {
        var name = LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Room Usual Name", Named.Player(owner));
        return Enumerable.Range(1, taken.Count + 1).Select(number => number == 1 ? name : $"{name} {number}").Except(taken).First();
    }

    public void OnHeroChoosen(PlayerSlotData playerSlotData)
    {
        _playerSlotData = playerSlotData;
        _hero.Setup(playerSlotData);
    }

    public override void OnConfirmButtonClicked()
    {
        if (!CheckFilling())
            return;
        var room = new OnlineNewGameViewData
        {
            SelectedTimeLimitForMove = TimeLimits[_timeLimit.Value],
            RuleVariantTeamPlay = Modes[_gameMode.Value],
        };
        room.PlayerSlotDatas[0] = _playerSlotData;
        room.SetRoomName(_roomName.Text);
        room.SetPasswordProtectedStatusAndPassword(_passwordProtected.IsOn, _password.Text);
        SwitchToWindow(chooseMapWindow, new GameToSetUp(room));
    }

    /// <summary>Who comes back from the choice of hero or board finds the form as he left it.</summary>
    protected override void BecameActive()
    {
        var isNewRoom = GetParameters<NewRoom>() is not null;
        if (isNewRoom || string.IsNullOrWhiteSpace(_roomName.Text))
            _roomName.Text = GetUnusedRoomName(GetOwnerName(), OwnRoomNames);
        if (isNewRoom)
        {
            _passwordProtected.IsOn = false;
            _gameMode.Value = 0;
        }

        NameOptions();
        AskForPassword(_passwordProtected.IsOn);
        RefreshLiveGameHint();
        _hero.Setup(_playerSlotData);
        base.BecameActive();
    }

    private static void Fill(Dropdown dropdown, IEnumerable<string> keys)
    {
        var chosen = dropdown.Value;
        dropdown.ClearOptions();
        dropdown.AddOptions([.. keys.Select(LanguageManager.GetLocalized)]);
        dropdown.SetQuietly(chosen);
    }

    private static bool IsFilled(InputField field, string titleKey, string messageKey)
    {
        if (!string.IsNullOrWhiteSpace(field.Text))
            return true;
        PopUpWindowWithMessage.Instance.Show(LanguageManager.GetLocalized(messageKey),
            options: new() { Title = LanguageManager.GetLocalized(titleKey), ConfirmKey = "LKey_Confirm" }, closeHandler: field.Edit);
        return false;
    }

    private bool CheckFilling()
    {
        var hasName = IsFilled(_roomName, "LKey_RoomName", "LKey_EmptyRoomNameFieldKey");
        var hasPassword = !_passwordProtected.IsOn || IsFilled(_password, "LKey_Incorrect password", "LKey_EmptyRoomPasswordFieldKey");
        return hasName && hasPassword;
    }

    private string GetOwnerName() =>
        SystemsProvider.GetLocalName() is { Length: > 0 } name ? name : LanguageManager.GetLocalized("LKey_Human");

    /// <summary>Options do not follow the language by themselves.</summary>
    private void NameOptions()
    {
        Fill(_timeLimit, TimeLimits.Select(RoomFacts.TimeLimitKey));
        Fill(_gameMode, [RoomFacts.ModeKey(places: 2), RoomFacts.ModeKey(places: 4)]);
    }

    private void AskForPassword(bool isProtected)
    {
        _password.Interactable = isProtected;
        if (!isProtected)
            _password.Text = "";
    }

    /// <summary>Who ticks the box goes on with the password. A gamepad leads there itself.</summary>
    private void OnProtectionChanged(bool isProtected)
    {
        AskForPassword(isProtected);
        if (isProtected && Hub.CurrentControllType != ControllType.CONTROLLER)
            Start(GoOnWithPassword());
    }

    private Routine GoOnWithPassword()
    {
        // While it is held, the key that has ticked the box would write into the password, where nobody sees it.
        if (Input.Held(Key.Space))
            yield return Wait.While(() => Input.Held(Key.Space));
        _password.Edit();
    }

    private void RefreshLiveGameHint() => _liveGameHint.SetActive(TimeLimits[_timeLimit.Value] == LiveGame.Limit);

    private void ChooseHero()
    {
        SwitchToWindow(chooseHeroWindow, new HeroChoice(this)
        {
            AlreadyChoosenRestrictions = AlreadyChoosenHeroesSelectionRestrictions.ChoosingForbidden,
            SelectionRestrictions = HeroSelectionRestrictions.RandomSelectionAllowed,
            InitialySelectedHero = _playerSlotData,
        });
    }
}
