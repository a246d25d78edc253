using System.Collections;

namespace Core;

/// <summary>The game's message pop-up. Each message keeps its own texts, layout and handlers while it waits for its turn.</summary>
public sealed class PopUpWindowWithMessage : PopUpWindowWithMessage_core
{
    public const string SpriteIconNameParamKey = "Icon", SpriteIconColorParamKey = "IconColor", WidthModeParamKey = "WithMode";
    public const string CancelOptionLocalizationKeyParamKey = "CancelKey", MessageAligmentParamKey = "MessageAligment";
    public const string BackgroundVisibleParamKey = "BackgroundVisibleKey", CustomAnchoredPostionParamKey = "CustomAnchoredPostionKey";
    public const string CustomPivotParamKey = "CustomPivotKey", TextWithIconsKey = "TextWithIconsKey";
    public const string LastSelectedKey = "LastSelectedKey", EnableEmptySpacingKey = "EnableEmptySpacing";
    public const string StartAgainGameConfirm = "LKey_StartAgainConfirm";

    private readonly Queue<Message> _waiting = new();

    public static new PopUpWindowWithMessage Instance => (PopUpWindowWithMessage)PopUpWindowWithMessage_core.Instance;

    public override Color DefaultConfrimButtonColor => Color.White;
    public override Color NegativeConfrimButtonColor => Color.Bytes(202, 98, 46);
    public override Color PositiveConfrimButtonColor => Theme.BrightOlive;

    public static PopUpWindowWithMessage Build() => Ui.PopUp<PopUpWindowWithMessage>(null, "", (popUp, body) =>
    {
        popUp.MessageLabel = Ui.Text(body, "", TextStyle.Message).MinHeight(108);
        Ui.PopUpButtons(body, popUp);
    });

    public static void ShowStartAgainGameConfirmPopUp(Action<bool> answered) =>
        ShowByKeys(StartAgainGameConfirm, "LKey_StartAgainTitle", "Confirm", answered);

    public void onConfirmButtonClicked() => OnConfirmButtonClicked();

    public override void Show(string message, Action<bool>? confirmHandler = null, Hashtable? options = null, Action? closeHandler = null)
    {
        try
        {
            _waiting.Enqueue(new Message(message, confirmHandler, closeHandler, options));
        }
        catch (InvalidCastException fault)
        {
            EngineLog.Write(LogKind.Error, $"The message \"{message}\" has an option of the wrong type: {fault.Message}");
        }

        ShowNext();
    }

    protected override void OnHideAnimationEnded() => ShowNext();

    private void ShowNext()
    {
        if (IsVisbile || !_waiting.TryDequeue(out var next))
            return;
        ShowTexts(next.AlreadyLocalized ? next.Title : LanguageManager.GetLocalized(next.Title),
            next.AlreadyLocalized ? next.Text : LanguageManager.GetLocalized(next.Text));
        MessageLabel?.Align = next.Align;
        mainWindowTransform?.Pivot = next.Pivot;
        background?.SetActive(next.HasBackground);
        ConfirmButton?.Caption().Say(LanguageManager.BetaPrefix + next.ConfirmKey);
        CancelButton?.Caption().Say(LanguageManager.BetaPrefix + next.CancelKey);
        CancelButton?.Object.SetActive(next.Answered is not null && next.CanCancel);
        (next.SwitchButtons ? CancelButton : ConfirmButton)?.Object.ToLast();
        lastSelected = next.LastSelected;
        OnCloseWindowWithConfirmOption += next.Answered;
        OnClose += next.Closed;
        showWindow(next.Position.X, next.Position.Y);
    }

    private sealed record Message(string Text, Action<bool>? Answered, Action? Closed, Hashtable? Options)
    {
        public string Title { get; } = Read(Options, TitleParamKey, "");
        public bool AlreadyLocalized { get; } = Read(Options, MessageAndTitleAlreadyLocalizedParamKey, true);
        public string ConfirmKey { get; } = Read(Options, ConfirmOptionLocalizationKeyParamKey, DefaultConfirmLocalizationKey);
        public string CancelKey { get; } = Read(Options, CancelOptionLocalizationKeyParamKey, DefaultCancelLocalizationKey);
        public bool CanCancel { get; } = Read(Options, CancelButtonAvailablePramKey, true);
        public bool SwitchButtons { get; } = Read(Options, SwitchButtonsParamKey, false);
        public Align Align { get; } = Read(Options, MessageAligmentParamKey, Align.MiddleCentre);
        public bool HasBackground { get; } = Read(Options, BackgroundVisibleParamKey, true);
        public Vector2 Position { get; } = Read(Options, CustomAnchoredPostionParamKey, defaultAnchorPosition);
        public Vector2 Pivot { get; } = Read(Options, CustomPivotParamKey, defaultPivot);
        public SelectableComponent? LastSelected { get; } = Read<SelectableComponent?>(Options, LastSelectedKey, null);

        private static T Read<T>(Hashtable? options, string key, T usual) => options?[key] is { } value ? (T)value : usual;
    }
}
