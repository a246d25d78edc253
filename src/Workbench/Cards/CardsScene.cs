/*
 * Lays real cards on a table, either a fixed choice of kinds or the whole deck of one hero.
 * Register binds both forms to the same name, and BuildTable gives both their canvas and
 * background before the cards are added. Each card view is built, put in place by index and then
 * filled with its card. Both forms offer a command "play", which starts animations on views that
 * are already there.
 */
namespace Workbench;

/// <summary>The scene "cards": one card of each kind with its real texts. "cards:Medusa" shows a whole deck and the other faces of a
/// card; the script command "play" highlights one, or uncovers one and draws one from an empty deck.</summary>
public static class CardsScene
{
    public const string Name = "cards";

    /// <summary>
    /// Equals the number of cases in ShowFace, so a face added there needs a higher number here.
    /// </summary>
    private const int OtherFaces = 5;

    /// <summary>A large one first, then those with no text, a long text, a long name, basket signs and options.</summary>
    private static readonly (PlayerCharacterType Hero, int Card)[] Shown =
    [
        (PlayerCharacterType.MedusaPlayer, 4), (PlayerCharacterType.KingArthurPlayer, 4), (PlayerCharacterType.InvisibleManPlayer, 6),
        (PlayerCharacterType.DraculaPlayer, 10), (PlayerCharacterType.LittleRedPlayer, 9), (PlayerCharacterType.SinbadPlayer, 12),
        (PlayerCharacterType.BeowulfPlayer, 3),
    ];

    /// <summary>The scenes that together show every card of the game.</summary>
    public static IEnumerable<string> Decks => EnumsLogic.GetAllPlayerCharacterTypes().Select(hero => $"{Name}:{TypedNames.NameOf(hero)}");

    public static void Register()
    {
        Scenes.Register(Name, () => BuildTable(BuildSamples));
        Scenes.RegisterFamily(Name, hero => BuildTable(canvas => BuildDeck(canvas, TypedNames.ReadHero(hero))));
    }

    public static IEnumerable<Card> GetDeck(PlayerCharacterType hero) => HeroDecklistWindow.GetDesigns(hero);

    private static void BuildTable(Action<SceneObject> build) => Ui.Canvas("Cards", 0, canvas =>
    {
        Ui.Picture(canvas, "Table", "", Color.Hex("2A1D18"));
        build(canvas);
    });

    private static void BuildSamples(SceneObject canvas)
    {
        for (var i = 0; i < Shown.Length; i++)
        {
            // Searches by the card's own index and not by its position in the list; a pair in
            // Shown without such a card throws.
            var card = GetDeck(Shown[i].Hero).First(design => design.ID.IndexAtDeck == Shown[i].Card);
            var view = CardView.Build(canvas);
            if (i == 0)
                Put(view.Rect!, new Vector2(-590, 0), 1.9f);
            else
                Put(view.Rect!, new Vector2(-20 + 385 * ((i - 1) % 3), i < 4 ? 262 : -262), 0.97f);
            view.Setup(card);
            // The last but one entry of Shown, now Sinbad's. Its place in the list matters, as the
            // highlights need a card with at least two description elements.
            if (i == Shown.Length - 2)
                OfferHighlights(CardViewAnimator.Build(view), view);
        }
    }

    private static void OfferHighlights(CardViewAnimator animator, CardView view) => InputScript.Offer("play", _ =>
    {
        // Read when the command runs, by which time Setup has filled the card.
        var effects = view.GetCardDescriptionView().CardDescriptionElements;
        animator.AnimateBehindCardRays(null);
        // Each callback starts the next step: the ray, then the brackets of the first effect, then
        // those of the second. The rays behind the card run alongside.
        animator.AnimateDescriptionRay(() => animator.AnimateBracketsToType(effects[0].Type, Theme.Chosen,
            () => animator.AnimateBracketsToType(effects[1].Type, Theme.Chosen, null)));
    });

    private static void BuildDeck(SceneObject canvas, PlayerCharacterType hero)
    {
        const int columns = 7;
        var cards = GetDeck(hero).ToArray();
        // A deck of 13 gives 13 + 5 = 18 views; more than 21, three full rows, are never built.
        for (var i = 0; i < Math.Min(columns * 3, cards.Length + OtherFaces); i++)
        {
            var view = CardView.Build(canvas);
            Put(view.Rect!, PlaceOf(i), 0.67f);
            var card = cards[i < cards.Length ? i : 0];
            view.Setup(card);
            // The number is negative for the cards of the deck, which matches no case, and runs
            // from 0 to 4 for the views after them.
            ShowFace(view, card, i - cards.Length);
        }

        var reveal = RevealCardAnimationController.Build(canvas);
        var exhausted = ExhaustedDeckCardDrawAnimationController.Build(canvas);
        // The animations take the last two places of the third row, numbers 19 and 20.
        Put(reveal.Rect!, PlaceOf(columns * 3 - 2), 0.67f);
        Put(exhausted.Rect!, PlaceOf(columns * 3 - 1), 0.67f);
        reveal.Back.Sprite = SpritesManager.GetHeroCardBack(hero);
        // Hidden until the command runs, which has to activate it before it plays the animation.
        reveal.Object.SetActive(false);
        reveal.CardView.Setup(cards[0]);
        InputScript.Offer("play", _ =>
        {
            reveal.Object.SetActive(true);
            reveal.PlayRevealAnimation();
            exhausted.PlayAnimateExhaustedCardDraw(hero, null);
        });

        // Number 8 is in column 1 of row 1 and so at (-540, 0).
        static Vector2 PlaceOf(int number) => new(-810 + 270 * (number % columns), 356 - 356 * (number / columns));
    }

    // What remains of the last row shows the first card in its other states.
    private static void ShowFace(CardView view, Card card, int face)
    {
        switch (face)
        {
            case 0:
                view.SetupHidden(card);
                break;
            case 1:
                // Nine above the printed value, so the number shown differs from the printed one;
                // the next face goes to 0 instead.
                view.SetNewBoostedNumber(card.PrintedValue + 9, false);
                view.CardViewSelection.SetAvailableState(CardViewSelection.CardViewState.AVAILABLE_TO_BOOST);
                break;
            case 2:
                view.SetNewBoostedNumber(0, false);
                view.SetSelectedToDiscard(true);
                break;
            case 3:
                view.SetupSymbolic(card);
                break;
            case 4:
                view.GrayOutCard(true, CardView.CardLabelType.Discard);
                break;
        }
    }

    private static void Put(Rectangle rect, Vector2 place, float scale)
    {
        rect.AnchoredPosition = place;
        rect.LocalScale = new Vector3(scale);
    }
}
