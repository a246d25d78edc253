/*
 * Registers a scene family that starts the tutorial at a chosen chapter, and two fixed scenes that
 * show a dialog with its guides on a still game. The family takes the chapter from the scene's
 * name, sets up the new game and only then builds the gameplay scene.
 */
namespace Workbench;

/// <summary>The tutorial from the start of a chapter ("tutorial:3"), and its guides on a still game.</summary>
public static class TutorialScenes
{
    private const string Game = "KingArthur,Alice,Sarpedon,1";

    public static void Register()
    {
        Scenes.RegisterFamily("tutorial", chapter =>
        {
            GameplayScene.NewGame(TutorialController.GetTutorialNewGameData(TutorialChapters.Arc, int.Parse(chapter))
                ?? throw new ArgumentException("Chapters count from 1."));
            GameplayScene.Build();
        });
        WithGuides("tutorial-dialog", GuideIds.AliceOnBoard, ["Alice Arrives"], GuideIds.ManeuverArrow);
        WithGuides("tutorial-crowded", GuideIds.MerlinOnBoard, ["Exhaustion", "Rulebook"], GuideIds.OwnDeckArrow, GuideIds.MenuArrow,
            GuideIds.ArthursHealth, GuideIds.ActionsArrow, GuideIds.AllSpaces, GuideIds.Zone(TutorialCast.SandZone));
    }

    /// <summary>
    /// The guides have to be built before they can be found by id. Several texts are joined into
    /// one dialog, so "Exhaustion" and "Rulebook" make a longer text, and the dialog is enabled
    /// along with its guides.
    /// </summary>
    private static void WithGuides(string scene, string dialogId, string[] texts, params string[] guides) =>
        Scenes.Register(scene, () => StillGame.AtTurnOf(Game, 0, views =>
        {
            TutorialGuides.Build(views);
            var dialog = (TutorialCharacterDialog)TutorialID_core.Find(dialogId)!;
            dialog.SetText(string.Join(' ', texts.Select(text => LanguageManager.GetLocalized($"LKey_Tutorial Dialogue {text}"))));
            foreach (var id in (string[])[dialogId, .. guides])
                TutorialID_core.Find(id)!.Enable(false);
        }));
}
