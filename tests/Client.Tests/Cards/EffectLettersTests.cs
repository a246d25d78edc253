/*
 * Checks the letters that mark card effects during a fight: cancelling them by order, colouring a
 * card's tab, rebuilding a phase's letters and moving the brackets between effects. One card view
 * and one labels controller serve a whole test. LayDown puts a card on that view, registers its
 * first effect with the controller and gives it order 0, after which the tests act through the
 * controller or the view.
 */
using State = Client.CardDescriptionGraphicsState;

namespace Client.Tests.Cards;

/// <summary>The letters of a fight, in the strip and on a card.</summary>
public sealed class EffectLettersTests : ClientFixture
{
    private readonly CardView _view;
    private readonly CardEffectLabelsController _letters = SceneObject.New<CardEffectLabelsController>("Letters");

    public EffectLettersTests() => _view = CardView.Build(Ui.Canvas("Canvas", 0, _ => { }));

    [Fact]
    public void An_effect_is_cancelled_on_the_card_that_follows_one_of_Little_Red()
    {
        LayDown(PlayerCharacterType.LittleRedPlayer, 2);
        // Both cards use the same view and both effects get order 0, so cancelling order 0 has to
        // reach the effect of the card laid down last.
        var effect = LayDown(PlayerCharacterType.MedusaPlayer, 1);
        _letters.DiableLabelsAndDescriptionArrowsWithOrder(0);
        Assert.True(effect.Cancelled);
    }

    [Fact]
    public void A_tab_is_green_only_while_the_options_are_shown()
    {
        var tab = LayDown(PlayerCharacterType.AlicePlayer, 6).CardDescriptionArrow;
        var ground = tab.Object.Child("Tab")!.Child("Ground")!.Get<Image>()!;
        _view.CrateCheckboxIfNeeded();
        _view.ShowCheckboxContent(false);
        _view.GetCardDescriptionView().SetDescriptionArrowAsOption();
        // Only the difference from black is checked, so the theme may change the shade of green.
        Assert.NotEqual(Color.Black, ground.Color);
        _view.HideCheckboxContent(false);
        Assert.Equal(Color.Black, ground.Color);
    }

    [Fact]
    public void A_phase_makes_its_letters_anew_after_all_were_cleared()
    {
        var phase = SceneObject.New<CardEffectLabelsContainer>("Phase", _view.Object.Parent);
        phase.Setup([0, 1, 2], _letters);
        _letters.ClearLabelsAndElements();
        // The container still knows its first three letters, which the controller has just
        // cleared. Setup has to make two new ones rather than reuse those.
        phase.Setup([0, 1], _letters);
        phase.SetStateToAll(State.Hover, false);
        phase.SetState(1, State.Active);
        EngineHost.Step(60);
        // The first letter was only hovered over and ends as Default; the second keeps the later
        // Active.
        Assert.Equal([State.Default, State.Active], phase.Labels.Select(label => label.CurrentState));
    }

    [Fact]
    public void The_brackets_go_from_effect_to_effect_and_tell_each_arrival()
    {
        LayDown(PlayerCharacterType.KingArthurPlayer, 1);
        var (animator, arrivals) = (CardViewAnimator.Build(_view), 0);
        var brackets = _view.Object.GetInChildren<CardBracketsAnimator>(inactive: true)!;
        foreach (var effect in _view.GetCardDescriptionView().CardDescriptionElements)
        {
            // The callback has to come once per request, also when the brackets are already in
            // place.
            animator.AnimateBracketsToType(effect.Type, Theme.Chosen, () => arrivals++);
            EngineHost.Step(30);
            Assert.Equal(effect.Rect!.AnchoredPosition, brackets.Rect!.AnchoredPosition);
        }

        animator.AnimateBracketsToType(DescriptionElementType.None, Theme.Chosen, () => arrivals++);
        EngineHost.Step(30);
        // Two effects and the final None make three arrivals; None also switches the brackets off.
        Assert.Equal((3, false), (arrivals, brackets.IsOn));
    }

    /// <returns>The card's first effect, which is the first of the fight.</returns>
    private CardDescriptionElement LayDown(PlayerCharacterType hero, int design)
    {
        // The design is the card's index in its deck. First throws if the deck has no such card.
        _view.Setup(CardsScene.GetDeck(hero).First(card => card.ID.IndexAtDeck == design));
        var effect = _view.GetCardDescriptionView().CardDescriptionElements[0];
        _letters.RegisterCardDescription(effect);
        effect.SetupOrder(0);
        return effect;
    }
}
