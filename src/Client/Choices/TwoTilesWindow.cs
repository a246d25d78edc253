/*
 * Builds a panel with two tiles in one toggle group, lets the subclass fill them and reports
 * changes of either. The subclass reads the answer through Chosen, and EveryFrame keeps the panel
 * clear of the played card.
 */
namespace Client;

/// <summary>A window that asks for one of two things, each shown as a large tile.</summary>
public abstract class TwoTilesWindow : AskingWindow
{
    private const float Width = 760, BesideCard = 32, Margin = 16;

    private Rectangle _panel = null!;

    public event Action? OnToggleValueChanged;

    protected ChoiceTile Left { get; private set; } = null!;
    protected ChoiceTile Right { get; private set; } = null!;

    public void DeselectAll()
    {
        Left.Toggle.IsOn = false;
        Right.Toggle.IsOn = false;
    }

    protected static T Build<T>(SceneObject parent, string title, Action<T>? fill = null) where T : TwoTilesWindow, new() =>
        Ui.Window<T>(parent, (window, body) =>
        {
            window._panel = Ui.Panel(body, "Panel", panel =>
            {
                var group = panel.Add<ToggleGroup>();
                Ui.TitleRibbon(panel, title);
                window.Left = ChoiceTile.Build(panel, "Left", group, Changed).Pin(bottom: 44, x: -176);
                window.Right = ChoiceTile.Build(panel, "Right", group, Changed).Pin(bottom: 44, x: 176);
            }).Middle(Width, 480).Rect!;
            window.BuildViewBattlefieldButton(body);
            // Runs after both tiles are built, since the subclass uses Left and Right in it.
            fill?.Invoke(window);

            // Runs for switching off too, so a move from one tile to the other can raise the event
            // twice.
            void Changed(bool isOn) => window.OnToggleValueChanged?.Invoke();
        });

    /// <summary>In a narrow window the panel steps aside for the played card, and shrinks where that is not enough.</summary>
    protected override void EveryFrame()
    {
        var screen = Rect!.Size.X;
        var card = GameplayHelper.Instance?.Views?.PlayerCardsPanel.PlayedCardWidth ?? 0;
        // On a screen 1000 wide with a card of 300, the scale is 652 / 760, about 0.86. The
        // centred panel would begin at 174, so it moves by 332 - 174 = 158 and begins 32 beyond
        // the card.
        var scale = Math.Min(1, (screen - card - BesideCard - Margin) / Width);
        _panel.LocalScale = new Vector3(scale);
        _panel.AnchoredPosition = _panel.AnchoredPosition with { X = Math.Max(0, card + BesideCard - (screen - Width * scale) / 2) };
    }

    protected T Chosen<T>(T left, T right, T none) => Left.Toggle.IsOn ? left : Right.Toggle.IsOn ? right : none;
}
