/*
 * Creates the dialogs, arrows and switches of the tutorial for one game and ties each of them to
 * an id. Build refreshes the views, runs one method for each part of the screen, and registers the
 * ids when all guides exist. The methods share two things: the object that carries the guides with
 * their ids, and one sight, which learns of arrows, rings and the place pointer so that dialogs
 * can keep off them. Targets that come and go, such as cards, are passed as functions; fixed ones
 * are passed as they are.
 */
namespace Client;

/// <summary>Builds all guides of the tutorial around the views of a game, and gives them their ids.</summary>
public sealed class TutorialGuides
{
    /// <summary>Places of the dialogs that have no speaker in view, in units of the canvas.</summary>
    private const float OverLowerEdge = 40, OverHand = 344;

    /// <summary>A ring of a zone goes around the collar of a piece.</summary>
    private const float RingScale = 2.35f;

    /// <summary>Parts of a card, in shares of its size from the lower left corner.</summary>
    private static readonly Box CardValue = new(0, 0.86f, 0.2f, 0.12f), CardFighter = new(0.2f, 0.9f, 0.54f, 0.07f),
        CardBoost = new(0, 0.33f, 0.2f, 0.07f), CardEffect = new(0, 0.05f, 1, 0.24f);

    private readonly ViewControllersManager _views;
    /// <summary>
    /// One instance for all dialogs: what is added to it here is what each of them tries not to
    /// hide.
    /// </summary>
    private readonly TutorialSight _sight;
    /// <summary>
    /// Guides and id components sit together on _ids, while the pictures that they switch lie in
    /// the other two areas.
    /// </summary>
    private readonly SceneObject _ids, _arrows, _dialogs;

    private TutorialGuides(ViewControllersManager views, SceneObject area)
    {
        _views = views;
        _sight = new TutorialSight(views);
        _ids = SceneObject.New("Ids", area);
        _dialogs = Ui.Area(area, "Dialogs");
        _arrows = Ui.Area(area, "Arrows");
    }

    private PlayersPanelRightButtonsContent Buttons => _views.PlayersPanelController.PlayersPanelButtonContent;

    /// <summary>The views must have their game.</summary>
    public static void Build(ViewControllersManager views) => Ui.GameCanvas("Tutorial Guides", CanvasOrder.Tutorial, area =>
    {
        // BuildForHeroes needs the player of each hero panel and the icon of that player in the
        // upper menu, and takes neither as null, so both views are refreshed before any guide is
        // built.
        views.UpperMenuPanel.Refresh();
        views.HeroesPanelController.Refresh();
        var guides = new TutorialGuides(views, area);
        guides.BuildForBoard();
        guides.BuildForFighters();
        guides.BuildForButtons();
        guides.BuildForHeroes();
        guides.BuildForHand();
        guides.BuildForFight();
        // The curtain fades the whole area, so it covers all that is built in it.
        GuideCurtain.AddTo(area, views.InfoAboutHeroWindow);
        // Comes last, because the ids are only added while the methods above run.
        TutorialID_core.InitializeTutorialIDs(area);
    });

    internal static Sprite? Sprite(string name) => Resources.Sprite("Guides", name);

    private void BuildForBoard()
    {
        var board = _views.BoardController;
        // The sight holds the pointer itself, so while it is active and has a space, dialogs keep
        // off its arrow and off the figure on that space, or off the space if nobody stands there.
        _sight.Pointer = TutorialPlacePointer.Build(_arrows);
        _sight.Pointer.Setup(board, _views.CameraController);
        Name(GuideIds.PlacePointer, _sight.Pointer);
        Name(GuideIds.AllSpaces, _ids.Add<TutorialAllSpacesStateSwitch>(guide => guide.boardController = board));
        Name(GuideIds.MoveCounts,
            _ids.Add<TutorialSwitchMoveCountOnFightersUI>(guide => guide.FighterUICanvasController = _views.FighterUICanvasController));
        // Each zone gets its own light and its own id, so a lesson can show one without the
        // others.
        foreach (var zone in TutorialCast.ShownZones)
            Name(GuideIds.Zone(zone), ZoneLight(zone));
    }

    private void BuildForFighters()
    {
        // Each fighter gets three guides: a dialog that follows the figure, an arrow at the plate,
        // and one that brings in the figure itself.
        foreach (var plate in _views.FighterUICanvasController.FighterInfos)
        {
            var figure = plate.FighterController;
            var dialog =
                TutorialCharacterDialog.Build(_dialogs, figure.FighterCharacterType.ToPlayerCharacterType(), figure.FighterType, true);
            TutorialDialogPositionHelper.AddTo(dialog, figure, _sight);
            NameAfter(plate, "_Dialog", dialog);
            // The target is an image found in the plate; the search includes inactive ones, since
            // the plate may be out of view while the guides are built.
            NameAfter(plate, "_Arrow", Arrow(plate.Object.GetInChildren<Image>(inactive: true)!, Pivot.Right));
            Name<TutorialIDCreator_FighterController>(_ids.Add<TutorialShowFighterWithAnimation>(guide => guide.fighterController = figure),
                creator => creator.fighterController = figure);
        }

        // Dialog and arrow of a fighter take their ids from the same plate, so only the suffix
        // keeps them apart.
        void NameAfter(FighterInfoView plate, string suffix, ATutorialVisualElement_core guide) =>
            Name<TutorialIDCreator_FighterInfoHero>(guide, creator =>
            {
                creator.fighterInfoView = plate;
                creator.suffix = suffix;
            });
    }

    private void BuildForButtons()
    {
        Name(GuideIds.ManeuverButton, TutorialManeuverButton.Build(_ids, Buttons));
        Name(GuideIds.ManeuverArrow, Arrow(Buttons.ManeuverButton, Pivot.Up));
        Name(GuideIds.SkipButton, _ids.Add<TutorialSwitchSkipButton>(guide => guide.playersPanelRightButtonsContent = Buttons));
        Name(GuideIds.SkipArrow, Arrow(Buttons.SkipButton, Pivot.Left));
        // There is a target only while the button is set to take clicks. A mark without a target
        // is left out by the sight, so it pushes no dialog aside.
        Name(GuideIds.ConfirmArrow, Arrow(() => Buttons.ConfirmButton.CustomInteractable ? Buttons.ConfirmButton : null, Pivot.Up));
        Name(GuideIds.ActionsArrow, Arrow(_views.ActionIndicatorsController, Pivot.Up));
        Name(GuideIds.BackArrow, Arrow(_views.PlayersPanelController.PlayersPanelLeftContent.BackButton, Pivot.Up));
        Name(GuideIds.MenuArrow, Arrow(_views.UpperMenuPanel.MenuButton, Pivot.Bottom));
    }

    private void BuildForHeroes()
    {
        var panels = _views.HeroesPanelController;
        Name(GuideIds.OwnDeckArrow, Arrow(panels.CurrentHeroPanel.HeroPanelBarController.DeckButton, Pivot.Up));
        // The arrow's side differs: Up at the player's own panel, Bottom at the enemy's.
        foreach (var (panel, side) in ((SingleHeroPanel, Pivot)[])[(panels.CurrentHeroPanel, Pivot.Up),
            (panels.EnemyHeroPanel, Pivot.Bottom)])
        {
            var bar = panel.HeroPanelBarController;
            var ability = bar.Object.GetInChildren<HeroSpecialAbilityIcon>(inactive: true)!;
            // This arrow goes to the icon of the special ability; the deck button got its own
            // arrow before the loop.
            Name<TutorialIDCreatorSimpleHeroPanel>(Arrow(ability, side), creator =>
            {
                creator.heroPanel = bar;
                creator.suffix = "_Deck";
            });
            // The player of the panel is the key to the icon, so the panel must already have one.
            var icon = _views.UpperMenuPanel.Icons.GetElement(bar.player!.PlayerCharacterType)!;
            // Here the guide switches the icon itself, and the next one switches the arrow at it.
            Name<TutorialIDCreator_HeroInfoIcon>(Switch(icon.Object), creator => creator.Setup(icon, ""));
            Name<TutorialIDCreator_HeroInfoIcon>(Arrow(icon, Pivot.Bottom), creator => creator.Setup(icon, "_Arrow"));
        }

        Name(GuideIds.HeroWindowCloseArrow, Arrow(_views.InfoAboutHeroWindow.view!.closeButton!.Button!, Pivot.Bottom));
        Name(GuideIds.MerlinAtHeroWindow, ScreenDialog(PlayerCharacterType.KingArthurPlayer, FighterType.Sidekick));
    }

    private void BuildForHand()
    {
        // The card is looked up by the function and not while building, as it need not be in the
        // hand yet. A card that is in the hand but not in the row gives no target.
        foreach (var card in TutorialCast.PointedCards)
            Name(GuideIds.ArrowAt(card), Arrow(() => InHand(card) is { IsInRow: true } slot ? slot : null, Pivot.Up));
        // The next three arrows point at parts of one card. On a card 200 wide and 300 high,
        // CardValue covers 0 to 40 across and 258 to 294 up.
        Name(GuideIds.CardValueArrow, Arrow(() => InHand(TutorialCast.Excalibur), Pivot.Left, CardValue));
        Name(GuideIds.CardFighterArrow, Arrow(() => InHand(TutorialCast.Excalibur), Pivot.Right, CardFighter));
        Name(GuideIds.CardBoostArrow, Arrow(() => InHand(TutorialCast.Excalibur), Pivot.Left, CardBoost));

        var dialog = TutorialCharacterDialog.Build(_dialogs, PlayerCharacterType.KingArthurPlayer, FighterType.Sidekick, hasTail: true);
        // Unlike the dialogs at figures and at the screen's edge, this one is placed by a follower
        // of the card panel, which gets the same sight to keep off things.
        dialog.Object.Add<TutorialCardPanelDialog>(follower =>
        {
            follower.playerCardsPanel = _views.PlayerCardsPanel;
            follower.Sight = _sight;
            follower.nonSelectedModifer = new Vector2(0.58f, 0.02f);
        });
        Name(GuideIds.MerlinAtCard, dialog);

        // Gives null as long as the panel has no scroll, so callers must accept a missing card.
        CardContainer? InHand(CardID card) => _views.PlayerCardsPanel.CardsScroll?.GetCardContainer(card);
    }

    private void BuildForFight()
    {
        var window = _views.FightPhaseWindowController;
        var merlin = ScreenDialog(PlayerCharacterType.KingArthurPlayer, FighterType.Sidekick);
        Name(GuideIds.MerlinInFight, merlin);
        Name(GuideIds.AliceInFight, ScreenDialog(PlayerCharacterType.AlicePlayer, FighterType.Hero));
        // Moves the dialog named just above, and does not make another: enabled, it rises from 40
        // to 344 over the lower edge, and disabled, it goes back. The two new objects have no
        // picture and only mark these places.
        Name(GuideIds.HandKeptFree, _ids.Add<TutorialSwitchElementPosition>(guide =>
        {
            guide.objectToMove = merlin.Rect!;
            guide.positionOnEnable = SceneObject.New("Over Hand", _dialogs).Pin(bottom: OverHand).Rect!;
            guide.positionOnDisable = SceneObject.New("On Hand", _dialogs).Pin(bottom: OverLowerEdge).Rect!;
            guide.time = Theme.Move;
        }));
        Name(GuideIds.FightValueArrows, _ids.Add<TutorialVisualElementsArray_core>(both =>
        {
            // The same part as in the hand but a tenth of the card lower, from 0.76 to 0.88 of its
            // height.
            both.AddElement(Arrow(() => window.LeftFightLabel.CardView, Pivot.Bottom, CardValue with { Y = 0.76f }));
            both.AddElement(Arrow(() => window.RightFightLabel.CardView, Pivot.Bottom, CardValue with { Y = 0.76f }));
        }));
        Name(GuideIds.OwnEffectArrow, Arrow(() => window.LeftFightLabel.CardView, Pivot.Bottom, CardEffect));
        Name(GuideIds.FightEffectArrow, Arrow(() => window.RightFightLabel.CardView, Pivot.Bottom, CardEffect));
        Name(GuideIds.FightCloseArrow, Arrow(window.CombatSummaryView.Object.GetInChildren<Button>(inactive: true)!, Pivot.Right));

        var strip = _views.UpperTooltipsController.FightTooltipController;
        // Starts hidden until its guide is enabled. As it does not go through Arrow, the sight
        // does not know it, and dialogs do not make way for it.
        Name(GuideIds.PhasesArrow, Switch(TutorialSlideArrow.Build(_arrows, strip.Message).Hidden().Object));
        Name(GuideIds.EffectPhases, _ids.Add<TutorialVisualElementsArray_core>(phases =>
        {
            // One guide for each timing, all under one id, so the phases are switched together.
            foreach (var timing in FightHelper.Timings)
                phases.AddElement(_ids.Add<TutorialFightTooltipElementShadeOff>(guide =>
                    guide.fightTooltipElement = strip.GetTooltipControllerForPhase(timing)!));
        }));
    }

    /// <summary>
    /// For speakers without a figure to point at: no tail, a fixed start over the lower edge, and a
    /// component that gets the sight.
    /// </summary>
    private TutorialCharacterDialog ScreenDialog(PlayerCharacterType hero, FighterType speaker)
    {
        var dialog = TutorialCharacterDialog.Build(_dialogs, hero, speaker, hasTail: false).Pin(bottom: OverLowerEdge);
        CentredDialog.AddTo(dialog, _sight);
        return dialog;
    }

    private TutorialChangeMeshColor_core ZoneLight(TerrainType zone)
    {
        // The rings are children of this one hidden object, so switching it shows or hides the
        // whole zone.
        var light = SceneObject.New($"Zone {zone}", _views.BoardController.Object).Hidden();
        // A field of several types carries several flags and gets a ring in each zone that it
        // belongs to. The list is needed, as it is read more than once: a bare query would build
        // new rings at each reading.
        var rings = GameModel.Instance!.Board.Fields.Where(field => field.defaultType.HasFlag(zone)).Select(field =>
        {
            var ring = BoardSprite.Lying(light, "Ring", "space_stroke", BoardLayers.SpaceBorder);
            ring.Sprite = Sprite("zone");
            ring.Place.Position = _views.BoardController.GetSpaceControllerWithId(field.Id)!.Place.Position;
            ring.Place.LocalScale = new Vector3(RingScale);
            return ring;
        }).ToList();
        // Added once for good; the sight passes over rings that are not active, so a hidden zone
        // costs a dialog nothing.
        _sight.ZoneRings.AddRange(rings);
        return _ids.Add<TutorialChangeMeshColor_core>(guide =>
        {
            guide.changeMeshColor = light.Add<ChangeMeshColor_core>(tint => tint.Pictures = rings);
            guide.enableColor = Theme.Chosen;
            // The same color with no alpha, so that only the opacity changes in the fade.
            guide.disableColor = Theme.Chosen.WithAlpha(0);
        });
    }

    private TutorialEnableDisableGameObject_core Arrow(Component target, Pivot side) => Arrow(() => target, side);

    private TutorialEnableDisableGameObject_core Arrow(Func<Component?> findTarget, Pivot side, Box? part = null)
    {
        var mark = TutorialMark.Build(_arrows, findTarget, side, part);
        // Without this entry dialogs could lie over the arrow and over what it points at.
        _sight.Marks.Add(mark);
        return Switch(mark.Object);
    }

    private TutorialEnableDisableGameObject_core Switch(SceneObject thing) =>
        _ids.Add<TutorialEnableDisableGameObject_core>(guide => guide.objectToDisable = thing);

    private void Name(string id, ATutorialVisualElement_core guide) =>
        Name<TutorialIDCreatorConst>(guide, creator => creator.tutorialID = id);

    /// <summary>
    /// The creator is set up first and then joined with its guide, so each guide can derive its id
    /// in its own way: from a constant, a plate, a figure or an icon.
    /// </summary>
    private void Name<T>(ATutorialVisualElement_core guide, Action<T> setUp) where T : ATutorialIdCreator_core, new() =>
        _ids.Add<TutorialID_core>(id => id.Setup(guide, _ids.Add(setUp)));
}
