/*
 * Builds an answer as a row or as a tile around one toggle. Both builders go through the private
 * Build, which makes the shared plate, glow and mark and lets the caller add its texts. From then
 * on a change of the toggle glides a single number, the light, between 0 and 1, and SetLight
 * derives all the colors from it.
 */
namespace Client;

/// <summary>One answer among several: dark with an empty ring, and cream with a check mark once it is chosen.</summary>
public sealed class ChoiceToggle : Component
{
    public const float TileWidth = 320, TileHeight = 360;

    private const float MarkSize = 40;

    private static readonly Color Resting = Color.Hex("2A3C48");

    private Image _plate = null!, _frame = null!, _glow = null!, _mark = null!, _ring = null!;
    private Label _text = null!;
    private Label? _note;
    /// <summary>
    /// The light drawn last, from 0 for resting to 1 for chosen; the next glide starts here.
    /// </summary>
    private float _light;

    public Toggle Toggle { get; private set; } = null!;

    /// <summary>The picture of a tile; rows have none.</summary>
    public Image? Picture { get; private set; }

    /// <summary>
    /// An option whose object is switched off does not count, even if its toggle is still on.
    /// </summary>
    public bool IsChosen => Object.ActiveSelf && Toggle.IsOn;

    /// <summary>The ring at the left and the text beside it.</summary>
    public static ChoiceToggle BuildRow(SceneObject parent, ToggleGroup group) => Build(parent, "Option", group, view =>
    {
        view._mark.Place(new(0, 0.5f), new(44, 0), new(MarkSize));
        view._text = FightLook.FittedText(view.Object, "Text", 26, "Label", Theme.Cream, Align.MiddleLeft);
        view._text.Rect!.Stretch(82, 3, 14, 3);
    });

    /// <summary>A picture with a name and a note under it.</summary>
    public static ChoiceToggle BuildTile(SceneObject parent, string name, ToggleGroup group) => Build(parent, name, group, view =>
    {
        var o = view.Object;
        view._mark.Place(new(0, 1), new(36, -36), new(MarkSize));
        view.Picture = Ui.Picture(o, "Picture", "", Color.White).Place(FightLook.Top, new(0, -126), new(196));
        view.Picture.KeepAspect = true;
        view._text = FightLook.FittedText(o, "Text", 36, "Title", Theme.Cream);
        // Stands 78 above the bottom; the note below reaches from 12 to 74, which leaves a gap of
        // 4. Both are 288 wide, 16 in from each side.
        FightLook.Pin(view._text.Rect, FightLook.Bottom, 0, 78, TileWidth - 32, 48);
        view._note = FightLook.FittedText(o, "Note", 21, "Text", Theme.Cream, Align.UpperCentre);
        FightLook.Pin(view._note.Rect, FightLook.Bottom, 0, 12, TileWidth - 32, 62);
    });

    public void SetText(string text, string note = "")
    {
        _text.Text = text;
        // Rows have no note, so there the second text is dropped.
        _note?.Text = note;
    }

    /// <summary>A small square has no room for the ring: only its text is seen.</summary>
    public void SetSquare(bool isSquare)
    {
        // Ring and check mark are children of the mark and vanish with it.
        _mark.Object.SetActive(!isSquare);
        _text.Align = isSquare ? Align.MiddleCentre : Align.MiddleLeft;
        // The text takes the freed width. The other branch restores the measures of BuildRow, so
        // this is for rows; a tile's text would lose its place.
        _text.Rect!.Stretch(isSquare ? 0 : 82, 3, isSquare ? 0 : 14, 3);
    }

    public void Focus() => Object.Get<SelectableComponent>()?.Enter(NavigationDirection.DOWN);

    private static ChoiceToggle Build(SceneObject parent, string name, ToggleGroup group, Action<ChoiceToggle> fill) =>
        SceneObject.New<ChoiceToggle>(name, parent, view =>
        {
            var o = view.Object;
            // Made before the plate and stretched past its edges, so it shows as a rim around it.
            view._glow = Ui.Picture(o, "Glow", "glow", Theme.Scheme).Stretch(-Theme.ShadowMargin - 2);
            view._plate = Ui.Picture(o, "Plate", "plate", Resting);
            view._frame = Ui.Picture(o, "Frame", "frame", Theme.FrameGrey);
            view._mark = Ui.Picture(o, "Mark", "disc", Theme.Ink);
            view._ring = Ui.Picture(view._mark.Object, "Ring", "ring", Theme.Quiet);
            view.Toggle = o.Add<Toggle>(toggle =>
            {
                toggle.Checkmark = Ui.Picture(view._mark.Object, "Check", "icon-check-mark", Theme.BrightOlive).Stretch(7);
                toggle.Group = group;
            });
            view._plate.CatchesPointer = true;
            // Must run before SetLight, which colors the text that is created here.
            fill(view);
            // Starting from the current light keeps a quick change of mind from jumping: switched
            // off at 0.6, it glides from 0.6 to 0.
            view.Toggle.Changed += on => FightLook.Glide(view._glow, view._light, on ? 1 : 0, Theme.QuickFade, view.SetLight);
            view.SetLight(0);
        });

    private void SetLight(float light)
    {
        _light = light;
        // Halfway, at 0.5, the glow has an alpha of 0.4 and the ring one of 0.5, while plate,
        // frame and text are midway between their two colors.
        _glow.Color = Theme.Scheme.WithAlpha(0.8f * light);
        _plate.Color = Color.Lerp(Resting, Theme.Cream, light);
        _frame.Color = Color.Lerp(Theme.FrameGrey, Theme.Ink, light);
        _ring.Color = Theme.Quiet.WithAlpha(1 - light);
        _text.Color = Color.Lerp(Theme.Cream, Theme.Ink, light);
        _note?.Color = _text.Color;
    }
}
