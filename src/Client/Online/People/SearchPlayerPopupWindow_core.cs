namespace Client;

/// <summary>Looks for a player by his whole name or e-mail address, and hands over whom it finds.</summary>
public sealed class SearchPlayerPopupWindow_core : PopUpWindow
{
    public const string TemplatePath = pathToPopUpPrefabs + "Find Player";

    private const float FadeSeconds = 0.4f;

    private static SearchPlayerPopupWindow_core? _instance;

    private CustomInputField_core _field = null!;
    private SceneObject _cancelSearch = null!, _spinner = null!, _editIcon = null!;
    private OpacityGroup _noResult = null!;

    public event Action<IOnlineUser_core>? OnCloseWithUserFound;

    public static SearchPlayerPopupWindow_core Instance => SingleInstance.Get(ref _instance, TemplatePath)!;
    public static bool IsAnyInstanceLive => Objects.Exists(_instance);

    public bool IsSearching { get; private set; }

    private static IUsersSystem_core? Users => OnlineManager_core.Instance?.UsersSystem;

    public static SearchPlayerPopupWindow_core Build() => Ui.PopUp<SearchPlayerPopupWindow_core>(null, "LKey_Find Player", (popUp, body) =>
    {
        Ui.Text(body, "LKey_Find Player Hint", TextStyle.Message);
        Ui.Row(body, row =>
        {
            var field = popUp._field = Ui.Field(row, "LKey_Name Or Email Of Player").Size(632);
            field.Limit = PlainText.LongestEmail;
            field.Label!.Pin(left: 16, right: 60, top: 0, bottom: 0);
            field.OnInputFieldSubmit += _ => popUp.OnFindButtonClicked();
            Ui.Area(field.Object, "End", end =>
            {
                end.Pin(right: 0, width: 56, height: 56);
                popUp._editIcon = Ui.Icon(end, "pencil", 28, Theme.Quiet).Object;
                popUp._spinner = Ui.Spinner(end, 32).Object;
            });
        });
        popUp._noResult = Ui.Text(body, "LKey_No Result", TextStyle.Body.Centred with { Color = Theme.Scheme }).Object.Add<OpacityGroup>();
        var buttons = Ui.PopUpButtons(body, popUp, "LKey_Find");
        popUp._cancelSearch = Ui.Button(buttons, "LKey_Stop Search", clicked: popUp.OnCancelSearchButtonClicked).Size(300, 64).Object;
    }, gap: 20);

    public void Show(Action<IOnlineUser_core>? found)
    {
        SetupViewAsReadyToSearch();
        OnCloseWithUserFound = found;
        ShowWindow();
    }

    public override void Close()
    {
        OnCloseWithUserFound = null;
        base.Close();
    }

    public override void OnConfirmButtonClicked() => OnFindButtonClicked();

    public override void SelectDefaultSelectable()
    {
        _field.Edit();
        if (!_field.IsEditing) // while it searches
            base.SelectDefaultSelectable();
    }

    protected override void OnInstanceAwake() => SingleInstance.Claim(ref _instance, this);

    protected override void OnInstanceDestroy() => SingleInstance.Release(ref _instance, this);

    protected override void BecameActive()
    {
        base.BecameActive();
        Users?.OnOnlineUserFoundByNameOrEmail += OnUserInfoFound;
        Users?.OnOnlineUserNotFound += OnNoResultFound;
        Users?.OnRequestFailed += OnSearchFailed;
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        Users?.OnOnlineUserFoundByNameOrEmail -= OnUserInfoFound;
        Users?.OnOnlineUserNotFound -= OnNoResultFound;
        Users?.OnRequestFailed -= OnSearchFailed;
    }

    // The keys that mean "back" are needed for typing here.
    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.CloseWindow)
            base.OnControllerButtonDown(ActionType.Back);
    }

    private void OnFindButtonClicked()
    {
        var text = _field.Text;
        if (text == "" || IsSearching)
            return;
        var key = StringValider.IsValidEmailAdress(text) ? "userEmail" : "userDisplayname";
        if (Users?.RequestInfoAboutUserOfNameOrEmail(new() { [key] = text }) != true)
        {
            PopUpWindowWithMessage_core.ShowCloudNotConnectToServerPopUp();
            return;
        }

        SetSearching(true);
        FadeWarning(0);
    }

    private void OnCancelSearchButtonClicked()
    {
        SetupViewAsReadyToSearch();
        SelectDefaultSelectable();
    }

    private void OnUserInfoFound(IOnlineUser_core user)
    {
        if (!IsSearching)
            return;
        SetSearching(false);
        OnCloseWithUserFound?.Invoke(user);
        Close();
    }

    private void OnNoResultFound()
    {
        if (!IsSearching)
            return;
        SetSearching(false);
        FadeWarning(1);
        SelectDefaultSelectable();
    }

    // The users list tells the reason.
    private void OnSearchFailed(string error) => SetSearching(false);

    private void SetupViewAsReadyToSearch()
    {
        SetSearching(false);
        _field.Text = "";
        Tweens.KillAll(_noResult);
        _noResult.Alpha = 0;
    }

    private void SetSearching(bool isSearching)
    {
        IsSearching = isSearching;
        _field.Interactable = !isSearching;
        ConfirmButton!.Object.SetActive(!isSearching);
        _cancelSearch.SetActive(isSearching);
        _editIcon.SetActive(!isSearching);
        _spinner.SetActive(isSearching);
    }

    private void FadeWarning(float alpha)
    {
        Tweens.KillAll(_noResult);
        Tweens.Fade(_noResult, alpha, FadeSeconds).Ease(Ease.Linear);
    }
}
