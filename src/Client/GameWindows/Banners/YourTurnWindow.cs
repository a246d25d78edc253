using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client;

/// <summary>The banner that announces the local player's turn with his hero and his voice. A click closes it at once.</summary>
public sealed class YourTurnWindow : Component, IPointerClick
{
    private const float animationShowTime = 0.8f, RestTime = 1, animationHideTime = 0.6f, HeroHideTime = 0.2f, Drop = 0.2f;

    private OpacityGroup windowLayout = null!;
    private Image _hero = null!, _wholeScreen = null!;
    private Label _sidekicksFightOn = null!;
    private Tween? _showing;
    private int currentPlayerId = -1, lastStartPositinPlayerId = -1;

    /// <summary>It has closed, or was not shown because it was the same player's turn already.</summary>
    public event Action? OnWindowClose;

    public static YourTurnWindow Build(SceneObject canvas) => SceneObject.New<YourTurnWindow>("Your Turn", canvas, banner =>
    {
        banner._wholeScreen = HudUi.Catcher(banner.Stretch().Hidden().Object);
        banner.windowLayout = HudUi.Group(banner.Object, "Banner").Middle(400, 380);
        HudUi.Catcher(banner.windowLayout.Object);
        banner._hero = Herald.Build(banner.windowLayout.Object, "LKey_Your Turn Banner", TextStyle.Result, 0.5f).AddFigure();
        Ui.Row(banner.windowLayout.Object, "Fallen", row =>
        {
            Ui.Plate(row);
            Ui.Space(row, 8);
            banner._sidekicksFightOn = Ui.Text(row, "", TextStyle.Hint.OnPaper);
            Ui.Space(row, 8);
        }).Pin(bottom: -14, height: 40);
    });

    public void Open(int playerId)
    {
        if (playerId == currentPlayerId)
        {
            // A banner that is still up will tell its end by itself.
            if (!Object.ActiveSelf || !_wholeScreen.Enabled)
                OnWindowClose?.Invoke();
            return;
        }

        currentPlayerId = playerId;
        Show(playerId, waitedFor: true);
    }

    /// <summary>Once for each player. The game does not wait for this one, so the board beside it can be clicked.</summary>
    public void OpenInStartPosition(int playerId)
    {
        if (playerId == lastStartPositinPlayerId)
            return;
        lastStartPositinPlayerId = playerId;
        Show(playerId, waitedFor: false);
    }

    public void ResetCurrentPlayerId() => currentPlayerId = -1;

    public void Close()
    {
        _showing?.Kill();
        Object.SetActive(false);
        OnWindowClose?.Invoke();
    }

    public void OnPointerClick(PointerArgs e) => Close();

    protected override void BecameActive() => OrvaneInputManager.Instance.OnButtonUp += CloseByButton;

    protected override void BecameInactive()
    {
        _showing?.Kill();
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            OrvaneInputManager.Instance.OnButtonUp -= CloseByButton;
    }

    // On release: a card that has the focus would take the same press for its own once the turn has begun.
    private void CloseByButton(ActionType button)
    {
        if (button == ActionType.Confirm && !PopUpWindow.IsAnyPopupInstanceVisible())
            Close();
    }

    /// <summary>An older showing ends without a word.</summary>
    private void Show(int playerId, bool waitedFor)
    {
        var player = GameModel.Instance?.GetPlayerWithId(playerId);
        var hero = player?.PlayerCharacterType ?? Invalid;
        var isFallen = player?.AreHeroesDefeated() == true;
        _hero.Object.SetActive(hero != Invalid);
        _sidekicksFightOn.Text = isFallen
            ? LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Sidekicks Fight On", LocalizationHelper.NameHero(player))
            : "";
        _sidekicksFightOn.Object.Parent!.SetActive(isFallen);
        if (isFallen)
        {
            _hero.Sprite = SpritesManager.GetLargeEnding(hero, won: false);
        }
        else if (HeroVoices.StartOfTurn(hero) is { } voice)
        {
            _hero.Sprite = SpritesManager.GetHeroVictoryAvatarSprite(hero);
            SoundType.Play(voice);
        }

        _showing?.Kill();
        _wholeScreen.Enabled = waitedFor;
        Object.SetActive(true);
        var rect = windowLayout.Middle().Rect!;
        var rest = rect.AnchoredPosition;
        rect.AnchoredPosition += new Vector2(0, Drop * Rect!.Size.Y);
        windowLayout.Alpha = 0;
        _hero.Color = Color.White;
        _hero.Place.LocalScale = new Vector3(0.9f);
        _showing = new Sequence()
            .Insert(0, Tweens.Fade(windowLayout, 1, animationShowTime).Ease(Ease.OutQuart))
            .Insert(0, Tweens.Anchored(rect, rest, animationShowTime).Ease(Ease.OutCubic))
            .Insert(0, Tweens.Scale(_hero.Place, Vector3.One, animationShowTime + RestTime))
            .Insert(animationShowTime + RestTime, Tweens.Fade(windowLayout, 0, animationHideTime))
            .Insert(animationShowTime + RestTime, Tweens.Alpha(_hero, 0, HeroHideTime))
            .OnComplete(Close);
    }
}
