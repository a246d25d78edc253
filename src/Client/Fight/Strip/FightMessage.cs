namespace Client;

/// <summary>The plate below the phases of a fight: what is asked or happens now, with the face of whom it is about.</summary>
public sealed class FightMessage : TooltipControllerBase
{
    /// <summary>From the middle to the left end, with the face there and a gap beside it.</summary>
    internal const float Reach = Width / 2 + 40;

    private const float Width = 676, Height = 52, LeastWidth = 180;
    private const float FadeTime = 0.2f, ExpandTime = 0.4f;

    /// <summary>A message that is younger than this was meant for the phase that begins.</summary>
    private const float FreshTime = 0.7f;

    private OpacityGroup _plate = null!, _content = null!;
    private TextWithIcon_Core _text = null!;
    private Image _triangle = null!;
    private Portrait _face = null!;
    private string _message = "";
    private bool _hasFace;
    private float _share;
    private double _textSetAt;

    public static FightMessage Build(SceneObject parent) => SceneObject.New<FightMessage>("Message", parent, view =>
    {
        view.Pin(top: 80, width: Width, height: Height);
        view._plate = view.Object.Add<OpacityGroup>();
        // Cream means that the player is told or asked something; while he waits for another, the plate is dark.
        var looks = view.Object.Add<TwoLooks>(l => l.When = () => view._waitAnimationContent!.ActiveSelf);
        looks.Add(Ui.Plate(view.Object), Theme.Cream, Theme.Night);
        Ui.Picture(view.Object, "Line", "frame", Theme.Quiet.WithAlpha(0.7f)).Stretch(4);
        view._triangle = Ui.Picture(view.Object, "Triangle", "tip", Color.Clear).Pin(top: -17, width: 32, height: 20);
        Ui.Row(view.Object, "Content", content =>
        {
            content.Pin(x: 18, width: Width - 70, height: Height);
            view._content = content.Add<OpacityGroup>();
            view.BuildSigns(content);
            view._text = Ui.IconText(content, "", TextStyle.Hint.OnPaper).Size(height: Height - 2);
            looks.Add(view._text, Theme.Ink, Theme.Cream);
        }, 8, Align.MiddleCentre);
        view._face = Ui.Portrait(view.Object, 78).Pin(left: -31);
        view.Expand(0);
    });

    public string GetText() => _message;

    /// <param name="text">None hides the message.</param>
    /// <param name="playerId">Whom it is about; for anybody outside the fight the face stays as it is.</param>
    /// <param name="animated">False shows it at once.</param>
    public void SetText(string? text, int playerId, bool animated)
    {
        if (string.IsNullOrEmpty(text))
        {
            Hide(animated);
            return;
        }

        HideSigns();
        var wasShown = _message.Length > 0;
        _message = text;
        _text.SetText(text);
        _textSetAt = Time.Now;
        ShowFace(playerId);
        if (!wasShown || !animated)
            FightLook.Glide(_plate, animated ? _share : 1, 1, GlobalPrefsExtensions.IsFastMode ? FadeTime : ExpandTime, Expand);
    }

    /// <summary>The next message often comes a few frames later, and then takes the place of this one on an open plate.</summary>
    public void Hide(bool animated)
    {
        if (animated && _message == "")
            return;
        _message = "";
        FightLook.Glide(_plate, animated ? _share : 0, 0, FadeTime, Expand).Delay(animated ? Theme.Moment : 0).OnComplete(HideSigns);
    }

    /// <summary>For the beginning of a phase.</summary>
    public void HideUnlessFresh()
    {
        if (Time.Now - _textSetAt > FreshTime)
            Hide(animated: true);
    }

    /// <summary>For the next fight.</summary>
    public void ForgetFace() => _hasFace = false;

    /// <param name="x">From the middle of the strip.</param>
    public void PointAt(float x) => _triangle.Rect!.AnchoredPosition = _triangle.Rect.AnchoredPosition with { X = x };

    public void SetTriangleCursorVisible(bool visible) =>
        FightLook.Glide(_triangle, _triangle.Color.A, visible ? 1 : 0, FadeTime, alpha => _triangle.Color = Color.White.WithAlpha(alpha));

    /// <summary>Gives the message its full width, seen or not: the tutorial's arrow slides along it.</summary>
    public void SetupPositionForTutorial() => Rect!.SetSize(Axis.X, Width);

    private void ShowFace(int playerId)
    {
        if (GameModel.Instance is not { CurrentFightInfo.Attacker: { } attacker } game
            || (game.GetFightSideOf(playerId) is null && _hasFace))
            return;
        var side = game.GetFightSideOf(playerId) ?? attacker;
        var hero = game.GetPlayerCharacterTypeByPlayerID(side.FighterID.PlayerID);
        _face.Show(SpritesManager.GetPlayedHeroAvatarSprite(hero), side == attacker ? Theme.Attack : Theme.Defence);
        _hasFace = true;
    }

    private void Expand(float share)
    {
        _share = share;
        _plate.Alpha = Math.Min(1, 3 * share);
        Rect!.SetSize(Axis.X, float.Lerp(LeastWidth, Width, share));
        _content.Alpha = Math.Max(0, 4 * share - 3);
    }
}
