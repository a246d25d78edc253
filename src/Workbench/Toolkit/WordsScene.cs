/*
 * Lays out one page with samples of the shared controls: texts, tabs, buttons, a form, a scrolled
 * list, a question and portraits. Build places the blocks at fixed coordinates, and Form, Lists,
 * Question and Portraits fill four of them. The steps after the page search the finished canvas,
 * so they must stay last. ToolkitScenes also uses this page as the ground beneath its pop-ups.
 */
namespace Workbench;

/// <summary>A page with every word in which windows are written.</summary>
public static class WordsScene
{
    public static void Build() => Ui.GameCanvas("Words", CanvasOrder.Menus, canvas =>
    {
        Ui.Shade(canvas, Color.Hex("12303E"));
        Ui.Page(canvas, page =>
        {
            Ui.Text(page, "Words", TextStyle.Title).Box(64, 28, height: 72);
            Ui.Tabs(page, ["1 vs 1", "2 vs 2", "Teams"], width: 180).At(960, 64);
            Ui.RoundButton(page, "help", "LKey_OnlineIssueDesc").At(1824, 64).Named("Help").Glyph(ActionType.Help);
            Ui.RoundButton(page, "gears", "Settings").At(1740, 64);
            // The boxes give left, top, width and height. This one ends at 64 + 676 = 740, which
            // leaves 24 before the next at 764, so a change of width has to move its neighbour
            // too.
            Ui.Sheet(page, Form).Box(64, 128, 676, 808);
            Ui.Sheet(page, Lists, padding: 24).Box(764, 128, 440, 808);
            Ui.Panel(page, Question, padding: 48, gap: 16).Box(1240, 170, 600);
            Ui.Row(page, Portraits).At(1540, 620);
            Ui.Ribbon(page, "LKey_Maintenance Break").At(1540, 800);
            Ui.Button(page, "LKey_Back", icon: "back").Box(64, 990, 220, 60).Glyph(ActionType.Back);
            Ui.Button(page, "Random heroes", icon: "perspective-dice-six-faces-random").At(960, 1020);
            Ui.Button(page, "LKey_Next", ButtonKind.Main, "next", style: TextStyle.MainButton).Box(1496, 982, 360, 76)
                .Glyph(ActionType.Next);
        });
        // Takes the first focus area found among the children, so the page has to be built by now.
        canvas.Add<FocusHome>(home => home.First = canvas.GetInChildren<FocusArea>());

        // Samples lead nowhere, and yet are no fault.
        var buttons = new List<Button>();
        // Fills the list with the buttons that exist at this moment. One added later would miss
        // the empty handler.
        canvas.GetAllInChildren(buttons);
        buttons.ForEach(button => button.Clicked += () => { });
    });

    private static void Form(SceneObject sheet)
    {
        Ui.SectionHead(sheet, "Sound");
        Ui.FormRow(sheet, "musical-notes", "Music", row => Ui.Slider(row, "Slider", 0.5f));
        Ui.FormToggle(sheet, "hourglass", "60 frames a second", on: true);
        Ui.FormRow(sheet, "globe", "Language", row => Ui.Dropdown(row, "Choice", "English", "Polski", "Deutsch"));
        Ui.SectionHead(sheet, "Account");
        Ui.Field(sheet, "Your name");
        Ui.Field(sheet, "Password", ContentType.Password);
        Ui.Row(sheet, row =>
        {
            Ui.Button(row, "LKey_Remove", ButtonKind.Danger);
            Ui.Button(row, "LKey_More...", ButtonKind.Quiet);
            // Switched off, to show the look of a button that can't be used.
            Ui.Button(row, "LKey_Buy").CustomInteractable = false;
        });
    }

    private static void Lists(SceneObject sheet)
    {
        // The group joins the saved games in the scrolled list. The Hints toggle is left out of
        // it, so it turns on and off by itself.
        var group = sheet.Add<ToggleGroup>();
        Ui.Toggle(sheet, "Hints");
        Ui.Scroll(sheet, list =>
        {
            // Twenty entries are meant to overfill the sheet, so that it scrolls. The second
            // starts chosen.
            for (var i = 1; i <= 20; i++)
                Ui.Toggle(list, $"Saved game {i}", on: i == 2, group);
        }, gap: 2);
    }

    private static void Question(SceneObject panel)
    {
        var group = panel.Add<ToggleGroup>();
        Ui.TitleRibbon(panel, "Choose one");
        Ui.Space(panel, 4);
        // Chosen from the start, and in one group with the long option, which tests wrapping and
        // an icon within the text.
        Ui.Option(panel, "Discard 1 card", group).IsOn = true;
        Ui.Option(panel, "Let the other player move <icon=ic_move> each of their fighters up to 3 spaces", group).Named("Long Option");
    }

    private static void Portraits(SceneObject row)
    {
        // One picture at three sizes, from large to small, to compare how the frame scales.
        foreach (var size in new[] { 164, 92, 56 })
            Ui.Portrait(row, size).Show(Resources.Sprite("Heroes", "hero_avatar_sinbad"), Theme.Rust);
    }
}
