namespace Client;

/// <summary>What a character of the tutorial says, on a paper plate whose tail ends at the place of this object.</summary>
public sealed class TutorialCharacterDialog : ATutorialVisualElement_core
{
    private const float StretchHeightAnimation = 0.4f, RevealTextAnimation = 0.6f, Tilt = 30, Softness = 70;

    /// <summary>From so many pixels on, the plate would seem to jump.</summary>
    private const float Jump = 20;

    private static readonly Vector2 Folded = new(40, 10);

    private SceneObject _mainObject = null!;
    private SpeechPlate _plate = null!;

    /// <summary>Shows the sentence before on its way out, where it stood.</summary>
    private SpeechPlate _lastPlate = null!;

    /// <summary>How far the plate has faded in.</summary>
    private float _shown;
    private double _openedAt;

    /// <summary>Where the plate belongs; where it was when that changed, seen from there; and how much of the way is left.</summary>
    private Vector2? _goal;
    private Vector2 _start;
    private float _wayLeft;
    private TutorialController? _tutorialController;
    private RoutineHandle _show;
    private int _requests;
    private bool _closesOnClick;

    /// <summary>Where the plate lies, seen from the end of its tail.</summary>
    public enum DirectionOfFrame { topRight, topLeft, bottomRight, bottomLeft }

    /// <summary>A click on the plate or on its next button; it reaches nothing below.</summary>
    public event Action? Clicked;

    public bool IsOpen => _mainObject.ActiveSelf;

    /// <summary>It is open, and half of its words can be seen for long enough to be no surprise.</summary>
    public bool Speaks => IsOpen && _plate.HasWords && !PressJudge.IsTooSoonFor(_openedAt);
    public bool IsAnimating => _show.IsRunning;
    public string Text => _plate.Text.Text;
    public DirectionOfFrame currentDirectionOfFrame { get; private set; }
    public Button BackButton => _plate.BackButton;
    public Button NextButton => _plate.NextButton;

    /// <summary>The finished plate, in pixels of the window.</summary>
    public Box Box => BoxAt(Place.Position.AsVector2(), currentDirectionOfFrame);

    private static bool IsGamepadInUse => OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER;

    /// <param name="parent">As large as the screen.</param>
    /// <param name="hero">Whose side speaks.</param>
    /// <param name="speaker">The hero or the sidekick.</param>
    /// <param name="hasTail">False where the speaker is not in view.</param>
    public static TutorialCharacterDialog Build(SceneObject parent, PlayerCharacterType hero, FighterType speaker, bool hasTail) =>
        SceneObject.New<TutorialCharacterDialog>("Dialog", parent, dialog =>
        {
            dialog.Pin(width: 0, height: 0);
            dialog._plate = SpeechPlate.Build(dialog.Object, hero, speaker, hasTail, dialog.OnClickUndo, dialog.OnNextClicked).Hidden();
            dialog._lastPlate = SpeechPlate.Build(parent, hero, speaker, hasTail, () => { }, () => { }).Hidden();
            dialog._mainObject = dialog._plate.Object;
            dialog._mainObject.Add<UIOnClickEventDetector>().OnClick += _ => dialog.OnPlateClicked();
        });

    /// <summary>None when no dialog has this id.</summary>
    public static TutorialCharacterDialog? OpenDialog(TutorialController controller, string id, string key, bool animated)
    {
        var dialog = Prepare(controller, id, key);
        dialog?.Enable(animated);
        return dialog;
    }

    /// <summary>Gives a dialog its text and its controller, without showing it.</summary>
    public static TutorialCharacterDialog? Prepare(TutorialController controller, string id, string key)
    {
        if (TutorialID_core.Find(id) is not TutorialCharacterDialog dialog)
            return null;
        dialog.SetText(LanguageManager.GetLocalized(key));
        dialog.InjectTutorialController(controller);
        return dialog;
    }

    /// <summary>The key of the wording for the device in use.</summary>
    public static string KeyForPlatform(string key) =>
        PlatformVerifier.IsMobilePlatform ? key + " Mobile" : IsGamepadInUse ? key + " Console" : key;

    public void InjectTutorialController(TutorialController controller) => _tutorialController = controller;

    public void SetText(string text)
    {
        if (text != Text)
            FadeOut();
        _plate.SetText(text);
    }

    /// <summary>In units of the canvas. The text takes more lines instead.</summary>
    public void LimitWidth(float width) => _plate.LimitWidth(width);

    public void SetOnClickClose(bool closes) => _closesOnClick = closes;

    public void SetDirectionOfFrame(DirectionOfFrame direction)
    {
        currentDirectionOfFrame = direction;
        _plate.Orient(direction);
    }

    /// <summary>Where the plate would lie with the end of its tail at a point, in pixels of the window.</summary>
    public Box BoxAt(Vector2 point, DirectionOfFrame direction) => _plate.BoxAt(point, direction);

    /// <summary>
    /// Pushes the plate off what it must not hide. It glides, so that the eye can follow, but not after something that moves itself.
    /// </summary>
    internal void GiveWay(TutorialSight sight, bool mayRise = true, bool mayGlide = true)
    {
        var way = sight.WayOut(Box, mayRise);
        Place.Position += new Vector3(Vector2.Round(mayRise ? way : way with { Y = 0 }), 0);
        var corner = Box.Corner;
        if (_goal is { } before && mayGlide && sight.IsStill && Vector2.Distance(before, corner) > Jump)
        {
            _start = (before - corner) * (mayRise ? Vector2.One : Vector2.UnitX) + _start * _wayLeft;
            _wayLeft = 1;
        }

        _goal = corner;
        Place.Position += new Vector3(Vector2.Round(_start * _wayLeft), 0);
    }

    /// <summary>
    /// Opens once the camera shows all fighters, or at once under a window. A dialog that is closed meanwhile stays closed.
    /// </summary>
    public void EnableWithFightersInView(ViewControllersManager views, bool animated, bool closesOnClick = false)
    {
        var request = ++_requests;
        if (views.CurrentActiveViewController is { State: ViewState.OPENED })
            Open();
        else
            views.AnimationsController.MoveCameraToAllFighters(Open);

        void Open()
        {
            if (request != _requests)
                return;
            Enable(animated);
            SetOnClickClose(closesOnClick);
        }
    }

    public override void Enable(bool animated)
    {
        _requests++;
        Stop(_show);
        if (animated)
            FadeOut();
        _mainObject.SetActive(true);
        _openedAt = Time.Watched;
        _goal = null;
        _wayLeft = 0;
        SetOnClickClose(false);
        _plate.Reveal(1, Softness);
        if (animated && _mainObject.ActiveInHierarchy)
            _show = Start(Animate());
        Refresh();
    }

    public override void Disable(bool animated)
    {
        _requests++;
        FadeOut();
        Stop(_show);
        _mainObject.SetActive(false);
    }

    protected override void EveryFrame()
    {
        if (!IsOpen)
            return;
        _shown = IsAnimating ? 1 : Math.Min(1, _shown + Time.Delta / Theme.Move);
        _wayLeft = Math.Max(0, _wayLeft - Time.Delta / Theme.Move);
        Refresh();
    }

    /// <summary>Its place is taken by a stand-in that fades, if anybody has seen it.</summary>
    private void FadeOut()
    {
        if (IsOpen && _shown > 0)
            _lastPlate.FadeOutFor(_plate, currentDirectionOfFrame, Theme.Move);
        _shown = 0;
    }

    private void Refresh()
    {
        _plate.Orient(currentDirectionOfFrame);
        if (!IsAnimating)
            _plate.SetShape(_plate.FullSize, 0, _shown);
        _plate.ShowButtons(
            back: _tutorialController?.IsThereAnyActionToUndo() == true,
            next: !IsAnimating && _tutorialController?.NextButtonShouldBeVisible() == true);
    }

    private static Routine Over(float seconds, Action<float> step)
    {
        for (var time = 0f; time < seconds; time += Time.Delta)
        {
            step(time / seconds);
            yield return Wait.NextFrame;
        }

        step(1);
    }

    private Routine Animate()
    {
        _plate.Reveal(0, Softness);
        yield return Wait.Inner(Over(StretchHeightAnimation, share => _plate.SetShape(
            Folded with { Y = float.Lerp(Folded.Y, _plate.FullSize.Y, share) }, Tilt * (1 - Ease.InOutQuad.At(share)), share)));
        yield return Wait.Inner(Over(StretchHeightAnimation, share => _plate.SetShape(
            _plate.FullSize with { X = float.Lerp(Folded.X, _plate.FullSize.X, Ease.OutCubic.At(share)) }, 0, 1)));
        yield return Wait.Inner(Over(RevealTextAnimation, share => _plate.Reveal(share, Softness)));
    }

    private void OnNextClicked()
    {
        _tutorialController?.ForgetBackClick();
        OnPlateClicked();
    }

    private void OnPlateClicked()
    {
        if (_closesOnClick)
            Disable(true);
        Clicked?.Invoke();
    }

    private void OnClickUndo() => _tutorialController?.GoBackByClick();
}
