namespace Client;

/// <summary>A window that asks for one of two things, each shown as a large tile.</summary>
public abstract class TwoTilesWindow : AskingWindow
{
    private Label _title = null!;

    public event Action? OnToggleValueChanged;

    protected ChoiceToggle Left { get; private set; } = null!;
    protected ChoiceToggle Right { get; private set; } = null!;

    public void DeselectAll()
    {
        Left.Toggle.IsOn = false;
        Right.Toggle.IsOn = false;
    }

    protected static T Build<T>(SceneObject parent) where T : TwoTilesWindow, new() =>
        WindowFrame.Build<T>(parent, new(760, 480), true, (window, body) =>
        {
            window._title = WindowFrame.TitledPanel(body);
            var group = body.Add<ToggleGroup>();
            window.Left = AddTile("Left", -1);
            window.Right = AddTile("Right", 1);
            window.defaultSelectable = window.Left.Object.Get<SelectableComponent>();
            window.BuildViewBattlefieldButton(window.Object);

            ChoiceToggle AddTile(string name, int side)
            {
                var tile = ChoiceToggle.BuildTile(body, name, group);
                FightLook.Pin(tile.Rect, FightLook.Bottom, side * 176, 44, ChoiceToggle.TileWidth, ChoiceToggle.TileHeight);
                tile.Toggle.Changed += _ => window.OnToggleValueChanged?.Invoke();
                return tile;
            }
        });

    protected static void Fill(ChoiceToggle tile, Sprite? picture, string nameKey, string noteKey)
    {
        tile.Picture!.Sprite = picture;
        tile.SetText(LanguageManager.GetLocalized(nameKey), LanguageManager.GetLocalized(noteKey));
    }

    protected void SetTitle(string key) => _title.Text = LanguageManager.GetLocalized(key).ToUpperInvariant();

    protected T Chosen<T>(T left, T right, T none) => Left.IsChosen ? left : Right.IsChosen ? right : none;
}
