/*
 * Builds a scene of its own with two columns: texts and sprites looked up by name on the left,
 * volume sliders, sound buttons and music on the right. The sliders write straight into the shared
 * preferences. ShowsSounds listens to the engine's sounds and reads the music's source in each
 * frame, so it sits on the same column as the music looper and is added before it.
 */
namespace Workbench;

/// <summary>
/// What the player hears and reads, in one place: texts in three languages, sounds over each other, music with its fades, sprites by name.
/// </summary>
internal static class SettingsGallery
{
    public const string Name = "settings";

    /// <summary>
    /// The order of the columns, for the row of names as well as for each row of texts.
    /// </summary>
    private static readonly Language[] Languages = [Language.English, Language.Polish, Language.Japanese];
    /// <summary>
    /// Each key is both the name of its row and what the translations are looked up by.
    /// </summary>
    private static readonly string[] Keys = ["Continue", "New Game", "Confirm", "Cancel", "Loading..."];

    public static void Build()
    {
        OrvaneInputManager.CreateInputManagerSingletonIfNotExist();
        SceneObject.New("Camera", null, o => o.Add<Camera>(c => c.Background = Theme.Night));
        Ui.Canvas("Settings", 10, canvas => Ui.Panel(canvas, "Panel", panel =>
        {
            panel.Rect!.Stretch(60, 60, 60, 60);
            Ui.Row(panel, "Content", row =>
            {
                row.Rect!.Stretch(40, 30, 40, 30);
                // The weights share out what the gap leaves: 1.4 of 2.4, about 58 %, goes to the
                // texts and the rest to the sounds.
                Ui.Column(row, "Texts", Texts, gap: 16).Size(width: 0, flexible: 1.4f);
                Ui.Column(row, "Sounds", Sounds, gap: 16).Size(width: 0, flexible: 1);
            }, Theme.WideGap * 2, Align.UpperLeft);
        }));
    }

    private static void Texts(SceneObject column)
    {
        Ui.Text(column, "Title", "Texts", Theme.TitleSize, "Title");
        Ui.Row(column, "Names", row =>
        {
            foreach (var language in Languages)
                Cell(row, LanguageManager.GetLanguageNativeName(language), Theme.Quiet);
        });
        foreach (var key in Keys)
            Ui.Row(column, key, row =>
            {
                // The lookup takes an index one lower than the enum's value, so the language with
                // the value 1 is found at index 0.
                foreach (var language in Languages)
                    Cell(row, LanguageManager.GetLocalizedWithLangugeIndex(key, (int)language - 1), Theme.Cream);
            });

        Ui.Text(column, "Sprites", "Sprites", Theme.TitleSize, "Title");
        Ui.Row(column, "Pictures", row =>
        {
            Picture(row, SpritesManager_core.GetSprite("Sarpedon_2048x1361", "Sarpedon"), 330);
            Picture(row, SpritesManager_core.GetSprite("Soho_2048x1361", "Soho"), 330);
            Picture(row, SpritesManager_core.GetConfirmButtonIconSprite(LocalizationHelper_core.ConfirmButtonTextType.NewGame), 90);
            Picture(row, SpritesManager_core.GetSpriteFromUIAtlas("flag_map_zovevu1"), 90);
        }, Theme.WideGap);
    }

    private static void Sounds(SceneObject column)
    {
        var prefs = GlobalPrefs_core.Instance;
        Ui.Text(column, "Title", "Sounds", Theme.TitleSize, "Title");
        Ui.Text(column, "Effects", "Effects");
        // The slider starts at the stored volume, and each change is written back at once.
        Ui.Slider(column, "Effects Volume", prefs.SoundFxVolume).Changed += value => prefs.SoundFxVolume = value;
        Ui.Row(column, "Buttons", row =>
        {
            // Each button's handler keeps the sound of its own pass through the loop.
            foreach (var (name, sound) in new[] { ("Card", SoundType.DrawCard), ("Fight", SoundType.BeforeFight),
                ("Victory", SoundType.EndGameWinSindbad) })
                Ui.Button(row, name, clicked: () => FxSingleton_core.Instance.PlayFx(sound)).Object.Size(width: 0,
                    height: 60, flexible: 1);
        });
        Ui.Text(column, "Music", "Music");
        Ui.Slider(column, "Music Volume", prefs.MusicVolume).Changed += value => prefs.MusicVolume = value;
        Ui.Text(column, "Loudness", "Loudness now", Theme.SmallSize, "Label", Theme.Quiet);
        var loudness = Ui.Slider(column, "Loudness Now");
        // Only a display: ShowsSounds moves it, not the player.
        loudness.Interactable = false;
        var played = Ui.Text(column, "Played", "", Theme.SmallSize, "Label", align: Align.UpperLeft);
        column.Add<ShowsSounds>(s =>
        {
            s.Loudness = loudness;
            s.Played = played;
        }); // before the music, to hear its first track
        column.Add<MusicLooper_Core>(m => m.AudioClips = MusicLooper_Core.GetTracks("Menu"));
    }

    /// <summary>
    /// No width of its own and an equal share of the row, which lines up the languages across
    /// separate rows.
    /// </summary>
    private static void Cell(SceneObject row, string text, Color color) =>
        Ui.Text(row, "Text", text, color: color).Object.Size(width: 0, height: 36, flexible: 1);

    /// <summary>
    /// The box is 0.67 times as high as it is wide, close to the 2048 by 1361 of the large sprites,
    /// so at 330 wide it is about 221 high and they nearly fill it. Sprites of another shape keep
    /// their proportions within the box.
    /// </summary>
    private static void Picture(SceneObject row, Sprite? sprite, float width)
    {
        SceneObject.New("Picture", row, o =>
        {
            o.Add<Image>(i =>
            {
                i.Sprite = sprite;
                i.KeepAspect = true;
            });
            o.Size(width, width * 0.67f);
        });
    }

    /// <summary>Lists what was played, the last on top, and moves with the music's loudness.</summary>
    private sealed class ShowsSounds : Component
    {
        private const int MostLines = 8;

        private readonly List<string> _lines = [];

        [Configured] public Slider? Loudness { get; set; }
        [Configured] public Label? Played { get; set; }

        /// <summary>
        /// Subscribed only while active. Without the matching removal in BecameInactive, the engine
        /// would go on calling a component that is no longer shown, and a second activation would
        /// list each sound twice.
        /// </summary>
        protected override void BecameActive() => Engine.Sounds.Played += Tell;

        /// <summary>
        /// Reads the source on this very object, so the component must share it with the one that
        /// plays the music; without a source there this would throw.
        /// </summary>
        protected override void EveryFrame() => Loudness!.SetQuietly(Object.Get<AudioSource>()!.Volume);

        protected override void BecameInactive() => Engine.Sounds.Played -= Tell;

        private void Tell(string sound)
        {
            _lines.Insert(0, sound);
            // One line comes in at a time, so removing one is enough: the ninth pushes out the
            // oldest, at index 8.
            if (_lines.Count > MostLines)
                _lines.RemoveAt(MostLines);
            Played!.Text = string.Join('\n', _lines);
        }
    }
}
