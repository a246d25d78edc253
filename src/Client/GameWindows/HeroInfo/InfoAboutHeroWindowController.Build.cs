/*
 * Builds the window once: the panel with its four pages, then the row of tabs and the row of
 * buttons above it. A page and its tab are tied only by their position, which is the value of
 * HeroInformationContentType less one. Switching a tab on calls SetCurrentSelectedContentActive
 * with its page, and the fields set here are filled later by Refresh.
 */
namespace Client;

// Four tabs over a panel with their pages.
public sealed partial class InfoAboutHeroWindowController
{
    /// <summary>
    /// Between PanelWidth and NarrowestPanel the panel gets narrower to fit the screen; below that
    /// EveryFrame scales it down as a whole.
    /// </summary>
    private const float PanelWidth = 1560, NarrowestPanel = 1240, PanelHeight = 872, TabHeight = 56;

    public static InfoAboutHeroWindowController Build(SceneObject canvas, GamepadSelectableController gamepad) =>
        Ui.Window<InfoAboutHeroWindowController>(canvas, (window, body) =>
        {
            window._gamepadSelectableController = gamepad;
            var whole = Ui.Area(body, "Window").Pin(width: PanelWidth, height: PanelHeight);
            window._panel = whole.Rect!;
            Ui.Panel(whole, "Pages", panel =>
            {
                window._heroInfoView = HeroInfoView.Build(panel);
                window._deck = CardPile.Build(panel, "Deck", "");
                window._discard = CardPile.Build(panel, "Discard", "LKey_Discard Pile Is Empty");
                // Hangs on the discard page and so is seen only there. Refresh shows it just for
                // Little Red with an empty discard pile.
                window._littleRedBasketImage = Ui.Picture(window._discard.Object, "Basket",
                    SpritesManager.Enlarged(SpritesManager.GetLittleRedBasketSpecialbilitySprite(LittleRedBasketItem.Invalid)))
                    .Pin(y: 110, width: 128, height: 128);
                window._hand = CardPile.Build(panel, "Hand", "LKey_Hand Is Empty");
                // The order must be that of the tabs and of the enum after Invalid, or a tab would
                // open the wrong page.
                window._pages.AddRange(window._heroInfoView.Object, window._deck.Object, window._discard.Object, window._hand.Object);
            }).Pin(0, 0, TabHeight + 6, 0);
            Ui.Row(whole, "Tabs", window.BuildTabs, gap: 10).Pin(left: 36, top: 0, height: TabHeight);
            Ui.Row(whole, "Buttons", row =>
            {
                Ui.Button(row, "", ButtonKind.Quiet, "help", window.OnHelpButtonClicked).Named("Help");
                var close = Ui.Button(row, "", ButtonKind.Danger, "close").Named("Close").Closes(window);
                HudUi.Glyph(close.Object, ActionType.Back, HudUi.BottomRight, 0, 0);
            }).Pin(right: 16, top: 0, height: TabHeight);
        }, shade: 0.8f);

    private void BuildTabs(SceneObject row)
    {
        var group = row.Add<ToggleGroup>();
        // The caption is empty because Refresh writes the hero's name there. Its counter is not
        // kept, so it stays blank.
        AddTab(row, group, "", "person");
        _decklistCounter = AddTab(row, group, "LKey_Decklist", "stack");
        _discardCounter = AddTab(row, group, "LKey_Discard", "card-discard");
        _handCounter = AddTab(row, group, "LKey_Hand", "card-random");
        GamepadButtonIcon.Build(row, ActionType.PrevTab).Pin(left: -52);
        GamepadButtonIcon.Build(row, ActionType.NextTab).Pin(right: -52);
    }

    /// <summary>
    /// Adds the next tab and returns its counter. The order of the calls decides which page a tab
    /// opens.
    /// </summary>
    private ElementCounterView AddTab(SceneObject row, ToggleGroup group, string text, string icon)
    {
        // Counted before the tab is added: with no tabs yet it is 0 + 1, Hero, and with three it
        // is Hand. The callback below keeps this value.
        var page = (HeroInformationContentType)_tabs.Count + 1;
        var tab = Ui.Choice(row, $"{page} Tab", group, (o, looks) =>
        {
            Ui.Arrange(o.Size(244, TabHeight), Axis.X, 10, new Padding(16, 16, 0, 0), Align.MiddleLeft);
            looks.Add(Ui.Icon(o, icon, 28), Theme.Cream, Theme.Ink);
            var caption = Ui.Text(o, text, TextStyle.GameButton with { Outline = 0, Align = Align.MiddleLeft, OneLine = false });
            looks.Add(caption.Size(height: 50).Flexible(), Theme.Cream, Theme.Ink);
            // Only the discard tab has this icon, so _littleRedBasketIcon is set once.
            if (page == HeroInformationContentType.Discard)
                looks.Add(_littleRedBasketIcon = Ui.Picture(o, "Basket", null).InLine(30, 30), Theme.Cream, Theme.Ink);
            looks.Add(ElementCounterView.Build(o).Label, HudUi.Gold, Theme.Rust);
        }, on =>
        {
            // The tab that goes off reports too, and is ignored; otherwise its page would be
            // opened again.
            if (on)
                SetCurrentSelectedContentActive(page);
        });
        _tabs.Add(tab);
        // Searches inactive objects as well, so the counter is found even if the tab is not active
        // yet.
        return tab.Object.GetInChildren<ElementCounterView>(inactive: true)!;
    }
}
