namespace Client;

/// <summary>Asks which of the things happens that a scheme or a hero's ability offers.</summary>
public sealed class SelectOptionWindow : AskingWindow
{
    public const string titleKeyName = "Title", cardKeyName = "Card", optionsListKeyName = "OptionsList",
        characterTypeKeyName = "CharacterType";

    private Label _title = null!;
    private Image specAbilityImage = null!;
    private OptionList _rows = null!;
    private List<OptionType> _options = [];

    public enum OptionType { Invalid, RobinDrawsCard, DiscardOneCard, DrawOneCard, SkipDrawing }

    public enum WindowContextType { Unknown, SelectSchemeOption, SelectSpecialAbilityOption }

    public event Action? OnToggleValuesChanged;

    public event Action? OnMinimizeWindowClicked
    {
        add => OnViewBattlefieldButtonClicked += value;
        remove => OnViewBattlefieldButtonClicked -= value;
    }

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
            window.specAbilityImage = Ui.Picture(question, "Ability", null).Pin(left: 168, width: 200, height: 200);
        }).Middle(940, CardView.DefaultCardHeight);
        window.BuildViewBattlefieldButton(body);
    });

    public static string ToOptionLKey(OptionType option) => option switch
    {
        OptionType.RobinDrawsCard => "LKey_7_09 Popup 2",
        OptionType.DiscardOneCard => "LKey_7_09 Popup 1",
        OptionType.DrawOneCard => "LKey_Draw1Card",
        OptionType.SkipDrawing => "LKey_Skip Drawing",
        _ => "",
    };

    public void SetupWindow(WindowContextType context, IReadOnlyDictionary<string, object>? parameters)
    {
        if (context == WindowContextType.Unknown || parameters is null)
            return;
        var isScheme = context == WindowContextType.SelectSchemeOption;
        CardView.Object.SetActive(isScheme);
        specAbilityImage.Object.SetActive(!isScheme);
        if (Find(titleKeyName, "Window Title", out string? title))
            _title.Text = title;
        if (isScheme && Find(cardKeyName, "Card", out Card? card))
            CardView.Setup(card);
        if (!isScheme && Find(characterTypeKeyName, "PlayerCharacterType", out PlayerCharacterType hero))
            specAbilityImage.Sprite = SpritesManager.Enlarged(SpritesManager.GetHeroAbilitySprite(hero, false));
        if (Find(optionsListKeyName, "OptionsList", out IEnumerable<OptionType>? options))
        {
            _options = [.. options.Where(option => option != OptionType.Invalid)];
            _rows.Setup(_options.ConvertAll(option => LanguageManager.GetLocalized(ToOptionLKey(option)).TrimEnd('.')));
        }

        bool Find<T>(string key, string name, [NotNullWhen(true)] out T? value)
        {
            if (parameters.GetValueOrDefault(key) is T found)
            {
                value = found;
                return true;
            }

            DebugLogger_core.LogError($"Select Option Window missing {name} parameter");
            value = default;
            return false;
        }
    }

    public List<OptionType> GetSelectedOptionsList() => _rows.SelectedIndex is >= 0 and var row ? [_options[row]] : [];

    public void SetOptionSelected(int row) => _rows.Select(row);

    public void SetAllOptionSwitchedOff() => _rows.SetAllOff();
}
