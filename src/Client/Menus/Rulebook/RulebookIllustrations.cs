/*
 * Chooses how to show a rulebook node by its first asset name and its title. Build tests the
 * special names first, then fighters and boards, then a single picture with one text, and leaves
 * the rest to a row of its own with the texts below. Illustrate puts either real cards or a sprite
 * into a row, and Picture settles the sprite's size. Texts are written through RulebookPage.
 */
namespace Client;

/// <summary>
/// What the name of an asset of the rulebook stands for: a picture, a hero's ability, a real card, or the gamepad's buttons.
/// </summary>
public static class RulebookIllustrations
{
    /// <summary>
    /// Both prefixes end in a space, which belongs to the match: what follows is the hero's name or
    /// the type of card.
    /// </summary>
    private const string Ability = "Rulebook Special Ability ", CardOfType = "Rulebook Cards Prefab ";
    private const float LargestWidth = 440, LargestHeight = 280, SmallestSize = 72, LargestWidthAlone = 800;
    private const float ControlsWidth = 1040, ControlHeight = 60;

    /// <summary>
    /// The order here is the order of rows. Next stands twice because it has two uses, each with
    /// its own text.
    /// </summary>
    private static readonly (ActionType Button, string Use)[] Controls =
    [
        (ActionType.LeftStickHorizontal, "Move"), (ActionType.NavigationUp, "Areas"), (ActionType.Confirm, "Choose"),
        (ActionType.Back, "Back"), (ActionType.Next, "Confirm"), (ActionType.Next, "Hold"), (ActionType.SpecialAction02, "Maneuver"),
        (ActionType.RightStickHorizontal, "Board"), (ActionType.RightStickPressed, "View"), (ActionType.RightTrigger, "Triggers"),
        (ActionType.NextTab, "Tabs"), (ActionType.PauseMenu, "Pause"), (ActionType.Help, "Help"),
    ];

    /// <summary>The illustration of a part with its texts, which stand beside it or below it.</summary>
    public static void Build(SceneObject column, RulebookCategory node)
    {
        // The node must have at least one asset name; an empty list throws here.
        var asset = node.AssetName[0];
        if (asset.Contains("Controllers Description"))
        {
            BuildControls(column);
        }
        else if (asset == "Rulebook Mouse And Keys")
        {
            RulebookMouseAndKeys.Build(column);
        }
        else if (asset.StartsWith(Ability, StringComparison.Ordinal)
            && Enum.TryParse<PlayerCharacterType>($"{asset[Ability.Length..].Replace(" ", "")}Player", out var hero))
        {
            // "Rulebook Special Ability King Arthur" loses its prefix and spaces and is parsed as
            // KingArthurPlayer. A name that fits no hero goes on to the later branches.
            var key = MenuLook.AbilityKey(hero);
            Beside(column, row => Picture(row, SpritesManager.GetHeroAbilitySprite(hero, active: false), 96),
                side => Ui.IconText(side, RulebookLine.Words("LKey_Fighter Stats 04", key), RulebookPage.Text));
            // The ability's text already stands beside the picture, so it is left out below.
            RulebookPage.WriteTexts(column, node.DescriptionLocalizationKeys.Where(text => text != key));
        }
        else if (IsFighterOrBoard(node))
        {
            Beside(column, row => Illustrate(row, node), side =>
            {
                // The title may name a fighter or a board; for a board this call writes nothing.
                RulebookHeroDescription.Setup(side, node.TitleLocalizationKey);
                RulebookMapDescription.Setup(side, node.TitleLocalizationKey);
            });
            RulebookPage.WriteTexts(column, node.DescriptionLocalizationKeys);
        }
        else if (node.IsGraphicWithDescriptionInOneLine())
        {
            Beside(column, row => Illustrate(row, node), side => RulebookPage.WriteTexts(side, node.DescriptionLocalizationKeys),
                node.CategoryDescriptionType == RulebookCategory.DescriptionType.Center ? Align.MiddleLeft : Align.UpperLeft);
        }
        else
        {
            Ui.Row(column, "Illustration", row => Illustrate(row, node, isAlone: true), gap: 32);
            RulebookPage.WriteTexts(column, node.DescriptionLocalizationKeys);
        }
    }

    /// <summary>
    /// The title must have exactly three parts between underscores, as "LKey_MapName_Sarpedon" has.
    /// A null title gives false.
    /// </summary>
    private static bool IsFighterOrBoard(RulebookCategory node) =>
        node.TitleLocalizationKey?.Split('_') is [_, "HeroName" or "Sidekick" or "MapName", _];

    /// <summary>
    /// The picture keeps its width, while the texts start from 0 and stretch over what is left of
    /// the row.
    /// </summary>
    private static void Beside(SceneObject column, Action<SceneObject> illustrate, Action<SceneObject> write,
        Align align = Align.MiddleLeft) => Ui.Row(column, "Illustrated", row =>
    {
        illustrate(row);
        Ui.Column(row, write).Size(width: 0, flexible: 1);
    }, gap: 32, align);

    private static void Illustrate(SceneObject row, RulebookCategory node, bool isAlone = false)
    {
        // Names of cards come before sprites, and the sizes for pictures do not apply to them.
        if (FindCards(node.AssetName[0]) is { } cards)
        {
            cards.ForEach(card => BuildCard(row, card));
            return;
        }

        var sprite = SpritesManager.GetSpriteToRulebook(node.AssetName[0]);
        // A cutting of the screen has print in it, which must stay legible.
        var isCutting = isAlone && node.AssetWidth == 0 && sprite?.Size.X > LargestWidthAlone;
        // A cutting wider than 800 shrinks to 800. Otherwise the node's width counts, and 0 leaves
        // the size to Picture.
        Picture(row, sprite, isCutting ? LargestWidthAlone : node.AssetWidth);
    }

    /// <summary>
    /// The table has a fixed size, 1040 by 13 rows of 60, so 780 high. Its parent scales it to the
    /// room there is: at a width of 780 the scale is 0.75 and the height 585.
    /// </summary>
    private static void BuildControls(SceneObject column) => SceneObject.New<RuleBookSwitchControllerDescription>("Controls", column, fit =>
    {
        var table = Ui.Area(fit.Object, "Buttons").Box(0, 0, ControlsWidth, Controls.Length * ControlHeight);
        foreach (var (index, (button, use)) in Controls.Index())
        {
            // Icons are placed by their centre, hence the half row: the first lies at 30, the
            // second at 90.
            GamepadButtonIcon.Build(table, button).At(ControlHeight / 2, (index + 0.5f) * ControlHeight);
            Ui.IconText(table, $"LKey_Controls {use}", RulebookPage.Text).Pin(96, 0, top: index * ControlHeight, height: ControlHeight);
        }
    });

    /// <summary>Without a width it keeps its own size, within limits.</summary>
    private static void Picture(SceneObject row, Sprite? sprite, float width)
    {
        if (sprite is null)
            return;
        var size = sprite.Size;
        // A given width sets the scale alone. Without one, a sprite of 36 by 36 doubles to reach
        // 72, and one of 880 by 280 halves to fit 440. The upper limits win: 1000 by 50 becomes
        // 440 by 22, though that is lower than 72.
        size *= width > 0
            ? width / size.X
            : Math.Min(Math.Max(1, SmallestSize / size.Y), Math.Min(LargestWidth / size.X, LargestHeight / size.Y));
        // The warning sign is white, to be tinted where it is used.
        Ui.Picture(row, "Picture", sprite, sprite.Name == "ic_warning" ? Theme.Rust : Color.White).InLine(size.X, size.Y);
    }

    /// <summary>
    /// Null means that the name stands for no cards, and Illustrate then looks for a sprite.
    /// </summary>
    private static List<Card>? FindCards(string asset) => asset switch
    {
        "Rulebook Little Red Card" => Examples(PlayerCharacterType.LittleRedPlayer, CardType.Attack, 1),
        "Rulebook Card Anatomy" => Examples(PlayerCharacterType.SinbadPlayer, CardType.Attack, 1),
        CardOfType + "Attack" => Examples(PlayerCharacterType.KingArthurPlayer, CardType.Attack, 2),
        CardOfType + "Defense" => Examples(PlayerCharacterType.KingArthurPlayer, CardType.Defense, 2),
        CardOfType + "Versatile" => Examples(PlayerCharacterType.SinbadPlayer, CardType.Attack | CardType.Defense, 2),
        CardOfType + "Scheme" => Examples(PlayerCharacterType.KingArthurPlayer, CardType.Scheme, 2),
        _ => null,
    };

    /// <summary>
    /// The type must be equal, not merely contained: a card for both attack and defense is no
    /// example of attack. Fewer cards than asked for are possible.
    /// </summary>
    private static List<Card> Examples(PlayerCharacterType hero, CardType type, int count) =>
        [.. HeroDecklistWindow.GetDesigns(hero).Where(card => card.GetCardType(null) == type).Take(count)];

    private static void BuildCard(SceneObject row, Card card) => SceneObject.New("Place", row, place =>
    {
        // The minimum width keeps a narrow row from squeezing the card.
        place.Size(CardView.DefaultCardWidth, CardView.DefaultCardHeight).MinWidth(CardView.DefaultCardWidth);
        CardView.Build(place);
    }).GetInChildren<CardView>(inactive: true)!.Setup(card);
}
