/*
 * Lists options in rows beside a picture and gives back the chosen one as a type. Each public
 * Offer prepares its own picture, the scheme card or the hero's sign, and hands over to the
 * private Offer, which shows that picture, hides the other, fills the rows and requests the
 * opening.
 */
namespace Client;

/// <summary>Asks which of the things happens that a scheme or a hero's ability offers.</summary>
public sealed class SelectOptionWindow : AskingWindow
{
    private Label _title = null!;
    private Image _specAbilityImage = null!;
    private OptionList _rows = null!;
    private List<OptionType> _options = [];

    public enum OptionType { Invalid, RobinDrawsCard, DiscardOneCard, DrawOneCard, SkipDrawing }

    public event Action? OnToggleValuesChanged;

    public CardView CardView { get; private set; } = null!;

    public static SelectOptionWindow Build(SceneObject parent) => Ui.Window<SelectOptionWindow>(parent, (window, body) =>
    {
        Ui.Area(body, "Question", question =>
        {
            Ui.Panel(question, "Panel", panel =>
            {
                window._title = Ui.TitleRibbon(panel, "").Pin(top: -26, x: 28).Label;
                window._rows = OptionList.Build(panel, 512, 88, 16).Pin(top: 84, x: 28);
                window._rows.Changed += () => window.OnToggleValuesChanged?.Invoke();
            }).Pin(right: 0, width: 640, height: 320);
            window.CardView = CardView.Build(question).Pin(left: 0);
            window._specAbilityImage = Ui.Picture(question, "Ability", null).Pin(left: 168, width: 200, height: 200);
        }).Middle(940, CardView.DefaultCardHeight);
        window.BuildViewBattlefieldButton(body);
    });

    /// <summary>
    /// Invalid gives an empty key.
    /// </summary>
    public static string ToOptionLKey(OptionType option) => option switch
    {
        OptionType.RobinDrawsCard => "LKey_7_09 Popup 2",
        OptionType.DiscardOneCard => "LKey_7_09 Popup 1",
        OptionType.DrawOneCard => "LKey_Draw1Card",
        OptionType.SkipDrawing => "LKey_Skip Drawing",
        _ => "",
    };

    /// <summary>Asks about a scheme, which stands beside the options. None of them is chosen yet.</summary>
    public void Offer(Card scheme, params List<OptionType> options)
    {
        CardView.Setup(scheme);
        Offer(options, isScheme: true);
    }

    /// <summary>Asks about the ability of a hero, whose sign stands beside the options.</summary>
    public void Offer(PlayerCharacterType hero, params List<OptionType> options)
    {
        _specAbilityImage.Sprite = SpritesManager.Enlarged(SpritesManager.GetHeroAbilitySprite(hero, false));
        Offer(options, isScheme: false);
    }

    /// <summary>
    /// One option or none: with DrawOneCard and SkipDrawing offered and row 1 chosen, the result is
    /// [SkipDrawing].
    /// </summary>
    public List<OptionType> GetSelectedOptionsList() => _rows.SelectedIndex is >= 0 and var row ? [_options[row]] : [];

    public void SetOptionSelected(int row) => _rows.Select(row);

    private void Offer(List<OptionType> options, bool isScheme)
    {
        CardView.Object.SetActive(isScheme);
        _specAbilityImage.Object.SetActive(!isScheme);
        _title.Text = LanguageManager.GetLocalized("LKey_Choose One").ToUpperInvariant();
        // Kept in the order of the rows and not copied. The caller must not change the list while
        // the question is open, or a row would lead to the wrong type.
        _options = options;
        // The texts are translated here rather than handed over as keys, so that a full stop at
        // their end can be cut off.
        _rows.Setup(options.ConvertAll(option => LanguageManager.GetLocalized(ToOptionLKey(option)).TrimEnd('.')));
        // The list keeps its choice when it gets the same texts while it is on the screen, so the
        // choice must be cleared separately.
        _rows.SetAllOff();
        RequestOpening();
    }
}
