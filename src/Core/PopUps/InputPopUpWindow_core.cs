namespace Core;

/// <summary>The pop-up that asks for a line of text.</summary>
public class InputPopUpWindow_core : PopUpWindow
{
    public const string TemplatePath = pathToPopUpPrefabs + "PopUp Window With Input Field";

    private static InputPopUpWindow_core? instance;

    private CustomInputField_core inputField = null!;
    private SceneObject _revealButton = null!;
    private bool cancelAvailable = true;

    /// <summary>Tells whether it was confirmed, and the text.</summary>
    public new event Action<bool, string>? OnCloseWindowWithConfirmOption;

    public static InputPopUpWindow_core Instance => SingleInstance.Get(ref instance, TemplatePath)!;
    public static bool IsAnyInstanceLive => Objects.Exists(instance);

    public static InputPopUpWindow_core Build() => Ui.PopUp<InputPopUpWindow_core>(null, "", (popUp, body) =>
    {
        popUp.MessageLabel = Ui.Text(body, "", TextStyle.Message);
        Ui.Row(body, row => popUp.inputField = Ui.Field(row, "").Size(632));
        popUp._revealButton = Ui.RevealButton(popUp.inputField);
        Ui.PopUpButtons(body, popUp);
        popUp.inputField.OnInputFieldSubmit += _ => popUp.OnConfirmButtonClicked();
    });

    public void Show(ContentType contentType, string placeholder, Action<bool, string>? handler, string? message = "",
        string? defaultValue = "", string? title = "")
    {
        _revealButton.SetActive(contentType == ContentType.Password);
        inputField.ContentType = contentType;
        inputField.Text = string.IsNullOrWhiteSpace(defaultValue) ? "" : defaultValue;
        inputField.RefreshLabel();
        (inputField.Placeholder as Label)?.SayAsItIs(placeholder);
        AllowCancel(true);
        OnCloseWindowWithConfirmOption += handler;
        ShowTexts(title ?? "", message ?? "");
        showWindow();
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
        if (cancelAvailable)
            Answer(false);
    }

    public override void Close()
    {
        if (IsVisbile)
            OnCloseWindowWithConfirmOption = null;
        base.Close();
    }

    public override void SelectDefaultSelectable() => inputField.Focus().Enter(NavigationDirection.LEFT);

    protected override void OnShowAnimationEnded() => inputField.Edit();

    protected override void OnInstanceAwake() => SingleInstance.Claim(ref instance, this);

    protected override void OnInstanceDestroy() => SingleInstance.Release(ref instance, this);

    private void AllowCancel(bool allowed)
    {
        cancelAvailable = allowed;
        CancelButton?.Object.SetActive(allowed);
    }

    // Closed first, so that a handler can ask the next question.
    private void Answer(bool confirmed)
    {
        if (IsClosing)
            return;
        var (handlers, text) = (OnCloseWindowWithConfirmOption, inputField.Text);
        Close();
        handlers?.Invoke(confirmed, text);
    }
}
