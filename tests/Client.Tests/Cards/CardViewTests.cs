/*
 * Builds one card view on a bare canvas and checks its picture, text, value banner, turning and
 * warnings. The constructor runs before each test, so each gets a fresh view; within a test the
 * same view is set up for one card after another. Wait turns seconds into frames, and the tests
 * read the view between waits to see both the middle and the end of an animation.
 */
namespace Client.Tests.Cards;

/// <summary>A card on a canvas, outside any game.</summary>
public sealed class CardViewTests : ClientFixture
{
    private const float SmallestReadable = 16;

    private readonly CardView _view;

    public CardViewTests()
    {
        // The setting is static and other tests change it, so it is set here before each test; the
        // waits below count on it.
        GlobalPrefsExtensions.CombatSpeed = 0.5f;
        _view = CardView.Build(Ui.Canvas("Canvas", 0, _ => { }));
        EngineHost.Step(1);
    }

    public static TheoryData<PlayerCharacterType> Heroes => [.. EnumsLogic.GetAllPlayerCharacterTypes()];

    /// <summary>
    /// Searches inactive objects too, so the number is found even while its part of the banner is
    /// hidden.
    /// </summary>
    private ImageNumber Value => _view.Object.GetInChildren<ImageNumber>(true)!;
    private AnimatedLayout Plate => Find("Face/Banner/Pennant/Value/Plate").Get<AnimatedLayout>()!;

    [Theory, MemberData(nameof(Heroes))]
    public void Every_card_has_a_picture_and_a_text_that_can_be_read(PlayerCharacterType hero)
    {
        // The view is not rebuilt between cards, so leftovers of the card before would show up
        // here as well.
        foreach (var card in CardsScene.GetDeck(hero))
        {
            _view.Setup(card);
            EngineHost.Step(1);
            Assert.NotNull(_view.Object.GetInChildren<CardIllustrationView>(true)!.Object.Get<Image>()!.Sprite);
            var area = _view.GetCardDescriptionView().Rect!;
            foreach (var element in _view.GetCardDescriptionView().CardDescriptionElements.Where(element => element.IsVissible()))
            {
                Assert.True(element.GetTextSize() >= SmallestReadable, $"{card.Name} is written in size {element.GetTextSize()}");
                // Positions run downwards as negative numbers, so height minus position gives the
                // lower edge: a text 40 high at -60 ends at 100. One unit is allowed for rounding.
                Assert.True(element.Rect!.SizeDelta.Y - element.Rect.AnchoredPosition.Y <= area.Size.Y + 1,
                    $"{card.Name} runs over its edge");
            }
        }
    }

    [Fact]
    public void A_raised_value_lands_green_on_a_dark_plate_and_a_lowered_one_black_on_red()
    {
        _view.Setup(CardsScene.GetDeck(PlayerCharacterType.MedusaPlayer).First(card => card.PrintedValue == 3));
        _view.SetNewBoostedNumber(12, true);
        Assert.True(_view.IsBannerAnimating());
        // The old value stays until the animation swaps it, so right after the request the card
        // still reads 3.
        Assert.Equal(3, Value.GetNumber());
        Wait(0.7f);
        Assert.Equal(12, Value.GetNumber());
        Wait(1);
        Assert.False(_view.IsBannerAnimating());
        Assert.Equal((Color.Hex("9CE22D"), Color.Black), (DigitColor, Plate.Color));

        // The colours follow the printed value of 3: 12 lies above it and 1 below.
        _view.SetNewBoostedNumber(1, true);
        Wait(0.2f);
        Assert.Equal(12, Value.GetNumber());
        Wait(1);
        Assert.Equal((1, Color.Black, Color.Hex("BB0008")), (Value.GetNumber(), DigitColor, Plate.Color));

        // Going back to a normal number also takes the plate away, which the last value of the
        // tuple checks.
        _view.SetNewNormalNumber(3, true);
        Wait(1.5f);
        Assert.Equal((3, Color.White, false), (Value.GetNumber(), DigitColor, Plate.Object.ActiveSelf));
    }

    [Fact]
    public void The_last_request_for_a_value_wins()
    {
        _view.Setup(CardsScene.GetDeck(PlayerCharacterType.MedusaPlayer).First(card => card.PrintedValue == 3));
        _view.SetNewBoostedNumber(7, true);
        Wait(0.3f);
        // Comes while the 7 is still on its way. The long wait afterwards gives the older
        // animation time to overwrite the 5, if it were still running.
        _view.SetNewBoostedNumber(5, false);
        Wait(2);
        Assert.Equal((5, false), (Value.GetNumber(), _view.IsBannerAnimating()));
    }

    [Fact]
    public void A_card_turns_from_its_back_to_its_face_and_keeps_its_parts_for_the_next_one()
    {
        var deck = CardsScene.GetDeck(PlayerCharacterType.KingArthurPlayer).ToArray();
        var back = _view.Object.GetInChildren<CardReverseView>(true)!.Object;
        _view.SetupHidden(deck[1]);
        Assert.True(back.ActiveSelf);
        _view.RevealCard(0.5f, true);
        // The back has to be there still at 0.3 seconds and gone by 0.7, so the swap falls within
        // the turn and not at its start.
        Wait(0.3f);
        Assert.True(back.ActiveSelf);
        Wait(0.4f);
        Assert.False(back.ActiveSelf);

        var effects = _view.GetCardDescriptionView().CardDescriptionElements;
        Assert.Equal((2, 1), (effects.Count, Shown(deck[3])));
        // Tuples are evaluated from left to right, so this count is read after the card with one
        // effect and before the next Setup. It is still 2: the spare part is hidden, not removed.
        Assert.Equal((2, 2), (effects.Count, Shown(deck[1])));

        int Shown(Card card)
        {
            _view.Setup(card);
            return _view.GetCardDescriptionView().CardDescriptionElements.Count(element => element.IsVissible());
        }
    }

    [Fact]
    public void A_warning_beside_the_card_shows_once_and_goes_at_a_press()
    {
        var tooltip = _view.CardTooltipsController.GetCardWarningTooltip(0)!;
        Assert.True(CardTooltipsController.SetMessageAndShowTooltip(tooltip, "Only two cards are left."));
        Wait(0.6f);
        Assert.Equal(1, tooltip.TooltipGroup.Alpha, 0.01f);
        // The same message again is refused and reported as false.
        Assert.False(CardTooltipsController.SetMessageAndShowTooltip(tooltip, "Only two cards are left."));

        ((IPointerDown)tooltip).OnPointerDown(default!);
        Wait(0.3f);
        Assert.Equal((0, ""), (tooltip.TooltipGroup.Alpha, tooltip.HeldLocalizedMessage));
        // An index without a tooltip gives null instead of throwing.
        Assert.Null(_view.CardTooltipsController.GetCardWarningTooltip(3));
    }

    [Fact]
    public void A_card_for_trying_out_the_look_shows_the_value_of_its_model()
    {
        _view.Setup(CardView.TestingCards(CardsScene.GetDeck(PlayerCharacterType.MedusaPlayer).First(card => card.PrintedValue == 3)));
        Assert.Equal(3, Value.GetNumber());
    }

    private Color DigitColor => Value.NumberImages[0]!.Color;

    /// <summary>
    /// Goes down one child name at a time from the card. A missing name makes First throw, so a
    /// renamed part fails here and not in a later check.
    /// </summary>
    private SceneObject Find(string path) =>
        path.Split('/').Aggregate(_view.Object, (o, name) => o.Children.First(child => child.Name == name));

    /// <summary>
    /// Counts 60 frames to the second and rounds up, so 1.5 seconds are 90 frames and a wait is not
    /// cut short.
    /// </summary>
    private static void Wait(float seconds) => EngineHost.Step((int)MathF.Ceiling(seconds * 60));
}
