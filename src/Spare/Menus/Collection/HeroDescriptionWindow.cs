/*
 * Shows one hero and the picture of the pack he belongs to. Build lays out the page once, and
 * BecameActive fills it for the hero named in the parameters. The confirm button hands the same
 * hero on to the deck window.
 */
namespace Spare;

/// <summary>One hero by himself, beside the picture of his pack. It leads to his deck.</summary>
public sealed class HeroDescriptionWindow : MainMenuWindowTemplate_core
{
    public MainMenuWindowTemplate_core? heroDecklistWindow;

    private FullHeroInfoView _view = null!;
    private Image _pack = null!;
    private PlayerCharacterType _hero = PlayerCharacterType.AlicePlayer;

    public static HeroDescriptionWindow Build(SceneObject parent) =>
        Ui.MenuWindow<HeroDescriptionWindow>(parent, "LKey_Heroes", (window, page) =>
        {
            window._view = FullHeroInfoView.Build(page);
            Ui.Area(page, "Pack", frame =>
            {
                Ui.Picture(frame, "Frame", "sheet", Color.White).Stretch(-Theme.ShadowMargin - 10);
                window._pack = Ui.Picture(frame, "Picture", null);
            }).Box(64, 164, 420, 236);
            Ui.MainButton(page, window, "LKey_Decklist", "stack");
            Ui.HeadButtons(page, window);
        });

    public override void OnConfirmButtonClicked() =>
        SwitchToWindow(heroDecklistWindow, new HeroToShow(_hero));

    protected override void BecameActive()
    {
        // Without parameters, as may happen on the way back from another window, the last hero
        // stays; before any was given it is the one the field starts with.
        _hero = GetParameters<HeroToShow>()?.Hero ?? _hero;
        _view.SetupHeroViewElement(new(_hero, SkinType.Basic));
        // A pack without a picture in the program yields null, which also clears the picture of
        // the hero before.
        _pack.Sprite = PackPictures.Find(HeroDataHelper.GetDLCForHeroType(_hero));
        viewSpecificRuleLocalizationKey = MenuLook.RuleKey(_hero);
        base.BecameActive();
    }
}
