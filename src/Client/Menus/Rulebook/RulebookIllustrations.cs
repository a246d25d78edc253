namespace Client;

/// <summary>
/// What the name of an asset of the rulebook stands for: a picture, a hero's ability, a real card, or the gamepad's buttons.
/// </summary>
public static class RulebookIllustrations
{
    private const string Ability = "Rulebook Special Ability ", CardOfType = "Rulebook Cards Prefab ";
    private const float LargestWidth = 440, LargestHeight = 280, SmallestSize = 72, LargestWidthAlone = 800;

    private static readonly (ActionType Button, string Use)[] Controls =
    [
        (ActionType.LeftStickHorizontal, "Move"), (ActionType.NavigationUp, "Areas"), (ActionType.Confirm, "Choose"),
        (ActionType.Back, "Back"), (ActionType.Next, "Confirm"), (ActionType.SpecialAction02, "Maneuver"), (ActionType.NextTab, "Tabs"),
        (ActionType.PauseMenu, "Pause"), (ActionType.Help, "Help"),
    ];

    /// <summary>The illustration, and the texts beside it.</summary>
    public static void Build(SceneObject column, string asset, float width, List<string> texts)
    {
        if (asset.Contains("Controllers Description"))
        {
            foreach (var (button, use) in Controls)
                Beside(column, row => Ui.Row(row, place => GamepadButtonIcon.Build(place, button)), [$"LKey_Controls {use}"]);
        }
        else if (asset.StartsWith(Ability, StringComparison.Ordinal)
            && Enum.TryParse<PlayerCharacterType>($"{asset[Ability.Length..].Replace(" ", "")}Player", out var hero))
        {
            Beside(column, row => Picture(row, SpritesManager.GetHeroAbilitySprite(hero, active: false), 96),
                [$"<b>{LanguageManager.GetLocalized(RulebookFacts.AbilityKey(hero))}</b>", .. texts]);
        }
        else if (FindCards(asset) is { } cards)
        {
            Beside(column, row => cards.ForEach(card => BuildCard(row, card)), texts);
        }
        else
        {
            var sprite = SpritesManager.GetSpriteToRulebook(asset);
            // A cutting of the screen has print in it, which must stay legible.
            if (width == 0 && texts.Count == 0 && sprite?.Size.X > LargestWidthAlone)
                width = LargestWidthAlone;
            Beside(column, row => Picture(row, sprite, width), texts);
        }
    }

    private static void Beside(SceneObject column, Action<SceneObject> illustrate, List<string> texts) =>
        Ui.Row(column, "Illustrated", row =>
    {
        illustrate(row);
        Ui.Column(row, side => texts.ForEach(text => Ui.IconText(side, text, RulebookPage.Text))).Size(width: 0, flexible: 1);
    }, gap: 32);

    /// <summary>Without a width it keeps its own size, within limits.</summary>
    private static void Picture(SceneObject row, Sprite? sprite, float width)
    {
        if (sprite is null)
            return;
        var size = sprite.Size;
        size *= width > 0
            ? width / size.X
            : Math.Min(Math.Max(1, SmallestSize / size.Y), Math.Min(LargestWidth / size.X, LargestHeight / size.Y));
        // The warning sign is white, to be tinted where it is used.
        Ui.Picture(row, "Picture", sprite, sprite.Name == "ic_warning" ? Theme.Rust : Color.White).InLine(size.X, size.Y);
    }

    private static List<Card>? FindCards(string asset) => asset switch
    {
        "Rulebook Little Red Card" => Examples(PlayerCharacterType.LittleRedPlayer, CardType.Attack, 1),
        "Rulebook Card Anatomy" => Examples(PlayerCharacterType.SinbadPlayer, CardType.Attack, 1),
        CardOfType + "Attack" => Examples(PlayerCharacterType.KingArthurPlayer, CardType.Attack, 2),
        CardOfType + "Defense" => Examples(PlayerCharacterType.MedusaPlayer, CardType.Defense, 2),
        CardOfType + "Versatile" => Examples(PlayerCharacterType.SinbadPlayer, CardType.Attack | CardType.Defense, 2),
        CardOfType + "Scheme" => Examples(PlayerCharacterType.KingArthurPlayer, CardType.Scheme, 2),
        _ => null,
    };

    private static List<Card> Examples(PlayerCharacterType hero, CardType type, int count) =>
        [.. HeroDecklistWindow.GetDesigns(hero).Where(card => card.GetCardType(null) == type).Take(count)];

    private static void BuildCard(SceneObject row, Card card) => SceneObject.New("Place", row, place =>
    {
        place.Size(CardView.DefaultCardWidth, CardView.DefaultCardHeight).MinWidth(CardView.DefaultCardWidth);
        CardView.Build(place);
    }).GetInChildren<CardView>(inactive: true)!.Setup(card);
}
