using static Core.PlatformVerifier;
using static Workbench.SparePartsScene;

namespace Workbench;

/// <summary>Small helpers of the toolkit that no window uses yet: for sizes, platforms, pointer, gamepad, scrolling and colors.</summary>
public static class SpareHelpersScene
{
    public const string Name = "spare-helpers";

    public static void Build() => Ui.GameCanvas("Spare Helpers", 0, canvas =>
    {
        Ui.Shade(canvas, Color.Hex("12303E"));
        var models = Ui.Area(canvas, "Models");
        Ui.Page(canvas, page => Ui.Sheet(page, sheet =>
        {
            Line(sheet, "By platform and language", ByPlatform);
            Line(sheet, "By other rectangles", row => ByRectangles(row, models));
            Line(sheet, "Pointer", UnderThePointer);
            Line(sheet, "Gamepad", row => WithTheGamepad(row, models));
            Line(sheet, "Scrolling", Scrolling);
            Line(sheet, "Colors and a pool", Colored);
        }, gap: 8).Size(1500));
    });

    /// <summary>A plate that is not laid out, in a place of the row that is.</summary>
    private static SceneObject Loose(SceneObject row, string name) =>
        SceneObject.New(name, SceneObject.New($"{name} Place", row).Size(200, 56), plate =>
        {
            plate.Rect!.SizeDelta = new Vector2(100, 40);
            Ui.Plate(plate, Theme.Rust);
        });

    private static void ByPlatform(SceneObject row)
    {
        Loose(row, "Resized").Add<ResizeElementOnPlatform_core>(fitter =>
        {
            fitter.platformsToResizeOn = [PlatformType.GOG];
            fitter.width = 180;
        });
        Ui.Icon(Loose(row, "Desktop"), "gears", 32).Object.Add<DisableGameObjectOnPlatform_core>(hider =>
            hider.platformsToDisableOn = [PlatformType.GOG]);
        Ui.Icon(Loose(row, "Plain"), "gears", 32).Object.Add<QualityDependentDisabler_core>(hider =>
            hider.DisableOnAndBelow = QualitySetting_core.HIGH);
        Ui.Text(row, "", TextStyle.Body).Named("Worded").Size(200).Object.Add<PlatformDependentLocalize_core>(text =>
        {
            text.exceptions = [new(PlatformType.GOG, "LKey_Buy")];
            text.SetKey("LKey_More...");
        });
        Ui.Icon(row, "gears", 40).Named("Flag").Object.Add<ChangeImageOnLanguage_core>(picture =>
            picture.languageSpritesPairs = [new(GlobalPrefs_core.Instance.Language, Theme.Sprite("ic_chat"))]);
        Ui.Row(row, "Tongue", line => line.Add<LanguageToggle_core>(entry =>
        {
            entry.toggle = Ui.Toggle(line, "Language");
            entry.languageNameLabel = Ui.Text(line, "", TextStyle.Body).Named("Native");
            entry.SetLanguage(Language.English);
        }));
    }

    private static void ByRectangles(SceneObject row, SceneObject models)
    {
        var leader = Loose(row, "Leader").Add<RectTransformHelper>();
        Loose(row, "Follower").Add<RectTransformFollower>(follower =>
        {
            follower.SetTarget(leader);
            follower.SetFollowMode(RectTransformFollower.FollowMode.WIDTH_ONLY);
            follower.paddingX = 20;
        });
        Loose(row, "Switching").Add<SwitchToRectOnHeight>(rule =>
        {
            rule.defaultRT = leader;
            rule.maxHeightRT = Ui.Area(models, "Limit").Middle(30, 30).Add<RectTransformHelper>();
            rule.maxHeight = 50;
        });
        var covering = Loose(row, "Covering");
        covering.Add<WindowRatioAdjuster_core>(adjuster =>
        {
            adjuster.imageToAdjust = covering.Rect;
            adjuster.windowCanvas = leader.Rect;
        });
        Loose(row, "Shifted").Stretch(8).Add<SetLeftPaddingBasedOnScreenWidth>(padding => padding.targetMinXAnchorValue = 0.05f);
        Loose(row, "Card").Add<CardContentScreenPercentageScaler>(scaler =>
        {
            scaler.valueType = CardContentScaler.ValueType.HEIGHT;
            scaler.targetScreenPercentage = 0.05f;
        });
        Ui.Area(models, "Scaled", o => Ui.Area(o, "Sleeping").Hidden().Add<ScaleRectTransformWithScreenSize_core>())
            .Add<ScaleRectTransformWithScreenSizeInvoker_core>();
        Ui.Grid(models, 1, Vector2.One, Vector2.Zero, _ => { }).Named("Cells").Add<GridLayoutCellSizeDynamicAdjuster_core>(cells =>
        {
            cells.cellSizeX = 5000;
            cells.cellXDynamicAdjusting = true;
        });
    }

    private static void UnderThePointer(SceneObject row)
    {
        Tile<ChangeScaleOnHover>(row, "Growing", (grower, _) =>
        {
            grower.normalSize = 1;
            grower.biggerSize = 1.1f;
        });
        Tile<PointerHandlerInterceptor_core>(row, "Listening", (listener, glow) =>
        {
            listener.OnPointerEnterAction = _ => glow.Object.Get<Image>()!.Color = Theme.Chosen;
            listener.OnPointerExitAction = _ => glow.Object.Get<Image>()!.Color = Color.Clear;
        });
        Tile<MenuNavigationButtonWithCustomInteractability>(row, "Bare", (button, glow) =>
        {
            button.Object.Add<SelectableComponentUI>();
            button.menuNavigationButtonType = ButtonWithCustomInteractablilityType.Green;
            button.buttonText = button.Object.GetInChildren<Label>(inactive: true);
            button.buttonGlow = glow.Hidden().Object.Get<Image>();
            button.Clicked += () => { };
        });
        Tile<NavigationTabFromButtonWithCustomInteractability>(row, "Tab", (button, glow) =>
        {
            button.Object.Add<SelectableComponentUI>();
            button.glow = glow;
            button.Clicked += () => { };
        });
    }

    private static void WithTheGamepad(SceneObject row, SceneObject models)
    {
        var field = Ui.Field<CustomInteractabilityInputField_core>(row, "Secret");
        field.Text = "swordfish";
        field.feedbackText = Ui.Text(row, "", TextStyle.Body).Named("Verdict").Size(200);
        field.InputFieldSubmitted += _ => field.SetFeedbackText("Submitted");
        row.Add<ShowPasswordOnGamepad>(reveal =>
        {
            reveal.passwordInputField = field;
            reveal.buttonToShowPassword = ActionType.SpecialAction02;
            reveal.gamepadIconInPassword = Ui.Icon(row, "semi-closed-eye", 40);
        });
        var dropdown = Ui.Dropdown(row, "Numbers", "One", "Two", "Three");
        row.Add<DropdownGamepadValueChanger>(changer =>
        {
            changer.dropdown = dropdown;
            changer.selectableComponent = dropdown.Focus();
        });
        row.Add<ChangeDropdownOnGamepad>(look =>
        {
            look.arrow = dropdown.Object.Child("Arrow");
            look.label = dropdown.Caption;
            look.rectTransform = dropdown.Caption!.Rect;
            look.normalRectTransform = Ui.Area(models, "Beside the Arrow").Pin(16, 44, 0, 0).Rect;
            look.gamepadRectTransform = Ui.Area(models, "Whole Width").Pin(16, 16, 0, 0).Rect;
        });
    }

    private static void Scrolling(SceneObject row)
    {
        var list = Ui.Scroll(row, column =>
        {
            for (var i = 1; i <= 12; i++)
                Ui.Icon(column, "round-star", 40, i == 1 ? Theme.Gold : Theme.Cream);
        }).Named("Stars").Size(200, 72, flexible: 0);
        list.Object.Add<IncreaseScrollSensitivityOnWindows_Core>();
        row.Add<ScrollRectElementAlwaysSeen_core>(watcher =>
        {
            watcher.elementInScrollRect = list.Content!.Object.Children[0].Rect;
            watcher.scrollRectTransform = list.Viewport;
            watcher.gameObjectWhenElementNotVisible = Ui.Icon(Loose(row, "Stand-in"), "round-star", 32, Theme.Gold).Object;
            watcher.maximumDistanceForGameObjectToShow = 20;
        });
        row.Add<ParticleMask_core>(particles =>
        {
            particles.mask = list.Viewport!.Object.Get<RectMask>();
            particles.material = new MaterialValues();
        });
        row.Add<ScrollbarScrollingIndicatorsWithMaskController_core>(arrows =>
        {
            arrows.scrollbar = list.VerticalBar;
            arrows.scrollbarLeftIndicator = Ui.Icon(Loose(row, "Earlier"), "back", 32);
            arrows.scrollbarRightIndicator = Ui.Icon(Loose(row, "Later"), "next", 32);
            arrows.mask = Loose(row, "Masked").Add<RectMask>();
        });
    }

    private static void Colored(SceneObject row)
    {
        Ui.Picture(row, "Grey", SpritesManager.GetBeowulfSpecialAbilitySprite(3)).InLine(64, 64).Object
            .Add<Testing_TextureToMonochromatic_Core>(grey =>
            {
                grey.image = grey.Object.Get<Image>();
                grey.desaturate();
            });
        Ui.Icon(row, "round-star", 40).Named("Gilded").Object.Add<Gilding>();
        SceneObject.New<ImageNumber>("Number", row, number =>
        {
            number.Size(200, 56).Object.Add<GildingInBrackets>();
            // The game's digits have no brackets.
            number.NumberImages = [Digit("Outside", 40), null, Digit("Inside", 100), null];
            number.DefaultTextSize = 48;
            number.SetText("3(2)");

            Image Digit(string name, float x) => Ui.Picture(number.Object, name, null).At(x, 28, 40, 48);
        });
        var pool = ObjectPooler.Build(Loose(row, "Pooled"), 1, parent => Ui.Icon(parent, "round-star", 32).Object);
        pool.PoolObject().At(30, 20).SetActive(true);
        pool.PoolObject().At(70, 20).SetActive(true);
    }

    private sealed class Gilding : ColorController_core
    {
        public override Color GetColor() => Theme.Gold;
    }

    private sealed class GildingInBrackets : ColorInBracketsController_core
    {
        public override Color GetColor() => Theme.Gold;
    }
}
