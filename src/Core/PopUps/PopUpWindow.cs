namespace Core;

/// <summary>A modal window on the shared pop-up canvas. Its handlers serve for one showing only.</summary>
public abstract class PopUpWindow : HubListener
{
    public const string pathToPopUpPrefabs = "Prefabs/UI Prefabs/Menu/Popups Prefabs/";
    public const string CanvasPath = pathToPopUpPrefabs + "Pop Up Canvas";
    public const string DefaultConfirmLocalizationKey = "LKey_OK", DefaultCancelLocalizationKey = "LKey_Cancel";
    public const string DefaultContinueLocalizationKey = "LKey_Continue";

    /// <summary>From the upper edge to the content, when the ribbon shows.</summary>
    public const float RoomForTitle = 84;

    private const float Seconds = 0.4f;

    public static readonly Vector2 defaultAnchorPosition = new(0.5f), defaultPivot = new(0.5f);

    private static readonly List<PopUpWindow> AllPopupInstances = [];
    private static SceneObject? _popUpCanvas;

    public Rectangle? mainWindowTransform;
    public Label? TitleLabel, MessageLabel;
    public SceneObject? TitleContainer, background;
    public Button? CancelButton, ConfirmButton;
    public UIOnClickEventDetector? bakcgroundClickDetector;
    public bool InterpretBackgroundClickAsCancel = true, silencePopUp;
    public Vector3 initialScale = new(0.1f);

    /// <summary>No click beside it, no Escape and no button of the gamepad that works from afar closes it.</summary>
    protected bool _closesOnlyByItsButtons;

    private Vector2? _showAgainAt;

    /// <summary>Tells whether it was confirmed.</summary>
    public event Action<bool>? OnCloseWindowWithConfirmOption;
    public event Action? OnClose;

    /// <summary>From the start of showing to the end of hiding.</summary>
    public bool IsVisbile { get; set; }
    public bool IsClosing { get; private set; }
    public bool ProceedingHideAnimation { get; private set; }
    public SelectableComponent? LastSelected => LastFocus;

    protected internal override bool IsCover => IsVisbile;
    protected internal override bool KeepsFocus => IsVisbile && AnsweredIn is null;

    internal bool IsOpening { get; private set; }

    /// <summary>The frame in which it was answered.</summary>
    internal int? AnsweredIn { get; private set; }

    protected OpacityGroup PopUpCanvasGroup => field ??= Object.Get<OpacityGroup>() ?? Object.Add<OpacityGroup>();

    public static bool IsAnyPopupInstanceVisible() => AllPopupInstances.Exists(popUp => popUp.IsVisbile);

    public static PopUpWindow? GetFirstActivePopupInstance(IReadOnlyCollection<PopUpWindow?>? except = null) =>
        AllPopupInstances.Find(popUp => popUp.IsVisbile && except?.Contains(popUp) != true);

    public static void InstantiatePopUpCanvas()
    {
        if (!Objects.Exists(_popUpCanvas) && Resources.Template(CanvasPath) is { } template)
            _popUpCanvas = Objects.Instantiate(template, configure: canvas => canvas.Add<SharedCanvas>());
    }

    /// <summary>Gives a press of Escape to the uppermost pop-up, but not the press that has opened it; false when there is none.</summary>
    public static bool TakeEscape()
    {
        if (Hub.Cover is not PopUpWindow uppermost)
            return false;
        if (uppermost.CameIn < Time.Frame)
            uppermost.OnEscape();
        return true;
    }

    public virtual void Close()
    {
        _showAgainAt = null;
        if (!IsVisbile)
            return;
        AnsweredIn ??= Time.Frame;
        OnCloseWindowWithConfirmOption = null;
        OnClose = null;
        if (IsClosing)
            return;
        IsClosing = true;
        Scheduler.Run(HideWindowAnimation(), Object);
    }

    public virtual void OnCancelButtonClicked() => Answer(false);

    public virtual void OnConfirmButtonClicked() => Answer(true);

    public virtual void OnBackgroundClicked(SceneObject clicked)
    {
        if (InterpretBackgroundClickAsCancel && !_closesOnlyByItsButtons && PopUpCanvasGroup.Interactable)
            OnCancelButtonClicked();
    }

    /// <summary>The focus starts on cancel, or else on the first control.</summary>
    public virtual void SelectDefaultSelectable()
    {
        if (CancelButton?.Object.Get<SelectableComponent>()?.Enter(NavigationDirection.RIGHT) != true)
            Object.Get<FocusArea>()?.Enter(NavigationDirection.RIGHT);
    }

    public override void TakeFocus() => SelectDefaultSelectable();

    internal static void Reset()
    {
        AllPopupInstances.Clear();
        _popUpCanvas = null;
    }

    /// <summary>Does what its cancel button does, or the only one that it has. Nobody has read it while it is still opening.</summary>
    protected virtual void OnEscape()
    {
        if (!PopUpCanvasGroup.Interactable || IsClosing || _closesOnlyByItsButtons)
            return;
        if (CancelButton is { Object.ActiveSelf: false } && ConfirmButton is { Object.ActiveSelf: true })
            OnConfirmButtonClicked();
        else
            OnCancelButtonClicked();
    }

    protected virtual void OnInstanceAwake() { }

    protected virtual void OnInstanceDestroy() { }

    /// <summary>It is gone from the screen.</summary>
    protected virtual void OnHideAnimationEnded() { }

    protected override void Created()
    {
        PopUpCanvasGroup.Alpha = 0;
        PopUpCanvasGroup.Interactable = PopUpCanvasGroup.BlocksPointer = false;
        OnInstanceAwake();
        if (!Objects.Exists(this))
            return;
        InstantiatePopUpCanvas();
        Object.SetParent(_popUpCanvas?.Child(Ui.SafeAreaName), keepWorld: false);
        ConfirmButton?.Object.Get<PlaySoundOnClick>()?.Enabled = silencePopUp;
        CancelButton?.Object.Get<PlaySoundOnClick>()?.Enabled = silencePopUp;
        AllPopupInstances.Add(this);
        DebugLogger_core.LogInfo($"Registered popup instance: {Object.Name}");
    }

    protected override void FirstFrame()
    {
        CancelButton?.Clicked += OnCancelButtonClicked;
        ConfirmButton?.Clicked += OnConfirmButtonClicked;
        bakcgroundClickDetector?.OnClick += OnBackgroundClicked;
        Object.SetActive(IsVisbile);
    }

    protected override void Destroyed()
    {
        AllPopupInstances.Remove(this);
        OnInstanceDestroy();
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (!IsVisbile || IsClosing || _closesOnlyByItsButtons)
            return;
        if (buttonType == ActionType.Back)
            OnCancelButtonClicked();
        else if (buttonType == ActionType.Next && CancelButton is not { Object.ActiveSelf: true })
            ConfirmButton.SubmitIfMeant();
    }

    protected void ShowWindow() => ShowWindow(defaultAnchorPosition.X, defaultAnchorPosition.Y);

    /// <summary>At a point of the canvas, from 0 to 1. While it is hiding, it comes again afterwards.</summary>
    protected void ShowWindow(float x, float y)
    {
        if (IsClosing)
            _showAgainAt = new Vector2(x, y);
        if (IsVisbile)
            return;
        Object.SetActive(true);
        Object.ToLast();
        IsVisbile = true;
        AnsweredIn = null;
        LastFocus = null;
        Hub.SetCurrentSelected(null);
        Scheduler.Run(ShowWindowAnimation(new Vector2(x, y)), Object);
        Hub.KeepFocus(); // no Return of this frame reaches what lies behind
    }

    /// <summary>What is empty is hidden.</summary>
    protected void ShowTexts(string title, string message)
    {
        TitleContainer?.SetActive(title != "");
        TitleLabel?.SayAsItIs(title);
        MessageLabel?.Object.SetActive(message != "");
        MessageLabel?.SayAsItIs(message);
        if (mainWindowTransform?.Object.Get<LayoutGroup>() is { } sheet)
            sheet.Padding = sheet.Padding with { Top = title == "" ? sheet.Padding.Bottom : RoomForTitle };
    }

    private void Answer(bool confirmed)
    {
        AnsweredIn ??= Time.Frame;
        var (answered, closed) = (OnCloseWindowWithConfirmOption, OnClose);
        OnCloseWindowWithConfirmOption = null;
        OnClose = null;
        answered?.Invoke(confirmed);
        closed?.Invoke();
        Close();
    }

    private Routine ShowWindowAnimation(Vector2 position)
    {
        IsOpening = true;
        if (!silencePopUp)
            FxSingleton_core.Instance.PlayFx(SoundType_core.PopupShow);
        mainWindowTransform?.AnchoredPosition = (position - defaultAnchorPosition) * mainWindowTransform.Object.Parent!.Rect!.Size;
        PopUpCanvasGroup.BlocksPointer = true;
        yield return Wait.Inner(Animate(initialScale, Vector3.One, Ease.OutBack, 1));
        PopUpCanvasGroup.Interactable = true;
        IsOpening = false;
    }

    private Routine HideWindowAnimation()
    {
        if (IsOpening)
            yield return Wait.While(() => IsOpening);
        ProceedingHideAnimation = true;
        if (!silencePopUp)
            FxSingleton_core.Instance.PlayFx(SoundType_core.PopupHide);
        PopUpCanvasGroup.Interactable = false;
        yield return Wait.Inner(Animate(Vector3.One, initialScale, Ease.InBack, 0));
        PopUpCanvasGroup.BlocksPointer = false;
        ProceedingHideAnimation = IsVisbile = IsClosing = false;
        Object.SetActive(false);
        if (_showAgainAt is { } position)
            ShowWindow(position.X, position.Y);
        _showAgainAt = null;
        OnHideAnimationEnded();
        Hub.KeepFocus(); // the next press may be meant for what lay behind
    }

    private Routine Animate(Vector3 from, Vector3 to, Ease ease, float alpha)
    {
        if (mainWindowTransform is { } frame)
        {
            frame.LocalScale = from;
            Tweens.Scale(frame, to, Seconds).Ease(ease);
        }

        Tweens.Fade(PopUpCanvasGroup, alpha, Seconds).Ease(Ease.Linear);
        yield return Wait.Seconds(Seconds);
        yield return Wait.EndOfFrame;
    }

    /// <summary>A canvas that went with its scene must not keep that scene in memory.</summary>
    private sealed class SharedCanvas : Component
    {
        protected override void Destroyed()
        {
            if (_popUpCanvas == Object)
                _popUpCanvas = null;
        }
    }
}
