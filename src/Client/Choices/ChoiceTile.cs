/*
 * Builds a large selectable answer around a toggle of the given group. The builder registers the
 * parts whose colors follow the choice, and Show or ShowKeys fills in picture and texts
 * afterwards. The tag for the present form is independent of the toggle, so marking a tile does
 * not select it.
 */
namespace Client;

/// <summary>A large answer: a picture with a name and a note under it, marked like the row of an option.</summary>
public sealed class ChoiceTile : Component
{
    private Image _picture = null!;
    private Label _name = null!, _note = null!;
    private SceneObject _presentTag = null!;

    public Toggle Toggle { get; private set; } = null!;

    /// <summary>
    /// Toggle is assigned when the whole chain has returned, so the callback that fills the tile
    /// must not use it.
    /// </summary>
    public static ChoiceTile Build(SceneObject parent, string name, ToggleGroup group, Action<bool> changed) =>
        SceneObject.New<ChoiceTile>(name, parent, tile => tile.Toggle = Ui.Choice(tile.Size(320, 360).Object, name, group, (o, looks) =>
        {
            var disc = Ui.Picture(o, "Disc", "disc-large", Theme.Ink).Box(16, 16, 40, 40).Object;
            looks.Add(Ui.Picture(disc, "Ring", "ring", Theme.Quiet), Theme.Quiet, Theme.Quiet.WithAlpha(0));
            looks.Add(Ui.Icon(disc, "check-mark", 25, Theme.BrightOlive));
            tile._picture = Ui.Picture(o, "Picture", null).Pin(top: 30, width: 188, height: 188);
            tile._name = Ui.Text(o, "", TextStyle.Name.Centred with { Size = 36 }).Pin(16, 16, bottom: 80, height: 48);
            tile._note = Ui.Text(o, "", TextStyle.Bubble with { Align = Align.UpperCentre }).Pin(16, 16, bottom: 12, height: 64);
            // Sticks out 12 units above the tile's upper edge.
            tile._presentTag = Ui.Picture(o, "Present", "plate", HudUi.Gold).Pin(right: 12, top: -12, width: 150, height: 38).Object;
            Ui.Text(tile._presentTag, "LKey_Present Form", TextStyle.GameButton.OnPaper).Stretch(4);
            // Tiles start untagged; this needs _presentTag, so it stands after the tag is made.
            tile.MarkAsPresent(false);
            looks.Add(tile._name, Theme.Cream, Theme.Ink);
            looks.Add(tile._note, Theme.Cream, Theme.Ink);
        }, changed).Stretch());

    /// <summary>Tags the answer that would leave things as they are.</summary>
    public void MarkAsPresent(bool isPresent) => _presentTag.SetActive(isPresent);

    /// <summary>
    /// For texts that are ready to be read, which are set without a lookup; ShowKeys takes language
    /// keys instead.
    /// </summary>
    public void Show(Sprite? picture, string name, string note)
    {
        _picture.Sprite = picture;
        _name.SayAsItIs(name);
        _note.SayAsItIs(note);
    }

    public void ShowKeys(Sprite? picture, string nameKey, string noteKey)
    {
        // Unlike Show, this passes the picture through Enlarged first.
        _picture.Sprite = SpritesManager.Enlarged(picture);
        _name.Say(nameKey);
        _note.Say(noteKey);
    }
}
