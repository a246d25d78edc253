/*
 * Opens prepared scenes of the client and calls their windows directly, to check the choice of a
 * number and the closing of a gap in the hand.
 */
using Client;

namespace Spare.Tests;

/// <summary>What further windows of the game may ask of its screens.</summary>
public sealed class GameCallsTests : ClientFixture
{
    [Fact]
    public void A_number_is_chosen_for_the_player_and_taken_back()
    {
        Open("fight");
        EngineHost.Step(45);
        var window = GameplayHelper.Instance!.Views!.GetControllerOfType<FightPhaseWindowController>()!.ChooseValueForCardEffectWindow;
        window.SetupWindow([3, 5], ChooseValueForCardEffectWindow.ToggleDescriptionType.Value);
        window.Object.SetActive(true);
        // Takes the position of the option, not its value: 1 stands for the second entry, 5.
        window.SetOptionSelected(1);
        Assert.Equal([5], window.GetSelectedOptionsList());
        window.SetAllOptionSwitchedOff();
        Assert.Empty(window.GetSelectedOptionsList());
    }

    [Fact]
    public void A_row_closes_over_one_of_its_cards()
    {
        Open("hand");
        EngineHost.Step(60);
        var hand = Objects.First<PlayerCardsPanel>()!;
        var slots = hand.CardsScroll!.CardsViews;
        // A card that is not in the hand has the index -1.
        Assert.Equal((2, -1), (hand.GetCardIndex(slots[2].CardView.CardID), hand.GetCardIndex(CardID.Invalid)));
        var gap = GetGap();
        hand.RemoveOneCardWithAnimation(2);
        EngineHost.Step(120);
        Assert.True(GetGap() < 0.8f * gap, $"{gap} and then {GetGap()}");

        // Measures across the removed card, from slot 1 to slot 3, and reads the positions anew at
        // each call.
        float GetGap() => slots[3].CardTransform.Position.X - slots[1].CardTransform.Position.X;
    }
}
