namespace Core;

/// <summary>The pop-up that asks for a line of text.</summary>
public class InputPopUpWindow_core : PopUpWindow
{
    public const string TemplatePath = pathToPopUpPrefabs + "PopUp Window With Input Field";

    private static InputPopUpWindow_core? _instance;

    private CustomInputField_core _inputField = null!;
    private SceneObject _revealButton = null!;
    private bool _cancelAvailable = true;

    /// <summary>Tells whether it was confirmed, and the text.</summary>
    public new event Action<bool, string>? OnCloseWindowWithConfirmOption;

    public static InputPopUpWindow_core Instance => SingleInstance.Get(ref _instance, TemplatePath)!;
    public static bool IsAnyInstanceLive => Objects.Exists(_instance);

    public static InputPopUpWindow_core Build() => Ui.PopUp<InputPopUpWindow_core>(null, "", (popUp, body) =>
    {
        popUp.MessageLabel = Ui.Text(body, "", TextStyle.Message);
        Ui.Row(body, row => popUp._inputField = Ui.Field(row, "").Size(632));
        popUp._revealButton = Ui.RevealButton(popUp._inputField);
        Ui.PopUpButtons(body, popUp);
        popUp._inputField.OnInputFieldSubmit += _ => popUp.OnConfirmButtonClicked();
    });

    public void Show(ContentType contentType, string placeholder, Action<bool, string>? handler, string? message = "",
        string? defaultValue = "", string? title = "")
    {
        _revealButton.SetActive(contentType == ContentType.Password);
        _inputField.ContentType = contentType;
        _inputField.Text = string.IsNullOrWhiteSpace(defaultValue) ? "" : defaultValue;
        _inputField.RefreshLabel();
        (_inputField.Placeholder as Label)?.SayAsItIs(placeholder);
        AllowCancel(true);
        OnCloseWindowWithConfirmOption += handler;
        ShowTexts(title ?? "", message ?? "");
        ShowWindow();
    }

    public void ShowWihConfirmOnly(ContentType contentType, string placeholder, Action<bool, string>? handler, string? message = "",
        string? defaultValue = "", string? title = "")
    {
        Show(contentType, placeholder, handler, message, defaultValue, title);
        AllowCancel(false);
    }

    public override void OnConfirmButtonClicked() => Answer(true);

    public override void OnCancelButtonClicked()
    {
        if (_cancelAvailable)
            Answer(false);
    }

    public override void Close()
    {
        if (IsVisbile)
            OnCloseWindowWithConfirmOption = null;
        base.Close();
    }

    public override void SelectDefaultSelectable() => _inputField.Edit();

    protected override void OnInstanceAwake() => SingleInstance.Claim(ref _instance, this);

    protected override void OnInstanceDestroy() => SingleInstance.Release(ref _instance, this);

    private void AllowCancel(bool allowed)
    {
        _cancelAvailable = allowed;
        CancelButton?.Object.SetActive(allowed);
    }

    // Closed first, so that a handler can ask the next question.
    private void Answer(bool confirmed)
    {
        if (IsClosing)
            return;
        var (handlers, text) = (OnCloseWindowWithConfirmOption, _inputField.Text);
        Close();
        handlers?.Invoke(confirmed, text);
    }
}
