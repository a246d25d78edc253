namespace Client;

/// <summary>
/// The four chapters of the tutorial as prints on the table. The one under the pointer unfolds; the chosen one can be started,
/// and at first that is the next one to learn.
/// </summary>
public sealed class TutorialMenuWindow : MainMenuWindowTemplate_core
{
    private const float BandMiddle = -50, BandHeight = 600, Dusk = 280;

    private static readonly Color Night = Theme.Night.WithAlpha(0.9f);

    private static readonly PlayerCharacterType[] Hosts =
        [PlayerCharacterType.SinbadPlayer, PlayerCharacterType.AlicePlayer, PlayerCharacterType.KingArthurPlayer,
            PlayerCharacterType.MedusaPlayer];

    private readonly List<TutorialMenuChapterButton> _chapters = [];

    public override SelectableComponent? DefaultSelectableComponent =>
        _chapters.Find(chapter => chapter.IsSelected)?.Object.Get<Toggle>()?.Focus();

    public static TutorialMenuWindow Build(SceneObject parent) =>
        Ui.MenuWindow<TutorialMenuWindow>(parent, "LKey_Tutorial", (window, page) =>
        {
            page.Add<WindowSky>(sky => sky.Brightness = 0.3f);
            // No piece of the printed sun shows between two prints. Above them the night gives way to the sky.
            BeyondPage.Build(page, room =>
            {
                Ui.Picture(room, "Band", "", Night).Pin(0, 0, y: BandMiddle, height: BandHeight);
                Ui.Picture(room, "Dusk", "fade-down", Night).Pin(0, 0, y: BandMiddle + (BandHeight + Dusk) / 2, height: Dusk)
                    .Mirror = Mirror.Y;
            });
            var group = page.Add<ToggleGroup>();
            foreach (var (index, host) in Hosts.Index())
                window._chapters.Add(TutorialMenuChapterButton.Build(page, index + 1, host, group));
            Ui.MainButton(page, window, "LKey_Play", "play");
        });

    public override void OnConfirmButtonClicked()
    {
        ChooseFramed();
        if (_chapters.Find(chapter => chapter.IsSelected) is { } chosen)
            TutorialController.StartTutorial(TutorialChapters.Arc, chosen.Number);
    }

    protected override void BecameActive()
    {
        _chapters.ForEach(chapter => chapter.SetupCompletedBadge(ProgressOf(chapter)));
        (_chapters.Find(chapter => ProgressOf(chapter) != TutorialChapterProgress.Complete) ?? _chapters[0]).Select();
        base.BecameActive();
    }

    private static TutorialChapterProgress ProgressOf(TutorialMenuChapterButton chapter) =>
        TutorialProgress.GetChapterProgress(TutorialChapters.Arc, chapter.Number);
}
