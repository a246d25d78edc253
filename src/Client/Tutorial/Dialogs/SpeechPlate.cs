using Direction = Client.TutorialCharacterDialog.DirectionOfFrame;

namespace Client;

/// <summary>The look of a tutorial dialog: paper, tail, the speaker's portrait, the text and two round buttons.</summary>
internal sealed class SpeechPlate : Component
{
    private const float MostWidth = 520, LeastWidth = 300, LeastHeight = 96, TextLeft = 78, TextRight = 24, TextMargin = 22;
    private const float PortraitSize = 84, PortraitOverhang = 24, ButtonSize = 44, ButtonBottom = -28;

    /// <summary>The size of the tail, and how far it lies on the plate.</summary>
    private const float TailWidth = 64, TailHeight = 40, TailOverlap = 6;

    private OpacityGroup _group = null!;
    private OpacityGroup _front = null!;
    private Image _tail = null!;
    private WipeMask _softMask = null!;
    private bool _hasTail;
    private float _room = MostWidth;

    public TextWithIcon_Core Text { get; private set; } = null!;
    public Button BackButton { get; private set; } = null!;
    public Button NextButton { get; private set; } = null!;

    /// <summary>Half of its words can be seen. Who clicks at a steady pace would hardly notice fewer.</summary>
    public bool HasWords { get; private set; }
    public Vector2 FullSize { get; private set; } = new(LeastWidth, LeastHeight);

    private float Gap => _hasTail ? TailHeight - TailOverlap : 0;

    public static SpeechPlate Build(SceneObject parent, PlayerCharacterType hero, FighterType speaker, bool hasTail, Action back,
        Action next) =>
        SceneObject.New<SpeechPlate>("Plate", parent, plate =>
        {
            var o = plate.Pin().Object;
            plate._hasTail = hasTail;
            plate._group = o.Add<OpacityGroup>();
            Ui.Picture(o, "Paper", TutorialGuides.Sprite("speech")).Stretch(-Theme.ShadowMargin).CatchesPointer = true;
            plate._tail = Ui.Picture(o, "Tail", TutorialGuides.Sprite("tail"));
            plate._front = Ui.Area(o, "Front", front =>
            {
                var picture = speaker == FighterType.Hero
                    ? SpritesManager.GetHeroRegularAvatarSprite(hero, HeroSelectionType.NotRandom)
                    : SpritesManager.GetHeroSidekickSprite(hero, false);
                Ui.Portrait(front, PortraitSize).Pin(left: -PortraitOverhang).Show(picture, Colors.GetHeroColor(hero));
                plate._softMask = Ui.Area(front, "Words").Pin(TextLeft, TextRight, TextMargin, TextMargin).Add<WipeMask>();
                plate.Text = Ui.IconText(plate._softMask.Object, "", TextStyle.Body.OnPaper with { Font = "Label", MinSize = 0 }).Stretch();
                // Neither has a tooltip: it would lie over the next sentence while the pointer rests.
                plate.BackButton = Cue(Ui.RoundButton(front, "anticlockwise-rotation", size: ButtonSize, clicked: back), ActionType.PrevTab)
                    .Pin(left: TextLeft, bottom: ButtonBottom);
                plate.NextButton = Cue(BuildNextButton(front, next), ActionType.NextTab).Pin(right: TextLeft, bottom: ButtonBottom);
            }).Add<OpacityGroup>();
        });

    public void SetText(string text)
    {
        Text.SetText(text);
        Fit();
    }

    public void LimitWidth(float width)
    {
        var room = Math.Clamp(MathF.Floor(width), LeastWidth, MostWidth);
        if (room == _room)
            return;
        _room = room;
        Fit();
    }

    public Box BoxAt(Vector2 point, Direction direction)
    {
        var (pivot, scale) = (PivotOf(direction), Object.Parent!.Place.WorldScale.Y);
        var corner = point + (OffsetOf(pivot) - pivot * FullSize - new Vector2(PortraitOverhang, -ButtonBottom)) * scale;
        return new Box(corner.X, corner.Y, (FullSize.X + PortraitOverhang) * scale, (FullSize.Y - ButtonBottom) * scale);
    }

    public void Orient(Direction direction)
    {
        var pivot = PivotOf(direction);
        Rect!.Pivot = pivot;
        Rect.AnchoredPosition = OffsetOf(pivot);
        var inwards = Vector2.One - 2 * pivot;
        _tail.Place(pivot, inwards * new Vector2(TailWidth / 2, TailOverlap - TailHeight / 2), new Vector2(TailWidth, TailHeight));
        _tail.Mirror = (Mirror)direction;
    }

    public void SetShape(Vector2 size, float tilt, float alpha)
    {
        Rect!.SizeDelta = size;
        Place.Turn(tilt);
        _group.Alpha = alpha;
        _tail.Enabled = _hasTail && size.X > 2 * TailWidth;
        // Its buttons are not new to the hand when they can be seen at last.
        _front.Alpha = size.X == FullSize.X ? 1 : 0;
    }

    public void Reveal(float share, float softness)
    {
        var width = FullSize.X - TextLeft - TextRight;
        var seen = float.Lerp(-softness, width, share);
        HasWords = seen > width / 2;
        _softMask.Enabled = share < 1;
        _softMask.Softness = softness;
        _softMask.Edge = seen - width / 2;
    }

    public void ShowButtons(bool back, bool next)
    {
        BackButton.Object.SetActive(back);
        NextButton.Object.SetActive(next);
    }

    /// <summary>Takes the look and the place of another plate, and fades away. Clicks go through it.</summary>
    public void FadeOutFor(SpeechPlate other, Direction direction, float seconds)
    {
        Tweens.KillAll(_group);
        Object.SetActive(true);
        _room = other._room;
        SetText(other.Text.Text);
        Orient(direction);
        SetShape(other.Rect!.SizeDelta, 0, other._group.Alpha);
        ShowButtons(other.BackButton.Object.ActiveSelf, other.NextButton.Object.ActiveSelf);
        (_softMask.Enabled, _softMask.Softness, _softMask.Edge) =
            (other._softMask.Enabled, other._softMask.Softness, other._softMask.Edge);
        Place.Position = other.Place.Position;
        _group.BlocksPointer = false;
        Tweens.Fade(_group, 0, seconds).OnComplete(() => Object.SetActive(false));
    }

    /// <summary>The plate is as narrow as the text allows without a further line, so that no word stands alone.</summary>
    private void Fit()
    {
        const float Margins = TextLeft + TextRight, Notch = 12;
        var width = _room;
        var height = Text.MeasureHeight(Text.Text, width - Margins);
        while (width > LeastWidth && Text.MeasureHeight(Text.Text, width - Margins - 2 * Notch) <= height)
            width -= Notch;
        FullSize = new Vector2(width, Math.Max(LeastHeight, MathF.Ceiling(height) + 2 * TextMargin));
    }

    // Yellow like the arrows: it is the thing to press, and has to stand out over the cards of the hand.
    private static Button BuildNextButton(SceneObject parent, Action next) => Ui.Pressable(parent, "Next", next, button =>
    {
        var o = button.Size(ButtonSize, ButtonSize).Object;
        Ui.Picture(o, "Rim", "round", Color.White).Pin(width: 1.36f * ButtonSize, height: 1.36f * ButtonSize);
        Ui.Picture(o, "Face", "disc-large", Theme.Chosen).Stretch();
        button.TargetGraphic = Ui.Picture(o, "Light", "disc-large", Color.White).Stretch();
        Ui.Icon(o, "next", 0.6f * ButtonSize, Theme.Ink);
        // Reading on makes its own sound.
        o.Get<PlaySoundOnClick>()!.SilentButton = true;
    });

    // A gamepad presses it by its glyph; the focus stays with the game.
    private static Button Cue(Button button, ActionType action)
    {
        button.Focus().Enabled = false;
        return button.Glyph(action);
    }

    // Without a tail it stands centred over or under its place.
    private Vector2 PivotOf(Direction direction) => new(
        !_hasTail ? 0.5f : direction is Direction.topLeft or Direction.bottomLeft ? 1 : 0,
        direction is Direction.bottomRight or Direction.bottomLeft ? 1 : 0);

    private Vector2 OffsetOf(Vector2 pivot) => new(0, pivot.Y == 0 ? Gap : -Gap);
}
